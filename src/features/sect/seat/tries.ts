import { App } from '#core/App';
import { type Gate, gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { Tries } from '#widgets/fights/Tries';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import { LAST_CALL, SEAT_PRICE, SEAT_TRIES } from '../state/rules.ts';

/** Nobody is challenged in the last seconds of the contest. */
export const callBefore = (seconds: number): Gate =>
  gate(() => App.martialArt.memberList.dutytime - App.clock.serverSecond > seconds, 'martialart83');

/** Fights for the head seat. As many as one likes can be bought. */
export const seatTries: Tries = {
  left: () => App.martialArt.info.duty_chall,
  most: () => SEAT_TRIES,
  buyable: () => 1,
  buys: () => 1,
  price: () => ({ tid: StaticData.TID_JADE_ID, count: SEAT_PRICE }),
  buy: MartialArtMsgProxy.buyMatch,
  events: [GEvent.MARTIALT_INFO],
  gates: [callBefore(LAST_CALL)],
};
