/*
 * Registers the small building blocks of the blessings screens under their class names, as a side
 * effect of being imported.
 */
import { registerPart } from '#engine';
import { FishPlayerHeadItem } from './FishPlayerHeadItem.ts';
import { FiveBlessCard } from './FiveBlessCard.ts';
import { FiveCollectHelpItem } from './FiveCollectHelpItem.ts';
import { FiveFishItem } from './FiveFishItem.ts';
import { FiveHelpBlessCard } from './FiveHelpBlessCard.ts';
import { FiveHelpView } from './FiveHelpView.ts';

const parts = {
  FishPlayerHeadItem,
  FiveBlessCard,
  FiveCollectHelpItem,
  FiveFishItem,
  FiveHelpBlessCard,
  FiveHelpView,
};

/**
 * Derived from `parts`, so a block added there is typed and registered without a second list.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
