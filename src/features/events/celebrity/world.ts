import type { Activity } from '#activities/Activity';
import { amountsOf } from '#core/goods/enough';
import { withBits } from '#core/hasBit';
import { type Ranking, rankPlayers } from '#core/ranks/world';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { ActivityBook, activityBook, type BagOffer } from '#server/core/activityBook';
import { pay } from '#server/core/bag';
import { seatBy, topPlace } from '#server/core/contest';
import { Deed } from '#server/core/deed';
import { sendMail } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { boltOf } from '../../character/fashion/sample/fashions.ts';
import { disciple } from '../../sect/state/sample/sects.ts';
import { celebrity, celebrityRank, investFeat, investGrow, investLogin } from './activities.ts';
import { Privilege } from './CelebrityManager.ts';
import { letter } from './notices.ts';

const { CELEBRITY_DAY, ENCHANT_STONE, EUQIP_EVO, TID_GOODS_2, TID_JADE_ID: JADE, TID_STAR_1 } = StaticData;
const runs = { first: CELEBRITY_DAY, days: 14, every: 28, shown: 1 };

const bitsOf = (taken: Record<number, number>) => withBits(0, Object.keys(taken).map(Number));

// The grades

/** What was recharged, what that brings, and for some grades a privilege or something to wear. */
const GRADES: [need: number, goods: string, privilege?: number, look?: number][] = [
  [6, `${JADE},60|${TID_GOODS_2},10`],
  [30, `${JADE},120|${ENCHANT_STONE},3`],
  [68, `${JADE},200|397200005,1|${TID_GOODS_2},30`, Privilege.INVESTMENT, 397200005],
  [128, `${JADE},300|${TID_STAR_1},2`],
  [198, `${JADE},400|${boltOf(7)}|${ENCHANT_STONE},10`, Privilege.STICKERS, 397100007],
  [328, `${JADE},600|${EUQIP_EVO},5`],
  [648, `${JADE},1200|${boltOf(10)}|${EUQIP_EVO},10`, Privilege.NONE, 397100010],
];
const INVESTMENT_GRADE = 1 + GRADES.findIndex(([, , privilege]) => privilege === Privilege.INVESTMENT);

const reachedWith = (paid = 0) => GRADES.filter(([need]) => need <= paid).length;

const grades = activityBook(celebrity, {
  runs,
  describe: 'celebrity_title',
  backbanner: 'laurels',
  counts: [Deed.CHARGE],
  bags: GRADES.map(([need, goods, p1 = Privilege.NONE, p2 = 0]) => ({
    need,
    goods,
    conditions: [{ value: need, p1, p2 }],
  })),
  own: (_, { act, taken }) => ({ p2: reachedWith(act.p1), p3: bitsOf(taken) }),
});

// The investments. `act.p1` is how far the player is, `act.p2` is 1 once they have invested.

interface Offer {
  /** The VIP grade that buys it, and for how much jade. */
  vip: number;
  jade: number;
  title: TextKey;
  reached: (player: Player) => number;
  payouts: [need: number, goods: string][];
}

interface Investment extends Offer {
  book: ActivityBook;
}

function investment(row: Activity, offer: Offer): Investment {
  const { vip, jade, title, reached, payouts } = offer;
  const progress = (player: Player) => (book.state(player).act.p2 ? reached(player) : 0);
  const bags: BagOffer[] = payouts.map(([need, goods]) => ({ need, goods, progress, p4: title }));
  const all = amountsOf(payouts.map(([, goods]) => goods).join('|')).map(
    ({ tid, count }) => `${tid},${count}`,
  );
  const p4 = [`${JADE},${jade}`, ...all].join('|');
  const book: ActivityBook = activityBook(row, {
    runs,
    bags,
    // Feats and levels come from elsewhere: what they have reached is worked out in the end.
    ripens: true,
    own: (_, { act, taken }) => ({ p1: act.p2 ?? 0, p2: bitsOf(taken), p3: vip, p4 }),
  });
  return { ...offer, book };
}

const login: Investment = investment(investLogin, {
  vip: 1,
  jade: 300,
  title: 'celebrity_pay_days',
  reached: (player) => login.book.state(player).act.p1 ?? 0,
  payouts: [
    [1, `${JADE},60`],
    [2, `${JADE},60|${TID_GOODS_2},10`],
    [3, `${JADE},80|${ENCHANT_STONE},2`],
    [5, `${JADE},100|${TID_GOODS_2},20`],
    [7, `${JADE},120|${TID_STAR_1},1`],
    [10, `${JADE},150|${ENCHANT_STONE},5`],
    [14, `${JADE},200|${EUQIP_EVO},3`],
  ],
});

// Of these and of the levels, whoever plays for some minutes a day reaches enough to have the price back.
const feats = investment(investFeat, {
  vip: 3,
  jade: 600,
  title: 'celebrity_pay_feats',
  reached: (player) => disciple(player).feats,
  payouts: [30, 70, 130, 210, 400].map((need, index) => [need, `${JADE},${100 + 40 * index}`]),
});

