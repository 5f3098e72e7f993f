/*
 * Plays the server's side of the couples' gifts: it keeps which ones a player has taken, reports
 * that at login and after each gift, and hands out the goods. Whether a gift is due is decided by
 * the same isWaiting that lights the client's dot.
 */
import { withBits } from '#core/hasBit';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give, held } from '#server/core/bag';
import { role } from '#server/core/records';
import { switches } from '#server/core/switches';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { scriptLevel } from '../../god-script/board/world.ts';
import { giftKey, isWaiting, isWithJade, marryGifts } from './marryGift.ts';

const { marryGiftInfo } = Incoming.ActivityMsgProxy;

/**
 * One bit for each gift, lowest first: 0b101 means that the first and the third are taken.
 */
const gifts = slice('marryGifts', () => ({ taken: 0 }));

const tell = (player: Player) => player.send(marryGiftInfo, { receive: gifts(player).taken });

function take(player: Player, place: number): void {
  const own = gifts(player);
  const means = {
    charge: role(player).charge,
    jade: held(player, StaticData.TID_JADE_ID),
    withJade: isWithJade(switches[1054]?.grade),
  };
  // A gift already taken fails isWaiting too, so a repeated request gets the notice and no goods.
  if (
    scriptLevel(player) < StaticData.GODSCRIPT_MARRIAGE_LV ||
    !isWaiting(marryGifts(), place, own.taken, means)
  ) {
    player.notice('marry_early');
    return;
  }
  own.taken = withBits(own.taken, [place]);
  tell(player);
  give(player, templates.previewtemp?.[giftKey(place)], { show: true });
}

export default defineWorld({
  requests: {
    // Requests count gifts from 1, places from 0: tier 3 is place 2.
    [Outgoing.ActivityMsgProxy.getMarryGift]: (player, _, tier) =>
      take(player, whole(tier, 1, marryGifts().length) - 1),
  },
  login: { counters: tell },
});
