/*
 * Registers the widgets under their class names, which a skin gives as `is`, and adds the same
 * names to `PartKinds` for type checks.
 */
import { registerPart } from '#engine';
import { PreviewList } from './PreviewList.ts';
import { StepBar } from './StepBar.ts';
import { StepBox } from './StepBox.ts';

const parts = { PreviewList, StepBar, StepBox };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
