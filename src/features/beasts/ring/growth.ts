import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { ratedAttributes, templateOf } from '#core/growth/attributes';
import { type Growth, thePart, theTimes } from '#core/growth/Growth';
import { type PartGroups, partGroups } from '#core/growth/partGroups';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { UpgradeTemp } from '#core/tables/templates';
import { feedingExperience } from '../partCollection.ts';

type Numbers = Record<string, number | undefined>;

/** What client and server keep of the ring and its cloaks. */
export interface RingRecord {
  /** The ring's level in 1, and all its experience in "gp_1". */
  readonly upgData: Numbers;
  /** By cloak its stars, and by "gat_" and cloak what it has eaten. */
  readonly starAndEatData: Numbers;
  /** Grades by set. */
  readonly totalData: Numbers;
}

const { sendUpgrade, sendStar, sendActivateTotal, sendEat } = Outgoing.LordOfRingMsgProxy;
const { LORD_UPG, LORD_STAR_EAT, LORD_TOTAL } = GEvent;

export const RING = 1;
/** A cloak is found or starred, or put on. */
export const CloakOp = { STAR: 1, WEAR: 10 } as const;

/** How an attribute of a cloak grows with its stars, and with what it has eaten. */
const lordStarAttr = (value: number, stars: number): number => growthCurve('attribute', stars, value);
const lordEatAttr = lordStarAttr;

const polished = feedingExperience(5);
const GAIN = 10;
const MOST = 9999;
const MEALS_A_STAR = 10;

/** A cloak's last template holds for all its stars. */
export const cloakOf = (cloak: number): UpgradeTemp | undefined =>
  Object.values(
    TemplateManager.upgradeTempCate?.getGradeTempByMasTypeAndSubType(MasterType.LORD_OF_RING_PART, cloak) ??
      {},
  ).at(-1);
const starsOf = ({ starAndEatData }: RingRecord, cloak: number) => starAndEatData[cloak] ?? 0;

const common = { state: (): RingRecord => App.lordOfRingManager };

/** The ring takes all that there is. */
export const ringLevel: Growth<RingRecord> = {
  ...common,
  master: MasterType.LORD_OF_RING,
  grade: ({ upgData }, ring) => upgData[ring] ?? 0,
  top: (ring) => Number(templateOf(ringLevel, ring)?.maxgrade) || 0,
  cost: (ring) => ({ tid: Number(templateOf(ringLevel, ring)?.cost) || 0, count: 1 }),
  points: {
    have: ({ upgData }, ring) => upgData[`gp_${ring}`] ?? 0,
    total: (ring, level) => polished(level, templateOf(ringLevel, ring)),
    gain: () => GAIN,
  },
  atOnce: MOST,
  fills: true,
  attributes: (ring, level) =>
    ratedAttributes(templateOf(ringLevel, ring)?.attrid, (value) => growthCurve('attribute', level, value)),
  send: [sendUpgrade, 3, thePart],
  event: LORD_UPG,
};

/** The first star is the cloak itself. */
export const cloakStars: Growth<RingRecord> = {
  ...common,
  master: MasterType.LORD_OF_RING_PART,
  grade: starsOf,
  top: (cloak) => Number(cloakOf(cloak)?.maxgrade) || 0,
  cost: (cloak, stars) => ({ tid: Number(cloakOf(cloak)?.cost) || 0, count: stars + 1 }),
  attributes: (cloak, stars) =>
    ratedAttributes(cloakOf(cloak)?.attrid, (value) => lordStarAttr(value, stars)),
  send: [sendStar, CloakOp.STAR, thePart],
  event: LORD_STAR_EAT,
  texts: { sent: (stars) => (stars ? '485' : '486') },
};

/** Cloaks eat what eats other cloaks: with each star some more. */
export const cloakMeals: Growth<RingRecord> = {
  ...common,
  master: MasterType.LORD_OF_RING_PART,
  grade: ({ starAndEatData }, cloak) => starAndEatData[`gat_${cloak}`] ?? 0,
  top: (cloak) => MEALS_A_STAR * cloakStars.top(cloak),
  limit: (who, cloak) => MEALS_A_STAR * starsOf(who.stateOf(cloakMeals), cloak),
  cost: (cloak) => ({ tid: Number(cloakOf(cloak)?.p4) || 0, count: 1 }),
  gates: (who, cloak) => [gate(() => starsOf(who.stateOf(cloakMeals), cloak) > 0, 'public010')],
  atOnce: MOST,
  fills: true,
  attributes: (cloak, eaten) =>
    ratedAttributes(Number(cloakOf(cloak)?.p3), (value) => lordEatAttr(value, eaten)),
  send: [sendEat, 1, thePart, theTimes],
  event: LORD_STAR_EAT,
  texts: { limit: 'cloaks_full' },
};

/** Sets give more the more of their cloaks are there. */
export const cloakSets: PartGroups<RingRecord> = partGroups({
  ...common,
  master: MasterType.LORD_OF_RING_TOTAL,
  counted: true,
  grade: ({ totalData }, set) => totalData[set] ?? 0,
  level: starsOf,
  behind: 'cloaks_few',
  send: [sendActivateTotal, 1, thePart],
  event: [LORD_TOTAL, LORD_STAR_EAT],
  texts: { sent: '486' },
});
