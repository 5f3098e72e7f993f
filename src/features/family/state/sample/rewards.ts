/*
 * Takes a member's gifts to the family and hands out what he gets back: daily welfare, weekly
 * rewards and mail for the family's place. The player's kin record holds the state, with week
 * measured against the thresholds and claimed keeping one bit for each reward fetched. endWeek
 * clears both, so takeAllWeekly has to run before it. tellRank stands apart and ranks families by
 * whatever score it is handed.
 */
import { personOf } from '#core/chat/sample/people';
import { hasBit, withBits } from '#core/hasBit';
import { seededRandom } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { give, pay } from '#server/core/bag';
import { deed } from '#server/core/deed';
import { sendMail } from '#server/core/mailBook';
import type { Player } from '#server/Player';
import { GIVING } from '../protocol.ts';
import { GIFTS, thresholdOf } from '../rules.ts';
import {
  altarWeeks,
  contribute,
  type Family,
  familiesOf,
  familyOf,
  isMember,
  kin,
  leaderOf,
  tellAltar,
} from './families.ts';
import { Letter } from './letter.ts';
import { rankGoods, WELFARE, weekGoods, weekRewards } from './templates.ts';

const { FamilyMsgProxy: Tell } = Incoming;

export function present(player: Player, index: number): void {
  const gift = GIFTS[index];
  const { gifts } = kin(player);
  const made = gifts[index] ?? 0;
  if (!isMember(player)) player.notice('dragoncraft52');
  else if (made >= gift.daily) player.notice('family_gift_enough');
  else if (!pay(player, gift)) player.notice('public015');
  else {
    // Rebuilt at full length, so places never used become 0: with three kinds of gift, [] and
    // index 1 give [0, 1, 0].
    kin(player).gifts = GIFTS.map((_, place) => (gifts[place] ?? 0) + (place === index ? 1 : 0));
    contribute(player, gift.worth);
    deed(player, GIVING);
  }
}

export function takeWelfare(player: Player): void {
  const own = kin(player);
  if (!isMember(player) || own.welfare) {
    player.notice(isMember(player) ? 'family_welfare_taken' : 'dragoncraft52');
    return;
  }
  const { tid, min, max } = WELFARE;
  const rolls = seededRandom(player.game.clock.today() + player.id);
  // The seed is day plus player, so the roll is the same however often it is made. With 20 to 60
  // there are 41 outcomes. The amount also marks welfare as taken, so min must stay above 0.
  own.welfare = min + rolls.index(max - min + 1);
  give(player, { tid, count: own.welfare }, { show: true });
  player.send(Tell.reward, { frgs: 1, frgc: own.welfare });
}

/** What this week has brought and nobody has fetched. */
export function takeAllWeekly(player: Player): void {
  // Bits count from 0, takeWeekly from 1. With 350 in the week and nothing claimed, the rewards
  // for 100 and 300 are fetched.
  const { claimed, week } = kin(player);
  for (const [index, entry] of weekRewards.split(',').entries())
    if (!hasBit(claimed, index) && thresholdOf(entry) <= week) takeWeekly(player, index + 1);
}

export function takeWeekly(player: Player, index: number): void {
  const own = kin(player);
  const entry = weekRewards.split(',')[index - 1];
  // An index of 0 or past the end finds no entry and is refused like a reward not yet earned.
  if (!entry || hasBit(own.claimed, index - 1) || thresholdOf(entry) > own.week) {
    player.notice('family_week_short');
    return;
  }
  own.claimed = withBits(own.claimed, [index - 1]);
  give(player, weekGoods(index - 1), { show: true });
  tellAltar(player);
}

/** A new week begins. What the old one was worth to the family comes by mail. */
export function endWeek(player: Player): void {
  const own = kin(player);
  // Without a result the place is 0, for which rankGoods returns an empty text, as it does beyond
  // place 20, and no mail goes out. Place 3 brings 100 jade and 60 of the other goods.
  const { place = 0 } = altarWeeks.of(player, own.weeks) ?? {};
  const goods = rankGoods(place);
  // Whoever has given nothing has earned nothing.
  if (goods && own.week > 0)
    sendMail(player, { title: String(Letter.WEEK), text: String(Letter.WEEK_TEXT), params: [place], goods });
  Object.assign(own, { week: 0, claimed: 0 });
}

export function tellRank(player: Player, type: string, scoreOf: (family: Family) => number): void {
  const all = Object.values(familiesOf(player.realm)).sort((a, b) => scoreOf(b) - scoreOf(a));
  const own = familyOf(player);
  const rankList = all.map((family) => {
    const { id, name, sex, card } = personOf(player, leaderOf(family)) ?? {
      id: 0,
      name: '',
      sex: 0,
      card: {},
    };
    return {
      familyName: family.name,
      score: scoreOf(family),
      bossUserId: id,
      bossName: name,
      bossSex: sex,
      bossHead: card.head ?? 1,
      bossHF: card.hfrm ?? 1,
    };
  });
  // indexOf compares objects, so familyOf has to return the same one that familiesOf holds. Ranks
  // start at 1, and 0 means no family.
  const rank = own ? all.indexOf(own) + 1 : 0;
  player.send(Incoming.RankMsgProxy.rankUpdateData, { type, rankList, rank, score: own ? scoreOf(own) : 0 });
}
