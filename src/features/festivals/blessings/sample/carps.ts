/*
 * Runs the carp activity on the server's side: it hands out leaps, rolls how they end, and works
 * out what is owed when the run is over. In the player's record `p1` is the ledge, `p2` the leaps
 * left and `p3` the leaps won from bosses. Logins, new days and boss deeds add leaps through
 * `rest`, and a claim on the first bag spends one through `leap`. Both `leap` and `owes` ask
 * `ledgeAfter` where a carp lands.
 */
import { speaker, speakerOf, townsfolk } from '#core/chat/sample/people';
import { amountsOf } from '#core/goods/enough';
import type { ChatVO } from '#core/player/ChatVO';
import type { DayWindow } from '#server/Calendar';
import { activityBook } from '#server/core/activityBook';
import { isBossDeed } from '#server/core/deed';
import { slice, type WorldFeature } from '#server/defineWorld';
import { looking } from '#server/Keeper';
import type { Player } from '#server/Player';
import { fishes } from '../activities.ts';
import type { FishPlayer } from '../falls.ts';
import { LEDGES } from './goods.ts';
import { rollOf } from './luck.ts';

const TOP = LEDGES.length;
const LEAPS_A_DAY = 3;
const BOSSES_A_LEAP = 4;
/** Of twenty leaps so many slip, and so many take two ledges. */
const [OF, SLIPS, LONG] = [20, 5, 3];
/** So many others are to be seen. */
const RIVALS = 12;

/**
 * Kept apart from the activity's record: the day of the last gift, and the bosses that don't make
 * up a leap yet.
 */
const pond = slice('carps', () => ({ day: 0, bosses: 0 }));

export function carpWorld(runs: DayWindow): WorldFeature {
  /** Made-up players come to the top by the end, the strong ones sooner. */
  function rivals(player: Player): FishPlayer[] {
    const { start, end } = player.game.calendar.run(book.name, player.opened);
    // Goes from 0 at the start to 1 at the end. Halfway, a strength of 0.5 gives floor(0.5 * 1 *
    // 8), ledge 4. `faceOf` caps whatever goes beyond the top.
    const share = Math.max(0, (player.game.clock.second() - start) / (end - start));
    const folk = townsfolk(player.realm).filter((_, index) => index % 4 === 0);
    const others = player.game.players.online(player.realm.id).filter((one) => one !== player);
    // Real players come first, so the cut at the end drops made-up ones.
    return [
      ...looking(() =>
        others.slice(0, RIVALS).map((one) => faceOf(speaker(one), book.state(one).act.p1 ?? 0)),
      ),
      ...folk.map((one) => faceOf(speakerOf(one), Math.floor(share * (0.5 + one.strength) * (TOP + 1)))),
    ].slice(0, RIVALS);
  }

  const book = activityBook(fishes, {
    name: 'carps',
    runs,
    describe: 'blessings_falls',
    backbanner: 'lanterns',
    own: (player, { act }) => ({ p1: act.p1 ?? 0, p2: act.p2 ?? 0, p5: JSON.stringify(rivals(player)) }),
    // What bosses have brought is leapt for whoever hasn't, not what each day gives to everybody.
    owes: (player) => {
      const { p1: ledge = 0, p2: leaps = 0, p3: won = 0 } = book.state(player).act;
      let next = ledge;
      // `p3` doesn't shrink when leaps are spent, hence the smaller of the two: 3 given and 2 won
      // with 4 spent leaves 1 to leap, not 2.
      for (let left = Math.min(leaps, won); left > 0; left--) next = ledgeAfter(player, next);
      return amountsOf(LEDGES.slice(ledge, next).join('|'));
    },
    bags: [{ need: Number.MAX_SAFE_INTEGER }, ...LEDGES.map((goods, index) => ({ goods, need: index + 1 }))],
    claim: (claim) => {
      // Place 0 has no goods and stands for a leap. Places 1 to 7 are presents.
      if (claim.place) book.takeUsual(claim);
      else leap(claim.player);
    },
  });

  function leap(player: Player): void {
    const { p1: ledge = 0, p2: leaps = 0 } = book.state(player).act;
    if (!book.isRunning(player)) player.notice('s4');
    else if (!leaps || ledge >= TOP) player.notice('blessings_no_leap');
    else {
      const next = ledgeAfter(player, ledge);
      // The leap is spent even if the carp slips.
      book.change(player, ({ act }) => Object.assign(act, { p1: next, p2: leaps - 1 }));
      // The top was ruled out above, so an unchanged ledge can only be a slip.
      if (next === ledge) player.notice('blessings_slipped');
    }
  }

  function rest(player: Player, leaps: number, won = 0): void {
    book.change(player, ({ act }) => {
      act.p2 = (act.p2 ?? 0) + leaps;
      act.p3 = (act.p3 ?? 0) + won;
    });
  }

  function wake(player: Player): void {
    const own = pond(player);
    // Login and new day may both call this, but the leaps come once a day. Outside the run the day
    // isn't marked, so nothing is used up.
    if (own.day === player.day || !book.isRunning(player)) return;
    own.day = player.day;
    rest(player, LEAPS_A_DAY);
  }

  return {
    activities: [book],
    login: { counters: wake },
    newDay: wake,
    deeds: (player, kind, count) => {
      const isBoss = isBossDeed(kind);
      if (!isBoss || !book.isRunning(player)) return;
      const own = pond(player);
      own.bosses += count;
      // With 3 bosses kept and 6 more, 9 make two leaps and 1 stays for later.
      const leaps = Math.floor(own.bosses / BOSSES_A_LEAP);
      own.bosses %= BOSSES_A_LEAP;
      // Counted as won too, so that `owes` may leap them.
      if (leaps) rest(player, leaps, leaps);
    },
  };
}

/** Where a leap ends that begins on that ledge. The first one always goes well. */
function ledgeAfter(player: Player, ledge: number): number {
  const roll = rollOf(player, OF);
  // Of the rolls 0 to 19, 0 to 4 slip, 5 to 7 take two ledges and the others one. On ledge 0 a
  // slip counts as 1.
  const height = roll < SLIPS ? Number(!ledge) : roll < SLIPS + LONG ? 2 : 1;
  // From ledge 6 a leap of two still ends on 7.
  return Math.min(ledge + height, TOP);
}

function faceOf(
  { uid, name = '', sex = 1, head = 1, hfrm, vip = 0 }: Partial<ChatVO>,
  ledge: number,
): FishPlayer {
  return { uid: Number(uid), name, sex, head, hfrm, vip, ledge: Math.min(ledge, TOP) };
}
