import { App } from '#core/App';
import { type Curve, growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { turnOf } from '#core/gates/standing';
import type { Amount } from '#core/goods/enough';
import { templateOf } from '#core/growth/attributes';
import type { Attributes, Growth, Raiser } from '#core/growth/Growth';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { SoundIds } from '#core/tables/SoundIds';
import { StaticData } from '#core/tables/StaticData';
import { capByRebirth } from '../core/caps.ts';
import type { ForgeRecord } from '../core/ForgeRecord.ts';
import { SLOTS, slotNumber } from '../core/slots.ts';

const { StoreMsgProxy: Ask } = Outgoing;

/** Each slot has attributes of its own, so far from those of the one before. */
const SLOT_ATTRIBUTES = 1000;

/** All points that lead up to a grade. */
const pointsFor: Curve = (grade) => grade * (grade + 19);

/** The record keeps the points of a slot beside the grades. */
export const pointsField = (slot: number): string => `gp_${slotNumber(slot)}`;

function castingAttributes(slot: number, grade: number): Attributes {
  const { attrid = 0 } = templateOf(casting, slot) ?? {};
  const base = TemplateManager.getAttriTempsById(attrid + SLOT_ATTRIBUTES * slotNumber(slot));
  const grown = Object.entries(base ?? {}).map(([key, value]) => [
    key,
    typeof value === 'number' ? growthCurve('attribute', grade, value) : value,
  ]);
  return Object.fromEntries(grown);
}

/** The three soul stones, from the plainest to the best. */
export const SOUL_STONES = [StaticData.LANG_HUN, StaticData.HU_HUN, StaticData.LONG_HUN] as const;

/** The least and the most points that each of them brings: more than the stones of which it can be put together. */
export const SOUL_POINTS = [
  [8, 12],
  [40, 60],
  [200, 300],
] as const;

/** Slots are cast with a soul stone, which brings points. */
const castingWith = (kind: number): Growth<ForgeRecord> => ({
  master: MasterType.SOUL_CASTING,
  parts: SLOTS,
  subType: () => 1,
  state: () => App.store,
  grade: ({ soulInfo }, slot) => soulInfo[slot] ?? 0,
  top: () => MaxLevel.CASTATTR_MAX_LEVEL,
  limit: capByRebirth('CASTATTR_NORMAL_LEVEL', 'CASTATTR_MAX_LEVEL'),
  gates: (who) => [
    gate(() => who.rebirth() >= StaticData.CASTINGSOUL, '412', turnOf(StaticData.CASTINGSOUL)),
  ],
  cost: () => ({ tid: SOUL_STONES[kind], count: 1 }),
  points: {
    have: ({ soulInfo }, slot) => soulInfo[pointsField(slot)] ?? 0,
    total: (_slot, grade) => growthCurve(pointsFor, grade),
    gain: () => SOUL_POINTS[kind],
  },
  attributes: castingAttributes,
  evenly: true,
  send: [Ask.sendCasteSoulInfo, slotNumber, String(SOUL_STONES[kind])],
  event: GEvent.GET_CASTSOUL_INFO,
  sound: SoundIds.STORE,
  texts: { limit: '528' },
});

/** A row for each soul stone. */
export const castings = SOUL_STONES.map((_stone, kind) => castingWith(kind));
export const [casting] = castings;

export const LUCK_STONES = [StaticData.ZHU_STORE, StaticData.JI_STORE, StaticData.JUE_STORE];

/** Luck stones for so many points, the plain ones first. What isn't there is asked for in plain ones. */
function luckFor(points: number, who: Raiser): Amount[] {
  const weights = parseNotation(TemplateManager.getConfigValue(ConfigConst.EQUIP_CASTING_LUCK), 'numbers');
  let missing = points;
  const cost = LUCK_STONES.map((tid, kind) => {
    const count = Math.min(who.held(tid), Math.ceil(missing / (weights[kind] || 1)));
    missing = Math.max(missing - count * (weights[kind] || 1), 0);
    return { tid, count };
  });
  cost[0].count += Math.ceil(missing / (weights[0] || 1));
  return cost;
}

const missingPoints = (slot: number, grade: number, who: Raiser) =>
  growthCurve(pointsFor, grade + 1) - (who.stateOf(casting).soulInfo[pointsField(slot)] ?? 0);

/** Luck stones make up for all that the next grade lacks. What the soul stone brings counts towards the one after it. */
export const luckyCastings = castings.map(
  (row, kind): Growth<ForgeRecord> => ({
    ...row,
    cost: (slot, grade, who) => [
      { tid: SOUL_STONES[kind], count: 1 },
      ...luckFor(missingPoints(slot, grade, who), who),
    ],
    points: {
      ...row.points!,
      gain: (slot, grade, who) => {
        const missing = missingPoints(slot, grade, who);
        const [least, most] = SOUL_POINTS[kind];
        return [missing + least, missing + most];
      },
    },
    send: [Ask.sendCasteSoulInfo, slotNumber, String(SOUL_STONES[kind]), [SOUL_STONES[kind]]],
  }),
);

/** How much of a soul can be taken, by the casting grade that all slots have reached. */
const mealsOf = (soul: number): (readonly [grade: number, most: number])[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst[`SOUL_EAT_LIMIT${soul as 1 | 2 | 3}`]), 'rows')
    .map(([grade, most]) => [grade, most] as const)
    .sort(([a], [b]) => a - b);

