import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { companionsFor } from '../arrays.ts';

/** The arrays of the zedlings with their grades, and how many zedlings there are for them. */
export interface Formations {
  sgradeDict: Record<string, number>;
  zedlings: number;
}

/** The arrays, which open with enough zedlings or by the VIP grade, and cost nothing. */
export const jianArrays: Growth<Formations> = {
  master: MasterType.ZEDLING_JIAN_ARRAY,
  state: () => ({
    sgradeDict: App.imm.getImmInfoByType(MasterType.ZEDLING_JIAN_ARRAY)?.sgradeDict ?? {},
    zedlings: App.imm.getCurHaveNum(MasterType.ZEDLING),
  }),
  grade: ({ sgradeDict }, array) => sgradeDict[array] ?? 0,
  top: (array) => templateOf(jianArrays, array)?.maxgrade ?? 1,
  cost: () => undefined,
  gates(who, array) {
    const vip = Number(templateOf(jianArrays, array)?.p3) || 0;
    const enough = () => who.stateOf(jianArrays).zedlings >= companionsFor(jianArrays.master);
    return [gate(() => who.vip() >= vip, 'public087', vip), gate(enough, 'handbook_5')];
  },
  send: [Outgoing.ImmortalMsgProxy.sendJianActivity, 1, thePart],
  event: GEvent.IMM_INFO_UPDATE,
  texts: { top: 'imm21', sent: '486' },
};