const growth = investment(investGrow, {
  vip: 2,
  jade: 500,
  title: 'celebrity_pay_levels',
  reached: (player) => role(player).grade,
  payouts: [50, 60, 70, 85, 100, 130, 170, 220, 300].map((need, index) => [
    need,
    `${JADE},${60 + 20 * index}|${TID_GOODS_2},${10 + 5 * index}`,
  ]),
});

const investments = [login, feats, growth];

function invest(player: Player, { book, vip, jade }: Investment): void {
  if (!book.isRunning(player)) player.notice('public035');
  else if (book.state(player).act.p2) player.notice('public127');
  else if (reachedWith(grades.state(player).act.p1) < INVESTMENT_GRADE)
    player.notice('celebrity7', INVESTMENT_GRADE);
  else if (role(player).vipGrade < vip) player.notice('bankview003');
  else if (!pay(player, { tid: JADE, count: jade })) player.notice('public015');
  else
    book.change(player, ({ act }) => {
      act.p2 = 1;
    });
}

// The ranking

/** What places bring up to the last of each tier, and the least that somebody there has paid. */
const TIERS: [last: number, least: number, goods: string][] = [
  [1, 648, `${JADE},2000|397400006,1|${EUQIP_EVO},20`],
  [3, 328, `${JADE},1000|397300006,1|${EUQIP_EVO},10`],
  [10, 68, `${JADE},500|${EUQIP_EVO},5`],
  [50, 6, `${JADE},200|${ENCHANT_STONE},5`],
];
const PLACES = 50;
const tierOf = (place: number) => TIERS.find(([last]) => last >= place) ?? TIERS[TIERS.length - 1];
const leastOf = (place: number) => tierOf(place)[1];

const tiers = activityBook(celebrityRank, {
  runs,
  bags: TIERS.map(([need, least, goods]) => ({
    need,
    goods,
    conditions: [{ value: need, p1: least }],
    allowed: () => false,
  })),
});

const fame = slice('celebrity', () => ({
  /** The day on which the last log-in counted. */
  day: 0,
  /** What was paid in the last event that the player took part in, its last second, and whether the prize is out. */
  score: 0,
  end: 0,
  isPaid: true,
}));

/** Who has paid most. What that was is nobody else's business. */
function fameRanking(player: Player): Ranking {
  const { list, score } = rankPlayers(player, RankType.CELEBRITY_RANK, (one) =>
    grades.isShown(one) ? (grades.state(one).act.p1 ?? 0) : 0,
  );
  const seats = seatBy(list, PLACES, leastOf).map((one) => ({ ...one, score: 0 }));
  return { list: seats, score, place: seats.find(({ uid }) => uid === player.id)?.rank ?? 0 };
}

function note(player: Player): void {
  const { act } = grades.state(player);
  const { end } = player.game.calendar.run(grades.name, player.opened);
  if (act.p1) Object.assign(fame(player), { score: act.p1, end, isPaid: false });
}

/** Sends the prize of the player's place once an event is over. */
function settle(player: Player): void {
  const own = fame(player);
  const { game, realm } = player;
  if (own.isPaid || game.clock.second() <= own.end) return;
  own.isPaid = true;
  const all = game.players
    .of(realm.id)
    .map((one) => ({ id: one.id, ...fame.seen(one) }))
    .filter(({ end }) => end === own.end)
    // Of equal ones the older role stands first, as in the ranking.
    .sort((one, other) => other.score - one.score || one.id - other.id);
  // Those behind the last place have what that brings, too.
  const seats = seatBy(all, PLACES + all.length, leastOf);
  const place = seats.find(({ id }) => id === player.id)?.rank;
  if (!place) return;
  const [, , goods] = tierOf(place);
  const { title, text } = letter;
  sendMail(player, { title: String(title), text: String(text), params: [place], goods });
}

function countDay(player: Player): void {
  if (!login.book.isRunning(player) || fame(player).day === player.day) return;
  fame(player).day = player.day;
  login.book.earn(player, 1);
}

function comeBack(player: Player): void {
  settle(player);
  countDay(player);
}

export default defineWorld({
  activities: [grades, tiers, ...investments.map(({ book }) => book)],
  login: { counters: comeBack },
  newDay: comeBack,

  rankings: { [RankType.CELEBRITY_RANK]: (player) => Object.assign(fameRanking(player), { aid: grades.id }) },
  marks: (player) => ({
    celebrity_top: grades.isShown(player) ? topPlace(fameRanking(player).place) : 0,
  }),

  deeds: (player, kind) => {
    if (kind === Deed.CHARGE && grades.isRunning(player)) note(player);
  },

  operation: (player, kind, bag, option) => {
    if (kind !== 0 || option !== 0) return false;
    const meant = investments.find(({ book }) => ActivityBook.of([book], whole(bag))?.place === 0);
    if (meant) invest(player, meant);
    return !!meant;
  },

  /** Some log-ins ago the player has invested in growth, if his VIP grade allowed that, and payouts wait. */
  grown: (player) => {
    if (!grades.isRunning(player)) return;
    login.book.earn(player, 4);
    if (role(player).vipGrade >= growth.vip)
      growth.book.change(player, ({ act }) => {
        act.p2 = 1;
      });
    note(player);
  },
});
