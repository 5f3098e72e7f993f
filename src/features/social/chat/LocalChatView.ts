import { ChatListView } from './ChatListView.ts';

/** What the realm talks about. */
export class LocalChatView extends ChatListView {
  protected override readonly tab = 'localChatList';
}
