/*
 * Describes the bridge's tries, read afresh from App.campaign at each call.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import type { Tries } from '#widgets/fights/Tries';
import { DAILY_TRIES, MORE_TRIES, tryPrice } from './scene.ts';

export const copyTries: Tries = {
  left: () => App.campaign.cpCopyfrequency,
  most: () => DAILY_TRIES,
  buyable: () => App.campaign.purchaseCp,
  buys: () => MORE_TRIES,
  // purchaseCp counts purchases still open: with 2 of 3 open, 1 was made, and the next costs 60.
  price: () => tryPrice(MORE_TRIES - App.campaign.purchaseCp),
  buy: request(Outgoing.CpMsgProxy.sendCopyTry),
  events: [GEvent.CP_COPY_FREQUENCY],
};
