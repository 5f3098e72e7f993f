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
import { type DrawBook, drawBook, type Prize, type Win } from './drawBook.ts';
import { counters } from './records.ts';
import { rewardBook } from './rewardBook.ts';

interface DrawOptions extends Omit<BookOptions, 'bags' | 'claim' | 'p2' | 'p3'> {
  /** By their places on the machine. */
  prizes: readonly Prize[];
  /** Each draw gives this besides: one kind of goods. How many says at the same time to which group of festivals it belongs. */
  gift?: string;
  /** A ranking by points; the row names it. `most` points has the best of the made-up players in the end. */
  contest?: {
    places: number;
    /** The points from which on somebody is ranked. */
    least: number;
    most: number;
    prize: (place: number) => Cost;
    letter: { title: number; text: number };
  };
}

export interface DrawActivity {
  book: ActivityBook;
  draws: DrawBook;
  contest?: Contest;
  /** All of it, for `defineWorld`. */
  world: WorldFeature;
}

const OVER = 's4';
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
  const { ticket, money, ladder, records, rank } = row.draw;
  const [besides] = amountsOf(gift);
  const all = prizes.reduce((sum, { weight }) => sum + weight, 0);
  const tell = (player: Player, news: Omit<DrawMessage, 'type'>) =>
    player.send(Incoming.FunnyMsgProxy.drawInfo, { type: row.type, ...news });

  const book: ActivityBook = activityBook(row, {
    ...{ p2: besides?.tid, p3: besides?.count },
    ...options,
    // Prizes are never claimed by themselves.
    bags: prizes.map(({ goods, weight }) => ({
      goods,
      p1: Math.round((10_000 * weight) / all) / 100,
      cost: `${ticket},1`,
      times: Number.POSITIVE_INFINITY,
    })),
    claim: ({ player, place, count }) => {
      if (place !== 0 || ![1, 10].includes(count) || !book.isRunning(player)) player.notice(OVER);
      else if (draws.draw(player, count)) earn(player, count);
    },
  });

  const draws = drawBook({
    name: book.name,
    prizes: () => prizes,
    gift: () => gift,
    refusal: money?.lack,
    price: (player, count) =>
      money && held(player, ticket) < count
        ? { tid: money.tid, count: moneyFor(money.price, count) }
        : { tid: ticket, count },
    won: (player, levels, draw) => tell(player, { levels: [...levels], draw }),
  });

  const contestOf =
    race && rank
      ? contest({
          ...{ name: book.name, book, places: race.places, prize: race.prize, letter: race.letter },
          need: () => race.least,
          rivals: ({ strength }, share) => race.most * share * strength ** 2,
        })
      : undefined;

  // Points, and the rewards for them: `act.p1` and, as a mask, `act.p2`.

  const pointsOf = (player: Player) => book.state(player).act.p1 ?? 0;
  const claimsOf = (player: Player) => book.state(player).act.p2 ?? 0;
  const tellClaims = (player: Player) => {
    if (ladder) counters.change(player, { [`seg_${ladder.kind}_${book.id}`]: claimsOf(player) });
  };

  function earn(player: Player, points: number): void {
    book.change(player, ({ act }) => {
      act.p1 = (act.p1 ?? 0) + points;
    });
    contestOf?.earn(player, points);
    tell(player, { score: pointsOf(player) });
  }

  const steps = (player: Player) => ladderOf(row.draw, pointsOf(player), claimsOf(player));
  const rewards = rewardBook<number>({
    claimable: (player) => (book.isShown(player) ? steps(player).claimable : []),
    goods: (player, step) =>
      TemplateManager.getPreviewByKey(ladderPrize(row.draw, steps(player).steps[step].need)) ?? '',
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
    tell(player, { onePrice: money?.price ?? 0, score: pointsOf(player) });
    tellClaims(player);
  }

  const world: WorldFeature = {
    activities: [book],
    newDay: begin,
    login: {
      counters: (player) => {
        begin(player);
        draws.resume(player);
      },
    },
    screenData: records && {
      [records.own]: (player) =>
        tell(player, { selfRecords: draws.own(player).map(recordOf(DrawNotice.OWN)) }),
      [records.others]: (player) =>
        tell(player, { crossRecords: draws.news(player).map(recordOf(DrawNotice.OTHERS)) }),
    },
    stageBoxes: ladder && {
      [ladder.kind]: (player, stage) => rewards.claim(player, (step) => step === stage - 1),
    },
    rankings: contestOf && rank && { [rank]: contestOf.board },
  };
  return { book, draws, contest: contestOf, world };
}
