/*
 * Registers five display classes with the engine under the keys of one record and merges that
 * record into the engine's part types, so that runtime names and checked names cannot drift apart.
 */
import { registerPart } from '#engine';
import { LoginDayItem } from './LoginDayItem.ts';
import { LoginFunnyItem } from './LoginFunnyItem.ts';
import { MouseBlessItem } from './MouseBlessItem.ts';
import { TurnBrandCard } from './TurnBrandCard.ts';
import { TurnBrandItem } from './TurnBrandItem.ts';

const parts = { LoginDayItem, LoginFunnyItem, MouseBlessItem, TurnBrandCard, TurnBrandItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
