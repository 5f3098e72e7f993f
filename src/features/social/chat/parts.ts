/*
 * Registers the classes that layouts name by string, and tells the compiler about them. It works
 * by being imported, which has to happen before such a layout is built.
 */
import { registerPart } from '#engine';
import { blacklistItemRender } from './blacklistItemRender.ts';
import { ChatItemView } from './ChatItemView.ts';
import { ChatSettings } from './ChatSettings.ts';
import { SecretNewsView } from './SecretNewsView.ts';
import { SystemItemView } from './SystemItemView.ts';
import { SystemView } from './SystemView.ts';
import { TaleBtnView } from './TaleBtnView.ts';

const parts = {
  blacklistItemRender,
  ChatItemView,
  ChatSettings,
  SecretNewsView,
  SystemItemView,
  SystemView,
  TaleBtnView,
};

/**
 * Derived from the table, so a new entry there is typed without further work.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

// The key is the name registered, so it must match the layouts letter by letter.
for (const [name, type] of Object.entries(parts)) registerPart(name, type);
