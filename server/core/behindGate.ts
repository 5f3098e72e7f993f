import type { WorldFeature } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { Deed } from './deed.ts';
import { joinWorlds } from './joinWorlds.ts';

type Gate = (player: Player) => boolean;
type Tell = (player: Player) => void;

/** Tells players what waits behind a gate at the moment when they pass it. A world for `joinWorlds`. */
export function oncePassed(isOpen: Gate, tell: Tell): WorldFeature {
  const waiting = new WeakSet<Player>();
  return {
    login: { counters: (player) => void (isOpen(player) || waiting.add(player)) },
    deeds(player, kind) {
      if (kind !== Deed.RISE || !waiting.has(player) || !isOpen(player)) return;
      waiting.delete(player);
      tell(player);
    },
    leave: (player) => void waiting.delete(player),
  };
}

/** The same at each log-in, too: dots light with the log-in, and without another one for whoever passes the gate later. */
export const behindGate = (isOpen: Gate, tell: Tell): WorldFeature =>
  joinWorlds(
    { login: { counters: (player) => void (isOpen(player) && tell(player)) } },
    oncePassed(isOpen, tell),
  );
