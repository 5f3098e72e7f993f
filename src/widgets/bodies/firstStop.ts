/** So many stops behind the player stay in sight. */
const BEHIND = 2;

/**
 * For a way with more places than its road has stops: the index of the first one on show, so that the next one to take
 * stands among them, with what follows: `floors.slice(first, first + 7)`.
 */
export function firstStop(places: number, next: number, stops = 7): number {
  return Math.max(Math.min(next - BEHIND, places - stops), 0);
}
