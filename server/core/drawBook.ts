import type { Cost } from '#core/goods/enough';
import { amountsOf } from '#core/goods/enough';
import { freeRolls } from '#core/seededRandom';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { give, pay } from './bag.ts';
import { reportFinds } from './news.ts';

export interface Prize {
  goods: Cost;
  /** Its share of all prizes; the rates that screens show follow from the same numbers. */
  weight: number;
  /** Everybody hears who has won it. */
  great?: boolean;
}

/** Who has won what, the newest first. */
export interface Win {
  name: string;
  tid: number;
  count: number;
  /** The server second. */
  time: number;
}

interface DrawRules {
  /** Tells the draws apart. */
  name: string;
  /** What can still be won. The same prizes in the same order, as long as nothing changes them. */
  prizes: (player: Player) => readonly Prize[];
  /** For so many draws at once. */
  price: (player: Player, count: number) => Cost | undefined;
  /** Answers the player: the places of what was won. The goods are his already. */
  won: (player: Player, places: readonly number[]) => void;
  /** What the player reads who can't pay. */
  refusal?: string;
}

export interface DrawBook {
  /** Draws, and pays for it. */
  draw(player: Player, count?: number): void;
  /** The great prizes that the realm has won. */
  wins(player: Player): Win[];
}

const LACKING = 'public015';
const KEPT = 30;

const histories = slice('draws', () => ({ wins: {} as Record<string, Win[]> }));

/** A wheel, an egg or a box of cards: prizes at the rates that are shown, each paid for, great ones remembered. */
export function drawBook({ name, prizes, price, won, refusal = LACKING }: DrawRules): DrawBook {
  const luck = freeRolls();

  function pick(all: readonly Prize[]): number {
    let roll = luck.roll(all.reduce((sum, { weight }) => sum + weight, 0));
    for (const [place, { weight }] of all.entries()) {
      roll -= weight;
      if (roll < 0) return place;
    }
    return all.length - 1;
  }

  function wins(player: Player): Win[] {
    const history = histories(player.realm).wins;
    history[name] ??= [];
    return history[name];
  }

  return {
    draw(player, count = 1) {
      const all = prizes(player);
      if (!all.length || !pay(player, price(player, count))) {
        player.notice(refusal);
        return;
      }
      const places = Array.from({ length: count }, () => pick(all));
      for (const place of places) {
        const { goods, great } = all[place];
        give(player, goods);
        if (!great) continue;
        const win = { name: player.name, ...amountsOf(goods)[0], time: player.game.clock.second() };
        wins(player).unshift(win);
        wins(player).splice(KEPT);
        reportFinds(player, [win], true);
      }
      won(player, places);
    },
    wins,
  };
}
