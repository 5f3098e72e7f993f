/*
 * Registers both item renderers with the engine under their class names and adds those names to
 * its part types. Importing it is enough.
 */
import { registerPart } from '#engine';
import { TheStarsDuihuanBigItem } from './TheStarsDuihuanBigItem.ts';
import { TheStarsPreviewItem } from './TheStarsPreviewPop.ts';

const parts = { TheStarsDuihuanBigItem, TheStarsPreviewItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
