import type { Gate } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import type { Raiser } from '#core/growth/Growth';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';

/** The field of a skin's `p5` that says in words which rank it waits for. */
const WORDS = 3;

/** Partners look at the rebirths of the player, pets at the floors of the tower. */
const ranks: Readonly<Record<number, ((who: Raiser) => number) | undefined>> = {
  [MasterType.PARTNER]: (who) => who.rebirth(),
  [MasterType.PET]: (who) => who.tower(),
};

/** What a skin waits for in words. */
export const rankWords = ({ p5 }: UpgradeTemp): string =>
  Language.getString('looks_from', String(p5 ?? '').split('|')[WORDS] ?? '');

/** Some skins come only to players of a certain rank. */
export function ranked(type: number, who: Raiser, template: UpgradeTemp | undefined): Gate | false {
  const { needgrade = 0 } = template ?? {};
  if (!template || needgrade <= 0) return false;
  return {
    test: () => (ranks[type]?.(who) ?? 0) >= needgrade,
    refuse: () => msgTip(rankWords(template)),
  };
}
