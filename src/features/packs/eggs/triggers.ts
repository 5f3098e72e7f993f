import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';

/** The boxes that are offered now, in the order in which their button counts them. */
export const boxesNow = (): FunnyVo[] =>
  App.funny.triggerBoxVo.filter((record) => App.funny.checkDirectBoxBuy(record));

/** A triggered box stays for some seconds. */
export const endOf = ({ p3, actData, endTime }: FunnyVo): number =>
  Number(p3) ? (Number(actData.p1) || 0) + Number(p3) : endTime;
