import { DispatcherManager } from '../events/DispatcherManager.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { SocketManager } from './SocketManager.ts';

/**
 * For a request that follows from what the player has seen or done already, such as a victory or a share: without a
 * connection it goes out as soon as there is one again. While he shares the game or watches a video, the platform takes
 * the game's place, and a phone may end the connection meanwhile.
 */
export function whenConnected(request: () => void): void {
  if (SocketManager.instance.isConnected()) {
    request();
    return;
  }
  const send = () => {
    DispatcherManager.removeListener(KsEvent.GAME_RECONNECTION, send);
    request();
  };
  DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, send);
}
