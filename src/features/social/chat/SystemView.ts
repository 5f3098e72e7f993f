/*
 * Shows the lines kept under 'systemList' and does not follow new ones.
 */
import { ChatListView } from './ChatListView.ts';

/** What has befallen players. */
export class SystemView extends ChatListView {
  protected override readonly tab = 'systemList';
  protected override readonly follows = false;
}
