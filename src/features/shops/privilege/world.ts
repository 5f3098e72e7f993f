import { parseNotation } from '#core/data/notation';
import { hasBit, withBits } from '#core/hasBit';
import { ShopType } from '#core/shop/rules';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { give, pay, payBack } from '#server/core/bag';
import { cards, hasSilverCard, privileges } from '#server/core/records';
import { measureTasks } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { privilegeAt } from '#server/core/vip';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { answerOrder } from '#server/platform/orders';
import { vouches } from '#server/platform/vouched';
import { whole } from '#server/values';
import type { Gift } from '#widgets/gifts/Gift';
import { CARDS, CardAction } from './cards.ts';
import { gifts } from './gifts.ts';
import { PrivilegeManager } from './PrivilegeManager.ts';
import type { Perk } from './perk.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Gifts of the platform that can be claimed by their numbers, once each. Rows of other kinds are passed over. */
    perks?: Record<string, Gift | Perk>;
  }
}

/** The kind of sale. Clients can't order it like others: a card is asked for by its own request. */
const CARD_SALE = 36;
/** How long the silver card can be tried out. */
const TRIAL_SECONDS = 3600;
const VOUCHER = { tid: StaticData.TIPS_GOODS_340201502, count: 1 };

/** What the cards bring stands beside the privileges of VIP grades. */
const [GOLD_CARD, POINT_CARD, MORE_COINS] = [101, 102, 7];

/** Kinds of gifts to which links of the platform lead. Each gives one, and the first one every day. */
const [DAY_GIFT, LINK_GIFTS] = [1, [1, 6, 7, 8, 9]];
const links = slice('linkGifts', () => ({ taken: [] as number[] }));

const TAKEN = 'public127';
const CLOSED = '406';

const fields = (place: number) => [`o${place + 1}` as 'o1', `c${place + 1}` as 'c1'] as const;
const [SILVER] = CARDS;

const prices = parseNotation(templates.configtemp?.[ConfigConst.ACTIVATE_CARD]?.value, 'numbers');

/** What players have ticked, by the numbers of the lists. */
const ticks = slice('privilegeTicks', () => ({ 3: [] }) as Record<number, number[] | undefined>);

/** Who no longer holds the card is asked nothing. */
function tellTicks(player: Player): void {
  const lists = Object.entries(ticks(player)).map(([list, ids = []]) => [
    `selectList_${list}`,
    ids.filter((id) => mayTick(player, Number(list), id)),
  ]);
  player.send(Incoming.SupremeMsgProxy.privilegeInfoUpdate, Object.fromEntries(lists));
}

const isHeld = (player: Player, place: number) =>
  place === 0 ? hasSilverCard(player) : cards(player)[fields(place)[0]];

function mayTick(player: Player, list: number, id: number): boolean {
  return CARDS.some(
    (card, place) =>
      isHeld(player, place) &&
      card.perks().some((perk) => perk.type === list && perk.id === id && perk.isCheck),
  );
}

function hold(player: Player, place: number): void {
  cards.change(player, { [fields(place)[0]]: true });
  measureTasks(player);
  tellTicks(player);
}

/** The lists shrink as the trial ends. */
function awaitTrialEnd(player: Player): void {
  const left = cards(player).pce - player.game.clock.second();
  if (left > 0) player.game.clock.after((left + 1) * 1000, () => tellTicks(player));
}

const actions: Record<number, (player: Player, place: number) => void> = {
  [CardAction.ORDER]: (player, place) => {
    if (cards(player)[fields(place)[0]]) player.notice(TAKEN);
    else if (place === 0 && pay(player, [VOUCHER])) hold(player, place);
    else answerOrder(player, CARD_SALE, CARDS[place].kind, 100 * prices[place]);
  },
  [CardAction.TAKE]: (player, place) => {
    const [owned, taken] = fields(place);
    const state = cards(player);
    if (!state[owned] || state[taken]) {
      player.notice(state[taken] ? TAKEN : CLOSED);
      return;
    }
    cards.change(player, { [taken]: true });
    give(player, templates.previewtemp?.[CARDS[place].reward], { show: true });
  },
  [CardAction.TRY]: (player, place) => {
    const { o1, pcn, pce } = cards(player);
    if (CARDS[place] !== SILVER || o1 || !pcn || pce) {
      player.notice(CLOSED);
      return;
    }
    cards.change(player, { pce: player.game.clock.second() + TRIAL_SECONDS });
    measureTasks(player);
    tellTicks(player);
    awaitTrialEnd(player);
  },
};

