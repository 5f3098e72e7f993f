import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { grownAttributes, partsOf, templateOf } from '#core/growth/attributes';
import { type Growth, thePart, theTimes } from '#core/growth/Growth';
import { type Look, SHARED } from '#core/growth/Look';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { SoundIds } from '#core/tables/SoundIds';
import { CombatOp } from '../frame/requests.ts';
import type { CombatTalentVo, CombatTalismanVo } from '../frame/TalismanManager.ts';

const { combatTailsmanCultivate: ask } = Outgoing.TalismanMsgProxy;
const { SMELT, PILLS, SKIN, WEAR, BIG_SKILL, TALENT } = CombatOp;

/** What client and server keep of the combat talisman. */
export interface CombatState {
  readonly combattalismenvo: CombatTalismanVo;
  readonly combatTalentVo: CombatTalentVo;
}

/** What one piece of its goods brings. */
const EXPERIENCE = 10;
/** One request covers as many as anybody may hold. */
const MOST = 10_000;
/** The great skill waits for so many grades each time. */
const GRADES_A_SKILL = 5;

/** Its own shape; other skins have higher numbers. */
export const OWN_SHAPE = 1;
/** Which pills are eaten: for its attributes, or those that count in percent. */
const PillKind = { ATTRIBUTE: 1, PERCENT: 2 } as const;

const state = () => App.talisman;
const common = { state, event: GEvent.COMBAT_CULTIVATE_UPDATE } as const;
const isAwake = ({ combattalismenvo }: CombatState) => combattalismenvo.g > 0;
const costOf = (growth: Growth<CombatState>, part: number, count = 1) => ({
  tid: Number(templateOf(growth, part)?.cost),
  count,
});

/** Wakes the talisman and raises it, a piece at a time. */
export const smelting: Growth<CombatState> = {
  ...common,
  master: MasterType.COMBAT_TALISMAN_SMELTING,
  grade: ({ combattalismenvo: { g } }) => g,
  top: (part) => templateOf(smelting, part)?.maxgrade ?? 0,
  cost: (part) => costOf(smelting, part),
  points: {
    have: ({ combattalismenvo: { gp } }, part) => gp[part] ?? 0,
    total: (_part, grade) => growthCurve('talismanExperience', grade),
    gain: () => EXPERIENCE,
  },
  send: [ask, SMELT, thePart, 0],
  sound: SoundIds.CULTURE,
};

/** The same with all that there is. */
export const smeltingAll: Growth<CombatState> = {
  ...smelting,
  atOnce: MOST,
  fills: true,
  send: [ask, SMELT, thePart, 1],
};

/** Its other shapes, each with stars of its own. */
export const talismanSkins: Growth<CombatState> = {
  ...common,
  master: MasterType.COMBAT_TALISMAN_SKIN,
  grade: ({ combattalismenvo: { skinStar } }, skin) => skinStar[skin] ?? 0,
  top: (skin) => templateOf(talismanSkins, skin)?.maxgrade ?? 0,
  cost: (skin) => costOf(talismanSkins, skin),
  attributes: (skin, star) =>
    grownAttributes((templateOf(talismanSkins, skin)?.attrid ?? -1) + 1, (value) => value * star),
  send: [ask, SKIN, thePart],
  texts: { top: 'tenmount26', sent: (star) => (star ? '485' : '486') },
};

/** Its talents. They cost points, one for each grade that it was smelted to. */
export const talismanTalents: Growth<CombatState> = {
  state,
  event: [GEvent.COMBAT_TALENT_SKILL, GEvent.COMBAT_CULTIVATE_UPDATE],
  master: MasterType.COMBAT_TALISMAN_TALENT,
  grade: ({ combatTalentVo: { gradeDict } }, talent) => gradeDict[talent] ?? 0,
  top: (talent) => templateOf(talismanTalents, talent)?.maxgrade ?? 0,
  cost: () => undefined,
  gates(who, talent) {
    const { combattalismenvo: own } = who.stateOf(talismanTalents);
    const need = pointsBefore(talent);
    return [
      gate(() => own.ttp - own.tp >= need, 'talisman_talent_waits', need),
      gate(() => own.tp > 0, 'talisman22'),
    ];
  },
  send: [ask, TALENT, thePart],
};

