import { BagRow } from '#activities/BagRow';
import { registerPart } from '#engine';

/** A payout of an investment: what it waits for, what it brings, and the button that claims it. */
export class CelebrityInvestItem extends BagRow {}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CelebrityInvestItem: CelebrityInvestItem;
  }
}

registerPart('CelebrityInvestItem', CelebrityInvestItem);
