import { App } from '#core/App';
import { arenaGates, triesNow, untilOpening } from './rules.ts';

/** A dan has been reached, and its reward waits. */
export function isDanDue(): boolean {
  const { s, a } = App.cpArena.info;
  return s > 0 && !a;
}

/** The arena is open, and the player has something to do there. */
export function checkCpArenaRedPoint(): boolean {
  const { info } = App.cpArena;
  const now = App.clock.serverSecond;
  if (!App.cp.isMarried || !info.t || !arenaGates().every(({ test }) => test())) return false;
  return untilOpening(info.t, now) <= 0 && (triesNow(info, now).count > 0 || isDanDue());
}