/** So many points go into other talents before one opens. */
export const pointsBefore = (talent: number): number => Number(templateOf(talismanTalents, talent)?.p1) || 0;

/** The grade of the talisman from which its great skill goes on. */
export const skillNeeds = (grade: number): number => GRADES_A_SKILL * grade + 1;

/** The great skill with which it joins the fight by itself. */
export const talismanSkill: Growth<CombatState> = {
  state,
  event: [GEvent.COMBAT_SKILL_UPDATE, GEvent.COMBAT_CULTIVATE_UPDATE],
  master: MasterType.COMBAT_BIG_SKILL,
  grade: ({ combattalismenvo: { bigSkillDic } }, skill) => bigSkillDic[skill] ?? 0,
  top: (skill) => templateOf(talismanSkill, skill)?.maxgrade ?? 0,
  cost: (skill, grade) => costOf(talismanSkill, skill, grade + 1),
  gates(who, _skill, grade) {
    const need = skillNeeds(grade);
    return [gate(() => who.stateOf(talismanSkill).combattalismenvo.g >= need, 'talisman_skill_waits', need)];
  },
  attributes: (skill, grade) =>
    TemplateManager.getAttriTempsById(templateOf(talismanSkill, skill, grade)?.attrid ?? 0),
  send: [ask, BIG_SKILL, thePart],
  texts: { top: 'talisman_skill_top' },
};

const pills = {
  ...common,
  master: MasterType.COMBAT_TALISMAN_SKIN,
  parts: [SHARED],
  top: () => MOST,
  atOnce: MOST,
  fills: true,
  texts: { top: 'fashion24', limit: 'fashion24' },
} as const;
const awake = (who: { stateOf(growth: Growth<CombatState>): CombatState }, growth: Growth<CombatState>) =>
  gate(() => isAwake(who.stateOf(growth)), 'talisman_asleep');
/** The goods that what is smelted names: its pills, and those that count in percent. */
const pillOf = (kind: 'p1' | 'p2') => Number(templateOf(smelting, SHARED)?.[kind]) || 0;
const given = (pill: number, count: number) =>
  grownAttributes(Number(TemplateManager.getGoodsTempsById(pill)?.p1), (value) => value * count);

const soulPills: Growth<CombatState> = {
  ...pills,
  grade: ({ combattalismenvo: { snum_1 } }) => snum_1,
  limit: (who) => who.stateOf(soulPills).combattalismenvo.maxa,
  cost: () => ({ tid: pillOf('p1'), count: 1 }),
  gates: (who) => [awake(who, soulPills)],
  attributes: (_part, count) => given(pillOf('p1'), count),
  send: [ask, PILLS, thePart, PillKind.ATTRIBUTE, theTimes],
};
const pctPills: Growth<CombatState> = {
  ...pills,
  grade: ({ combattalismenvo: { snuma_1 } }) => snuma_1,
  limit: (who) => who.stateOf(pctPills).combattalismenvo.maxb,
  cost: () => ({ tid: pillOf('p2'), count: 1 }),
  gates: (who) => [awake(who, pctPills)],
  /** In tenths of a percent, for each attribute that the pill strengthens. */
  attributes: (_part, count) => given(pillOf('p2'), count),
  send: [ask, PILLS, thePart, PillKind.PERCENT, theTimes],
};

/** The shapes of the combat talisman, for all who show things to wear. */
export const combatTalisman: Look<CombatState> = {
  ...common,
  master: MasterType.COMBAT_TALISMAN_SKIN,
  part: AvatarConsts.PART_BODY,
  alone: true,
  worn: () => App.talisman.combattalismenvo.use,
  wear: [ask, WEAR],
  raise: talismanSkins,
  soulPills,
  shared: true,
  soulPill: () => pillOf('p1'),
  pctPills,
  pctPill: { tid: () => pillOf('p2') },
  power: ({ combattalismenvo: { skinCap } }, skin) => skinCap[skin] ?? 0,
  wearText: 'fashion_wear',
};

/** The stage that a grade has reached: the last one that begins there or before. */
export function stageAt(grade: number): number {
  const stages = { ...smelting, master: MasterType.COMBAT_TALISMAN_MODEL_STAGE };
  const reached = partsOf(stages).filter((stage) => Number(templateOf(stages, stage)?.p1) <= grade);
  return Math.max(...reached, 1);
}
