/*
 * Runs the war order on the server: it collects points from deeds, days and quests, gives out
 * levels, and sells levels once the season is over. The activity's state holds the points in p1,
 * the paid track in p2, and both quest progress and claimed levels in p5. Since p5 is shared, each
 * write to it carries over what it doesn't change. Requests pick an operation by number, and an
 * operation that answers false leads to a notice for the player.
 */
import { isClaimed } from '#activities/rules/tracks';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { withBits } from '#core/hasBit';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { ActivityBook } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, record, whole } from '#server/values';
import { seasonOrder } from '../core/activities.ts';
import { SeasonDeed } from '../core/deeds.ts';
import { haveFinshNum, Quest, type QuestProgress, questTable } from '../core/quests.ts';
import { Line } from '../core/SeasonManager.ts';
import { seasonBook } from '../core/sample.ts';
import { LEVEL_PRICE, WarOp } from './ops.ts';
import { LEVELS, STEP, SYSTEM, TRACK_PRICE } from './sample.ts';

const JADE = StaticData.TID_JADE_ID;
const LINES = [Line.FREE, Line.PAID];
/**
 * Bits in one word of the claimed levels.
 */
const WORD = 32;

/** What deeds bring beside the quests. */
const POINTS: Partial<Record<number, number>> = { [SeasonDeed.LEVEL]: 10, [SeasonDeed.HUNT]: 30 };
const DAY = 20;

/**
 * Two deeds feed the same quest. A deed that isn't listed advances none, though it may still bring
 * points.
 */
const QUESTS: Partial<Record<number, number>> = {
  [SeasonDeed.LEVEL]: Quest.CLIMB,
  [Deed.BOSS]: Quest.BOSSES,
  [Deed.CHAPTER_BOSS]: Quest.BOSSES,
};

/** The claimed levels of both lines, and the quests by their numbers. */
interface Progress {
  /**
   * By line, then by word: each level is one bit. Levels start at 1, so the lowest bit of the
   * first word stays unused.
   */
  bitMap: Record<number, number[]>;
  [quest: number]: QuestProgress | undefined;
}

/** One bag is the pattern of all levels, and sells the paid track. */
const order: ActivityBook = seasonBook(seasonOrder, {
  name: 'season_order',
  describe: 'season_order',
  p3: LEVELS,
  p4: String(SYSTEM),
  bags: [{ cost: `${JADE},${TRACK_PRICE}` }],
  // Lists the goods the player has earned but not taken. Finished quest steps count as if handed
  // in: 200 points and an unclaimed step worth 50 make 250, which reaches level 2.
  owes: (player) => {
    const points = (order.state(player).act.p1 ?? 0) + unhanded(player);
    const levels = Array.from({ length: Math.min(LEVELS, Math.floor(points / STEP)) }, (_, at) => at + 1);
    return levels.flatMap((level) =>
      dueLines(player, level).flatMap((line) => amountsOf(prizeOf(line, level))),
    );
  },
  taken: ({ player }) =>
    order.change(player, ({ act }) => {
      // Opens the paid line in dueLines, also for levels that were reached before the purchase.
      act.p2 = 1;
    }),
});

/**
 * Holds the last day that was counted, so that countDay can run more than once a day.
 */
const days = slice('seasonOrderDays', () => ({ counted: 0 }));

/**
 * Stored values override the defaults, which are made anew on each call and so aren't shared
 * between players.
 */
const progressOf = (player: Player): Progress => ({
  bitMap: { 0: [0], 1: [0] },
  ...(order.state(player).act.p5 as Partial<Progress> | undefined),
});

function addPoints(player: Player, points: number): void {
  order.change(player, ({ act }) => {
    act.p1 = (act.p1 ?? 0) + points;
  });
}

function advance(player: Player, quest: number, count: number): void {
  const all = progressOf(player);
  order.change(player, ({ act }) => {
    // The spreads keep the claimed levels, the other quests and this quest's own status; only its
    // progress grows.
    act.p5 = { ...all, [quest]: { ...all[quest], process: (all[quest]?.process ?? 0) + count } };
  });
}

/**
 * A preview has the form "points,mark|goods", as in "1200,2|..." for level 10. Without a bar the
 * search gives -1 and the whole text is returned, so a missing preview yields an empty one.
 */
const prizeOf = (line: number, level: number) => {
  const preview = TemplateManager.getPreviewByKey(`${SYSTEM}_${line + 1}_${level}`) ?? '';
  return preview.slice(preview.indexOf('|') + 1);
};

/** The lines of a level that are open to the player and weren't claimed. */
function dueLines(player: Player, level: number): number[] {
  const { act } = order.state(player);
  const { bitMap } = progressOf(player);
  return LINES.filter((line) => !isClaimed(bitMap[line], level) && (line === Line.FREE || act.p2 === 1));
}

/** The points of finished quests that nobody has handed in. */
function unhanded(player: Player): number {
  // With steps at 2, 4 and 6, the first one claimed and a progress of 5, only the second adds its
  // score: the first is behind the claimed count and the third isn't reached.
  const all = progressOf(player);
  return Object.entries(questTable() ?? {}).reduce((sum, [quest, steps]) => {
    const { status = 0, process = 0 } = all[Number(quest)] ?? {};
    const due = Object.entries(steps).filter(([step]) => Number(step) > haveFinshNum(status));
    return due.reduce((all, [, step]) => all + (step && step.process <= process ? step.score : 0), sum);
  }, 0);
}

