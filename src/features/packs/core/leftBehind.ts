import { amountsOf, type Cost } from '#core/goods/enough';
import type { ActivityBook, BagOffer, Claim } from '#server/core/activityBook';
import { sendMail } from '#server/core/mailBook';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { Unfetched } from './sample.ts';

/** A player's part in one run of an activity. */
interface Part {
  start: number;
  end: number;
  points: number;
  /** The places of the bags that were fetched, as often as they were. */
  taken: number[];
  /** Those that were paid for and wait. */
  bought: number[];
}

interface Options {
  book: ActivityBook;
  /** Where several books run by one name. */
  name?: string;
  /** Whether a bag was open to the player when the run ended, or how often. */
  isReached: (player: Player, part: Readonly<Part>, bag: BagOffer) => boolean | number;
  /** What a bag gives, where that is a matter of choice. */
  gives?: (player: Player, bag: BagOffer, place: number) => Cost | undefined;
  /** Of these so many at most, the first ones. */
  most?: (part: Readonly<Part>) => number;
}

/** Sends by mail what was reached in a run of an activity and not fetched before its end. */
export function leftBehind({ book, name = book.name, isReached, gives, most }: Options) {
  const fresh = (): Part => ({ start: 0, end: 0, points: 0, taken: [], bought: [] });
  const parts = slice(`left_${name}`, fresh);

  /** How often a bag was left. */
  function timesLeft(player: Player, part: Part, bag: BagOffer, place: number): number {
    const taken = part.taken.filter((one) => one === place).length;
    if (taken >= (bag.times ?? 1)) return 0;
    return Number(part.bought.includes(place) || isReached(player, part, bag)) - taken;
  }

  /** The player's part in the run that is on. What the last one has left goes out first. */
  function follow(player: Player): Part {
    const part = parts(player);
    if (part.end && part.end < player.game.clock.second()) {
      const left = book
        .bags(player)
        .map((bag, place) => ({ bag, place, times: timesLeft(player, part, bag, place) }))
        .filter(({ times }) => times > 0)
        .slice(0, most?.(part));
      Object.assign(part, fresh());
      const goods = amountsOf(
        left.flatMap(({ bag, place, times }) =>
          amountsOf(gives ? gives(player, bag, place) : bag.goods, times),
        ),
      );
      if (goods.length) sendMail(player, { ...Unfetched, goods });
    }
    if (!part.end && book.isShown(player))
      Object.assign(part, fresh(), player.game.calendar.run(book.name, player.opened));
    return part;
  }

  return {
    /** At the log-in, and on every new day. */
    follow,
    earn(player: Player, points: number): void {
      follow(player).points += points;
    },
    took(player: Player, place: number): void {
      follow(player).taken.push(place);
    },
    /** For the `taken` of the book, where what is paid for waits in its bag. */
    taken({ player, place, bag, paid }: Claim): void {
      const { bought, taken } = follow(player);
      (bag.kept && paid ? bought : taken).push(place);
    },
    /** It is the player's, whatever else it asks for. */
    bought(player: Player, place: number): void {
      follow(player).bought.push(place);
    },
  };
}
