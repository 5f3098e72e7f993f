/*
 * Registers the map and popup parts with the engine as a side effect of being imported, and adds
 * the same names and instance types to the engine's PartKinds.
 */
import { registerPart } from '#engine';
import { HarryHeadMapBtn } from './map/HarryHeadMapBtn.ts';
import { HarryNodeItem, HarrySectItem } from './map/hud.ts';
import { HarryBoxItem } from './popups/HarryBoxItem.ts';
import { HarryJoinMartialArtView, HarryJoinOneItem, HarryJoinOneView } from './popups/HarryJoinFrame.ts';
import { HarryMartialArtItem, HarryOneItem } from './popups/HarryRankFrame.ts';

const parts = {
  HarryBoxItem,
  HarryHeadMapBtn,
  HarryJoinMartialArtView,
  HarryJoinOneItem,
  HarryJoinOneView,
  HarryMartialArtItem,
  HarryNodeItem,
  HarryOneItem,
  HarrySectItem,
};
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

// The key is the registered name, so renaming a class renames its part.
for (const [name, part] of Object.entries(parts)) registerPart(name, part);
