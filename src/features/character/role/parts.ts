/*
 * Registers the row classes on import and derives their PartKinds entries from the same table, so
 * a class added to parts is covered in both places.
 */
import { registerPart } from '#engine';
import { DevelopEquipAttGemItem } from './DevelopEquipAttGemItem.ts';
import { DevelopEquipAttRandomItem } from './DevelopEquipAttRandomItem.ts';
import { PlayerAttributItem } from './PlayerAttributItem.ts';

const parts = { DevelopEquipAttGemItem, DevelopEquipAttRandomItem, PlayerAttributItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
