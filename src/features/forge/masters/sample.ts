/*
 * Holds the sample rows for casting and the three souls: templates, items, attributes and meals.
 * The rows find each other by computed numbers, so an attrid in a template and the tid of its
 * attributes must come from the same base.
 */
import { type Row, upgradeId } from '#content/define';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { SLOTS, slotNumber } from '../core/slots.ts';

/** The attributes of a slot stand a thousand times its number above this. */
const CASTING = 41_000_000;
/**
 * Souls add their number directly, so the second one has its attributes at 42,000,002.
 */
const SOULS = 42_000_000;
const ATTACK = 1;

/**
 * One template serves all slots, since the growth gives each of them the subtype 1.
 */
export const castingTemplates: Row[] = [
  {
    tid: upgradeId(MasterType.SOUL_CASTING, 1, 1),
    name: 'Casting',
    attrid: CASTING,
    p5: [StaticData.LANG_HUN, StaticData.HU_HUN, StaticData.LONG_HUN].join(),
  },
];

/**
 * The tid repeats the sum that casting.ts looks up: slot number 3 finds its row at 41,003,000.
 */
const castingAttributes: Row[] = SLOTS.map((slot) => {
  const attacks = GoodsSonList.ATTR_TYPE[slotNumber(slot) - 1] === ATTACK;
  const gives = attacks ? { atk: 6, atkmax: 7 } : { atkmax: 2, hp: 74 };
  return { tid: CASTING + 1000 * slotNumber(slot), ...gives, p1: attacks ? 32 : 22 };
});

interface Soul {
  name: string;
  item: string;
  icon: string;
  qua: number;
  desc: string;
  item_desc: string;
  gives: Row;
}

/**
 * The order is binding: the place in this list gives a soul its number, its attributes and its
 * entry in THREE_SOUL_ID. A swap of two entries would give what players have taken to another
 * soul.
 */
const SOUL_KINDS: readonly Soul[] = [
  {
    name: 'Heaven Soul',
    item: 'Heaven Breath',
    icon: 'sun',
    qua: 5,
    desc: 'It looks up, and the sword follows.',
    item_desc: 'A breath of morning, kept in a jar.',
    gives: { atk: 29, atkmax: 33, p1: 155 },
  },
  {
    name: 'Earth Soul',
    item: 'Earth Breath',
    icon: 'mountains',
    qua: 5,
    desc: 'It stands where others fall.',
    item_desc: 'It smells of rain on a field.',
    gives: { atkmax: 10, hp: 280, p1: 95 },
  },
  {
    name: 'Life Soul',
    item: 'Life Breath',
    icon: 'lotus-flower',
    qua: 6,
    desc: 'It remembers every wound, and closes it.',
    item_desc: 'Whoever takes it hears an own heartbeat twice.',
    gives: { atkmax: 11, def: 14, hp: 75, p1: 116 },
  },
];

export const soulTemplates: Row[] = SOUL_KINDS.map(({ name, desc, qua }, index) => ({
  tid: upgradeId(MasterType.SOUL_ITEM, index + 1, 1),
  name,
  desc,
  qua,
  attrid: SOULS + index + 1,
}));

export const soulItems: Row[] = SOUL_KINDS.map(({ item, icon, qua, item_desc }, index) => ({
  tid: StaticData.THREE_SOUL_ID[index],
  name: item,
  icon,
  qua,
  desc: item_desc,
  outsrc: 'Bosses of late chapters',
}));

/**
 * Both kinds share one table, and the two bases keep their numbers apart.
 */
export const attributes: Row[] = [
  ...castingAttributes,
  ...SOUL_KINDS.map(({ gives }, index) => ({ tid: SOULS + index + 1, ...gives })),
];

/** How much of a soul can be taken, by the casting grade that all ten slots have reached. */
export const meals = Array.from(
  { length: 15 },
  (_, tier) => [tier ? 20 * tier : 5, 20 * (tier + 1)] as const,
);
