/*
 * Runs the archery range on the server. A player's `Stand` holds the arrows, catches and opened
 * boxes of one run, and `rangeOf` replaces it when another run starts. A shot comes in through
 * `joins`, is matched to a place in `fall`, changes the stand and ends with `tell`, which sends
 * the record back. Tasks bring further arrows, counted apart from those of the day so that they
 * can be carried over.
 */
import { parseNotation } from '#core/data/notation';
import { type Amount, amountsOf } from '#core/goods/enough';
import { freeRolls } from '#core/seededRandom';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { ActivityBook, activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { role } from '#server/core/records';
import { claimKept, offerTasks, tellTasks } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { archery, Shot, WAIT } from './activities.ts';
import { arrowTasks, boxContents, boxes, LAYERS } from './sample.ts';

/** Boxes that can be caught in a day, and that a range can hold. */
const CATCHES = 4;
/**
 * Counted for each range by itself, while `CATCHES` counts over all of them.
 */
const ROOM = 3;

interface Stand {
  start: number;
  /**
   * Everything that can be shot, the won ones included.
   */
  arrows: number;
  /** Arrows that tasks have brought: what is left of them outlasts the day, and the range. */
  won?: number;
  /**
   * Catches of this day. Opening a box doesn't lower it.
   */
  caught: number;
  /**
   * `place` is the index in `fall`, `time` the server's second of the catch.
   */
  held: { place: number; time: number }[];
  /** Boxes opened, by the ranges. */
  opened: Record<number, number>;
}

const ranges = slice('archery', () => ({ own: null as Stand | null }));
const luck = freeRolls();

const configured = (name: string) => String(templates.configtemp?.[name]?.value ?? '');
/**
 * By VIP grade; a grade that isn't listed gets the entry for 0, and without that there are none.
 */
const dailyArrows = (player: Player) => {
  const table = parseNotation(configured(ConfigConst.DAYRESET_ARROW_COUNT), 'table');
  return table[role(player).vipGrade] ?? table[0] ?? 0;
};

/**
 * Six boxes for each range in turn: place 10 is the fifth box of range 2, of quality 5. Held boxes
 * and bag ids go by this index, so reordering changes what they mean.
 */
const fall = Array.from({ length: LAYERS }, (_, index) =>
  boxes.map((box) => ({ ...box, layer: index + 1 })),
).flat();

/** What was caught in the last hours opens on the day after. Boxes that nobody opens come by mail. */
const runs = { days: 4, every: 14, first: 7, shown: 1 };

const book: ActivityBook = activityBook(archery, {
  name: 'archery',
  runs,
  describe: 'archery_title',
  own: (player) => {
    const { arrows, caught, held } = rangeOf(player);
    // With a book id of 12, a box at place 4 caught at second 5000 reads "12004,5000".
    const p4 = held.map(({ place, time }) => `${book.id * 1000 + place},${time}`).join('|');
    return { p1: arrows, p2: CATCHES, p3: caught, p4, p5: ROOM };
  },
  bags: fall.map((box) => ({
    need: Number.MAX_SAFE_INTEGER,
    conditions: [{ value: Number('held' in box), p1: box.quality, p2: box.speed, p5: box.layer }],
  })),
  owes: (player) => rangeOf(player).held.map(({ place }) => contentOf(place)),
});

/** Those of the day are shot first. */
const wonArrows = ({ won = 0, arrows }: Stand) => Math.min(won, arrows);

/**
 * Gives the stand of the current run, starting a new one when the run's start differs. Of 5 arrows
 * won with 3 left in total, 3 go along; held and opened boxes don't. Callers change the returned
 * object directly.
 */
function rangeOf(player: Player): Stand {
  const state = ranges(player);
  const { start } = book.state(player);
  if (state.own?.start !== start) {
    const won = state.own ? wonArrows(state.own) : 0;
    state.own = { start, arrows: won + dailyArrows(player), won, caught: 0, held: [], opened: {} };
  }
  return state.own;
}

/**
 * The change itself is empty: the stand has been altered before, so this comes last.
 */
const tell = (player: Player) => book.change(player, () => {});

/** The furthest range that is open. */
function stageOf(player: Player): number {
  // Boxes of all ranges count together. With needs of 10 and 30, a total of 30 opens range 3.
  const all = Object.values(rangeOf(player).opened).reduce((sum, count) => sum + count, 0);
  const needs = parseNotation(configured(ConfigConst.SHOOT_ARROW_SRAGE), 'numbers');
  return Math.min(1 + needs.filter((need) => all >= need).length, LAYERS);
}

function tellRanges(player: Player): void {
  const { opened } = rangeOf(player);
  player.send(Incoming.FunnyMsgProxy.archeryInfo, {
    stage: stageOf(player),
    ...Object.fromEntries(Object.entries(opened).map(([layer, count]) => [`htc_${layer}`, count])),
  });
}

/** One of the things that may be in a box. */
function contentOf(place: number): Amount {
  const { layer, quality } = fall[place];
  const goods = amountsOf(boxContents[`598_${layer}_${quality}`]);
  return goods[Math.floor(luck.roll(goods.length))];
}

function open(player: Player, place: number): void {
  const { layer } = fall[place];
  const { opened } = rangeOf(player);
  // Counted before `tellRanges`, so that a range opened by this very box is in the message.
  opened[layer] = (opened[layer] ?? 0) + 1;
  give(player, [contentOf(place)], { show: true });
  tellRanges(player);
}

function shoot(player: Player, place: number, isHit: boolean): void {
  const own = rangeOf(player);
  if (own.arrows < 1) {
    player.notice('26');
    return;
  }
  const box = fall[place];
  const isCaught = isHit && 'held' in box;
  const here = own.held.filter((one) => fall[one.place].layer === box.layer).length;
  // It was falling already when the last room for it was taken: the arrow comes back.
  if (isCaught && (own.caught >= CATCHES || here >= ROOM)) {
    tell(player);
    return;
  }
  // A miss costs an arrow too.
  own.arrows--;
  if (isCaught) {
    own.caught++;
    own.held.push({ place, time: player.game.clock.second() });
  } else if (isHit) open(player, place);
  tell(player);
}

function openHeld(player: Player, place: number): void {
  const own = rangeOf(player);
  const now = player.game.clock.second();
  // The client names the kind of box, not which one. Boxes are added in the order they were
  // caught, so the oldest of that kind is found first, and it is ready from exactly 7200 seconds
  // on.
  const box = own.held.findIndex((one) => one.place === place && now >= one.time + WAIT);
  if (box < 0) {
    player.notice('funny2');
    return;
  }
  own.held.splice(box, 1);
  open(player, place);
  tell(player);
}

/**
 * The start of the run for which tasks were last offered.
 */
const offered = slice('archeryTasks', () => ({ start: 0 }));

function offer(player: Player): void {
  offered(player).start = rangeOf(player).start;
  offerTasks(
    player,
    'archery',
    arrowTasks.map(({ tid }) => Number(tid)),
  );
}

/** Each day brings arrows, and tasks for more of them. */
function newDay(player: Player): void {
  if (!book.isRunning(player)) return;
  const own = rangeOf(player);
  // Must come before the arrows are set anew. With 5 won, 3 left and 11 a day, 3 stay won and 14
  // can be shot.
  own.won = wonArrows(own);
  own.arrows = own.won + dailyArrows(player);
  own.caught = 0;
  offer(player);
  tell(player);
}

export default defineWorld({
  activities: [book],
  lapses: {
    arrowTasks: {
      name: 'archery_title',
      claim: (player) => void (book.isRunning(player) && claimKept(player, 'archery')),
    },
  },
  newDay,
  login: {
    // For a player who hasn't been offered the tasks of this run yet.
    tasks: (player) => {
      if (book.isRunning(player) && offered(player).start !== rangeOf(player).start) offer(player);
    },
    counters: (player) => {
      // Shown is enough here, as caught boxes can still be opened after the run.
      if (book.isShown(player)) tellRanges(player);
    },
  },
  joins: {
    [Outgoing.PlayerMsgProxy.sendArchery]: (player, bag, shot) => {
      const place = ActivityBook.of([book], whole(bag))?.place;
      // An unknown box, or one from a range not yet open, is dropped without a notice.
      if (place === undefined || !fall[place] || fall[place].layer > stageOf(player)) return;
      // Asked before whether the range is running, so that opening outlasts the run while shooting
      // doesn't.
      if (whole(shot) === Shot.OPEN) openHeld(player, place);
      else if (book.isRunning(player)) shoot(player, place, whole(shot) === Shot.HIT);
      else player.notice('public035');
    },
  },
  claimed: {
    archery: (player, { tid, p1 }) => {
      const own = rangeOf(player);
      const more = Number(p1) || 0;
      // Before the arrows grow: with 3 won, 2 left and 3 more, this gives 5 of 5. The other way
      // round it would count 6 won among 5.
      own.won = wonArrows(own) + more;
      own.arrows += more;
      tell(player);
      tellTasks(player, [tid]);
    },
  },
});
