/*
 * Runs the server side of a treasure race and of its recharge rewards. Defeated foes pass treasure
 * to the race, and the first charge of a day raises a count of recharge days. Client requests
 * claim a race box, the daily reward, the reward for a number of days, or a gift code. The charge
 * handler and the two claim functions share one recharge state: `cd` counts the days, `r` marks a
 * waiting daily reward, `hr` holds a bit for each day reward taken, and `day` is the last day
 * counted.
 */
import { hasBit, withBits } from '#core/hasBit';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { sendLeft } from '#server/core/mailBook';
import { templates } from '#server/core/templates';
import { defineWorld, mirror, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { text, whole } from '#server/values';
import { EvDayReChgVO } from './EvDayReChgVO.ts';
import { giftCodes } from './sample/prizes.ts';
import { claimBox, gather, greet, rivalScore, scoreOf, tellRace, windows } from './sample/race.ts';

const Ask = Outgoing.ActivityMsgProxy;
const DAILY = 1;

/** What defeated foes leave behind for the race. */
const TREASURE: Record<number, number | undefined> = {
  [Deed.KILL]: 1,
  [Deed.BOSS]: 10,
  [Deed.CHAPTER_BOSS]: 10,
};

const recharges = mirror('rechargeDays', Incoming.ActivityMsgProxy.dayliyChg, () => ({
  ...new EvDayReChgVO(),
}));
const redeemed = slice('giftCodes', () => ({ codes: [] as string[] }));

const goodsOf = (days: number) => templates.previewtemp?.[`406_${days}`];

export default defineWorld({
  windows,
  ranks: { [RankType.treasure_heaven_rank]: scoreOf },
  rivals: { [RankType.treasure_heaven_rank]: (strength, _day, asker) => rivalScore(strength, asker) },
  screenData: { world_drop: tellRace, small_fly_rank: () => {} },

  requests: {
    [Outgoing.CommonMsgProxy.getTreasureHeaven]: (player, target) => claimBox(player, whole(target)),
    [Ask.getAward]: (player, kind, days) => {
      if (kind === DAILY) claimDay(player);
      else claimDays(player, whole(days, 1, 31));
    },
    [Ask.takeGift]: (player, _1, _2, _3, code) => redeem(player, text(code, 40)),
  },

  login: {
    activities: greet,
    counters: (player) => recharges.tell(player),
  },

  deeds: (player, kind, count) => {
    // Three bosses give 10 * 3 = 30; a kind that isn't in the table gives undefined and is
    // skipped.
    const treasure = TREASURE[kind];
    if (treasure) gather(player, treasure * count);
    // Once `day` is today, further charges stop here, so a day counts once however often the
    // player pays.
    if (kind !== Deed.CHARGE || recharges(player).day === player.day) return;
    const { cd, r } = recharges(player);
    // The reward of an earlier day still waits.
    if (r) sendLeft(player, goodsOf(0), 'heaven_recharge');
    // One flag can hold one waiting reward, so the earlier one has to be mailed before `r` is set
    // again.
    recharges.change(player, { cd: cd + 1, r: 1, day: player.day });
  },
});

function claimDay(player: Player): void {
  if (!recharges(player).r) {
    player.notice('funny2');
    return;
  }
  recharges.change(player, { r: 0 });
  give(player, goodsOf(0), { show: true });
}

function claimDays(player: Player, days: number): void {
  const { cd, hr } = recharges(player);
  const goods = goodsOf(days);
  // Day n sits at bit n - 1, so day 5 tests bit 4. With `cd` at 4 a claim for day 5 answers
  // 'funny2'; a day already taken or without goods answers 'public127'.
  if (!goods || days > cd || hasBit(hr, days - 1)) {
    player.notice(days > cd ? 'funny2' : 'public127');
    return;
  }
  recharges.change(player, { hr: withBits(hr, [days - 1]) });
  give(player, goods, { show: true });
}

function redeem(player: Player, written: string): void {
  // ' abc ' and 'ABC' become the same code, both for the lookup and for the list of used ones.
  const code = written.trim().toUpperCase();
  const { codes } = redeemed(player);
  const goods = Object.hasOwn(giftCodes, code) ? giftCodes[code] : undefined;
  if (!goods) player.notice('heaven_code_unknown');
  else if (codes.includes(code)) player.notice('heaven_code_used');
  else {
    codes.push(code);
    give(player, goods, { show: true });
    player.notice('heaven_code_done');
  }
}
