/*
 * Keeps the server's side of the first recharge, the first VIP suit and the details of super VIPs.
 * Claims, earned points, requests and logins come in through the world definition at the end,
 * which leads them to the functions above. Taken gifts are bits in the record of the first
 * recharge, while the sent suit and the details have slices of their own.
 */
import { parseNotation } from '#core/data/notation';
import { hasBit, withBits } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { give } from '#server/core/bag';
import { sendMail } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { templates } from '#server/core/templates';
import { firstCharge, tellVip } from '#server/core/vip';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { CHARGE_DAYS, FIRST_CHARGE, keyOfDay } from './firstCharge.ts';
import { DRESSED, FIRST_SUIT, GOD_SKILL } from './sample.ts';

/** The gift of a day. The first one is that of the recharge. */
function claimDay(player: Player, day: number): void {
  const { hasFirstCharge, firstChargeTime, firsrtChargeState } = firstCharge(player);
  // Counts from the start of the day of the recharge, so its hour doesn't matter. Day 3 needs 2 ×
  // DAY_SECONDS.
  const since = player.game.clock.today() - dayStart(firstChargeTime);
  if (!CHARGE_DAYS.includes(day) || !hasFirstCharge || since < (day - 1) * DAY_SECONDS) {
    player.notice('406');
  } else if (hasBit(firsrtChargeState, day - 1)) {
    player.notice('public127');
  } else {
    // Day 2 is bit 1, so state 1 becomes 3, and a second claim ends in the notice above.
    firstCharge(player).firsrtChargeState = withBits(firsrtChargeState, [day - 1]);
    tellVip(player);
    const goods = templates.previewtemp?.[keyOfDay(day)] ?? '';
    // Only the first day's goods contain the shown number; the others pass unchanged.
    give(player, String(goods).replace(String(GOD_SKILL.shown), String(GOD_SKILL.given)), { show: true });
  }
}

const suits = slice('vipSuits', () => ({ isSent: false }));

/** Who earns so many VIP points in the first days is sent the first of the suits. */
function dress(player: Player): void {
  const [points, days] = parseNotation(templates.configtemp?.[ConfigConst.VIP_FASHION_CON]?.value, 'numbers');
  const { clock } = player.game;
  const isLate = clock.today() - dayStart(player.record.created) >= days * DAY_SECONDS;
  if (suits(player).isSent || role(player).vipGp < points || isLate) return;
  // Marked as sent, since every further earning of points leads here again.
  suits(player).isSent = true;
  sendMail(player, { ...DRESSED, goods: FIRST_SUIT });
}

/** What super VIPs leave. It goes back to them alone, and into no log. */
const cards = slice('superVip', () => ({ qqcode2: '', birthday2: '' }));

/**
 * Tests the form alone: 1990-5-07 passes, with one or two digits for month and day.
 */
const isCard = (qq: unknown, birthday: unknown): birthday is string =>
  typeof qq === 'string' &&
  /^\d{5,12}$/.test(qq) &&
  typeof birthday === 'string' &&
  /^\d{4}-\d{1,2}-\d{1,2}$/.test(birthday);

const tellCard = (player: Player) => player.send(Incoming.PlayerMsgProxy.privilegeReward, cards(player));

export default defineWorld({
  boxes: { [FIRST_CHARGE]: claimDay },

  /** They had all three gifts long ago. */
  grown: (player) => {
    if (!firstCharge(player).hasFirstCharge) return;
    // Bits 0, 1 and 2 make 7.
    firstCharge(player).firsrtChargeState = withBits(
      0,
      CHARGE_DAYS.map((day) => day - 1),
    );
  },

  vipEarned: dress,

  requests: {
    [Outgoing.PlayerMsgProxy.sendSubmitSuperVip2]: (player, qq, birthday) => {
      // The first accepted details stay. Later ones change nothing, and the stored ones are sent
      // back.
      const isNew = !cards(player).qqcode2;
      if (isNew && isCard(qq, birthday)) Object.assign(cards(player), { qqcode2: qq, birthday2: birthday });
      else if (isNew) player.notice('supervip04');
      if (cards(player).qqcode2) tellCard(player);
    },
  },

  login: { counters: (player) => void (cards(player).qqcode2 && tellCard(player)) },
});
