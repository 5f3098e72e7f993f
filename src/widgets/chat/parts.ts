/*
 * Registers the chat views under their class names when it is imported, and adds the same names to
 * the engine's part types.
 */
import { registerPart } from '#engine';
import { ChatBubble } from './ChatBubble.ts';
import { ChatLine } from './ChatLine.ts';
import { ChatPanel } from './ChatPanel.ts';
import { EmoticonItemView } from './EmoticonItemView.ts';
import { EmoticonPanel } from './EmoticonPanel.ts';

const parts = { ChatBubble, ChatLine, ChatPanel, EmoticonItemView, EmoticonPanel };

/**
 * Derived from the object above, so one new entry there is both registered and typed.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
