/*
 * Registers the list cells with the engine under their class names, which the skins use as
 * `itemRenderer`, and adds their types to `PartKinds` from the same object.
 */
import { registerPart } from '#engine';
import { RuneAttributItem } from './RuneAttributItem.ts';
import { RuneSynthesisItem } from './RuneSynthesisItem.ts';
import { RunesIntensifyItem } from './RunesIntensifyItem.ts';
import { RunesUpstarItem } from './RunesUpstarItem.ts';

const parts = { RuneAttributItem, RuneSynthesisItem, RunesIntensifyItem, RunesUpstarItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
