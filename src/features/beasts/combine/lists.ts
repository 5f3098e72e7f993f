import { App } from '#core/App';
import { ALL_QUALITIES, type CardEntry } from './CardCombineManager.ts';
import { Kind } from './rules.ts';

/** The held cards of a kind, under the numbers of those that can be combined with each other. */
export function groupsOf(kind: number, quality?: number): Record<number, CardEntry[]> {
  const { cardCombine } = App;
  if (kind === Kind.DEMON) return { 0: cardCombine.getShenMoDict(quality) };
  return kind === Kind.HERO ? cardCombine.getXianKaDict(quality) : cardCombine.getFaQiDict(quality);
}

/** The qualities of which there is a pair. Demons know none. */
export const pairedQualities = (kind: number): number[] =>
  Object.entries(groupsOf(kind)).flatMap(([group, { length }]) => (length > 1 ? Number(group) : []));

/** The cards of a quality, or all that there are, with the pairs selected. */
export function pairsOf(kind: number, quality: number): CardEntry[] {
  if (quality !== ALL_QUALITIES) return groupsOf(kind, quality)[quality] ?? [];
  if (kind === Kind.DEMON) return groupsOf(kind, quality)[0];
  return Object.keys(groupsOf(kind)).flatMap((one) => groupsOf(kind, Number(one))[Number(one)]);
}

const CELLS = 8;

/** Fills a list up with empty places. */
export const padded = (cards: readonly CardEntry[]): (CardEntry | Record<string, never>)[] => [
  ...cards,
  ...Array.from({ length: Math.max(CELLS - cards.length, 0) }, () => ({})),
];