/** Gives what a level still has for the player. Answers whether that was anything. */
function claim(player: Player, level: number, lines: readonly number[]): boolean {
  const { act } = order.state(player);
  const { bitMap } = progressOf(player);
  const due = dueLines(player, level).filter((line) => lines.includes(line));
  // All conditions are checked before anything is given. Level 3 needs 360 points; a level with
  // both lines claimed answers false.
  if (!due.length || level > LEVELS || (act.p1 ?? 0) < level * STEP) return false;
  for (const line of due) {
    // Makes two words for 40 levels, floor(40 / 32) + 1, and fills those that aren't stored yet
    // with 0.
    const words = Array.from(
      { length: Math.floor(LEVELS / WORD) + 1 },
      (_, index) => bitMap[line]?.[index] ?? 0,
    );
    // Level 35 is bit 3 of word 1, and level 32 is bit 0 of it.
    const word = Math.floor(level / WORD);
    words[word] = withBits(words[word], [level % WORD]);
    bitMap[line] = words;
    give(player, prizeOf(line, level), { show: true });
  }
  // Stored before the next level of a joint claim is looked at, so a level that is named twice is
  // given once.
  order.change(player, (state) => {
    state.act.p5 = { ...progressOf(player), bitMap };
  });
  return true;
}

/** Hands in a step of a quest: the next one, once its progress is there. */
function handIn(player: Player, quest: number, step: number): boolean {
  const all = progressOf(player);
  const { status = 0, process = 0 } = all[quest] ?? {};
  const next = questTable()?.[quest]?.[step];
  // Steps go strictly in order: with two claimed only step 3 passes, so a repeated request for
  // step 2 gives nothing.
  if (!next || step !== haveFinshNum(status) + 1 || process < next.process) return false;
  order.change(player, ({ act }) => {
    // Progress isn't reset, since every step is measured against the same running total. Step 1 is
    // bit 0 of the status.
    act.p5 = { ...all, [quest]: { process, status: withBits(status, [step - 1]) } };
    act.p1 = (act.p1 ?? 0) + next.score;
  });
  return true;
}

/** After the season the levels that lack can still be bought, one by one. */
function buyLevel(player: Player): boolean {
  const points = order.state(player).act.p1 ?? 0;
  // With 250 points the next level is 3, and the purchase adds just the missing 110 to reach 360.
  const level = Math.floor(points / STEP) + 1;
  // Unlike the other operations, this one is refused while the season runs. From 4800 points on
  // the next level would be 41, past the last.
  if (order.isRunning(player) || level > LEVELS) return false;
  // Too little jade still counts as handled, so the caller doesn't add its general notice to this
  // one.
  if (!pay(player, { tid: JADE, count: LEVEL_PRICE })) player.notice('moneyType6');
  else addPoints(player, level * STEP - points);
  return true;
}

/**
 * The two older operations have no entry, so a request for them is rejected as unknown.
 */
const operations: Partial<Record<number, (player: Player, options: Record<string, unknown>) => boolean>> = {
  [WarOp.QUEST]: (player, { questType, index }) => handIn(player, whole(Number(questType)), whole(index, 1)),
  [WarOp.POINTS]: buyLevel,
  [WarOp.LEVEL]: (player, { index, type }) => claim(player, whole(index, 1, LEVELS), [whole(type, 0, 1)]),
  [WarOp.ALL]: (player, { indexArr }) => {
    // Takes at most as many entries as there are levels, however long the list is.
    const levels = String(indexArr).split(',').slice(0, LEVELS);
    // Maps first and asks afterwards: calling claim inside some() would stop at the first level
    // that gave something.
    return levels.map((level) => claim(player, whole(Number(level), 1, LEVELS), LINES)).some(Boolean);
  },
};

function countDay(player: Player): void {
  // Runs at login and on a new day; the stored day keeps the second call from counting again.
  if (!order.isRunning(player) || days(player).counted === player.day) return;
  days(player).counted = player.day;
  addPoints(player, DAY);
  advance(player, Quest.DAYS, 1);
}

export default defineWorld({
  activities: [order],
  login: { counters: countDay },
  newDay: countDay,
  requests: {
    [Outgoing.FunnyMsgProxy.sendSeasonWar]: (player, bag, options) => {
      const fields = record(options);
      const operation = operations[whole(fields.op)];
      if (ActivityBook.of([order], whole(bag))?.book !== order || !operation)
        throw new BadRequest('there is no such war order');
      // Being shown is enough here, not running, so that claims and level purchases still work
      // after the season.
      if (!order.isShown(player)) player.notice('public035');
      else if (!operation(player, fields)) player.notice('funny2');
    },
  },
  // A deed can count for a quest and for points at once. Points scale with the count: two hunts
  // bring 60.
  deeds: (player, deed, count) => {
    if (!order.isRunning(player)) return;
    const quest = QUESTS[deed];
    if (quest) advance(player, quest, count);
    const points = POINTS[deed];
    if (points) addPoints(player, points * count);
  },
  /** Some levels were reached on the days before. */
  grown: (player) => {
    // That is 360 points, enough for three levels.
    if (order.isRunning(player)) addPoints(player, 3 * STEP);
  },
});
