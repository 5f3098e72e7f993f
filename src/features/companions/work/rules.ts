import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { bestWorkers, workSlots } from '../core/work.ts';

export const workRules: Partial<RedPointRules> = {
  /** Somebody who is free would do better there. */
  ImmBattleOneRedPoint(index, type) {
    const { imm } = App;
    const slot = workSlots(type).find((one) => one.index === index);
    if (!slot || !imm.workCond(slot.cond)) return false;
    const [powers, free] =
      type === MasterType.PET ? [imm.petCapDict, imm.petCapNot] : [imm.fereCapDict, imm.fereCapNot];
    return !slot.sonType || (powers[slot.sonType] ?? 0) < (free[0] ?? 0);
  },
  /** Partners at work help only those who fight by themselves. */
  ImmBattleRedPoint: (type) =>
    (type === MasterType.PET || App.imm.curFereSkill > 0) && bestWorkers(type).changes,
};
