/*
 * Registers the three gem views by name as soon as it is imported, and adds the same names to the
 * engine's part types.
 */
import { registerPart } from '#engine';
import { GemItemRenderer } from './GemItemRenderer.ts';
import { GemItemView } from './GemItemView.ts';
import { GemUpgradeView } from './GemUpgradeView.ts';

const parts = { GemItemRenderer, GemItemView, GemUpgradeView };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
