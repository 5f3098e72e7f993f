import { App } from '#core/App';
import { Bag } from '#core/goods/bags';
import { Outgoing } from '#core/tables/messages';

/** Puts on a better piece of the god suit, if one lies in the bag. */
export function wearBetter(slot: number): boolean {
  const better = App.goods.searchMoreEquip(slot);
  if (better)
    App.socket.sendArgs(Outgoing.GoodsMsgProxy.movieItem, better.btype, Bag.COLOR_EQUIPMENT, better.id);
  return !!better;
}
