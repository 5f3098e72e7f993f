import { ChatListView } from './ChatListView.ts';

/** What a couple talks about. */
export class ChatMarryView extends ChatListView {
  protected override readonly tab = 'marryList';
}
