import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import type { Tries } from '#widgets/fights/Tries';
import { CpArenaMsgProxy } from './CpArenaMsgProxy.ts';
import { Op, Refuse, readParams, refusals, triesNow, untilOpening } from './rules.ts';

const JADE = 101201601;

/** Challenges come back by themselves, and some can be bought each day. */
export const tries: Tries = {
  left: () => triesNow(App.cpArena.info, App.clock.serverSecond).count,
  most: () => readParams().maxCount,
  buyable: () => readParams().maxBuy - App.cpArena.info.nb,
  buys: () => readParams().maxBuy,
  price: () => ({ tid: JADE, count: readParams().money }),
  buy: () => CpArenaMsgProxy.sendCpArenaOp(Op.BUY),
  events: [GEvent.CP_ARENA_INFO_UPDATE],
  // By the next opening all are back.
  gates: [gate(() => untilOpening(App.cpArena.info.t, App.clock.serverSecond) <= 0, refusals[Refuse.CLOSED])],
};
