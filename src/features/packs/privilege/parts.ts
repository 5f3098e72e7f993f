/*
 * Registers the three item renderers of the pass under their class names, and merges the same
 * names into the engine's PartKinds, so that adding one to `parts` covers both.
 */
import { registerPart } from '#engine';
import { PrivilegeBuyRewardItem } from './PrivilegeBuyRewardItem.ts';
import { PrivilegeBuyTaskItem } from './PrivilegeBuyTaskItem.ts';
import { PrivilegeBuyTaskVoItem } from './PrivilegeBuyTaskVoItem.ts';

const parts = { PrivilegeBuyRewardItem, PrivilegeBuyTaskItem, PrivilegeBuyTaskVoItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
