/*
 * Keeps each player's card on the server: the second of its end, its grade, and what is left today
 * in each place. A paid bag runs extend, which moves the end and fills the places; a request takes
 * one piece out of a place, and a new day fills them again. Days without a visit are settled under
 * lapses.
 */
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { DAY_SECONDS } from '#core/time/dayStart';
import { activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { templates } from '#server/core/templates';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { tenPrivilege } from './activity.ts';
import { TEN_GRADES, tenPreview } from './card.ts';

const PRICE = 30;
const DAYS = 30;

const preview = (grade: number, list: 1 | 2) => templates.previewtemp?.[tenPreview(grade, list)];

/** A day's goods, by their places. */
const places = (grade: number) =>
  Object.fromEntries(amountsOf(preview(grade || 1, 1)).map((goods, index) => [index + 1, goods]));

/**
 * Grade 0 means that no card was bought yet. The places then show the goods of grade 1, but the
 * end at 0 keeps them from being taken.
 */
const card = mirror('tenPrivilege', Incoming.PlayerMsgProxy.tenPrivilegeInfo, () => ({
  endTime: 0,
  grade: 0,
  goodsMap: places(0),
}));

/** The card: its grade, and the second of its end. */
export const tenPrivileges = (player: Player): { endTime: number; grade: number } => card(player);

export const hasTenPrivileges = (player: Player): boolean =>
  card(player).endTime >= player.game.clock.second();

/** Another card follows the one that still lasts, and is a grade better. */
function extend(player: Player): void {
  const { endTime, grade } = card(player);
  const next = Math.min(grade + 1, TEN_GRADES);
  // With 10 days left, the new end is 40 days away; a card that has run out starts again from now.
  // Its grade is kept and still rises by one.
  const begin = Math.max(endTime, player.game.clock.second());
  card.change(player, { endTime: begin + DAYS * DAY_SECONDS, grade: next, goodsMap: places(next) });
  // The last grade comes once, like the others.
  if (next > grade) give(player, preview(next, 2), { show: true });
}

export default defineWorld({
  activities: [
    activityBook(tenPrivilege, {
      runs: { days: 1, every: 1 },
      bags: [{ price: PRICE, times: Number.POSITIVE_INFINITY }],
      taken: ({ player }) => extend(player),
    }),
  ],

  requests: {
    [Outgoing.PlayerMsgProxy.sendTenPrivilege]: (player, index) => {
      const { endTime, goodsMap } = card(player);
      const place = goodsMap[whole(index, 1, 4)];
      // The end's own second still counts, as in hasTenPrivileges. An empty place gets its own
      // notice, even if the card has run out as well.
      if (endTime < player.game.clock.second() || !place?.count) {
        player.notice(place?.count ? 'public035' : 'privilege68');
        return;
      }
      const left = { ...place, count: place.count - 1 };
      card.change(player, { goodsMap: { ...goodsMap, [whole(index)]: left } });
      give(player, [{ tid: place.tid, count: 1 }], { show: true });
    },
  },

  login: { counters: card.tell },

  lapses: {
    // Each day of the card is paid for, whether its holder comes or not.
    tenPrivilege: {
      name: 'ten_tab',
      left: (player, days) => {
        const { endTime, grade, goodsMap } = card(player);
        // Part of a day counts as a whole one: an end 2.5 days after today() gives 3.
        const lasts = Math.ceil((endTime - player.game.clock.today()) / DAY_SECONDS);
        if (lasts <= 0) return undefined;
        // The first day brings only what is left in the places, the others a full set. Away for 5
        // days with 3 to go, that is the rest and 2 more days.
        return [...Object.values(goodsMap), ...amountsOf(preview(grade, 1), Math.min(days, lasts) - 1)];
      },
    },
  },

  // What was left is replaced and not added to. The end needs no check here, since the request
  // looks at it.
  newDay: (player) => card.change(player, { goodsMap: places(card(player).grade) }),
});
