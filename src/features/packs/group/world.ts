/*
 * Sets up timed activities on the server: packs and chests with goods of the player's choice, gems
 * for bosses, a day shop and a group purchase. For choosable bags, a claim with options only
 * stores the choice; a later claim without options hands out the goods, which `gives` works out
 * from what was stored. Pack choices live in the `ownChoices` slice, gem choices in the state of
 * their book. Login, a new day and a recharge bring the crowd and the VIP packs up to date.
 */
import type { Activity } from '#activities/Activity';
import { chosenAt, placesOf } from '#activities/choices/choices';
import { amountsOf } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import {
  type ActivityBook,
  activityBook,
  type BagOffer,
  type BookOptions,
  type Claim,
} from '#server/core/activityBook';
import { keepChoice } from '#server/core/choices';
import { Deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { gemId } from '../../forge/gems/sample.ts';
import * as rows from './activities.ts';
import { slotCount } from './slots.ts';

const { TID_JADE_ID, TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = Known;
const { IMM_41, IMM_43, IMM_45, IMM_47 } = Known;
const { Terms } = rows;

const FORTNIGHT = 14;
/** All that is a matter of choice has its days together. */
const runs = { days: 3, every: FORTNIGHT, first: 15 };

// The choices stay from one run to the next

const choices = slice('ownChoices', () => ({ bags: {} as Record<number, number[]> }));
/**
 * Key of a saved choice: book id 7 and place 2 make 7002. Places must stay below 1000, or the keys
 * of two books could meet.
 */
const idOf = ({ id }: ActivityBook, place: number) => id * 1000 + place;
/**
 * At 0 there is nothing to choose, and the whole bag is given.
 */
const slotsOf = ({ conditions = [] }: BagOffer) => slotCount(conditions);

/** The request names the slots of the whole activity; their order is all that matters here. */
function choose({ player, bag, place, options }: Claim, book: ActivityBook): void {
  const offered = amountsOf(bag.goods).length;
  // Sorted as numbers, since as text slot 10 would come before slot 9.
  const slots = Object.entries(record(options)).sort(([one], [other]) => Number(one) - Number(other));
  const chosen = slots.map(([, choice]) => whole(Number(choice), 1, offered));
  // Every slot needs a choice and nothing may be picked twice: for two slots [1, 3] passes, [3, 3]
  // and [1] don't. A refused request leaves the saved choice as it was.
  if (chosen.length !== slotsOf(bag) || new Set(chosen).size < chosen.length) {
    player.notice('optionalbuy10');
    return;
  }
  const changed = { [idOf(book, place)]: chosen };
  Object.assign(choices(player).bags, changed);
  player.send(Incoming.FunnyMsgProxy.optionalBuyUpdate, changed);
}

type Choice =
  `choice_${'again' | 'vip' | 'market' | 'lounge' | 'thanks'}` | `chest_${'wood' | 'jade' | 'gold'}`;

/** An activity whose bags give what the player has chosen. */
function ownChoice(row: Activity, name: Choice, options: Omit<BookOptions, 'name'>): ActivityBook {
  // Choices count from 1: with two slots, [3, 1] gives goods[2] and goods[0]. A saved number
  // beyond the end of the list gives nothing.
  const gives = ({ player, bag, place }: Claim) => {
    const goods = amountsOf(bag.goods);
    const slots = slotsOf(bag);
    // Who has paid and not chosen gets the first ones.
    const chosen = choices(player).bags[idOf(book, place)] ?? goods.map((_, index) => index + 1);
    return slots ? chosen.slice(0, slots).flatMap((choice) => goods[choice - 1] ?? []) : goods;
  };
  // `gives` and `claim` refer to `book`, so they may run only after activityBook has returned. The
  // options are spread last and override what is set here.
  const book: ActivityBook = activityBook(row, {
    name,
    runs,
    describe: name,
    detail: `${name}_desc`,
    gives,
    // What was chosen last counts.
    ripens: true,
    claim: (claim) => {
      const { player, bag, place, options: choice } = claim;
      // Options are stored and nothing is handed over yet. Without them, a bag with slots needs a
      // saved choice before its goods can be taken, one at a time whatever count was asked for.
      if (choice) choose(claim, book);
      else if (slotsOf(bag) && !choices(player).bags[idOf(book, place)]) player.notice('optionalbuy12');
      // What was recharged for one doesn't count for the next.
      else book.takeUsual({ ...claim, count: 1 });
    },
    ...options,
  });
  return book;
}

/**
 * slotKeys(2) makes {"1":1,"2":1}.
 */
const slotKeys = (count: number) =>
  JSON.stringify(Object.fromEntries(Array.from({ length: count }, (_, slot) => [slot + 1, 1])));

/**
 * The helpers below move `slots` into p8 of the condition, where slotsOf finds it again; the other
 * fields pass into the bag unchanged.
 */
interface Offer {
  p4: TextKey;
  goods: string;
  slots: number;
  times?: number;
}

const { JADE, RECHARGE, MONEY } = Terms;
const GIVEN = 5;

const given = ({ slots, ...bag }: Offer): BagOffer => ({
  ...bag,
  conditions: [{ value: GIVEN, p8: slotKeys(slots) }],
});
/**
 * The price is both the cost and p1 of the condition; one argument feeds both, so they can't
 * differ.
 */
const forJade = (price: number, { slots, ...bag }: Offer): BagOffer => ({
  ...bag,
  cost: { tid: TID_JADE_ID, count: price },
  conditions: [{ value: JADE, p1: price, p8: slotKeys(slots) }],
});
const forMoney = (price: number, { slots, ...bag }: Offer): BagOffer => ({
  ...bag,
  price,
  kept: true,
  conditions: [{ value: MONEY, p1: price, p8: slotKeys(slots) }],
});
const forCharge = (need: number, { slots, ...bag }: Offer): BagOffer => ({
  ...bag,
  need,
  conditions: [{ value: RECHARGE, p1: need, p8: slotKeys(slots) }],
});
/** The value alone is the goal. */
const forGoal = (need: number, { slots, ...bag }: Offer): BagOffer => ({
  ...bag,
  need,
  conditions: [{ value: need, p8: slotKeys(slots) }],
});

/**
 * Each list has six entries of `id,count`. Saved choices refer to them by place, so moving an
 * entry changes what an already saved choice gives.
 */
const SMALL = `${TID_GOODS_2},8|${TID_GOODS_1},5|${IMM_41},2|${IMM_43},2|${IMM_45},2|${IMM_47},2`;
const GOOD = `${IMM_43},6|${IMM_47},6|${ENCHANT_STONE},3|${EUQIP_EVO},1|500100003,1|${TID_GOODS_1},15`;
const GREAT = `${TID_STAR_1},4|${ENCHANT_STONE},6|${EUQIP_EVO},3|500100004,2|501400001,2|${IMM_45},15`;

const [market, lounge, thanks, honour, again] = rows.optionalBuys;
const [daily, jade, golden] = rows.optionalAlls;

const repeated: ActivityBook = ownChoice(again, 'choice_again', {
  backbanner: 'ringed-planet',
  counts: [Deed.CHARGE],
  bags: [forGoal(30, { p4: 'choice_again', goods: GOOD, slots: 2, times: 3 })],
  taken: ({ player }) =>
    repeated.change(player, ({ act }) => {
      // Takes off what one reward needs and keeps the rest: 70 becomes 40, then 10. The 30 must
      // match the goal of the bag above.
      act.p1 = (act.p1 ?? 0) - 30;
    }),
});

const VIP_TITLES = ['choice_vip_1', 'choice_vip_2', 'choice_vip_3'] as const;

/**
 * Grade, title and goods are matched by place: grade 4 is the second and gets choice_vip_2 and
 * GOOD. The lists must keep the same length.
 */
const vips = ownChoice(honour, 'choice_vip', {
  backbanner: 'crown',
  bags: [1, 4, 8].map((grade, place) => ({
    ...forGoal(grade, { p4: VIP_TITLES[place], goods: [SMALL, GOOD, GREAT][place], slots: 2 }),
    progress: (player) => role(player).vipGrade,
  })),
});

const packs = [
  ownChoice(market, 'choice_market', {
    backbanner: 'palette',
    bags: [
      given({ p4: 'choice_sample', goods: SMALL, slots: 1 }),
      forJade(90, { p4: 'choice_basket', goods: SMALL, slots: 3, times: 3 }),
      forJade(320, { p4: 'choice_crate', goods: GOOD, slots: 3, times: 2 }),
    ],
  }),
  ownChoice(lounge, 'choice_lounge', {
    // Only for those who have recharged as much.
    backbanner: 'tea',
    p1: 68,
    bags: [
      forJade(600, { p4: 'choice_tray', goods: GREAT, slots: 3, times: 2 }),
      forMoney(68, { p4: 'choice_service', goods: GREAT, slots: 3 }),
    ],
  }),
  ownChoice(thanks, 'choice_thanks', {
    backbanner: 'present',
    counts: [Deed.CHARGE],
    bags: [
      forGoal(6, { p4: 'choice_thanks_1', goods: SMALL, slots: 2 }),
      forGoal(68, { p4: 'choice_thanks_2', goods: GOOD, slots: 3 }),
      forGoal(328, { p4: 'choice_thanks_3', goods: GREAT, slots: 3 }),
    ],
  }),
  ...[vips, repeated],
];

const chests = [
  ownChoice(daily, 'chest_wood', {
    backbanner: 'chest',
    bags: [
      given({ p4: 'chest_open', goods: SMALL, slots: 2 }),
      forJade(60, { p4: 'chest_drawer', goods: SMALL, slots: 2, times: 5 }),
    ],
  }),
  ownChoice(jade, 'chest_jade', {
    backbanner: 'jade',
    bags: [
      forJade(260, { p4: 'chest_drawer', goods: GOOD, slots: 2, times: 3 }),
      forJade(680, { p4: 'chest_false', goods: GREAT, slots: 3 }),
    ],
  }),
  ownChoice(golden, 'chest_gold', {
    backbanner: 'strongbox',
    counts: [Deed.CHARGE],
    bags: [
      forMoney(30, { p4: 'chest_drawer', goods: GOOD, slots: 3 }),
      forCharge(98, { p4: 'chest_false', goods: GREAT, slots: 3 }),
    ],
  }),
];

/**
 * Ties the chests together with one bag for each, whose condition holds the type of that chest.
 * The need is too large for a counter to reach, so these bags only point to the chests.
 */
const combine = activityBook(rows.combine, {
  name: 'chests',
  runs,
  describe: 'chests',
  detail: 'chests_desc',
  backbanner: 'chest',
  // From which VIP grade and chapter on the packs are offered.
  p4: '0,10',
  bags: chests.map(({ row: { type } }) => ({ need: Number.MAX_SAFE_INTEGER, conditions: [{ value: type }] })),
});

// Gems for bosses: what was taken once stays on its place

const GEM_GRADES = [3, 5, 7];
const GEM_KINDS = [1, 2, 3, 4];

/**
 * Three tiers of four gems: 5 bosses for grade 3, 15 for grade 5, 30 for grade 7. The index of a
 * bag is the tier that placesIn and gemsAt expect.
 */
const gems: ActivityBook = activityBook(rows.optionalGem, {
  name: 'gem_board',
  runs: { days: 2, every: 7, first: 9 },
  describe: 'gem_board',
  detail: 'gem_board_desc',
  backbanner: 'gems',
  counts: [Deed.BOSS],
  bags: [5, 15, 30].map((need, tier) => ({
    need,
    p4: 'gem_bosses',
    goods: GEM_KINDS.map((kind) => `${gemId(kind, GEM_GRADES[tier])},1`).join('|'),
  })),
  // A 0 means that nothing is chosen, and the position of the slot stands in: [0, 3] gives the
  // first and the third gem.
  gives: ({ player, place, bag }) => {
    const goods = amountsOf(bag.goods);
    // Who has chosen nothing gets the first ones.
    return gemsAt(player, place).flatMap((choice, index) => goods[(choice || index + 1) - 1] ?? []);
  },
  claim: (claim, book) => {
    if (claim.options) keepChoice(claim, book);
    else if (gemsAt(claim.player, claim.place).includes(0)) claim.player.notice('optionalbuy12');
    else book.takeUsual(claim);
  },
  // Places count from 1 and the array from 0, so place 3 is all[2]. The entries must exist
  // already, as none is created here.
  taken: ({ player, place }) => {
    gems.change(player, ({ act }) => {
      const all = act.p5 as { pos_: number; pos_state_?: number }[];
      for (const one of placesIn(place)) all[one - 1].pos_state_ = 1;
    });
  },
});

/**
 * Bags count tiers from 0, the places count them from 1.
 */
function placesIn(tier: number): number[] {
  return placesOf(rows.optionalGem).flatMap((one) => (one.tier === tier + 1 ? one.place : []));
}

/**
 * Puts together the kind of record that chosenAt reads. The result has one number for each place
 * of the tier, in the order of placesIn.
 */
function gemsAt(player: Player, tier: number): number[] {
  const record = { type: rows.optionalGem.type, actData: gems.state(player).act };
  return placesIn(tier).map((place) => chosenAt(record, place).pos_);
}

// Presents for a day

const kites = activityBook(rows.dayShop, {
  name: 'kites',
  runs: { days: 2, every: 7, first: 8 },
  describe: 'kites',
  detail: 'kites_desc',
  backbanner: 'kite',
  bags: [
    { price: 0, goods: `${TID_GOODS_2},6|${IMM_41},1`, p4: 'kites_free' },
    { price: 1, goods: `${TID_JADE_ID},30|${TID_GOODS_2},10`, p4: 'kites_small' },
    { price: 6, goods: `${TID_JADE_ID},90|${IMM_43},3|${IMM_47},3`, p4: 'kites_large' },
    { price: 30, goods: `${TID_JADE_ID},360|${TID_STAR_1},1|${ENCHANT_STONE},2`, p4: 'kites_heavy' },
  ],
});

// The more join, the more there is for each

/** Who was there before anybody looked, and who is there in the end. */
const CROWD = [12, 130] as const;
/**
 * The largest size, 120, stays below the final 130, so in the end the crowd is big enough for
 * every tier and only the recharge can be missing.
 */
const TIERS: readonly (readonly [person: number, charge: number, goods: string])[] = [
  [10, 0, `${TID_GOODS_2},10|${IMM_41},2`],
  [40, 0, `${IMM_43},3|${IMM_47},3|${TID_GOODS_1},5`],
  [60, 1, `${TID_JADE_ID},100|${ENCHANT_STONE},2`],
  [90, 68, `${TID_STAR_1},2|${EUQIP_EVO},1|500100003,1`],
  [120, 328, `${TID_STAR_1},6|500100004,3|${EUQIP_EVO},2`],
];
/** Out of reach until the player has recharged enough. */
const NEVER = 99_999;

/**
 * The bags are made for each player because the need depends on the recharge: after 70, the tiers
 * up to 90 wait for the crowd, while the last one needs 99,999.
 */
const crowd: ActivityBook = activityBook(rows.groupPurchase, {
  name: 'crowd',
  runs: { days: 2, every: FORTNIGHT, first: 16 },
  describe: 'group',
  detail: 'group_desc',
  backbanner: 'banners',
  asked: (player) => count(player),
  bags: (player) =>
    TIERS.map(([person, charge, goods]) => ({
      goods,
      p1: person,
      conditions: [{ value: charge }],
      need: role(player).charge >= charge ? person : NEVER,
      progress: crowdOf,
    })),
  // In the end all have come.
  ripens: true,
});

/**
 * Nobody is really counted: the size grows evenly from 12 to 130 over the run. Halfway it is 12 +
 * 118 * 0.5 = 71, and after the end the share stays at 1.
 */
function crowdOf(player: Player): number {
  const { start, end } = crowd.state(player);
  const share = Math.min((player.game.clock.second() - start) / (end - start), 1);
  const [first, last] = CROWD;
  return Math.round(first + (last - first) * share);
}

/**
 * Time changes the size without any deed, so p1 is only as fresh as the last call. While the
 * activity isn't shown, its state is left alone.
 */
function count(player: Player): void {
  if (!crowd.isShown(player)) return;
  crowd.change(player, ({ act }) => {
    act.p1 = crowdOf(player);
  });
}

/**
 * The VIP packs read the grade from the role, outside the state of their book. So `change` is
 * called with an empty callback: there is nothing to store.
 */
function begin(player: Player): void {
  count(player);
  // The VIP grade may have risen.
  if (vips.isShown(player)) vips.change(player, () => {});
}

export default defineWorld({
  activities: [...packs, ...chests, combine, gems, kites, crowd],
  login: {
    // Sends all saved choices at once; afterwards `choose` tells of one bag at a time.
    counters: (player) => {
      begin(player);
      const { bags } = choices(player);
      if (Object.keys(bags).length) player.send(Incoming.FunnyMsgProxy.optionalBuyUpdate, bags);
    },
  },
  newDay: begin,
  // A recharge can bring a tier of the crowd within reach, which `bags` works out from the role.
  deeds: (player, kind) => {
    if (kind === Deed.CHARGE) begin(player);
  },
});
