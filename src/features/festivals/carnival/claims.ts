import { goodsList } from '#core/data/goodsList';
import { GEvent } from '#core/tables/GEvent';
import type { Owner } from '#core/time/later';
import { takeGoods } from '#widgets/dialogs/takeGoods';
import { type CarnivalGoal, goodsOf, type Kind } from './goals.ts';
import { RevelryMsgProxy } from './RevelryMsgProxy.ts';

/** Claims a goal. All that it changes comes with the server's answer. */
export function claimGoal(view: Owner, kind: Kind, goal: CarnivalGoal, id?: number): void {
  const send = () => RevelryMsgProxy.sendgetAward(kind, id);
  takeGoods(view, goodsList(goodsOf(goal)), send, GEvent.REVELRY_REDPOINT_UPDATE);
}
