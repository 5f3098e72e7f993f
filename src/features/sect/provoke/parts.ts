/*
 * Registers two row classes under the names that skins use as itemRenderer; files import it just
 * for this effect.
 */
import { registerPart } from '#engine';
import { AwardItem } from './AwardItem.ts';
import { MartialArtProvokeItem } from './MartialArtProvokeItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    AwardItem: AwardItem;
    MartialArtProvokeItem: MartialArtProvokeItem;
  }
}

registerPart('AwardItem', AwardItem);
registerPart('MartialArtProvokeItem', MartialArtProvokeItem);
