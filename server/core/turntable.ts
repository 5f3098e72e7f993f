import type { Activity } from '#activities/Activity';
import type { TurntableNews, TurntableRecord } from '#activities/turntables/turntables';
import { amountsOf } from '#core/goods/enough';
import { slice, type WorldFeature } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { type ActivityBook, activityBook, type BookOptions } from './activityBook.ts';
import { drawBook, type Prize } from './drawBook.ts';

interface TurntableOptions extends Omit<BookOptions, 'bags' | 'claim'> {
  name: string;
  /** By the sectors. */
  prizes: readonly Prize[];
  /** The message that tells of it. */
  message: number;
  /** Spins that a run begins with, and that each further day brings. */
  welcome: number;
  daily: number;
  /** Prizes that lie in no bag: what the player reads of them instead. */
  records: (player: Player) => TurntableRecord[];
  /** Prizes that can't come by mail: the winner says where they go. */
  handed?: readonly number[];
  /** A spin has won this sector, from 0. */
  won?: (player: Player, place: number) => void;
}

export interface Turntable {
  book: ActivityBook;
  /** Gives spins. */
  grant: (player: Player, spins: number) => void;
  spin: (player: Player) => void;
  tell: (player: Player) => void;
  world: WorldFeature;
}

const NO_SPINS = 'superturn04';
const OVER = 'superturn08';

/** The spins that are left in a run, and how many came beside those that it began with. */
interface Purse {
  start: number;
  count: number;
  granted?: number;
}
const spins = slice('spins', () => ({ left: {} as Record<string, Purse> }));

/** The server's side of a wheel whose spins are given: it counts them, draws, and tells who has won what. */
export function turntable(row: Activity, options: TurntableOptions): Turntable {
  const { prizes, message, welcome, daily, records, handed = [], won, ...definition } = options;
  const book: ActivityBook = activityBook(row, {
    ...definition,
    bags: prizes.map(({ goods }) => ({ goods, need: Number.MAX_SAFE_INTEGER })),
    // They are drawn.
    claim: ({ player }) => player.notice(NO_SPINS),
    // What was earned is spun for the player, not what everybody begins with.
    owes: (player) => {
      const { count, granted = 0 } = purse(player);
      const sent = prizes.filter((prize) => !handed.includes(firstOf(prize)));
      return draws.unmade(player, Math.min(count, granted), sent);
    },
  });
  const { name } = options;

  function purse(player: Player): Purse {
    const { left } = spins(player);
    const { start } = book.state(player);
    if (left[name]?.start !== start) left[name] = { start, count: welcome };
    return left[name];
  }

  const send = (player: Player, news: TurntableNews) => player.send(message, news);
  const tell = (player: Player) =>
    send(player, {
      haveget: purse(player).count,
      notices: draws.wins(player).map(({ name, tid }) => ({ name, gid: tid })),
      records: records(player),
    });

  const draws = drawBook({
    name,
    prizes: () => prizes,
    price: () => undefined,
    taken: (player, [place]) => {
      purse(player).count--;
      won?.(player, place);
    },
    won: (player, [place]) =>
      send(player, {
        result: place + 1,
        haveget: purse(player).count,
        records: records(player),
      }),
  });

  function grant(player: Player, count: number): void {
    if (!book.isRunning(player)) return;
    const own = purse(player);
    own.count += count;
    own.granted = (own.granted ?? 0) + count;
    send(player, { haveget: purse(player).count });
  }

  return {
    book,
    grant,
    tell,
    spin(player) {
      if (!book.isRunning(player)) player.notice(OVER);
      else if (purse(player).count < 1) player.notice(NO_SPINS);
      else draws.draw(player);
    },
    world: {
      activities: [book],
      newDay: (player) => {
        const isFirst = spins(player).left[name]?.start !== book.state(player).start;
        if (!isFirst) grant(player, daily);
        if (book.isShown(player)) tell(player);
      },
      login: {
        counters: (player) => {
          if (book.isShown(player)) tell(player);
        },
      },
    },
  };
}

/** Goods for the client's records. */
export const firstOf = ({ goods }: Prize): number => amountsOf(goods)[0].tid;
