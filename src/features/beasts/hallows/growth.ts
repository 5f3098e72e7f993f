import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { gate } from '#core/gates/passes';
import { ratedAttributes, templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { membersAbove, type Reached } from '#core/growth/membersAbove';
import { type PartGroups, partGroups } from '#core/growth/partGroups';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { feedingExperience } from '../partCollection.ts';

type Numbers = Record<string, number | undefined>;

/** What client and server keep of the hallows. A message brings a whole record. */
export interface HallowRecord {
  /** By hallow its level, 0 while it sleeps, and by "gp_" and hallow all its experience. */
  readonly selfData: Numbers;
  /** Levels by light, and by skill. */
  readonly partData: Numbers;
  readonly skillData: Numbers;
}

const { requestPartData, requestHallowData, requesetSkillData } = Outgoing.HallowsMsgProxy;
const { HALLOW_SELF, HALLOW_PART, HALLOW_TOTAL } = GEvent;

/** What is done for a hallow: it is woken, given one of its goods, or all that there are. */
export const HallowOp = { WAKE: 1, FEED: 2, FEED_ALL: 3 } as const;

/** How an attribute of a hallow grows with its level, and that of its lights and its skill. */
const getHallowGradeAttr = (value: number, level: number): number => growthCurve('attribute', level, value);
const getHallowPartTemp = getHallowGradeAttr;

/** All experience with which a level begins. */
export const getGragonArtifactGradeExp = feedingExperience(5);

const GAIN = 10;
const MOST = 9999;

const common = { state: (): HallowRecord => App.hallows };
const topOf = (growth: Pick<Growth, 'master'>, part: number) =>
  Number(templateOf(growth, part)?.maxgrade) || 0;
const goodsOf = (growth: Pick<Growth, 'master'>, part: number) => Number(templateOf(growth, part)?.cost) || 0;

/** The lights that stand around a hallow. */
export const hallowLights: Growth<HallowRecord> = {
  ...common,
  master: MasterType.PART_HALLOW,
  grade: ({ partData }, light) => partData[light] ?? 0,
  top: (light) => topOf(hallowLights, light),
  cost: (light, level) => ({ tid: goodsOf(hallowLights, light), count: level + 1 }),
  attributes: (light, level) =>
    ratedAttributes(templateOf(hallowLights, light)?.attrid, (value) => getHallowPartTemp(value, level)),
  send: [requestPartData, 1, thePart],
  event: HALLOW_PART,
  texts: { sent: (level) => (level ? '485' : '486') },
};

/** The skill of a hallow rises once all its lights stand above it. */
export const hallowSkills: PartGroups<HallowRecord> = partGroups({
  ...common,
  master: MasterType.HALLOW_SKILL,
  grade: ({ skillData }, skill) => skillData[skill] ?? 0,
  level: ({ partData }, light) => partData[light] ?? 0,
  attributes: (skill, level) =>
    ratedAttributes(templateOf(hallowSkills, skill)?.attrid, (value) => getHallowPartTemp(value, level)),
  behind: 'hallows_dim',
  send: [requesetSkillData, 1, thePart],
  event: [HALLOW_TOTAL, HALLOW_PART],
  texts: { sent: '485' },
});

export const skillOf = (hallow: number): number => Number(templateOf(hallows, hallow)?.p2) || 0;
export const lightsOf = (hallow: number): readonly number[] => hallowSkills.members(skillOf(hallow));
/** How many lights of a hallow burn. */
export const litLights = ({ partData }: HallowRecord, hallow: number): Reached =>
  membersAbove(
    lightsOf(hallow).map((light) => partData[light]),
    1,
  );

/** A hallow wakes by its lights, and then rises by gifts. */
export const hallows: Growth<HallowRecord> = {
  ...common,
  master: MasterType.HALLOW,
  grade: ({ selfData }, hallow) => selfData[hallow] ?? 0,
  top: (hallow) => topOf(hallows, hallow),
  cost: (hallow, level) => (level ? { tid: goodsOf(hallows, hallow), count: 1 } : undefined),
  gates: (who, hallow, level) => [
    !level && gate(() => litLights(who.stateOf(hallows), hallow).all, 'hallows_asleep'),
  ],
  points: {
    have: ({ selfData }, hallow) => selfData[`gp_${hallow}`] ?? 0,
    total: (hallow, level) => getGragonArtifactGradeExp(level, templateOf(hallows, hallow)),
    gain: (hallow, level) => (level ? GAIN : getGragonArtifactGradeExp(1, templateOf(hallows, hallow))),
  },
  attributes: (hallow, level) =>
    ratedAttributes(templateOf(hallows, hallow)?.attrid, (value) => getHallowGradeAttr(value, level)),
  send: {
    0: [requestHallowData, HallowOp.WAKE, thePart],
    1: [requestHallowData, HallowOp.FEED, thePart],
  },
  event: [HALLOW_SELF, HALLOW_PART],
};

/** The same with all that there is. It wakes nobody. */
export const hallowsFed: Growth<HallowRecord> = {
  ...hallows,
  gates: (_who, _hallow, level) => [gate(() => level > 0, 'hallows_asleep')],
  atOnce: MOST,
  fills: true,
  send: [requestHallowData, HallowOp.FEED_ALL, thePart],
};
