import { ChatListView } from './ChatListView.ts';

/** What the family talks about. */
export class ChatFamilyView extends ChatListView {
  protected override readonly tab = 'familyChatList';
}
