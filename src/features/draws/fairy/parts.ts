/*
 * Registers the record's row under the name its list uses. Importing the file is enough.
 */
import { registerPart } from '#engine';
import { FairyHonourRecordItem } from './FairyHonourRecordPop.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FairyHonourRecordItem: FairyHonourRecordItem;
  }
}

registerPart('FairyHonourRecordItem', FairyHonourRecordItem);
