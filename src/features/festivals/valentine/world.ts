/*
 * Plays the server's part of the festival. A claim on the board's bag arrives in `roll`, which
 * throws as often as asked through `throwOnce`, gives the sum of what was found and tells the
 * client where the player stands. Each throw also feeds two other books: layers passed earn
 * presents, and steps earn a place in the ranking. The walk kept per player holds only steps and
 * whether the gate is open; layer and cell are derived from it.
 */
import { amountsOf } from '#core/goods/enough';
import { freeRolls } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook, type Claim } from '#server/core/activityBook';
import { give, held, pay } from '#server/core/bag';
import { bossFinds } from '#server/core/bossFinds';
import { contest } from '#server/core/contest';
import { journey } from '#server/core/journey';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { DICE, VALENTINES_RANK, valentines, valentinesReward, valentinesSort } from './activities.ts';
import { AT_GATE, FACES, FINISHED, gatePrize, MAX_LAYER, placeOf, STEPS } from './board.ts';
import { letter } from './notices.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

const runs = { days: 4, every: 21, first: 9, shown: 1 };
const name = 'hearts';
const PLACES = 20;
/** Dice that somebody finds at the roadside each morning. */
const MORNING = 3;

/** What lies on the road, again and again; more of it on each layer. */
const ON_THE_ROAD: readonly (readonly [tid: number, count: number])[] = [
  [TID_GOODS_2, 8],
  [TID_GOLD_ID, 6000],
  [Known.IMM_43, 1],
  [TID_GOODS_1, 4],
  [DICE, 1],
  [Known.IMM_47, 1],
  [TID_JADE_ID, 15],
  [Known.TID_MOUNT, 2],
  [ENCHANT_STONE, 1],
  [Known.IMM_41, 1],
  [Known.TID_FASHION_ID, 2],
];

/**
 * Gives 17 entries, for cells 1 to 17, as the last step leads to the next layer. Each layer starts
 * 4 further along the list. Layer 2 begins at index 8, and its count of 1 becomes ceil(1 × 1.25) =
 * 2. Dice do not grow.
 */
const cellsOf = (layer: number): string[] =>
  Array.from({ length: STEPS - 1 }, (_, place) => {
    const [tid, count] = ON_THE_ROAD[(place + 4 * layer) % ON_THE_ROAD.length];
    return `${tid},${tid === DICE ? count : Math.ceil(count * (0.75 + layer / 4))}`;
  });

const LAYERS = [
  `${TID_GOODS_2},20|${TID_GOLD_ID},20000`,
  `${ENCHANT_STONE},2|${TID_GOODS_1},10`,
  `${TID_STAR_1},1|${TID_JADE_ID},60`,
  `${EUQIP_EVO},1|${ENCHANT_STONE},3`,
  `${TID_STAR_1},3|${TID_JADE_ID},150|500100004,1`,
];

/**
 * Place 1 brings 500 and 4, place 3 brings 400 and 2. From place 10 on it stays at 50 and 1.
 */
const prizeOf = (place: number) =>
  `${TID_JADE_ID},${place > 10 ? 50 : 550 - 50 * place}|${TID_STAR_1},${place > 3 ? 1 : 5 - place}`;

/**
 * `start` names the run of the activity that the walk belongs to.
 */
interface Walk {
  start: number;
  score: number;
  opened: boolean;
}

const walks = slice('hearts', () => ({ own: null as Walk | null, morning: 0 }));
const luck = freeRolls();
const { valentinesInfo, valentinesLayreReward } = Incoming.ValentinesMsgProxy;

const board: ActivityBook = activityBook(valentines, {
  name,
  runs,
  describe: 'valentines_title',
  detail: 'valentines_rules',
  backbanner: 'heart',
  bags: [{ times: Number.POSITIVE_INFINITY, need: Number.POSITIVE_INFINITY }],
  // The claim's count is the number of throws.
  claim: (claim) => roll(claim),
});

/**
 * `need` counts layers left behind, which `throwOnce` reports, so the third present takes three.
 */
const rewards = activityBook(valentinesReward, {
  name,
  runs,
  describe: 'valentines_rewards',
  bags: LAYERS.map((goods, index) => ({ goods, need: index + 1 })),
});

/** They come by mail. */
const prizes = activityBook(valentinesSort, {
  name,
  runs,
  describe: 'valentines_ranking',
  bags: Array.from({ length: PLACES }, (_, index) => ({ goods: prizeOf(index + 1), need: Infinity })),
  claim: ({ player }) => player.notice('406'),
});

const race = contest({
  name,
  book: board,
  places: PLACES,
  prize: prizeOf,
  letter,
  // Rivals stop at 90 steps and get no time bonus.
  rivals: ({ strength }, share) => Math.min(STEPS * MAX_LAYER * share * strength, STEPS * MAX_LAYER),
});

/**
 * Go through this instead of reading `own`: it starts a new walk when the run has changed, so
 * steps of an earlier run never count.
 */
