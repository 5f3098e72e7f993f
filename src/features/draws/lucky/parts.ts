/*
 * Registers the two classes under their own names, which the skins use as strings, and adds them
 * to the engine's part types.
 */
import { registerPart } from '#engine';
import { FunnyLuckyCrossView } from './FunnyLuckyCrossView.ts';
import { FunnyLuckyDrawItem } from './FunnyluckyRecordFrame.ts';

const parts = { FunnyLuckyCrossView, FunnyLuckyDrawItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
