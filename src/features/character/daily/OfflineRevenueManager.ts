import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Outgoing } from '#core/tables/messages';
import type { DisplayObject } from '#engine';

/** What the character earned while the player was away. It waits at the server until it is received. */
export class OfflineRevenueManager {
  /** The server has paid out what was asked for. */
  state = false;
  private popup: DisplayObject | null = null;

  receive(): void {
    this.state = false;
    App.socket.sendArgs(Outgoing.PlayerMsgProxy.message31008);
  }

  /** Each reconnection brings the earnings anew. One popup is enough. */
  take(popup: DisplayObject): void {
    if (this.popup !== popup) GObj.disposeObject(this.popup);
    this.popup = popup;
    this.state = false;
  }
}
