/*
 * Runs the garden on the server: it keeps each player's board, moves and score, and answers swaps,
 * purchases and claims. A swap is played here with the same rules as on the client, and its steps
 * are sent back together with the finds. Points go both to the garden, where they reach stages,
 * and to the contest, which ranks players. State should be reached through gardenOf, which starts
 * a new garden whenever the activity book reports another run. After a change, tell sends the
 * whole state to the client.
 */
import { parseNotation } from '#core/data/notation';
import { amountsOf } from '#core/goods/enough';
import { withBits } from '#core/hasBit';
import { freeRolls } from '#core/seededRandom';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { contest } from '#server/core/contest';
import { rewardBook } from '#server/core/rewardBook';
import { templates } from '#server/core/templates';
import { vipPrivilege } from '#server/core/vip';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { secretGarden, stagesOf } from './activities.ts';
import { areNeighbours, freshBoard, hasMove, KINDS, play, pointsOf } from './gems.ts';
import { letter } from './notices.ts';
import { LEAST_SCORE, PLACES, prizeKey } from './places.ts';

const MOVES = 20;
const MORE = 57;
const [PRICE = 0, BOUGHT = 0, PURCHASES = 0] = parseNotation(
  String(templates.configtemp?.[ConfigConst.ELI_BUY_DAT]?.value ?? ''),
  'numbers',
);
const LEAST = 3;

interface Garden {
  start: number;
  gems: number[];
  moves: number;
  buynum: number;
  /** Moves that were bought: what is left of them outlasts the day. */
  paid?: number;
  score: number;
  award: number;
}

const gardens = slice('matchGarden', () => ({ own: null as Garden | null }), 'garden');
const luck = freeRolls();
/**
 * Kinds run from 1 to 6, because 0 stands for an empty cell.
 */
const next = () => 1 + Math.floor(luck.roll(KINDS));

/** Rewards that were reached on the last evening can be claimed on the day after, and come by mail in the end. */
const book: ActivityBook = activityBook(secretGarden, {
  name: 'garden',
  runs: { days: 5, every: 14, first: 5, shown: 1 },
  describe: 'garden_title',
  detail: 'garden_rules',
  backbanner: 'peach',
  bags: [],
  // Bought moves that were not used are paid back in proportion and rounded up: if 5 moves cost
  // 48, 2 left over bring 20. They join the goods of stages that were reached but not claimed.
  owes: (player) => {
    const unused = Math.ceil((paidMoves(gardenOf(player)) * PRICE) / BOUGHT);
    const stages = stagesOf(gardenOf(player)).claimable.flatMap((stage) => amountsOf(stageGoods(stage)));
    return unused ? [...stages, { tid: Known.TID_JADE_ID, count: unused }] : stages;
  },
});

/** Those of the day are used first. */
const paidMoves = ({ paid = 0, moves }: Garden) => Math.min(paid, moves);

/**
 * The start of the run marks whose garden this is. With another start, or with none kept yet, the
 * old board, score and award are replaced by fresh ones.
 */
function gardenOf(player: Player): Garden {
  const state = gardens(player);
  const { start } = book.state(player);
  if (state.own?.start !== start)
    state.own = { start, gems: freshBoard(next), moves: MOVES, buynum: 0, score: 0, award: 0 };
  return state.own;
}

const previewOf = (key: string) => String(templates.previewtemp?.[key] ?? '');
/**
 * Stages are indexed from 0 here, while their previews count from 1.
 */
const stageGoods = (stage: number) => previewOf(`192_${stage + 1}`);

const race = contest({
  name: 'garden',
  book,
  places: PLACES,
  letter,
  need: () => LEAST_SCORE,
  prize: (place, score) => previewOf(prizeKey(place, score)),
  rivals: ({ strength }, share) => 9000 * share * strength,
});

/**
 * The board goes out as an object from position to kind, not as a list.
 */
