import { engineLog } from '../events/index.ts';

type Callback = (text: string) => void;

/** How the app around the page and the game reach each other: each finds the other's function on the page. */
interface AppPage {
  /** The app's, called by the game. */
  callNative?: (name: string, text: string) => void;
  /** The game's, called by the app. */
  callGame?: (name: string, text: string) => void;
}

const page = globalThis as AppPage;
const callbacks = new Map<string, Callback>();

/** Text messages between the game and the app that holds its page. */
export const externalInterface = {
  /** False when the page stands in a plain browser. */
  call(name: string, text: string): boolean {
    if (!page.callNative) return false;
    page.callNative(name, text);
    return true;
  },

  /** The function that answers the app's calls of this name; a second one replaces the first. */
  addCallback(name: string, fn: Callback): void {
    callbacks.set(name, fn);
    page.callGame = (called, text) => {
      const callback = callbacks.get(called);
      if (callback) callback(text);
      else engineLog.warn(`The app called "${called}", which nobody answers.`);
    };
  },
};
