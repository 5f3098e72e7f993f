/*
 * Answers the requests of a family's altar and of its shop. An offering pays tribute that grows
 * with those who were there before, and afterwards the relatives online get a fresh list of
 * visitors. Tribute is registered as a purse of its own, so give and pay handle it by its goods
 * number like other goods, and exchange spends it again. The player's count and tribute lie in his
 * own slice, while the times of visits lie in one of the family, which altarOf clears at its first
 * use on a new day.
 */
import { personOf } from '#core/chat/sample/people';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { dressOf } from '#core/ranks/world';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import { give, pay } from '#server/core/bag';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { wholeLook } from '../../character/fashion/sample/fashions.ts';
import type { OfferInfo } from '../state/offerings.ts';
import { contribute, familySlice, isMember, membersOf, relativesOnline } from '../state/sample/families.ts';
import { wares } from './sample.ts';

const { FamilyMsgProxy: Ask } = Outgoing;
const { FamilyMsgProxy: Tell } = Incoming;

/** The tribute of an offering, and how much each relative adds who has already been there. */
const TRIBUTE = 20;
const COMPANY = 1;
const MOST_COMPANY = 10;
const CONTRIBUTION = 30;
const BLESSING = { tid: StaticData.TID_GOODS_104001601, count: 20 } as const;
const GIFTS = 4;
const LINES = 12;

const own = slice('offering', () => ({ tribute: 0, made: 0 }));
/** Offerings of members whom somebody plays, by the day. Those of the others follow from the hour. */
const altar = familySlice('offerings', () => ({ day: 0, made: {} as Record<number, number> }));

/**
 * Read the altar through here and not by the slice itself, because old visits are dropped only
 * when somebody asks on another day.
 */
function altarOf(player: Player) {
  const state = altar(player);
  const day = player.game.clock.today();
  if (state.day !== day) Object.assign(state, { day, made: {} });
  return state;
}

/**
 * A setting that yields 0 or no number counts as one offering a day.
 */
const limit = () =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.OFFERING_EVERYDAY), 'number') || 1;

/** Who has been at the altar today, the first one first, with the second of the day. */
function visitors(player: Player) {
  // The list is built from the present members, so a visit of somebody who has left may still lie
  // in made but no longer shows.
  const { made } = altarOf(player);
  const day = player.game.clock.today();
  const now = player.game.clock.second() - day;
  return membersOf(player)
    .map((one) => {
      // Each has his hour, which changes from day to day. The elders come at dawn.
      const hour = ((one.id * 37 + day / DAY_SECONDS) % 20) / 24;
      // The remainder is below 20, so nobody made up comes at 20 o'clock or later: id 3 with a day
      // quotient of 100 gives 211 % 20 = 11, thus 11/24 of the day. A played member without a
      // visit gets infinity, which the filter drops.
      return {
        one,
        at: one.madeUp ? Math.floor(hour * DAY_SECONDS) : (made[one.id] ?? Number.POSITIVE_INFINITY),
      };
    })
    .filter(({ at }) => at <= now)
    .sort((a, b) => a.at - b.at);
}

/**
 * An empty altar gives 20, four visits give 24, and from ten visits on it stays at 30.
 */
const worthOf = (visits: number) => TRIBUTE + Math.min(MOST_COMPANY, COMPANY * visits);

/**
 * At an empty altar the player himself lends the figure, while name stays undefined. The lines
 * hold just the latest twelve visits, newest first, but offered has the ids of all visitors.
 */
function tellOffers(player: Player): void {
  if (!isMember(player)) return;
  const there = visitors(player);
  const first = there[0]?.one ?? personOf(player, player.id);
  const who = first?.role ?? first?.madeUp;
  const { b, w, wing, fere, fire, pet, sword } = who ? dressOf(who) : {};
  const info: OfferInfo = {
    name: there[0]?.one.name,
    sex: first?.sex,
    avatar: { b, w, wing, fere, fire, pet, sword },
    offered: there.map(({ one }) => one.id),
    lines: there
      .slice(-LINES)
      .reverse()
      .map(({ one }) => ({ name: one.name, gift: one.id % GIFTS })),
    worth: worthOf(there.length),
  };
  player.send(Tell.familyOffer, info);
}

const tellTribute = (player: Player): void => {
  const { tribute, made: tributeCount } = own(player);
  player.send(Tell.rewardNum, { tribute, tributeCount });
};

const tellWares = (player: Player): void =>
  player.send(Tell.familyOfferShop, Object.fromEntries(wares.map((tid) => [tid, 1])));

function offer(player: Player): void {
  const state = own(player);
  if (!isMember(player)) player.notice('dragoncraft52');
  else if (player.day < StaticData.FAMILY_OFFER_DAY) player.notice('public082', StaticData.FAMILY_OFFER_DAY);
  else if (state.made >= limit()) player.notice('family_offer_12');
  else {
    // Reckoned before the visit is entered, or the player's first offering would count himself:
    // with three there before him he gets 23 and not 24.
    const worth = worthOf(visitors(player).length);
    state.made++;
    // A further offering on the same day keeps the time of the first, and with it his place in the
    // order.
    altarOf(player).made[player.id] ??= player.game.clock.second() - player.game.clock.today();
    give(player, [{ tid: StaticData.SACRIFICIAL_COINS, count: worth }, BLESSING], { show: true });
    contribute(player, CONTRIBUTION);
    for (const one of relativesOnline(player)) tellOffers(one);
  }
}

function exchange(player: Player, goods: number): void {
  const price = whole(Number(TemplateManager.getGoodsTempsById(goods)?.p9 ?? 0));
  // The list is asked as well as the price, since a p9 alone does not put goods into this shop.
  // Whatever fails here ends without a notice.
  if (!isMember(player) || !wares.includes(goods) || !price) return;
  if (pay(player, { tid: StaticData.SACRIFICIAL_COINS, count: price }))
    give(player, wholeLook(goods), { show: true });
  else player.notice('public015');
}

export default defineWorld({
  requests: {
    [Ask.sendOfferInfo]: tellOffers,
    [Ask.sendOfferCost]: offer,
    // One request serves both ends: with goods it buys, with none or 0 it asks for the shop's
    // list.
    [Ask.sendOfferShopGoods]: (player, goods) => {
      if (goods) exchange(player, whole(goods));
      else tellWares(player);
    },
  },
  purses: {
    [StaticData.SACRIFICIAL_COINS]: {
      held: (player) => own(player).tribute,
      add: (player, amount) => {
        own(player).tribute += amount;
        tellTribute(player);
      },
    },
  },
  login: { counters: tellTribute },
  // Whoever has just joined can make an offering today. What somebody has brought leaves the altar with him.
  familied: (player, former) => {
    for (const one of relativesOnline(player, former)) tellOffers(one);
  },
  newDay: (player) => {
    // Just the player's own count is reset here. The altar renews itself when tellOffers asks for
    // the visitors.
    own(player).made = 0;
    tellTribute(player);
    tellOffers(player);
  },
});
