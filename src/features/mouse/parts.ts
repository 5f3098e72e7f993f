/*
 * Registers the copy's card under the name by which the skin asks for it.
 */
import { registerPart } from '#engine';
import { GoHeavenViewItem } from './GoHeavenViewItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    GoHeavenViewItem: GoHeavenViewItem;
  }
}

registerPart('GoHeavenViewItem', GoHeavenViewItem);
