/*
 * Registers the companions with the core: the service `imm` and its message proxy, the looks, and
 * the growths under one flat set of names. It also adds a way that leads to the goods of the first
 * zedling, and passes counted goods on to the manager.
 */
import type { Companion } from '#core/companions/Companion';
import { defineFeature } from '#core/contributions';
import type { Growth } from '#core/growth/Growth';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { flames, partners, pets, spirits, weapons, wings, zedlings } from './companions.ts';
import { jianArrays } from './growth/arrays.ts';
import { battleEquip, battleMaster } from './growth/battle.ts';
import { partnerBonds, petBonds } from './growth/bonds.ts';
import { evolution } from './growth/evolution.ts';
import { godPetEquip, godPetMaster, godPetSkills } from './growth/godPets.ts';
import { ImmortalManager } from './ImmortalManager.ts';
import { ImmortalMsgProxy } from './ImmortalMsgProxy.ts';

/**
 * This merges `imm` into the core's `Services` for the type checker alone; the class behind it is
 * given under `services` below.
 */
declare module '#core/App' {
  interface Services {
    imm: ImmortalManager;
  }
}

/** A companion's growths by names of their own, such as `petsLevel`. */
function named(name: string, row: Companion): Record<string, Growth> {
  const { raise, level, levels, advance, soulPills, pctPills } = row;
  const growths = {
    Raise: raise,
    Level: level,
    Levels: levels,
    Advance: advance,
    Pills: soulPills,
    Percent: pctPills,
  };
  // `advance` is optional, and a growth that is absent gets no entry. The prefix and the key make
  // the name, so `wings` and `Raise` give `wingsRaise`; prefixes must differ, or a later spread
  // replaces an earlier one.
  return Object.fromEntries(
    Object.entries(growths).flatMap(([growth, one]) => (one ? [[name + growth, one]] : [])),
  );
}

export default defineFeature({
  services: { imm: ImmortalManager },
  proxies: [ImmortalMsgProxy],
  looks: { partners, pets, flames, zedlings, spirits, weapons, wings },
  growth: {
    ...named('weapons', weapons),
    ...named('wings', wings),
    ...named('partners', partners),
    ...named('pets', pets),
    ...named('flames', flames),
    ...named('zedlings', zedlings),
    ...named('spirits', spirits),
    petEvolution: evolution,
    partnerBonds,
    petBonds,
    battleEquip,
    battleMaster,
    godPetEquip,
    godPetMaster,
    godPetSkills,
    jianArrays,
  },
  // Whoever has no zedling yet reads where the first one comes from.
  ways: {
    conZedlingHandler: () => {
      const [first] = ImmortalManager.instance.getSkinUpgradeTemp(ImmortalSonType.SWORD);
      OutputAlert.show(Number(first?.cost));
    },
  },
  // The arrow looks the instance up at each call, so none is needed while the module loads.
  goodsCounted: (tids) => ImmortalManager.instance.goodsCounted(tids),
});
