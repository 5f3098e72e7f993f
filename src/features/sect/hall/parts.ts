/*
 * Registers the two row classes under the names that the hall's lists use as itemRenderer, and
 * adds these names to PartKinds.
 */
import { registerPart } from '#engine';
import { MartialArtDonationItem } from './MartialArtDonationItem.ts';
import { MartialArtInfoItem } from './MartialArtInfoItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    MartialArtDonationItem: MartialArtDonationItem;
    MartialArtInfoItem: MartialArtInfoItem;
  }
}

registerPart('MartialArtDonationItem', MartialArtDonationItem);
registerPart('MartialArtInfoItem', MartialArtInfoItem);
