import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { LOST_WITHIN } from '#core/net/GameConnection';
import { KsEvent } from '#core/tables/KsEvent';
import { clock } from '#engine';

let forget = (): void => {};

/**
 * Tells the server how a fight has ended that the client has played, and once more when the connection turns out to have
 * been lost. The player may be home by then. The server counts each fight once.
 */
export function tellEnd(tell: () => void): void {
  tell();
  const again = () => {
    forgetEnd();
    tell();
  };
  const timer = clock.setTimeout(() => App.socket.isConnected() && forgetEnd(), LOST_WITHIN);
  DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, again);
  forget = () => {
    clock.clearTimeout(timer);
    DispatcherManager.removeListener(KsEvent.GAME_RECONNECTION, again);
  };
}

/** Whoever was let into the next fight was heard. */
export function forgetEnd(): void {
  forget();
}
