/*
 * Registers four display classes under their own names and adds the same names to the engine's
 * `PartKinds` type, both from the one `parts` object, so the two can't drift apart.
 */
import { registerPart } from '#engine';
import { CardFace } from '../CardFace.ts';
import { PeakPrivilegeItem } from './PeakPrivilegeItem.ts';
import { PrivilegeItemView } from './PrivilegeItemView.ts';
import { PrivilegeVoView } from './PrivilegeVoView.ts';

const parts = { CardFace, PeakPrivilegeItem, PrivilegeItemView, PrivilegeVoView };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
