/*
 * Plays the soul screens from crystals to skills to armour, paying with goods that the link hands
 * out at the start. After each tap that raises a grade it reads the new grade before it taps
 * again, so no step runs ahead of the screen. A second arrival looks for the soul's years, the
 * skill and the evolved armour.
 */
import { StaticData } from '#core/tables/StaticData';
import { ARMOUR_GOODS } from '../../src/features/soul/core/sample/armour.ts';
import { crystalId, PLACES } from '../../src/features/soul/core/sample/crystals.ts';
import type { Visit } from './Visit.ts';

const AGED = 2;
const { TID_GOODS_305701601: FORCE, TID_GOODS_305801601: CORE } = StaticData;
const ARMOUR = Object.values(ARMOUR_GOODS).map((tid) => `${tid}x8`);
/**
 * Becomes the link's list of goods, with "x" before a count and "|" between the entries. The
 * crystals, one for each place, carry no count.
 */
const FINDS = [...PLACES.map((place) => crystalId(place, AGED)), `${CORE}x3`, `${FORCE}x40`, ...ARMOUR];
const ROLE = `?startAs=chapter:24,goods:${FINDS.join('|')}`;

/**
 * Wears a ring of crystals, melts it, wakes the next soul with its years, learns a skill of the first one, and advances
 * the armour until it evolves.
 */
export default async function souls(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.tap('soulBtn');
  await visit.tap('onekeyBtn');
  await visit.picture('crystals');
  await visit.tap('useBtn');
  await visit.read('ringList.9.levelLab', /years/);
  await visit.tap('fuseBtn');
  // A level that vanishes from the ring shows that its crystal was melted.
  await visit.gone('ringList.9.levelLab');
  await visit.picture('fused');
  await visit.tap('itemList.1');
  await visit.read('descLab', /up to 3,000/);

  await visit.tap('skillBtn');
  // Reads grades 1 to 5 in turn, one for each tap, before a skill is chosen.
  for (let grade = 1; grade <= 5; grade++) {
    await visit.tap('autoUpBtn');
    await visit.read('levelLab', new RegExp(`${grade}$`));
  }
  await visit.tap('skillGroup.0');
  await visit.tap('upBtn');
  await visit.gone('upBtn');
  await visit.tap('closeBtn');
  await visit.read('skillGroup.0.levelLab', /Breath/);

  await visit.openTab('soularmourBtn');
  // Raises each part to grade 2 and waits for its frame to go, so that the next part can be
  // tapped.
  for (let part = 0; part < StaticData.SOUL_ARMOUR_MAXCOUNT; part++) {
    await visit.tap(`itemGroup.${part}`);
    for (const grade of [1, 2]) {
      await visit.tap('upgradeBtn');
      await visit.read('nowNext.nowLab', new RegExp(`${grade}$`));
    }
    await visit.tap('closeBtn');
    await visit.gone('upgradeBtn');
  }
  await visit.tap('pageBtn2');
  await visit.tap('evolutionBtn');
  await visit.read('nowNext.nowLab', /1$/);
  await visit.picture('evolved');

  await visit.arrive(ROLE);
  await visit.tap('soulBtn');
  await visit.tap('itemList.1');
  await visit.read('descLab', /up to 3,000/);
  await visit.tap('skillBtn');
  await visit.read('skillGroup.0.levelLab', /Breath/);
  await visit.openTab('soularmourBtn');
  await visit.tap('pageBtn2');
  // Read without tapping evolutionBtn again, so the grade must come from the first arrival.
  await visit.read('nowNext.nowLab', /1$/);
}
