interface Book<Who> {
  get(who: Who): number | undefined;
  set(who: Who, until: number): unknown;
}

/**
 * Holds a pace: everybody may do something `most` times at once, and then each time that another share of `ms` has
 * passed.
 *
 *     const mayFight = pace<Player>(10, 10_000);
 *     if (!mayFight(player, player.game.clock.now())) return;
 *
 * Whoever is no object is remembered in a map that its owner keeps small.
 */
export function pace<Who>(most: number, ms: number, until = new WeakMap() as Book<Who>) {
  return (who: Who, now: number): boolean => {
    const next = Math.max(until.get(who) ?? now - ms, now - ms) + ms / most;
    // Shares need not be whole numbers.
    if (next > now + 0.001) return false;
    until.set(who, next);
    return true;
  };
}
