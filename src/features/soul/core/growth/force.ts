/*
 * Describes how a soul itself grows: by fusing its crystals, by raising its force, by pills and by
 * skills. Fusing and the force have one part for each soul, while pills and skills pack the soul
 * and a second number into one part, which the small helpers take apart again. The grade of the
 * force is shared ground: it limits how many pills are eaten and decides which skills open.
 * Records are read but not changed here; the growths only name the requests that do so.
 */
import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { type Growth, theTimes } from '#core/growth/Growth';
import { hasBit } from '#core/hasBit';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { SoulRecord, SoulStanding } from '../SoulVo.ts';
import { awake, soulTemplate } from '../souls.ts';

const { SoulMsgProxy: Ask } = Outgoing;
const { SOUL, SOUL_FORCE, SOUL_FORCE_PILL, SOUL_FORCE_SKILL } = MasterType;
const { SOUL_NUM, SOULRING_NUM } = StaticData;

const state = (): SoulRecord => App.soul;
const SOULS = Array.from({ length: SOUL_NUM }, (_, index) => index + 1);

/**
 * Souls count from 1 in growths but from 0 in the list. A number outside the list gives undefined,
 * which callers turn into 0.
 */
const soulAt = ({ info }: SoulRecord, soul: number): SoulStanding | undefined => info.soulListVO[soul - 1];

/** One request takes as much as there is. */
const MOST = 99_999;
const GAIN = 10;

/** A full ring of crystals melts into its soul, as often as the player likes. */
export const fusing: Growth<SoulRecord> = {
  master: SOUL,
  parts: SOULS,
  state,
  grade: (record, soul) => soulAt(record, soul)?.fuseTimes ?? 0,
  // Fusing has no last grade; its grade is just the number of times it was done.
  top: () => Number.POSITIVE_INFINITY,
  // A missing, unreadable or zero count in the template becomes 1, so that fusing still has a
  // cost.
  cost: (soul) => ({ tid: StaticData.TID_GOODS_305801601, count: Number(soulTemplate(SOUL, soul)?.p4) || 1 }),
  gates: (who, soul) => [
    awake(who.stateOf(fusing), soul),
    gate(() => who.stateOf(fusing).crystalsOf(soul) >= SOULRING_NUM, 'soul15'),
  ],
  // Each crystal gives what it is worth: the server reckons.
  attributes: () => undefined,
  send: Ask.sendFuseSoulCrystal,
  event: [GEvent.SOUL_INFO_UPDATE, GEvent.SOUL_RING_BAG_UPDATE],
  texts: { sent: 'soul52' },
};

/** All experience that leads up to a grade of a soul's force. */
const forceExperience = (soul: number, grade: number): number =>
  growthCurve('talismanExperience', grade, Number(soulTemplate(SOUL_FORCE, soul)?.p5) || 1);

/** What one piece of its goods adds. */
export const forceGain = (soul: number): number => soulTemplate(SOUL_FORCE, soul)?.getgp || GAIN;

/** The force of each soul. */
export const force: Growth<SoulRecord> = {
  master: SOUL_FORCE,
  parts: SOULS,
  state,
  grade: (record, soul) => soulAt(record, soul)?.grade ?? 0,
  // The lower of the template's limit and the general one holds: 120 against 100 would give 100.
  top: (soul) => Math.min(soulTemplate(SOUL_FORCE, soul)?.maxgrade ?? 0, StaticData.SOULFORCE_MAX_LEVEL),
  cost: () => ({ tid: StaticData.TID_GOODS_305701601, count: 1 }),
  gates: (who, soul) => [awake(who.stateOf(force), soul)],
  points: {
    // This is the experience of all grades together, to be compared with the totals of
    // forceExperience, not what is left over since the last grade.
    have: (record, soul) => soulAt(record, soul)?.gp ?? 0,
    total: forceExperience,
    gain: forceGain,
  },
  send: Ask.sendSoulForceUpgrade,
  atOnce: MOST,
  event: [GEvent.SOUL_FORCE_INFO_UPDATE, GEvent.SOUL_INFO_UPDATE],
};

const KINDS = [1, 2, 3] as const;
type Kind = (typeof KINDS)[number];

/** Each soul eats three kinds of pills: a part is the soul and the kind, 11 to 73. */
export const pillPart = (soul: number, kind: number): number => 10 * soul + kind;
/**
 * Undoes pillPart: part 23 is soul 2 and kind 3. This works only while kinds stay below 10.
 */
export const pillSoul = (part: number) => Math.floor(part / 10);
export const pillKind = (part: number) => (part % 10) as Kind;

