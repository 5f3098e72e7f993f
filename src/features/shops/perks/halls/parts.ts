/*
 * Registers the views used in the lists of gifts with the engine by name, and adds the same names
 * to its part types for the compiler.
 */
import { registerPart } from '#engine';
import { AttentionRewardView } from './AttentionRewardView.ts';
import { DayGiftItem, GradeGiftItem, GrowGiftItem } from './GiftRow.ts';
import { WanbaPriItem } from './WanbaPriItem.ts';

const parts = { AttentionRewardView, DayGiftItem, GradeGiftItem, GrowGiftItem, WanbaPriItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
