/*
 * Builds four ladders of seven steps, each with a free and a paid line, and joins them into one
 * world. A ladder keeps its points and whether it was paid in a part of its own per player, while
 * its book works out the steps from these. Deeds reach a ladder through `earn` as long as it runs;
 * payment arrives through `taken` and opens the paid line. The ladders take turns week by week in
 * a cycle of four.
 */
import type { Activity } from '#activities/Activity';
import { StaticData as Known } from '#core/tables/StaticData';
import { isPastRoad } from '#core/tasks/chapterLimit';
import { way } from '#core/tasks/sample/ways';
import { type ActivityBook, activityBook, type BagOffer } from '#server/core/activityBook';
import { payBack } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { runPart } from '#server/core/runPart';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { SevenDayKey, sevenDayLadder, sevenDays } from '../activities.ts';

const { TID_JADE_ID: JADE, TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = Known;

const FREE = 1;
const PAID = 2;
/**
 * Equal to PAID but unrelated to it: this goes into p3, the line into p2.
 */
const SPECIAL = 2;
const PRICE = 30;
const WEEK = 7;

interface Ladder {
  row: Activity;
  key: SevenDayKey;
  name: 'seven_chapter' | 'seven_level' | 'seven_boss' | 'seven_all';
  relic: string;
  /** The week of a month in which it runs. */
  week: number;
  way: number;
  /**
   * Seven rising sums of points, one for each row of GOODS.
   */
  needs: readonly number[];
  /** What counts: deeds, or how far the player comes by a field of his record. */
  deeds?: readonly number[];
  /**
   * A ladder has either this or deeds. With a measure the points are how far the field has risen
   * since the part was made.
   */
  measure?: 'grade' | 'chapter';
}

const STEPS = [1, 3, 6, 10, 15, 21, 28];

const ladders: readonly Ladder[] = [
  {
    row: sevenDayLadder,
    key: SevenDayKey.CHAPTER,
    name: 'seven_chapter',
    relic: 'treasure-map',
    week: 0,
    way: way.chapterBoss,
    needs: STEPS,
    measure: 'chapter',
  },
  {
    row: sevenDayLadder,
    key: SevenDayKey.LEVEL,
    name: 'seven_level',
    relic: 'pagoda',
    week: 1,
    way: way.road,
    needs: STEPS,
    measure: 'grade',
  },
  {
    row: sevenDayLadder,
    key: SevenDayKey.BOSSES,
    name: 'seven_boss',
    relic: 'bow',
    week: 2,
    way: way.anyBoss,
    needs: [5, 15, 30, 60, 100, 150, 220],
    deeds: [Deed.BOSS, Deed.CHAPTER_BOSS],
  },
  {
    row: sevenDays,
    key: SevenDayKey.ALL,
    name: 'seven_all',
    relic: 'hammer',
    week: 3,
    way: way.forge,
    needs: [10, 40, 100, 200, 350, 600, 1000],
    deeds: [Deed.BOSS, Deed.CHAPTER_BOSS, Deed.STRENGTHEN, Deed.SKILL, Deed.GEM, Deed.SMELT],
  },
];

/** What the steps bring, in both lines. */
const GOODS = [
  [`${TID_GOODS_2},10`, `${JADE},120`],
  [`${JADE},20`, '500100003,1'],
  [`${ENCHANT_STONE},2`, `${ENCHANT_STONE},6`],
  [`${TID_GOODS_1},15`, `${JADE},240`],
  [`${JADE},60`, `${TID_STAR_1},6`],
  [`${TID_STAR_1},1`, `${EUQIP_EVO},6`],
  ['500100003,1', '500100004,4'],
];

const books = ladders.map(({ row, key, name, relic, week, way, needs, deeds, measure }) => {
  const part = runPart({
    name: `sevenDays_${key}`,
    // A function, because `book` is declared further down and reading it at this point would
    // throw.
    book: () => book,
    // Keeps where the player stood at the beginning: one who starts at chapter 60 and comes to 64
    // has 4 points, not 64.
    fresh: (player) => ({ points: 0, from: measure ? role(player)[measure] : 0, isPaid: false }),
  });
  const pointsOf = (player: Player) => part(player).points;
  // Only the chapter ladder can be refused, to players with no chapters left. Whoever has points
  // keeps it, even if he reaches the end of the road during the week.
  const allowed = (player: Player) =>
    measure !== 'chapter' || pointsOf(player) > 0 || !isPastRoad(role(player).chapter);
  const steps = needs.flatMap((need, index): BagOffer[] => {
    // A ladder with more needs than GOODS has rows would fail here, while the module loads.
    const [free, paid] = GOODS[index];
    const terms = { value: need, p1: index + 1, p3: index === 2 || index === 6 ? SPECIAL : 0 };
    return [
      {
        need,
        goods: free,
        conditions: [{ ...terms, p2: FREE }],
        progress: pointsOf,
      },
      {
        need,
        goods: paid,
        conditions: [{ ...terms, p2: PAID }],
        // Points count for both lines from the start but stay hidden from this one until it is
        // paid; then all steps reached so far open together.
        progress: (player) => (part(player).isPaid ? pointsOf(player) : 0),
      },
    ];
  });
  const book: ActivityBook = activityBook(row, {
    name,
    place: week,
    p1: way,
    p2: key,
    describe: `${name}_entry`,
    backname: name,
    detail: `${name}_desc`,
    backbanner: relic,
    runs: { days: WEEK, every: 4 * WEEK, first: 2 + WEEK * week, shown: 1 },
    bags: [{ price: PRICE, conditions: [{ value: PRICE, p2: 0 }], allowed }, ...steps],
    // Comes for free claims as well, which need nothing more.
    taken: ({ player, paid }) => {
      if (!paid) return;
      if (book.isShown(player) && !part(player).isPaid) {
        part(player).isPaid = true;
        // The change is empty because isPaid lives in the part; the call is there to bring the
        // record up to date with it.
        book.change(player, () => {});
        // Paid twice, or after the days were over: the price returns as jade.
      } else payBack(player, PRICE);
    },
  });
  const earn = (player: Player, count: number) => {
    const own = part(player);
    // A measured ladder ignores the count and keeps its highest value, so hearing of the same rise
    // twice adds nothing and a fall takes nothing away.
    own.points = measure ? Math.max(own.points, role(player)[measure] - own.from) : own.points + count;
    // Earns 0 because the steps read their progress from the points just set.
    book.earn(player, 0);
  };
  // Measured ladders name no deeds and look at the player's record on each rise.
  return { book, part, earn, counts: deeds ?? [Deed.RISE] };
});

export const sevenDaysWorld = defineWorld({
  activities: books.map(({ book }) => book),
  deeds: (player, kind, count) => {
    for (const { book, earn, counts } of books)
      if (counts.includes(kind) && book.isRunning(player)) earn(player, count);
  },
  /** Two steps wait. */
  grown: (player) => {
    for (const { book, part, earn } of books) {
      if (!book.isShown(player)) continue;
      // Moving the start back by 4 gives a measured ladder 4 points, enough for the steps at 1 and
      // 3. The 40 below matter to the ladders that count deeds.
      part(player).from -= 4;
      earn(player, 40);
    }
  },
});
