/*
 * Shows the world's talk, and above it the buttons for announcements and bounties where there is a
 * board.
 */
import { showPart } from '#widgets/dialogs/showPart';
import { ChatListView } from './ChatListView.ts';
import { hasBoard, type TaleBtnView } from './TaleBtnView.ts';

const BUTTONS = 52;

/** What the world talks about. */
export class TaleView extends ChatListView {
  declare taleBtnView: TaleBtnView;
  protected override readonly tab = 'chatList';

  override initData(): void {
    const has = hasBoard();
    showPart(this.taleBtnView, has);
    // 52 keeps the first lines clear of the buttons.
    this.chatScroller.top = has ? BUTTONS : 0;
  }
}
