import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { NOT_PAID } from '#core/net/sendOnce';
import { Language } from '#core/text/Language';

/** Nothing comes of an order: the player reads why, unless that was said already, and can order again at once. */
export function notPaid(reason?: 'shop38' | 'recharge007'): void {
  if (reason) msgTip(Language.getString(reason));
  DispatcherManager.dispatch(NOT_PAID);
}
