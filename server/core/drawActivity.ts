import type { Activity } from '#activities/Activity';
import type { DrawMessage, DrawRecord } from '#activities/draws/DrawData';
import { type DrawRules, moneyFor } from '#activities/draws/DrawRules';
import { ladderOf, ladderPrize } from '#activities/draws/ladder';
import { DrawNotice } from '#activities/draws/notices';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf, type Cost } from '#core/goods/enough';
import { withBits } from '#core/hasBit';
import { Incoming } from '#core/tables/messages';
import type { WorldFeature } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { type ActivityBook, activityBook, type BookOptions } from './activityBook.ts';
import { held } from './bag.ts';
import { type Contest, contest } from './contest.ts';
import { Deed } from './deed.ts';
import { type DrawBook, drawBook, type Prize, type Win } from './drawBook.ts';
import { counters } from './records.ts';
import { rewardBook } from './rewardBook.ts';

interface DrawOptions extends Omit<BookOptions, 'bags' | 'claim' | 'p2' | 'p3'> {
  /** By their places on the machine. */
  prizes: readonly Prize[];
  /**
   * One kind of goods that each draw gives besides its prize. It stands in `p2` and `p3` of the record, and since `p3` is
   * also the group of an activity, the count decides to which group of festivals this one belongs.
   */
  gift?: string;
  /** A ranking by points; the row names it. */
  contest?: {
    places: number;
    /** The points from which on somebody is ranked. */
    least: number;
    prize: (place: number) => Cost;
    letter: { title: number; text: number };
    /** Runs once after each run in which the player has drawn. */
    settled?: (player: Player, run: { start: number; end: number }) => void;
  };
}

export interface DrawActivity {
  book: ActivityBook;
  draws: DrawBook;
  contest?: Contest;
  /** Tells the player how far he is. */
  tell: (player: Player) => void;
  /** All of it, for `defineWorld`. */
  world: WorldFeature;
}

const OVER = 's4';
const UNEARNED = 'funny25';
const UNREACHED = '406';

const recordOf =
  (notice: number) =>
  ({ name, tid, count }: Win): DrawRecord => ({ text: String(notice), name, gid: tid, count });

/**
 * The server's side of an activity that draws: its runs, its prizes at their rates, points with their rewards, a ranking,
 * and the records of what was won. Its `world` goes into the `defineWorld` of the feature:
 *
 *     const { world } = drawActivity(luckyDraw, {
 *       runs: { every: 7, days: 3 },
 *       describe: 'lucky_title',
 *       prizes: [{ goods: '101201601,888', weight: 1, great: true }, { goods: '500100001,5', weight: 40 }],
 *     });
 *     export default defineWorld(world);
 */
