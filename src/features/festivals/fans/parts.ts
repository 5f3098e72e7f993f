/*
 * Registers the question row under the name the skin's itemRenderer uses.
 */
import { registerPart } from '#engine';
import { TalkPlanningItem } from './TalkPlanningItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    TalkPlanningItem: TalkPlanningItem;
  }
}

registerPart('TalkPlanningItem', TalkPlanningItem);
