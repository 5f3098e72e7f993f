/*
 * Registers both list rows under the names by which the skin asks for them, and makes these names
 * known to the type check.
 */
import { registerPart } from '#engine';
import { SummerPartyBoxItem } from './SummerPartyBoxItem.ts';
import { SummerRechargeItem } from './SummerRechargeItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    SummerPartyBoxItem: SummerPartyBoxItem;
    SummerRechargeItem: SummerRechargeItem;
  }
}

registerPart('SummerPartyBoxItem', SummerPartyBoxItem);
registerPart('SummerRechargeItem', SummerRechargeItem);
