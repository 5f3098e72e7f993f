import { clock } from '#engine';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { LOST_WITHIN } from './GameConnection.ts';
import { SocketManager } from './SocketManager.ts';

/**
 * For what only the client has seen, such as the end of a fight or of the opening. A connection can be gone for seconds
 * before anybody notices: the request goes out again when that turns out, so the server must count it once. Answers a
 * function that forgets it, for when the next fight begins.
 */
export function untilHeard(request: () => void): () => void {
  const forget = () => {
    clock.clearTimeout(timer);
    DispatcherManager.removeListener(KsEvent.GAME_RECONNECTION, again);
  };
  const again = () => {
    forget();
    request();
  };
  const timer = clock.setTimeout(() => SocketManager.instance.isConnected() && forget(), LOST_WITHIN);
  DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, again);
  if (SocketManager.instance.isConnected()) request();
  return forget;
}
