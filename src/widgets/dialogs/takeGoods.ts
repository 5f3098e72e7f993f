import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import type { Owner } from '#core/time/later';
import { withBagRoom } from './withBagRoom.ts';

/** Claims goods once: while the bags have room for them, and minors may still earn something. */
export function takeGoods(
  view: Owner,
  goods: Parameters<typeof withBagRoom>[0],
  request: () => void,
  answer: string | readonly string[],
): void {
  withBagRoom(goods, () =>
    App.indulge.checkIncome(() => void sendOnce(view, request, answer, { isQuick: true })),
  );
}
