import { loadingText } from '#boot/loadingText';
import { tavrel } from '#boot/tavrel';
import { page as browser, clock, engineLog } from '#engine';
import type { TavrelOpenSdk } from '../facade/TavrelOpenSdk.ts';

type Start = (facade: TavrelOpenSdk) => unknown;

/** The channels that this client knows by itself. The scripts of all others lie beside the page, in `js/`. */
const own: Record<string, () => Promise<Start>> = {
  tosk_wz: async () => {
    const { WZSDK } = await import('./WZSDK.ts');
    return (facade) => new WZSDK(facade).init();
  },
  native_ag_MC: async () => {
    const { NativeAndroidSDK } = await import('./NativeAndroidSDK.ts');
    return (facade) => startShell(facade, new NativeAndroidSDK());
  },
  native_ios_bilo: async () => {
    const { NativeIosSDK } = await import('./NativeAndroidSDK.ts');
    return (facade) => startShell(facade, new NativeIosSDK());
  },
};

const PATIENCE = 10_000;

/** Gets the channel of this page going. It hands itself over to the facade once its platform has answered. */
export async function startChannel(facade: TavrelOpenSdk, url: string): Promise<void> {
  const name = tavrel.curPlatform ?? '';
  try {
    if (Object.hasOwn(own, name)) await (await own[name]())(facade);
    else await browser.loadScript(url);
  } catch (error) {
    engineLog.warn(`The channel ${name} does not start.`, error);
    offerAgain();
  }
}

/**
 * Without its channel the page would stay empty. Answers the function that ends the waiting: it is called when the
 * engine starts.
 */
export function awaitChannel(): () => void {
  const timer = clock.setTimeout(offerAgain, PATIENCE);
  return () => clock.clearTimeout(timer);
}

function offerAgain(): void {
  browser.alert(loadingText('平台没有响应，点击"确定"重试'));
  browser.reload();
}

function startShell(facade: TavrelOpenSdk, shell: { initEvent(): void }): void {
  facade.setPlatformSdk(shell);
  shell.initEvent();
}
