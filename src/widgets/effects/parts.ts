/*
 * Registers the widgets of one object as parts under their own names, and adds the same names with
 * their instance types to PartKinds.
 */
import { registerPart } from '#engine';
import { CoolingCircle } from './CoolingCircle.ts';
import { NumberView } from './NumberView.ts';
import { ProgressBar_develop } from './ProgressBar_develop.ts';

const parts = { CoolingCircle, NumberView, ProgressBar_develop };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
