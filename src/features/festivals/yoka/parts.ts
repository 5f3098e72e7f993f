/*
 * Registers both rows under their class names on loading, and declares the same names to the type
 * checker.
 */
import { registerPart } from '#engine';
import { YokaRewardItem } from './YokaRewardItem.ts';
import { YokaScoreItem } from './YokaScoreItem.ts';

const parts = { YokaRewardItem, YokaScoreItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
