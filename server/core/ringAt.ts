import { onceFor } from '#core/onceFor';
import type { Player } from '../Player.ts';
import type { Realm } from '../Realm.ts';

/** What this process waits for. */
const awaited = onceFor((_keeper: Player | Realm) => new Set<string>());

/**
 * Does something when a second has come that is written down with a player or a realm. That outlives the process, and its
 * timers don't: so it is asked for when the second is written down, and again at each log-in. It happens once.
 */
export function ringAt(keeper: Player | Realm, what: string, second: number, ring: () => void): void {
  const { clock } = keeper.game;
  const key = `${what} ${second}`;
  if (clock.hasCome(second) || awaited(keeper).has(key)) return;
  awaited(keeper).add(key);
  clock.after(second * 1000 - clock.now(), () => {
    awaited(keeper).delete(key);
    ring();
  });
}