const lowestCasting = ({ soulInfo }: ForgeRecord): number =>
  Math.min(...SLOTS.map((slot) => soulInfo[slot] ?? 0));

interface SoulTier {
  /** The grade from which the soul can be taken at all, and how much of it then. */
  first: number;
  least: number;
  /** What the lowest slot allows now, and the grade from which there is more. */
  most: number;
  next?: number;
}

export function soulTier(soul: number, forge: ForgeRecord): SoulTier {
  const meals = mealsOf(soul);
  const lowest = lowestCasting(forge);
  const [first = 0, least = 0] = meals[0] ?? [];
  const [, most = 0] = meals.findLast(([grade]) => grade <= lowest) ?? [];
  return { first, least, most, next: meals.find(([grade]) => grade > lowest)?.[0] };
}

const normalMeals = (soul: number) => MaxLevel[`SOUL_EAT_NORMAL_${soul as 1 | 2 | 3}`];

/** Three souls beside the slots. Each that is taken in makes the player stronger by the same. */
export const souls: Growth<ForgeRecord> = {
  master: MasterType.SOUL_ITEM,
  state: () => App.store,
  grade: ({ soulItem }, soul) => soulItem[soul] ?? 0,
  top: (soul) => mealsOf(soul).at(-1)?.[1] ?? 0,
  limit: (who, soul) => {
    const { most } = soulTier(soul, who.stateOf(souls));
    return who.rebirth() > MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL ? most : Math.min(most, normalMeals(soul));
  },
  gates: (who, soul, eaten) => {
    const { first } = soulTier(soul, who.stateOf(souls));
    const isPeak = who.rebirth() > MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL;
    return [
      gate(() => lowestCasting(who.stateOf(souls)) >= first, 'revivie11', first),
      gate(() => isPeak || eaten < normalMeals(soul), '528'),
    ];
  },
  cost: (soul) => ({ tid: StaticData.THREE_SOUL_ID[soul - 1], count: 1 }),
  send: [Ask.sendCasteSoulItemInfo, (soul: number) => soul, 1],
  event: [GEvent.GET_CASTSOUL_ITEM_INFO, GEvent.GET_CASTSOUL_INFO],
  texts: { limit: 'mount06' },
};

/** All that can be taken, at once. */
export const allSouls: Growth<ForgeRecord> = {
  ...souls,
  send: [Ask.sendCasteSoulItemInfo, (soul: number) => soul, 1, 1],
  atOnce: 100,
  fills: true,
};
