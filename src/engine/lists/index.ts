/*
 * Loading this module gathers the list classes behind one import and also registers three of them
 * as parts under their own names.
 */
import { registerPart } from '../ui/parts.ts';
import { List } from './List.ts';
import { Scroller } from './Scroller.ts';
import { ViewStack } from './ViewStack.ts';

export * from './ArrayCollection.ts';
export * from './ItemEvent.ts';
export * from './ItemRenderer.ts';
export * from './List.ts';
export * from './Scroller.ts';
export * from './ViewStack.ts';

for (const [name, type] of Object.entries({ List, Scroller, ViewStack })) registerPart(name, type);
