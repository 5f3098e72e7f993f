/*
 * Registers the drawer's row under the name that its skin uses.
 */
import { registerPart } from '#engine';
import { ArcheryRewardItem } from './ArcheryRewardItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    ArcheryRewardItem: ArcheryRewardItem;
  }
}

registerPart('ArcheryRewardItem', ArcheryRewardItem);
