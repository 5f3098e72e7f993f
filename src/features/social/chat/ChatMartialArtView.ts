import { ChatListView } from './ChatListView.ts';

/** What the sect talks about. */
export class ChatMartialArtView extends ChatListView {
  protected override readonly tab = 'martialArtList';
}
