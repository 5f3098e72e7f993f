import { App } from '#core/App';
import { getCap } from '#core/data/fightingPower';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { LadderOp, levelAndStage } from './rules.ts';

export interface Outlaw {
  /** All stages climbed so far. */
  serverLv: number;
  skills: Record<number, number>;
}

/** The templates of the skills stand behind those of the levels. */
const SKILLS_FROM = 100;
export const HIJACKING_SKILLS = [1, 2, 3, 4, 5] as const;

/** The level that opens a skill. Each further one lets it rise by one. */
export const opensAt = (skill: number): number => Number(templateOf(hijackingSkills, skill)?.needgrade ?? 1);

export const skillLimit = (progress: number, skill: number): number =>
  Math.max(0, Math.min(hijackingSkills.top(skill), levelAndStage(progress)[0] - opensAt(skill) + 1));

/** What the road teaches. How far it goes depends on how far the player has climbed. */
export const hijackingSkills: Growth<Outlaw> = {
  master: MasterType.HIJACKING_LEVEL,
  parts: HIJACKING_SKILLS,
  subType: (skill) => SKILLS_FROM + skill,
  state: () => App.hijacking,
  grade: ({ skills }, skill) => skills[skill] ?? 0,
  top: (skill) => templateOf(hijackingSkills, skill)?.maxgrade ?? 0,
  limit: (who, skill) => skillLimit(who.stateOf(hijackingSkills).serverLv, skill),
  cost: (skill, level) => {
    const [coin, count = 1] = String(templateOf(hijackingSkills, skill)?.cost ?? '').split(',');
    return { tid: Number(coin), count: Number(count) * (level + 1) };
  },
  attributes(skill, level) {
    const { p1 = '', p2 = 0 } = templateOf(hijackingSkills, skill) ?? {};
    const given = Object.fromEntries(
      String(p1)
        .split(',')
        .map((name) => [name, Number(p2) * level]),
    );
    return { ...given, p1: getCap(given) };
  },
  send: [Outgoing.HijackingMsgProxy.requestSkill, LadderOp.SKILL, thePart],
  event: GEvent.HIJACKING_INFO,
  texts: { limit: 'hijack_skill_limit' },
};
