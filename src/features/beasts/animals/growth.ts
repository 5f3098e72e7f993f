/*
 * Describes how beasts and their skills are raised, as two growths over one BeastRecord. Beasts
 * turn elf spirit into points and points into stars, while skills cost nothing and wait for the
 * total of their owner. The gate of a skill therefore reads the grade of a beast out of the same
 * record. On top of both stand a test for the next star and a sum of fighting power.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { ELF_SPIRIT } from '#core/goods/money';
import { attributesAt, grownAttributes, templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { pointsProgress } from '#core/growth/pointsProgress';
import { player } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import {
  animalsAttr,
  animalsExperience,
  type BeastRecord,
  levelAndStar,
  ownerOf,
  skillsOf,
  unlocksAt,
} from './beasts.ts';

const { getUpgradeData, getSkillData } = Outgoing.AnimalsMsgProxy;
const FEED = 3;
const SIP = 200;

/**
 * Looks the manager up at each call, so nothing is read from App while the module loads.
 */
const state = (): BeastRecord => App.animalsManager;

/** The VIP grade that a beast asks for. */
export const vipFor = (beast: number): number => Number(templateOf(divineBeasts, beast)?.p1) || 0;

/** Beasts drink elf spirit, and with every star they take more. */
export const divineBeasts: Growth<BeastRecord> = {
  master: MasterType.BEAST,
  state,
  // A beast that was never fed has no entry and counts as 0.
  grade: ({ upgData }, beast) => upgData[beast] ?? 0,
  top: (beast) => Number(templateOf(divineBeasts, beast)?.maxgrade) || 0,
  cost: () => ({ tid: ELF_SPIRIT, count: 1 }),
  points: {
    // Points lie in the same dictionary as the totals: beast 1 has its stars under "1" and its
    // points under "gp_1".
    have: ({ upgData }, beast) => upgData[`gp_${beast}`] ?? 0,
    total: (_beast, total) => animalsExperience(total),
    // One elf spirit is one point, which lets isStarNear compare the held spirit directly with the
    // missing points.
    gain: () => 1,
  },
  gates: (who, beast) => [gate(() => who.vip() >= vipFor(beast), 'am_4', vipFor(beast))],
  atOnce: SIP,
  fills: true,
  attributes: (beast, total) =>
    grownAttributes(templateOf(divineBeasts, beast)?.attrid, (value) => animalsAttr(value, total)),
  send: [getUpgradeData, FEED, thePart],
  event: GEvent.ANIMALS_UPGRADE,
};

/** Whether there is enough elf spirit for the next star. Less can be fed, too, but nobody needs to be called for it. */
export function isStarNear(beast: number): boolean {
  // With 380 of 500 points, 120 held spirit is enough. A need of 0 never counts as near.
  const { have, need } = pointsProgress(divineBeasts, beast);
  return need > 0 && player.held(ELF_SPIRIT) >= need - have;
}

/** Each new shape has something to teach. */
export const beastSkills: Growth<BeastRecord> = {
  master: MasterType.BEAST_SKILL,
  state,
  grade: ({ skillData }, skill) => skillData[skill] ?? 0,
  top: () => 1,
  cost: () => undefined,
  // A skill without an owner falls back to beast 0, whose missing entry gives 0. The text names a
  // level, so a total of 21 is shown as 2.
  gates(who, skill) {
    const reached = () => divineBeasts.grade(who.stateOf(beastSkills), ownerOf(skill) ?? 0);
    return [gate(() => reached() >= unlocksAt(skill), 'beasts_opens', levelAndStar(unlocksAt(skill))[0])];
  },
  // The grade plays no part, since a skill is either learnt or not.
  attributes: (skill) => TemplateManager.getAttriTempsById(templateOf(beastSkills, skill)?.attrid ?? 0),
  send: [getSkillData, 1, thePart],
  event: [GEvent.ANIMALS_SKILL, GEvent.ANIMALS_UPGRADE],
  texts: { sent: '486' },
};

/** The fighting power of a beast with its skills. */
export function beastPower(record: BeastRecord, beast: number): number {
  const ofSkills = skillsOf(beast).map(
    (skill) => attributesAt(beastSkills, skill, beastSkills.grade(record, skill))?.p1 ?? 0,
  );
  const own = attributesAt(divineBeasts, beast, divineBeasts.grade(record, beast))?.p1 ?? 0;
  // The sum starts with the beast's own power, so a beast without skills still counts.
  return ofSkills.reduce((sum, power) => sum + power, own);
}
