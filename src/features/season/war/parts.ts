/*
 * Registers the quest row under the name by which the skin's list asks for it.
 */
import { registerPart } from '#engine';
import { SeasonWarTaskItem } from './SeasonWarTaskItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    SeasonWarTaskItem: SeasonWarTaskItem;
  }
}

registerPart('SeasonWarTaskItem', SeasonWarTaskItem);
