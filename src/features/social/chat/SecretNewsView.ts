/*
 * Shows the lines kept under 'secretNewsList' and does not follow new ones.
 */
import { ChatListView } from './ChatListView.ts';

/** What is whispered. */
export class SecretNewsView extends ChatListView {
  protected override readonly tab = 'secretNewsList';
  protected override readonly follows = false;
}
