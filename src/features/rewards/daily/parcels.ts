/*
 * Keeps on the server whether a player has taken his parcel and his meal today, and hands them
 * out. Both go through take and differ only in their record and goods.
 */
import { Incoming } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { templates } from '#server/core/templates';
import { type Mirror, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';

type DayGift = Mirror<{ get: number }>;

const fresh = () => ({ get: 0 });
export const parcels = mirror('sentTreasure', Incoming.SentTreasureMsgProxy.sentTreasure, fresh);
export const meals = mirror('fuLiGuan', Incoming.FuLiGuanMsgProxy.fuLiGuan, fresh);

function take(player: Player, gift: DayGift, preview: string): void {
  if (gift(player).get) {
    player.notice('public127');
    return;
  }
  // Marked before the goods are given, so a repeated request meets the notice above.
  gift.change(player, { get: 1 });
  give(player, templates.previewtemp?.[preview], { show: true });
}

export const takeParcel = (player: Player) => take(player, parcels, '631_2');
export const takeMeal = (player: Player) => take(player, meals, '631_3');
