/*
 * Registers RuneSlot under its own name, so that skins can ask for it by that name, and adds its
 * type to the engine's parts.
 */
import { registerPart } from '#engine';
import { RuneSlot } from './RuneSlot.ts';

const parts = { RuneSlot };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
