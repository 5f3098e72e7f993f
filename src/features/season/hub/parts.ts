/*
 * Registers the parts of the season under their class names when imported. The same object feeds
 * the type declarations below, so a new part needs only its import and an entry in parts.
 */
import { registerPart } from '#engine';
import { SeasonLockView } from './SeasonLockView.ts';
import { SeasonLoginItem } from './SeasonLoginItem.ts';
import { SeasonMainBtn } from './SeasonMainBtn.ts';
import { SeasonSealItem } from './SeasonSealItem.ts';
import { SeasonTaskLeftItem } from './SeasonTaskLeftItem.ts';

const parts = { SeasonLockView, SeasonLoginItem, SeasonMainBtn, SeasonSealItem, SeasonTaskLeftItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
