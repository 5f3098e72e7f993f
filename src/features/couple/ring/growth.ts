import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import type { Growth, Raiser } from '#core/growth/Growth';
import type { CpRingVO } from '#core/player/CpRingVO';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { calculationFormula } from '#scene/formulas/growth';

const { CpMsgProxy: Ask } = Outgoing;

/** What two raise together, as client and server know it. */
export interface Bond {
  isWed: number;
  doubleRepairGrade: number;
  ringInfo: Pick<CpRingVO, 'grade' | 'goodmanValue'>;
  skillInfo: Record<number, number | undefined>;
}

const married = (who: Raiser) => gate(() => isMarried(who), 'CP55');
const goodsOf = (growth: Growth<Bond>, part: number) => Number(templateOf(growth, part)?.cost);

/** The one part of the double repair. */
export const REPAIR = 1;

export const doubleRepair: Growth<Bond> = {
  master: MasterType.DOUBLE_REPAIR,
  parts: [REPAIR],
  state: () => App.cp,
  grade: ({ doubleRepairGrade }) => doubleRepairGrade,
  top: () => Math.min(templateOf(doubleRepair, REPAIR)?.maxgrade ?? 0, MaxLevel.CP_REPAIR_MAX),
  cost: (part, grade) => ({ tid: goodsOf(doubleRepair, part), count: calculationFormula(grade + 1) }),
  gates: (who) => [married(who)],
  send: [Ask.sendRepair],
  event: [GEvent.DOUBLE_REPAIR_INFO, GEvent.CP_CPINFO],
};

/** The skills of the ring, by their positions. Each grade waits for one of the ring. */
export const ringSkills: Growth<Bond> = {
  master: MasterType.MAGIC_RING_SKILL,
  state: () => App.cp,
  grade: ({ skillInfo }, skill) => skillInfo[skill] ?? 0,
  top: (skill) => templateOf(ringSkills, skill)?.maxgrade ?? 0,
  cost: (skill, grade) => ({ tid: goodsOf(ringSkills, skill), count: calculationFormula(grade + 1) }),
  gates(who, skill, grade) {
    const { needgrade = 0 } = templateOf(ringSkills, skill, grade + 1) ?? {};
    return [
      married(who),
      gate(() => who.stateOf(ringSkills).ringInfo.grade >= needgrade, 'Cp119', needgrade),
    ];
  },
  send: Ask.sendRingSkill,
  event: [GEvent.RING_SKILL_UPDATEINFO, GEvent.RING_UPDATEINFO, GEvent.CP_CPINFO],
};

/** Of the player of this client, or of any player at the server. */
const isMarried = (who: Raiser): boolean => who.stateOf(doubleRepair).isWed === 1;