export default defineWorld({
  perks: gifts,

  sales: {
    [CARD_SALE]: {
      name: 'Privilege card',
      price: (player, kind) => {
        const place = CARDS.findIndex((card) => card.kind === kind);
        return place >= 0 && !cards(player)[fields(place)[0]] ? prices[place] : undefined;
      },
      deliver: (player, kind, price) => {
        const place = CARDS.findIndex((card) => card.kind === kind);
        // Paid for twice: the second price comes back as jade.
        if (cards(player)[fields(place)[0]]) payBack(player, price);
        else hold(player, place);
      },
    },
  },

  requests: {
    [Outgoing.SupremeMsgProxy.sendActivateCard]: (player, kind, action) => {
      const place = CARDS.findIndex((card) => card.kind === kind);
      if (place >= 0) actions[whole(action)]?.(player, place);
    },
    [Outgoing.SupremeMsgProxy.sendPrivilegeCheckType]: (player, list, id, isOn) => {
      const name = whole(list);
      if (!mayTick(player, name, whole(id))) {
        player.notice('privilege100');
        tellTicks(player);
        return;
      }
      const others = (ticks(player)[name] ?? []).filter((other) => other !== id);
      ticks(player)[name] = isOn ? [...others, whole(id)] : others;
      tellTicks(player);
    },
    [Outgoing.FunnyMsgProxy.sendGetcureReward]: (player) => {
      if (privileges(player).cheat) player.notice(TAKEN);
      else hand(player, { cheat: 1 }, gifts.SecureFrame.preview);
    },
    [Outgoing.PlayerMsgProxy.sendWanbaGift]: (player, gift) => {
      const kind = Math.floor(whole(gift) / 100);
      if (LINK_GIFTS.includes(kind)) giveLinked(player, kind);
    },
    [Outgoing.PlayerMsgProxy.sendPrivilegeReward]: (player, type, variant) =>
      givePerk(player, 1, type, variant),
    [Outgoing.PlayerMsgProxy.sendReciveReward2]: (player, type, variant) =>
      givePerk(player, 2, type, variant),
  },

  /** Links of other kinds claim by these numbers. */
  stageBoxes: Object.fromEntries(
    [10, 11, 12, 13].map((kind) => [kind, (player: Player) => giveLinked(player, kind)]),
  ),

  /** The voucher is for the silver card alone. */
  shopHours: {
    [ShopType.PROPS]: (player, { itemid }) => itemid !== VOUCHER.tid || !cards(player).o1,
  },

  newDay: (player) => {
    links(player).taken = links(player).taken.filter((kind) => kind !== DAY_GIFT);
  },

  coins: (player) =>
    (cards(player).o2 ? privilegeAt(GOLD_CARD, MORE_COINS) : 0) +
    (cards(player).o3 ? privilegeAt(POINT_CARD, MORE_COINS) : 0),

  starts: {
    /** `privileges:2`: the silver and the gold card. */
    privileges: (player, count) => {
      for (let place = 0; place < whole(Number(count), 0, CARDS.length); place++) hold(player, place);
    },
  },

  measures: { [Measure.CARD_TRIAL]: (player) => Number(cards(player).o1 || cards(player).pce > 0) },

  login: {
    counters: (player) => {
      cards.tell(player);
      tellTicks(player);
      awaitTrialEnd(player);
    },
  },
});

/** Once, and where it is for something that only the platform knows, to those of whom it says so. */
function givePerk(player: Player, set: 1 | 2, type: unknown, variant: unknown): void {
  const found = player.game
    .contributions('perks')
    .flatMap((table) => Object.values(table))
    .find((row): row is Perk => 'type' in row && row.set === set && row.type === type);
  if (!found || (found.needs && !vouches(player, found.needs))) {
    player.notice(CLOSED);
    return;
  }
  const own = `${found.preview}_${whole(variant)}`;
  const mayHave = !found.variantNeeds || vouches(player, found.variantNeeds);
  const preview = mayHave && Object.hasOwn(templates.previewtemp ?? {}, own) ? own : found.preview;
  if (!payPerk(player, { ...found, preview })) player.notice(TAKEN);
}

/** For gifts that come without a claim, too. Answers whether the player has got it now: each comes once. */
export function payPerk(player: Player, perk: Pick<Perk, 'set' | 'type' | 'preview'>): boolean {
  const field = perk.set === 1 ? 'rv' : 'rv1';
  const taken = privileges(player)[field];
  if (hasBit(taken, perk.type - 1)) return false;
  hand(player, { [field]: withBits(taken, [perk.type - 1]) }, perk.preview);
  return true;
}

function hand(player: Player, change: Record<string, number>, preview: string): void {
  privileges.change(player, change);
  give(player, templates.previewtemp?.[preview], { show: true });
}

function giveLinked(player: Player, kind: number): void {
  const { taken } = links(player);
  if (taken.includes(kind)) return;
  taken.push(kind);
  give(player, templates.previewtemp?.[PrivilegeManager.PRE_REWARD_5], { show: true });
}
