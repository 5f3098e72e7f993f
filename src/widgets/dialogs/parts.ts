/*
 * Registers the dialogs' widgets with the engine by name and types those names for it. Both are
 * drawn from one table, so a widget added there is registered and typed at once.
 */
import { registerPart } from '#engine';
import { BubbleBar } from './BubbleBar.ts';
import { CommonNoitceBar } from './CommonNoitceBar.ts';
import { CostItem, CostLine } from './CostLine.ts';
import { CountPicker } from './CountPicker.ts';

const parts = { BubbleBar, CommonNoitceBar, CostItem, CostLine, CountPicker };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
