/*
 * Registers the seat's class under the name that seatList uses as itemRenderer.
 */
import { registerPart } from '#engine';
import { SwordRaidsTeamItem } from './SwordRaidsTeamItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    SwordRaidsTeamItem: SwordRaidsTeamItem;
  }
}

registerPart('SwordRaidsTeamItem', SwordRaidsTeamItem);
