import { ChatListView } from './ChatListView.ts';

/** What master and pupils talk about. */
export class ApprentView extends ChatListView {
  protected override readonly tab = 'apprentChatList';
}
