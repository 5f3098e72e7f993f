import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

export interface Cart {
  /** The positions of what is bought, from 1 on, in their order. */
  parts: number[];
  /** What all owned and chosen pieces cost before the discount. */
  spent: number;
  discount: number;
  /** What is to be paid now. */
  total: number;
}

const numbers = (name: string) => parseNotation(TemplateManager.getConfigValue(name), 'numbers');

/** The prices of the pieces, in their order. */
export const suitPrices = (): readonly number[] => numbers(ConfigConst.MARRY_SHOP);

/** From so much spent on, a purchase costs so much less. */
export function suitDiscount(): { from: number; off: number } {
  const [from = Number.POSITIVE_INFINITY, off = 0] = numbers(ConfigConst.MARRY_SHOP_DISCOUNT);
  return { from, off };
}

/**
 * What the chosen pieces cost somebody who owns some already. Client and server ask it alike, so that the price on show
 * is the price that is paid.
 */
export function suitCart(owned: readonly boolean[], ticked: readonly boolean[]): Cart {
  const { from, off } = suitDiscount();
  const cart: Cart = { parts: [], spent: 0, discount: 0, total: 0 };
  for (const [index, price] of suitPrices().entries()) {
    if (owned[index]) cart.spent += price;
    else if (ticked[index]) {
      cart.parts.push(index + 1);
      cart.spent += price;
      cart.total += price;
    }
  }
  if (cart.parts.length && cart.spent >= from) cart.discount = Math.min(off, cart.total);
  cart.total -= cart.discount;
  return cart;
}
