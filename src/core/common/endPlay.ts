import { page } from '#engine';
import { neighbour } from '../neighbours.ts';
import { SocketManager } from '../net/SocketManager.ts';
import { EnterFrameManager } from '../time/EnterFrameManager.ts';

const notice = neighbour('connectionNotice', {
  /** Covers the screen with the text and one button, which loads the page anew. */
  ended: (text: string): void => {
    page.alert(text);
    page.reload();
  },
});

/** The server wants this game no more: it rests, and nothing connects again until the player does. */
export function endPlay(text: string): void {
  SocketManager.instance.leave();
  EnterFrameManager.instance.resting = true;
  notice.ended(text);
}
