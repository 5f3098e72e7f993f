/*
 * Shows the gift of newcomers and announces its closing after the base class has disposed of it. A
 * frame already destroyed returns early, without another event.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { GiftFrame } from '#widgets/gifts/GiftFrame';
import { gifts } from './gifts.ts';

/** The welcome of newcomers goes on when it closes. */
export class EnterGameGiftFrame extends GiftFrame {
  override readonly gift = gifts.EnterGameGiftFrame;

  override dispose(): void {
    if (this.destory) return;
    super.dispose();
    DispatcherManager.dispatch(GEvent.NEW_PLAYER_REWARD_CLOSE);
  }
}
