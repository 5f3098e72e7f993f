import { registerPart } from '#engine';
import { FighterItem } from './FighterItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FighterItem: FighterItem;
  }
}

registerPart('FighterItem', FighterItem);
