/*
 * Dispatches the document's keydown events as `KEYBOARD_KEYDOWN`, with the browser's event as the
 * value, once `init` has run.
 */
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { neighbour } from '../neighbours.ts';
import { instanceOf } from '../services.ts';
import { GEvent } from '../tables/GEvent.ts';

const platform = neighbour('tavrelSDK', { isMobile: (): boolean => false });

/** Passes on the page's key presses, on devices with a keyboard. */
export class KeyBoardManager {
  static get instance(): KeyBoardManager {
    return instanceOf(KeyBoardManager);
  }

  init(): void {
    if (platform.isMobile()) return;
    // Each call of `init` would add another listener. Without a document nothing is registered.
    globalThis.document?.addEventListener('keydown', (event) => {
      DispatcherManager.dispatch(GEvent.KEYBOARD_KEYDOWN, event);
    });
  }
}
