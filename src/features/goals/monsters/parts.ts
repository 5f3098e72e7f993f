/*
 * Registers the stage button under the name that the skin's list asks for.
 */
import { registerPart } from '#engine';
import { MonterRecordBtnItem } from './MonterRecordBtnItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    MonterRecordBtnItem: MonterRecordBtnItem;
  }
}

registerPart('MonterRecordBtnItem', MonterRecordBtnItem);
