import { loadingText } from '#boot/loadingText';
import { setPlatform } from '#boot/platform';
import { readPackage } from '#boot/start/packages';
import { SmallLoading } from '#boot/start/SmallLoading';
import { page, tavrel, type WebLoaderPage } from '#boot/tavrel';
import { page as browser, engineLog, Stage } from '#engine';
import { TavrelOpenSdk } from './facade/TavrelOpenSdk.ts';
import { awaitChannel, startChannel } from './sdk/startChannel.ts';

/** How the game stands in its page. */
const STAGE = { contentWidth: 496, contentHeight: 880, maxTouches: 2, frameRate: 60 };

type LoaderPage = WebLoaderPage & { tavrelOpenSdk?: TavrelOpenSdk };

/**
 * Joins the page, the platform and the engine. The platform comes first: with a channel's script the engine starts
 * only when that has answered.
 */
export function startWebLoader(loadGame: () => Promise<unknown>): void {
  tavrel.urlParam = { ...Object.fromEntries(new URLSearchParams(location.search)), ...tavrel.urlParam };
  tavrel.curPlatform ??= page.tavrel_config?.platform ?? '';

  readPackage();
  const facade = new TavrelOpenSdk();
  setPlatform(facade);
  const global = globalThis as LoaderPage;
  // That host starts the game by itself.
  const started = page.uc ? () => {} : awaitChannel();
  // Channel scripts know the facade and the loader by these names.
  global.tavrelOpenSdk = facade;
  global.TavrelWeb = {
    loadEngine: (callback, receiver) => {
      started();
      void loadEngine(callback, receiver);
    },
    loadMainCode: (callback) => void loadGame().then(() => callback(), callback),
    loadPlatformScript: (url) => void startChannel(facade, url),
  };
  facade.init();
}

/** A channel may hand itself over again: the page has one engine all the same. */
let engine: Promise<unknown> | undefined;

async function loadEngine(callback?: () => void, receiver?: unknown): Promise<void> {
  try {
    engine ??= Stage.start(STAGE).then((stage) => stage.addChild(new SmallLoading()));
    await engine;
  } catch (error) {
    engineLog.warn('The engine does not start.', error);
    browser.alert(loadingText('此浏览器无法显示游戏'));
    return;
  }
  callback?.call(receiver);
}
