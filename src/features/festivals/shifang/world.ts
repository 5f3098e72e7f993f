import { type Amount, amountsOf } from '#core/goods/enough';
import { freeRolls } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook, type Claim } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { bossFinds } from '#server/core/bossFinds';
import { contest, placeBags } from '#server/core/contest';
import { Deed, deed } from '#server/core/deed';
import { reportFinds } from '#server/core/news';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { DOORS, FLOORS, keyPacks, Op, pagoda, pagodaRank } from './activities.ts';
import { letter } from './notices.ts';
import { KEY, pools, prizes } from './sample.ts';

const In = Incoming.ShiFangMsgProxy;
const runs = { days: 4, every: 12, first: 6, shown: 1 };

const PLACES = 20;
const LEAST = 100;
/** The points that a place asks for. */
const needOf = (place: number) => LEAST * (PLACES + 1 - place);
/** Points for a door, and for the prize; both grow with the floors. */
const DOOR_POINTS = 10;
const PRIZE_POINTS = 50;
/** Keys for each day, and of so many bosses one has another. */
const DAILY = 3;
const BOSSES = 3;

interface Climb {
  start: number;
  lv: number;
  /** The prize behind one of the doors. */
  tid: number;
  /** What was behind those that are open. */
  cgted: Record<number, number>;
  score: number;
  /** Prizes found. */
  big: number;
  /** The day of the last keys. */
  keys: number;
}

const climbs = slice('pagoda', () => ({ own: null as Climb | null }));
const luck = freeRolls();

const book: ActivityBook = activityBook(pagoda, {
  name: 'pagoda',
  runs,
  describe: 'shifang_title',
  backbanner: 'pagoda',
  p1: 1,
  p2: LEAST,
  p3: KEY.tid,
  // The prizes chosen on the floors that were climbed.
  keeps: ({ p5 }) => ({ p5 }),
  bags: prizes.map((goods) => ({ goods, need: Number.MAX_SAFE_INTEGER })),
  claim: (claim) => {
    const { op, tid, door } = record(claim.options ?? {});
    const { player } = claim;
    if (!book.isRunning(player)) player.notice('s4');
    else if (claim.place !== climbOf(player).lv - 1) tell(player);
    else if (op === Op.CHOOSE) choose(claim, whole(tid));
    else if (op === Op.OPEN) open(claim, whole(door, 1, DOORS));
    else player.notice('funny2');
  },
});

/** Keys were paid for: whoever comes back in another run stands where he was, before the same doors. */
function climbOf(player: Player): Climb {
  const state = climbs(player);
  const { start } = book.state(player);
  const { lv = 1, tid = 0, cgted = {} } = state.own ?? {};
  if (state.own?.start !== start) state.own = { start, lv, tid, cgted, score: 0, big: 0, keys: 0 };
  return state.own;
}

function tell(player: Player): void {
  const { tid, lv, cgted, score } = climbOf(player);
  player.send(In.infoUpdate, { tid, lv, cgted, score });
}

/** The prize can be changed until the first door is open. */
function choose({ player, bag }: Claim, tid: number): void {
  const own = climbOf(player);
  if (Object.keys(own.cgted).length || !amountsOf(bag.goods).some((goods) => goods.tid === tid)) {
    player.notice('funny2');
    return;
  }
  own.tid = tid;
  book.change(player, ({ act }) => {
    act.p5 = { ...(act.p5 as object | undefined), [own.lv]: tid };
  });
  tell(player);
}

/** Behind the closed doors stands, once each, what wasn't found yet. */
function open({ player, bag }: Claim, door: number): void {
  const own = climbOf(player);
  const prize = amountsOf(bag.goods).find(({ tid }) => tid === own.tid);
  if (!prize) player.notice('shifang_choose');
  else if (own.cgted[door]) player.notice('shifang_opened');
  else if (!pay(player, { tid: KEY.tid, count: 1 })) player.notice('public015');
  else {
    const found = Object.values(own.cgted);
    const others = amountsOf(pools[`635_${own.lv}`]).filter(({ tid }) => !found.includes(tid));
    const behind = [prize, ...others][Math.floor(luck.roll(1 + others.length))];
    own.cgted = { ...own.cgted, [door]: behind.tid };
    earn(player, DOOR_POINTS * own.lv);
    give(player, behind);
    deed(player, Deed.DRAW);
    if (behind === prize) climb(player, prize);
    else tell(player);
  }
}

function earn(player: Player, points: number): void {
  climbOf(player).score += points;
  race.earn(player, points);
}

/** The prize is found: the next floor, or all doors of the pagoda anew. */
function climb(player: Player, prize: Amount): void {
  const own = climbOf(player);
  earn(player, PRIZE_POINTS * own.lv);
  own.big++;
  tell(player);
  player.send(In.bigRewardUpdate, { big: own.big, tid: prize.tid, num: prize.count });
  if (own.lv === FLOORS) {
    reportFinds(player, [prize], true);
    book.change(player, ({ act }) => {
      act.p5 = {};
    });
  }
  Object.assign(own, { lv: (own.lv % FLOORS) + 1, tid: 0, cgted: {} });
  tell(player);
}

const prizeOf = (place: number) =>
  `${Known.TID_JADE_ID},${place > 10 ? 60 : 660 - 60 * place}|${Known.TID_STAR_1},${place > 10 ? 2 : 13 - place}`;

/** The ranking can be read as long as the pagoda stands. */
const rankBook = activityBook(pagodaRank, {
  name: book.name,
  runs: { ...runs, days: runs.days + runs.shown, shown: 0 },
  describe: 'shifang_title',
  bags: placeBags(PLACES, prizeOf, needOf),
});

const race = contest({
  name: 'pagoda',
  book,
  places: PLACES,
  letter,
  need: needOf,
  prize: prizeOf,
});

const packs = activityBook(keyPacks, {
  name: 'pagodaKeys',
  runs: { ...runs, shown: 0 },
  describe: 'shifang_packs',
  backbanner: 'key',
  bags: [
    { goods: `${KEY.tid},6|${Known.TID_GOODS_2},20`, p4: 'shifang_few', price: 6, times: 5 },
    { goods: `${KEY.tid},34|${Known.TID_STAR_1},3`, p4: 'shifang_many', price: 30, times: 5 },
  ],
});

/** Each day brings some keys. */
function begin(player: Player): void {
  race.settle(player);
  const today = player.game.clock.today();
  const own = climbOf(player);
  if (!book.isRunning(player) || own.keys === today) return;
  own.keys = today;
  give(player, { tid: KEY.tid, count: DAILY });
}

export default defineWorld({
  activities: [book, rankBook, packs],
  newDay: begin,
  login: {
    bag: begin,
    counters: (player) => {
      if (!book.isShown(player)) return;
      tell(player);
      player.send(In.bigRewardUpdate, { big: climbOf(player).big });
    },
  },
  rankings: { [RankType.shifang_rank]: (player) => ({ ...race.board(player), aid: rankBook.id }) },
  deeds: bossFinds({
    name: 'pagodaKeys',
    every: BOSSES,
    goods: `${KEY.tid},1`,
    isOn: (player) => book.isRunning(player),
  }),
});