function walkOf(player: Player): Walk {
  const state = walks(player);
  const { start } = board.state(player);
  if (state.own?.start !== start) state.own = { start, score: 0, opened: false };
  return state.own;
}

function tell(player: Player, face = 0): void {
  const { score, opened } = walkOf(player);
  const { layer, cell } = placeOf(score);
  // At 90 steps `placeOf` says cell 18, whether the gate is open or not; `opened` decides between
  // 21 and 19.
  const position = opened ? FINISHED : cell === STEPS ? AT_GATE : cell;
  player.send(valentinesInfo, { layer, position, preview: cellsOf(layer).join('|'), roll: face });
}

/** All who reach the end have gone as far: whoever was there first stands first. */
const timeLeft = ({ game, opened }: Player) =>
  Math.max(game.calendar.run(board.name, opened).end - game.clock.second(), 0);

/** Pays for one throw and gives what it brings. Answers the face, and what lay there. */
function throwOnce(player: Player): { face: number; goods?: string } | undefined {
  const walk = walkOf(player);
  // The payment is tested last, so that an open gate takes no die.
  if (walk.opened || !pay(player, { tid: DICE, count: 1 })) return undefined;
  const face = 1 + Math.floor(luck.roll(FACES.length));
  const before = placeOf(walk.score);
  // Standing at the gate, a throw opens it and leads no further. The face multiplies the prize: a
  // four brings 4 and 240.
  if (before.cell === STEPS) {
    walk.opened = true;
    return { face, goods: gatePrize(face) };
  }
  // Steps beyond the end are cut off. From 88 a five leads only 2 steps.
  const steps = Math.min(face, STEPS * MAX_LAYER - walk.score);
  walk.score += steps;
  // The bonus is added once, since a throw at the gate returns before this.
  race.earn(player, steps + (walk.score === STEPS * MAX_LAYER ? timeLeft(player) : 0));
  const { layer, cell } = placeOf(walk.score);
  // From 17 to 19 steps the layer rises by one. At 90 it stays 5, so arriving on cell 18 counts as
  // the fifth.
  const passed = layer - before.layer + (cell === STEPS ? 1 : 0);
  if (passed) rewards.earn(player, passed);
  // Cell 3 takes entry 2. Cell 0 and the last cell hold nothing of their own; there the present of
  // the layer is earned.
  return { face, goods: cell && cell < STEPS ? cellsOf(layer)[cell - 1] : undefined };
}

/** One throw is shown by the board; what many have brought is listed. Whatever is said, the board hears how it stands. */
function roll({ player, count }: Claim): void {
  // The first reason that applies wins; with dice in hand the chain ends in false.
  const refusal = !board.isRunning(player)
    ? 's4'
    : walkOf(player).opened
      ? 'valentines13'
      : held(player, DICE) < 1 && 'valentines01';
  const thrown = [];
  if (refusal) player.notice(refusal);
  else
    while (thrown.length < count) {
      // Nothing comes back once the dice run out. Dice found on the way are given after the loop
      // and do not prolong it.
      const one = throwOnce(player);
      if (!one) break;
      thrown.push(one);
      // The gate is worth a throw of its own.
      if (placeOf(walkOf(player).score).cell === STEPS) break;
    }
  const sums = new Map<number, number>();
  for (const { tid, count: more } of thrown.flatMap(({ goods }) => amountsOf(goods)))
    sums.set(tid, more + (sums.get(tid) ?? 0));
  const won = [...sums].map(([tid, sum]) => ({ tid, count: sum }));
  if (won.length) give(player, won, { show: count > 1 });
  // After a refusal or several throws the face is 0, yet the message still goes out, so a waiting
  // client gets its answer.
  tell(player, count === 1 ? thrown[0]?.face : 0);
}

/**
 * Runs at login and on each new day. Settling the contest stands before the return, so it happens
 * even when the board is no longer shown.
 */
function begin(player: Player): void {
  race.settle(player);
  if (!board.isShown(player)) return;
  const state = walks(player);
  // The noted day keeps a second login from bringing the morning dice again.
  if (board.isRunning(player) && state.morning !== player.day) {
    state.morning = player.day;
    give(player, { tid: DICE, count: MORNING });
  }
  player.send(valentinesLayreReward, { bigpreview: LAYERS.join(';') });
  tell(player);
}

export default defineWorld({
  activities: [board, rewards, prizes],
  login: { counters: begin },
  newDay: begin,
  rankings: { [VALENTINES_RANK]: race.ranking },
  deeds: bossFinds({
    name: 'heartDice',
    every: 4,
    goods: { tid: DICE, count: 1 },
    isOn: (player) => board.isRunning(player),
  }),
  // From 2 dice up, by progress: a `journey` of 0.5 gives 2 + 4 = 6.
  grown: (player) => {
    if (board.isRunning(player)) give(player, { tid: DICE, count: 2 + Math.round(8 * journey(player)) });
  },
});