/** From which grade of the force on a kind of pill is eaten, and how many at a grade. */
export function pillRule(kind: number): { from: number; cap: (grade: number) => number } {
  const [from = 0, base = 0, step = 1, add = 0] = parseNotation(
    soulTemplate(SOUL_FORCE_PILL, kind)?.p5,
    'numbers',
  );
  return {
    from,
    // With from 10, base 5, step 10 and add 2, a force of grade 35 allows 5 + 2 * 2 = 9 pills;
    // below grade 10 it allows none. A step of 0 is read as 1 to avoid dividing by zero.
    cap: (grade) => (grade < from ? 0 : base + Math.floor((grade - from) / (step || 1)) * add),
  };
}

export const forcePills: Growth<SoulRecord> = {
  master: SOUL_FORCE_PILL,
  parts: SOULS.flatMap((soul) => KINDS.map((kind) => pillPart(soul, kind))),
  subType: pillKind,
  state,
  grade: (record, part) => soulAt(record, pillSoul(part))?.[`pill${pillKind(part)}Num`] ?? 0,
  // The top is what the highest grade of the force would allow, while the limit below follows the
  // grade that the soul has now. A soul at its limit can eat more once its force has risen.
  top: (part) => pillRule(pillKind(part)).cap(force.top(pillSoul(part))),
  limit: (who, part) => pillRule(pillKind(part)).cap(force.grade(who.stateOf(forcePills), pillSoul(part))),
  cost: (part) => ({ tid: Number(soulTemplate(SOUL_FORCE_PILL, pillKind(part))?.cost), count: 1 }),
  gates: (who, part) => {
    const record = who.stateOf(forcePills);
    // The same grade that opens the kind in pillRule is checked here and handed to the gate along
    // with its message.
    const { from } = pillRule(pillKind(part));
    return [
      awake(record, pillSoul(part)),
      gate(() => force.grade(record, pillSoul(part)) >= from, 'soul16', from),
    ];
  },
  send: [Ask.sendSoulForcePill, pillSoul, pillKind, theTimes],
  atOnce: 1000,
  fills: true,
  event: [GEvent.SOUL_FORCE_INFO_UPDATE, GEvent.SOUL_INFO_UPDATE],
  texts: { top: 'fashion24', limit: 'fashion24' },
};

/** Each soul has skills of its own: a part is the soul and the skill, 101 and so on. */
export const skillPart = (soul: number, skill: number): number => 100 * soul + skill;
/**
 * Undoes skillPart: 203 is soul 2 and skill 3. Skills have to stay below 100, or they would run
 * into the next soul's parts.
 */
export const skillSoul = (part: number) => Math.floor(part / 100);
export const skillOf = (part: number) => part % 100;
export const skillTemplate = (part: number) => soulTemplate(SOUL_FORCE_SKILL, skillSoul(part), skillOf(part));

export const forceSkills: Growth<SoulRecord> = {
  master: SOUL_FORCE_SKILL,
  // A getter, so that the templates are read whenever the parts are asked for. A plain list would
  // be fixed when the module loads, and empty if the templates were not there yet.
  get parts() {
    return SOULS.flatMap((soul) => {
      const skills = TemplateManager.upgradeTempCate?.getGradeTempByMasTypeAndSubType(SOUL_FORCE_SKILL, soul);
      return Object.keys(skills ?? {}).map((skill) => skillPart(soul, Number(skill)));
    });
  },
  subType: skillSoul,
  state,
  // A skill is either off or on, so its grade is 0 or 1. Skills count from 1 and bits from 0:
  // skill 1 is looked up at bit 0.
  grade: (record, part) => Number(hasBit(soulAt(record, skillSoul(part))?.status ?? 0, skillOf(part) - 1)),
  top: () => 1,
  cost: () => undefined,
  gates: (who, part) => {
    const record = who.stateOf(forceSkills);
    // A skill whose template names no grade asks for 0, which leaves only the soul's being awake
    // to wait for.
    const { needgrade = 0 } = skillTemplate(part) ?? {};
    return [
      awake(record, skillSoul(part)),
      gate(() => force.grade(record, skillSoul(part)) >= needgrade, 'soul16', needgrade),
    ];
  },
  // The attributes come straight from the template, without a curve, as there is only one grade.
  attributes: (part) => TemplateManager.getAttriTempsById(skillTemplate(part)?.attrid ?? 0),
  send: [Ask.sendSoulForceSkillAct, skillSoul, skillOf],
  event: [GEvent.SOUL_FORCE_INFO_UPDATE, GEvent.SOUL_INFO_UPDATE],
  texts: { sent: 'soul54' },
};
