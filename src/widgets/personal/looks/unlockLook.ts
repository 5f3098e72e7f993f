import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import type { BaseUI } from '#widgets/base/BaseUI';
import { lookRequests } from './lookRequests.ts';

/** After these the player's looks have changed. */
export const LOOK_EVENTS = [GEvent.UPDATEHEAD_INFO, GEvent.CHAT_BUBBLE_UPDATE, GEvent.THEME_UPDATE];

const goods = neighbour('goods', { getGoodsIdByTid: (_tid: number): number => 0 });

/** Uses one of the goods that a look asks for. A second tap before the answer uses no other. */
export function unlockLook(view: BaseUI, look: UpgradeTemp | null | undefined): void {
  const id = goods.getGoodsIdByTid(Number(look?.cost));
  if (!id) msgTip(Language.getString('unique01'));
  else if (sendOnce(view, () => lookRequests.unlock(id, 1), LOOK_EVENTS))
    msgTip(Language.getString('task53'));
}
