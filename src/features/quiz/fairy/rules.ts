import type { Subject } from '#widgets/figure/SubjectView';

/** How somebody is met, by the first digit of the encounter. */
export const Meet = { TALK: 1, FIGHT: 2, GAME: 5 } as const;

/** What the fairy is asked. */
export const FairyOp = { TALK: 1, FIGHT: 2, GUESS: 5, AWARD: 998 } as const;

const KIND = 10_000;
export const meetOf = (id: number): number => Math.trunc(id / KIND);

/** The type of the map on which demons are driven away. */
export const ASK_MAP = 953;

/** Who is met. */
export const ENCOUNTERS: Readonly<Record<number, Subject>> = {
  10001: { beast: 'rabbit_6' },
  10002: { beast: 'elder_reed' },
  10003: { beast: 'child_mist' },
  20001: { beast: 'boss_demon_6' },
  20002: { beast: 'boss_wolf_4' },
  20003: { beast: 'boss_spider_6' },
  50001: { beast: 'fox_5' },
  50002: { beast: 'panda_5' },
};

/** So many encounters of a day, and more from a VIP grade on. */
export const MOST = { usual: 6, vip: 8, from: 4 } as const;

/** So many wait at a time; the next one comes after so many seconds. */
export const BOARD = 3;
export const PERIOD = 1800;

/** Minutes by which an envoy shortens that. */
export const shorterBy = (vip: number): number => Math.min(15, 5 + vip);

/** The price of each chapter's envoy, in currency units. */
const PRICES = [6, 12, 18, 30, 30, 45] as const;
export const priceAt = (chapter: number): number => PRICES[chapter - 1] ?? PRICES[PRICES.length - 1];

/** What is ordered: the kind of the offer, and the chapter. */
export const orderOf = (chapter: number): string => `1,${chapter}`;

/** Previews by chapter. */
export const Preview = { CHAPTER: 652, AWARD: 654, ENVOY: 655 } as const;

/** Hands, each of which beats the next one. */
export const HANDS = ['hand-fist', 'hand-scissors', 'hand-cloth'] as const;
export const Outcome = { LOST: 0, WON: 1, DRAW: 2 } as const;

/** How a game ends for the first of two hands. */
export function play(own: number, rival: number): number {
  if (own === rival) return Outcome.DRAW;
  return (own + 1) % HANDS.length === rival ? Outcome.WON : Outcome.LOST;
}

/** The road on which fairies are met. */
export const OPENS = 25;
