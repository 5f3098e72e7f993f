import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    summerHolidyStageVo: FunnyVo | null;
    summerHolidyDirectVo: FunnyVo | null;
    summerRechargeList: FunnyVo[];
  }
}

export const FRAME = 'SummerPartyFrame';

/** Things frozen in ice, which melt as the player fights. `p5` is the theme of the entry. */
export const summerStage: Activity = { type: 31611, slot: 'summerHolidyStageVo' };

/** A pack for real money, described in `p4`. */
export const summerDirect: Activity = {
  type: 31612,
  slot: 'summerHolidyDirectVo',
  price: ({ totalFinish }) => ({ money: totalFinish }),
};

/** Each recharge of some size brings its bag once more: `p2` of them wait. */
export const summerRecharge: Activity = {
  type: 31613,
  list: 'summerRechargeList',
  dot: (record) => waitingOf(record) > 0,
};

export const waitingOf = ({ p2, bagList: [bag] }: FunnyVo): number =>
  bag?.isExhausted ? 0 : Number.parseInt(String(p2 ?? 0), 10) || 0;

/** A box or a bag waits. */
export const checkSummerPartyPoint = (): boolean =>
  App.funny.isLit(summerStage) || App.funny.isLit(summerRecharge);

/** The theme follows the name of the icon. */
export function entryIcon(type: string): string {
  const theme = Number.parseInt(String(App.funny.summerHolidyStageVo?.p5 ?? 0), 10);
  return theme ? `${type}${App.funny.summerHolidyStageVo?.p5}` : type;
}
