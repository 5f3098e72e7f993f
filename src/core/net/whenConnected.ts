import { SocketManager } from './SocketManager.ts';

/** No screen has to be open for it. */
const game = { disposed: false };

/**
 * For a request that follows from what the player has seen or done already, such as a victory or a share: what a connection
 * has lost of it, also before anybody noticed, goes out again as soon as there is one. While he shares the game or watches a
 * video, the platform takes the game's place, and a phone may end the connection meanwhile.
 */
export function whenConnected(request: () => void): void {
  SocketManager.instance.asking(() => {
    request();
    return game;
  });
}
