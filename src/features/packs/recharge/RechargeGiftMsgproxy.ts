import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { RechargeGiftManager } from './RechargeGiftManager.ts';

export interface GiftState {
  cgcp?: number;
  vpcp?: number;
  vpcb?: number;
  getCgcp?: number;
  rechargeValue?: number;
}

/** What each field is, in the order in which the game hears of them. Of packs a 0 says nothing. */
const FIELDS: readonly (readonly [
  keyof GiftState,
  keyof RechargeGiftManager,
  event: string,
  isPack?: true,
])[] = [
  ['cgcp', 'rechargeState', GEvent.RECHARGE_GIFT_UPDATE],
  ['vpcp', 'packState', GEvent.VALUE_PACK_UPDATE, true],
  ['vpcb', 'zeroGiftGet', GEvent.VALUE_PACK_UPDATE, true],
  ['getCgcp', 'rechargeGetState', GEvent.RECHARGE_GIFT_GET_UPDATE],
  ['rechargeValue', 'rechargeValue', GEvent.RECHARGE_CHANGE],
];

/** What is claimed, and what is bought. */
export const GiftOp = { CLAIM: 1, BUY: 2 } as const;
type Ask = [op: (typeof GiftOp)[keyof typeof GiftOp], place: number];

const In = Incoming.RechargeGiftMsgproxy;
const Out = Outgoing.RechargeGiftMsgproxy;

export class RechargeGiftMsgproxy extends MessageProxy {
  /** For the first edition of the gift, and for the new one. */
  static readonly sendGetOrBuy = request<Ask>(Out.sendGetOrBuy);
  static readonly sendGetOrnWEBuy = request<Ask>(Out.sendGetOrnWEBuy);

  protected override addEvent(): void {
    for (const id of [In.getCgcp, In.message957]) this.hear(id, takeState);
  }
}

function takeState(body: GiftState): void {
  for (const [field, name, event, isPack] of FIELDS) {
    const value = body[field];
    if (value === undefined || (isPack && !value)) continue;
    App.recharGift[name] = value;
    DispatcherManager.dispatch(event);
  }
}
