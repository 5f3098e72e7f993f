/*
 * Registers the row of the grand prize popup under the name by which its skin asks for it.
 */
import { registerPart } from '#engine';
import { CumulativeRechargeItem } from './CumulativeRechargePopUi.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    CumulativeRechargeItem: CumulativeRechargeItem;
  }
}

registerPart('CumulativeRechargeItem', CumulativeRechargeItem);
