/*
 * Makes the sample data of the two relics from one list. A relic's place in that list, plus one,
 * is its number everywhere, so the order must agree with LEFT and RIGHT in relics.ts. Templates,
 * attributes and goods become rows for content.ts, while relicTrail tells world.ts where the goods
 * are found.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';

const pair = [
  {
    name: 'Dawn Orb',
    relic: 'orb',
    quality: 5,
    from: 12,
    worth: { atk: 6, atkmax: 7, hp: 36, p1: 42 },
    seal: { name: 'Sleeping Orb', icon: 'orb-direction', desc: 'It dreams of being held.' },
    dust: { name: 'Orb Dust', icon: 'powder', desc: 'What falls off an orb that spins too fast.' },
  },
  {
    name: 'Dusk Mirror',
    relic: 'mirror',
    quality: 5,
    from: 18,
    worth: { hp: 72, atkmax: 5, def: 4, p1: 48 },
    seal: { name: 'Blind Mirror', icon: 'mirror-mirror', desc: 'It has not seen anybody for a long time.' },
    dust: {
      name: 'Mirror Splinter',
      icon: 'cracked-glass',
      desc: 'Seven of them bring no bad luck at all.',
    },
  },
];

/**
 * Each relic takes two ids in a row: relic 1 has 397800002 and 397800003, relic 2 has 397800004
 * and 397800005. So a third one would not collide with them.
 */
const GOODS = 397_800_000;
const sealOf = (relic: number) => GOODS + 2 * relic;
const dustOf = (relic: number) => GOODS + 2 * relic + 1;
const attributes = reserveIds('attrtemp', 'relics');

/**
 * One row for each relic, filed under grade 1. Further grades have no rows of their own; maxgrade
 * bounds them.
 */
export const relicTemplates: Row[] = pair.map(({ name, quality, relic }, index) => ({
  tid: upgradeId(MasterType.SPECIAL_EQUIPMENT, index + 1, 1),
  name,
  qua: quality,
  maxgrade: MaxLevel.SPECIAL_EQUIP_MAX_LEVEL,
  cost: String(dustOf(index + 1)),
  p1: sealOf(index + 1),
  p5: relic,
  attrid: attributes + index,
}));

/**
 * Uses the same sum as attrid above, which ties each row to its template.
 */
export const relicAttributes: Row[] = pair.map(({ worth }, index) => ({ tid: attributes + index, ...worth }));

/**
 * Dust is one quality below the seal: 4 beside 5.
 */
export const relicGoods: Row[] = pair.flatMap(({ quality, seal, dust, from }, index) => [
  { tid: sealOf(index + 1), qua: quality, outsrc: `Bosses from chapter ${from} on`, ...seal },
  { tid: dustOf(index + 1), qua: quality - 1, outsrc: `Bosses from chapter ${from} on`, ...dust },
]);

/** The chapters whose bosses leave the relics, and what raises them from then on. */
export const relicTrail = pair.map(({ from }, index) => ({
  part: index + 1,
  seal: sealOf(index + 1),
  dust: dustOf(index + 1),
  from,
}));
