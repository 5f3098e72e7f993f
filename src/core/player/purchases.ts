import { App } from '../App.ts';
import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { msgTip } from '../globals.ts';
import { neighbour } from '../neighbours.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { Outgoing } from '../tables/messages.ts';
import { Language } from '../text/Language.ts';

/** What is bought for real money. */
export interface ChargeOrder {
  /** Cents. */
  total_fee: number;
  /** The kind of purchase. */
  subject: number;
  levelId?: number | string;
}

/** A bag of an activity that is sold directly. */
export interface DirectItem {
  id: number;
  status: number;
  /** The first one names the price. */
  conditionList: readonly { value: number | string }[];
}

const WEEK_CARD = 7;
const ACTIVITY_BAG = 5;
const USUAL_CARD_PRICES = [18, 50, 198];

const FOR_SALE = 0;
const RED_ENVELOPE = 2;

const platform = neighbour('tavrelSDK', { isWeiXin: (): boolean => false });
const indulge = neighbour('indulge', { checkPayorder: (_amount: number, _tell: boolean): boolean => true });
const envelopes = neighbour('redEnvelopes', {
  redEnvelopesInfo: {} as Record<`el_${number}`, number | undefined>,
});

/** Asks the server for an order, unless the player's age sets a limit. */
export function sendCreatCharge(order: ChargeOrder): void {
  if (!indulge.checkPayorder(order.total_fee / 100, true)) return;
  App.socket.sendArgs(Outgoing.PlayerMsgProxy.sendCreatCharge, order);
}

export function senRedEnvelopesSignin(op: 2, kind: 4 | 5, id?: number): void {
  App.socket.sendArgs(Outgoing.PlayerMsgProxy.senRedEnvelopesSignin, op, kind, id);
}

/** Buys a bag, or claims it where a red envelope or the activity has paid for it. */
export function sendDirectCrash(item: DirectItem | null | undefined): void {
  if (!item) return;
  const price = Number(item.conditionList[0]?.value);
  if (price === weekCardPrice()) {
    if (App.player.rechargeCardInfo.supremeCardVO?.isWeek) askForEnvelope(5);
    else buy(price, WEEK_CARD);
  } else if (item.status === FOR_SALE) {
    buy(price, ACTIVITY_BAG, item.id);
  } else if (item.status === RED_ENVELOPE) {
    if (envelopes.redEnvelopesInfo[`el_${item.id}`]) msgTip(Language.getString('CpActivity9'));
    else askForEnvelope(4, item.id);
  } else {
    App.socket.sendArgs(Outgoing.FunnyMsgProxy.sendReceiveReward, item.id);
  }
}

function weekCardPrice(): number {
  const entry = platform.isWeiXin() ? ConfigConst.TIME_CARD_TOSK_WXXYX : ConfigConst.TIME_CARD;
  const [price] = parseNotation(TemplateManager.getConfigValue(entry), 'numbers');
  return price ?? USUAL_CARD_PRICES[0];
}

function buy(price: number, subject: number, levelId?: number): void {
  sendCreatCharge({ total_fee: Math.round(100 * price), subject, levelId });
}

function askForEnvelope(kind: 4 | 5, id?: number): void {
  senRedEnvelopesSignin(2, kind, id);
  msgTip(Language.getString('redbag49'));
}
