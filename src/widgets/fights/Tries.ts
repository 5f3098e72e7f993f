import { App } from '#core/App';
import { type Gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { costText } from '#core/goods/costText';
import type { Amount } from '#core/goods/enough';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import type { Owner } from '#core/time/later';
import { Alert } from '../dialogs/Alert.ts';
import { canPay } from '../dialogs/canPay.ts';

/** How often the player may still try something today, and how he buys more. */
export interface Tries {
  left: () => number;
  /** As many as one can have; nobody buys more. */
  most: () => number;
  /** Purchases left, and all that there are in a day. */
  buyable: () => number;
  buys: () => number;
  /** Money or goods for the next one. */
  price: () => Amount;
  buy: () => void;
  /** Events after which the counts are others. The first one answers a purchase. */
  events: readonly [string, ...string[]];
  /** Before anything else: why nobody buys now. */
  gates?: readonly Gate[];
  /** What the player reads who has all, or can't buy more. */
  full?: TextKey;
  soldOut?: TextKey;
  /** Stands behind the question whether to buy. */
  note?: () => string;
}

/** Counts as the server keeps them, in words: "Challenges 2/5". Without any left the number warns. */
export function triesText({ left, most }: Pick<Tries, 'left' | 'most'>, key: TextKey = 'campaign13'): string {
  return Language.getString(key, left() > 0 ? Color.B_S : Color.C_S, left(), most());
}

/** Money that lacks is only named; goods that lack can be had somewhere. */
function mayPay({ tid, count }: Amount): boolean {
  if (tid === StaticData.TID_POINT_ID) return App.player.isPointEnough(count, true);
  if (tid !== StaticData.TID_JADE_ID) return canPay({ tid, count });
  const enough = App.playerVo.fjade >= count;
  if (!enough) msgTip(Language.getString('moneyType6'));
  return enough;
}

/**
 * Asks whether to buy one more, and buys it; whatever is to follow comes right after the request. Answers whether there
 * was anything to ask.
 */
export function buyTry(
  owner: Owner,
  tries: Tries,
  { question = '472', next }: { question?: '472' | '303'; next?: () => void } = {},
): boolean {
  const { left, most, buyable, buys, price, buy, events, full = 'arena7', soldOut = 'arena8', note } = tries;
  if (!passes(...(tries.gates ?? []))) return false;
  const refusal = left() >= most() ? full : buyable() <= 0 ? soldOut : null;
  if (refusal) {
    msgTip(Language.getString(refusal));
    return false;
  }
  const named = price();
  const confirmCall = () => {
    // What it is for may have closed while the question stood there.
    if (!passes(...(tries.gates ?? []))) return;
    // The last purchase was still on its way as the question came up, and has raised the price.
    if (price().count !== named.count) {
      buyTry(owner, tries, { question, next });
      return;
    }
    if (!mayPay(price()) || !sendOnce(owner, buy, events[0])) return;
    msgTip(Language.getString('campaign2'));
    next?.();
  };
  const text = Language.getString(question, costText(named), buyable(), buys());
  Alert.show2({ text: text + (note?.() ?? ''), confirmCall });
  return true;
}

/** Does what takes a try. Whoever has none left is asked to buy one first. */
export function withTry(owner: Owner, tries: Tries, act: () => void, bought?: () => void): void {
  if (tries.left() > 0) act();
  else buyTry(owner, tries, { question: '303', next: bought });
}
