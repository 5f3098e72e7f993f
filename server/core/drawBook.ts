import { type Amount, amountsOf, type Cost } from '#core/goods/enough';
import { freeRolls } from '#core/seededRandom';
import type { TextKey } from '#core/text/TextTable';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { give, pay } from './bag.ts';
import { Deed, deed } from './deed.ts';
import { reportFinds } from './news.ts';

export interface Prize {
  goods: Cost;
  /** Its share of all prizes; the rates that screens show follow from the same numbers. */
  weight: number;
  /** Everybody hears who has won it. */
  great?: boolean;
  /** How often it can still be won; without it there is no end. */
  left?: number;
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
  /** Writes down what can't be won again, and the like; before the answer. */
  taken?: (player: Player, places: readonly number[]) => void;
  /** The place of a prize that is certain now: one of the draws brings it. */
  sure?: (player: Player, count: number) => number | undefined;
  /** What each draw gives besides its prize. */
  gift?: (player: Player) => Cost | undefined;
  /** What the player reads who can't pay. */
  refusal?: TextKey;
}

/** After so many draws the great prizes come twice as often. */
const LUCKY_AFTER = 200;

/** Draws bring luck: each of them makes the great prizes a little more likely. */
export const withLuck = <Won extends Prize>(prizes: readonly Won[], draws: number): Won[] =>
  prizes.map((prize) =>
    prize.great ? { ...prize, weight: prize.weight * (1 + Math.min(draws / LUCKY_AFTER, 1)) } : prize,
  );

export interface DrawBook {
  /** Draws, and pays for it. Answers whether it did. */
  draw(player: Player, count?: number): boolean;
  /** What so many draws bring that were earned and never made: at the same rates, but without a word. */
  unmade(player: Player, count: number, from?: readonly Prize[]): Amount[];
  /** The great prizes that the realm has won. Nobody is made up to have been lucky. */
  wins(player: Player): Win[];
  /** All that the player has won himself. */
  own(player: Player): Win[];
}

const LACKING = 'public015';
const KEPT = 30;

const prices: DrawRules['price'][] = [];

/** What all draws take, for one and for ten. */
export const drawCosts = (player: Player): Amount[] =>
  prices.flatMap((price) => [1, 10].flatMap((count) => amountsOf(price(player, count))));

const histories = slice('draws', () => ({ wins: {} as Record<string, Win[]> }));
const owns = slice('ownDraws', () => ({ wins: {} as Record<string, Win[]> }));

/** A wheel, an egg or a box of cards: prizes at the rates that are shown, each paid for, great ones remembered. */
export function drawBook({
  name,
  prizes,
  price,
  won,
  taken,
  sure,
  gift,
  refusal = LACKING,
}: DrawRules): DrawBook {
  prices.push(price);
  const luck = freeRolls();

  function pick(all: readonly Prize[]): number {
    let roll = luck.roll(all.reduce((sum, { weight }) => sum + weight, 0));
    for (const [place, { weight }] of all.entries()) {
      roll -= weight;
      if (roll < 0) return place;
    }
    return all.findLastIndex(({ weight }) => weight > 0);
  }

  /** So many of them, the certain one first. What has been won often enough is no longer among them. */
  function pickAll(all: readonly Prize[], count: number, certain: number | undefined): number[] {
    const lot = all.map((prize) => ({ ...prize, weight: prize.left === 0 ? 0 : prize.weight }));
    return Array.from({ length: count }, (_, draw) => {
      const place = draw === 0 && certain !== undefined ? certain : pick(lot);
      const prize = lot[place];
      if (prize?.left !== undefined && --prize.left <= 0) prize.weight = 0;
      return place;
    });
  }

  function wins(player: Player): Win[] {
    const history = histories(player.realm).wins;
    history[name] ??= [];
    return history[name];
  }

  function note(player: Player, { goods, great }: Prize): void {
    const win = { name: player.name, ...amountsOf(goods)[0], time: player.game.clock.second() };
    const own = owns(player).wins;
    own[name] = [win, ...(own[name] ?? [])].slice(0, KEPT);
    if (!great) return;
    wins(player).unshift(win);
    wins(player).splice(KEPT);
    reportFinds(player, [win], true);
  }

  return {
    draw(player, count = 1) {
      const all = prizes(player);
      // Nobody pays for more than there is.
      const places = pickAll(all, count, sure?.(player, count));
      if (places.includes(-1) || !pay(player, price(player, count))) {
        player.notice(refusal);
        return false;
      }
      const besides = amountsOf(gift?.(player), count);
      give(player, [...places.flatMap((place) => amountsOf(all[place].goods)), ...besides]);
      for (const place of places) note(player, all[place]);
      taken?.(player, places);
      deed(player, Deed.DRAW, places.length);
      won(player, places);
      return true;
    },
    unmade(player, count, all = prizes(player)) {
      const places = pickAll(all, count, undefined).filter((place) => place >= 0);
      return places.flatMap((place) => amountsOf(all[place].goods));
    },
    wins,
    own: (player) => owns(player).wins[name] ?? [],
  };
}
