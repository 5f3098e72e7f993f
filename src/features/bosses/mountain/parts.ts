/*
 * Registers the cell's class under the name the skin's Lineup uses.
 */
import { registerPart } from '#engine';
import { FFMountainItemView } from './FFMountainItemView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FFMountainItemView: FFMountainItemView;
  }
}

registerPart('FFMountainItemView', FFMountainItemView);