export function drawActivity(
  row: Activity & { draw: DrawRules },
  { prizes, gift, contest: race, ...options }: DrawOptions,
): DrawActivity {
  const { ticket, money, earned, ladder, records, rank } = row.draw;
  const mostAtOnce = earned ? 100 : 10;
  const [besides] = amountsOf(gift);
  const all = prizes.reduce((sum, { weight }) => sum + weight, 0);
  const tell = (player: Player, news: Omit<DrawMessage, 'type'>) =>
    player.send(Incoming.FunnyMsgProxy.drawInfo, { type: row.type, ...news });

  const book: ActivityBook = activityBook(row, {
    ...(besides && { p2: besides.tid, p3: besides.count }),
    ...options,
    // Prizes are never claimed by themselves.
    bags: prizes.map(({ goods, weight }) => ({
      goods,
      p1: Math.round((10_000 * weight) / all) / 100,
      cost: ticket && `${ticket},1`,
      times: Number.POSITIVE_INFINITY,
    })),
    owes: (player) => [...unclaimed(player), ...draws.unmade(player, unmadeOf(player))],
    claim: ({ player, place, count }) => {
      const isCount = earned ? count > 0 && count <= mostAtOnce : [1, 10].includes(count);
      if (place !== 0 || !isCount || !book.isRunning(player)) player.notice(OVER);
      else if (earned && savingsOf(player) < count * earned.price) player.notice(UNEARNED);
      else if (draws.draw(player, count)) earn(player, count);
    },
  });

  const draws = drawBook({
    name: book.name,
    prizes: () => prizes,
    gift: () => gift,
    refusal: money?.lack,
    price: (player, count) => {
      if (!ticket) return undefined;
      return money && held(player, ticket) < count
        ? { tid: money.tid, count: moneyFor(money.price, count) }
        : { tid: ticket, count };
    },
    taken: (player, places) => {
      if (earned) save(player, -places.length * earned.price);
    },
    won: (player, levels) => tell(player, { levels: [...levels] }),
  });

  const contestOf =
    race && rank
      ? contest({
          name: book.name,
          book,
          places: race.places,
          prize: race.prize,
          letter: race.letter,
          settled: race.settled,
          need: () => race.least,
        })
      : undefined;

  // What was recharged: `act.p3` is what draws haven't used yet, `act.p4` all of it. The first draw is a present.

  const savingsOf = (player: Player) => book.state(player).act.p3 ?? earned?.price ?? 0;
  /** Nobody is owed the present who has never recharged. */
  const unmadeOf = (player: Player) =>
    earned ? Math.floor((book.state(player).act.p3 ?? 0) / earned.price) : 0;
  const chargeOf = (player: Player) => Number(book.state(player).act.p4) || 0;

  function save(player: Player, units: number): void {
    book.change(player, ({ act }) => {
      act.p3 = savingsOf(player) + units;
      if (units > 0) act.p4 = chargeOf(player) + units;
    });
    tellScore(player);
  }

  /** The points, or what was saved, and the draws that wait. */
  function tellScore(player: Player): void {
    const savings = savingsOf(player);
    tell(player, {
      score: earned?.saved ? savings : (book.state(player).act.p1 ?? 0),
      ...(earned && { awardCount: Math.floor(savings / earned.price), charge: chargeOf(player) }),
    });
  }

  // Points, and the rewards for them: `act.p1` and, as a mask, `act.p2`.

  const pointsOf = (player: Player) => (earned?.saved ? chargeOf(player) : (book.state(player).act.p1 ?? 0));
  const claimsOf = (player: Player) => book.state(player).act.p2 ?? 0;
  const tellClaims = (player: Player) => {
    if (ladder) counters.change(player, { [`seg_${ladder.kind}_${book.id}`]: claimsOf(player) });
  };

  function earn(player: Player, points: number): void {
    book.change(player, ({ act }) => {
      act.p1 = (act.p1 ?? 0) + points;
    });
    contestOf?.earn(player, points);
    tellScore(player);
  }

  const steps = (player: Player) => ladderOf(row.draw, pointsOf(player), claimsOf(player));
  const prizeOf = (player: Player, step: number) =>
    TemplateManager.getPreviewByKey(ladderPrize(row.draw, steps(player).steps[step].need)) ?? '';
  const unclaimed = (player: Player) =>
    steps(player).claimable.flatMap((step) => amountsOf(prizeOf(player, step)));
  const rewards = rewardBook<number>({
    claimable: (player) => (book.isShown(player) ? steps(player).claimable : []),
    goods: prizeOf,
    claimed: (player, taken) => {
      book.change(player, ({ act }) => {
        act.p2 = withBits(act.p2 ?? 0, taken);
      });
      tellClaims(player);
    },
    refusal: UNREACHED,
  });

  function begin(player: Player): void {
    contestOf?.settle(player);
    tell(player, { onePrice: money?.price ?? earned?.price ?? 0 });
    tellScore(player);
    tellClaims(player);
  }

  const world: WorldFeature = {
    activities: [book],
    newDay: begin,
    login: { counters: begin },
    screenData: records && {
      [records.own]: (player) =>
        tell(player, { selfRecords: draws.own(player).map(recordOf(DrawNotice.OWN)) }),
      [records.others]: (player) =>
        tell(player, { crossRecords: draws.wins(player).map(recordOf(DrawNotice.OTHERS)) }),
    },
    stageBoxes: ladder && {
      [ladder.kind]: (player, stage) => rewards.claim(player, (step) => step === stage - 1),
    },
    rankings: contestOf && rank && { [rank]: contestOf.board },
    deeds:
      earned &&
      ((player, kind, count) => {
        if (kind === Deed.CHARGE && book.isRunning(player)) save(player, count);
      }),
  };
  return { tell: begin, book, draws, contest: contestOf, world };
}
