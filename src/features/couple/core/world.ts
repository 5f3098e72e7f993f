/*
 * Ties marriages to the server: it handles the request for a divorce, the chat between the two,
 * and what others are shown of ring and partner. Login, leaving and a new face each pass the news
 * on to the partner. The marriage itself is kept in `couples.ts` and changed from here through
 * `part` and `beginMarried`.
 */
import { Channel } from '#core/chat/channels';
import { answer } from '#core/chat/sample/talk';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { pay } from '#server/core/bag';
import { templates } from '#server/core/templates';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { addLuck, ringOf } from '../ring/world.ts';
import {
  beginMarried,
  marriage,
  marriedDays,
  part,
  partnerOf,
  playedSpouseOf,
  spouseOf,
  tellCouple,
} from './sample/couples.ts';

/** Whoever was asked, and leaves on the first day, pays for it. */
const ASKED = 2;
const EARLY_PRICE = { tid: StaticData.TID_POINT_ID, count: 555 };

/** Leaving costs the ring of whoever leaves some luck. */
function leave(player: Player): void {
  const { partner, wooer } = marriage(player);
  if (!partner) return;
  // `marriedDays` counts full days, so it is 0 until 24 hours have passed. Whoever proposed never
  // pays points.
  const isEarly = wooer === ASKED && marriedDays(player) <= 0;
  // Paying comes before `part`, so whoever can't pay stays married and only gets the notice.
  if (isEarly && !pay(player, EARLY_PRICE)) {
    player.notice('CP57');
    return;
  }
  const price = wooer === ASKED ? ConfigConst.be_self_fate : ConfigConst.self_fate;
  part(player);
  addLuck(player, -Number(templates.configtemp?.[price]?.value ?? 0));
}

/** Somebody has come or gone, or looks different. */
function tellPartner(player: Player): void {
  const { role } = partnerOf(player) ?? {};
  // A made-up partner has no role, and a role without a session gets the news at its own login.
  if (role?.session) tellCouple(role);
}

export default defineWorld({
  hearers: {
    [Channel.MARRIAGE]: (player) => {
      const { role } = partnerOf(player) ?? {};
      return role ? [player, role] : [player];
    },
  },

  requests: { [Outgoing.CpMsgProxy.sendDivorce]: leave },
  joins: {
    [Outgoing.ChatMsgProxy.sendChatMsg]: (player, channel, _1, _2, typed) => {
      // Only a made-up partner is answered for; a played one reads the line as a hearer and writes
      // back himself.
      const { madeUp } = partnerOf(player) ?? {};
      if (channel === Channel.MARRIAGE && madeUp && typeof typed === 'string')
        answer(player, Channel.MARRIAGE, typed, [madeUp], () => [player]);
    },
  },

  login: {
    counters: (player) => {
      // The partner's role may be gone.
      if (marriage(player).partner && !partnerOf(player)) part(player);
      else tellCouple(player);
      // After a `part` above there is no partner left, and this does nothing.
      tellPartner(player);
    },
  },
  leave: tellPartner,
  newFace: tellPartner,

  shown: (player) => ({ marry: { ...ringOf(player), wifename: partnerOf(player)?.name ?? null } }),

  // The two have one ring.
  shownOfMadeUp: ({ id }, _level, { realm }) => {
    // A made-up player has no ring record, so the ring of the role married to him is shown;
    // without one, only the name of a made-up spouse is left.
    const role = playedSpouseOf(realm, id);
    return { marry: { ...(role && ringOf(role)), wifename: spouseOf(realm, id) ?? null } };
  },

  starts: {
    /** `married:12`: for so many days. */
    married: (player, days) => beginMarried(player, whole(Number(days), 0, 10_000)),
  },
});
