/*
 * Registers the two row views under the names that the skins give as itemRenderer, and types
 * PartKinds from the same table.
 */
import { registerPart } from '#engine';
import { FriendChatItemView } from './FriendChatItemView.ts';
import { FriendListItem } from './FriendListItem.ts';

const parts = { FriendChatItemView, FriendListItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