function tell(player: Player): void {
  const { gems, moves, buynum, score, award } = gardenOf(player);
  const map = Object.fromEntries(gems.map((kind, cell) => [cell, kind]));
  player.send(Incoming.CommonMsgProxy.eliminateInfo, { map, moves, buynum, score, award });
}

const rewards = rewardBook<number>({
  claimable: (player) => stagesOf(gardenOf(player)).claimable,
  goods: (_player, stage) => stageGoods(stage),
  // Each claimed index sets its bit in award, from which stagesOf then knows that the stage was
  // taken.
  claimed: (player, stages) => {
    const own = gardenOf(player);
    own.award = withBits(own.award, stages);
    tell(player);
  },
  refusal: 'funny2',
});

/**
 * A swap that is not allowed or brings no row yields no steps. It then costs no move and changes
 * nothing, but is still answered, so the client can put both gems back.
 */
function swap(player: Player, one: number, other: number): void {
  const own = gardenOf(player);
  const isOn = book.isRunning(player) && own.moves > 0 && areNeighbours(one, other);
  const { gems, steps } = isOn ? play(own.gems, one, other, next) : { gems: own.gems, steps: [] };
  // Each removal brings one find, drawn from the list for its longest row: three reads 194_1, four
  // 194_2, five and more 194_3.
  const finds = steps.map(({ longest }) => {
    const all = amountsOf(previewOf(`194_${Math.min(longest, 5) - LEAST + 1}`));
    return all[Math.floor(luck.roll(all.length))];
  });
  if (steps.length) {
    // Three gems in the first removal are worth 10 × 1 × 3 = 30. A row of four in the second is
    // worth 10 × 2 × (4 + 2) = 120.
    const points = steps.reduce((sum, step) => sum + pointsOf(step), 0);
    own.moves--;
    own.score += points;
    // A board without a possible swap would leave the player stuck, so a fresh one takes its place
    // and reaches the client through tell.
    own.gems = hasMove(gems) ? gems : freshBoard(next);
    race.earn(player, points);
    give(player, finds);
    tell(player);
  }
  player.send(Incoming.CommonMsgProxy.eliminateMove, { steps, goods: finds });
}

/**
 * Runs at login and on each new day. The contest is settled even when the garden is no longer
 * shown; only the state is then held back.
 */
function begin(player: Player): void {
  race.settle(player);
  if (book.isShown(player)) tell(player);
}

export default defineWorld({
  activities: [book],
  newDay: (player) => {
    const own = gardenOf(player);
    // Must be counted before moves is refilled. Otherwise bought moves already used would come
    // back: with 5 paid and 2 moves left, 2 carry over and the day starts with 22.
    const paid = paidMoves(own);
    Object.assign(own, { moves: MOVES + paid, paid, buynum: 0 });
    begin(player);
  },
  login: { counters: begin },
  rankings: { [RankType.eliminate_rank]: race.ranking },
  requests: {
    [Outgoing.CommonMsgProxy.message31048]: (player, one, other) =>
      swap(player, whole(one, 0, 48), whole(other, 0, 48)),
    // Payment is tried last, so a refusal for another reason costs nothing.
    [Outgoing.CommonMsgProxy.message31049]: (player) => {
      const own = gardenOf(player);
      if (!book.isRunning(player)) player.notice('s4');
      else if (own.buynum >= PURCHASES + vipPrivilege(player, MORE)) player.notice('elim10');
      else if (!pay(player, { tid: Known.TID_JADE_ID, count: PRICE })) player.notice('moneyType6');
      else {
        own.buynum++;
        // Earlier purchases count only as far as they are unused; the new moves come on top.
        own.paid = paidMoves(own) + BOUGHT;
        own.moves += BOUGHT;
        tell(player);
      }
    },
    // The client counts stages from 1, the reward book from 0.
    [Outgoing.CommonMsgProxy.eliminateAward]: (player, stage) =>
      rewards.claim(player, (one) => one === whole(stage) - 1),
  },
});
