/*
 * Registers the card by the name that the page's list uses.
 */
import { registerPart } from '#engine';
import { RoadYouItem } from './RoadYouItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    RoadYouItem: RoadYouItem;
  }
}

registerPart('RoadYouItem', RoadYouItem);
