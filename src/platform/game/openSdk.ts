import { TavrelOpenSdk } from '../facade/TavrelOpenSdk.ts';

const page = globalThis as { tavrelOpenSdk?: TavrelOpenSdk };

/** The platform, as the page started it. Where no page did (tests, workshop), it is a plain browser's. */
export function openSdk(): TavrelOpenSdk {
  page.tavrelOpenSdk ??= new TavrelOpenSdk();
  return page.tavrelOpenSdk;
}

/** Whether the platform says that the game runs on iOS. */
export function runsOnIos(): boolean {
  return /ios/i.test(openSdk().getSystemInfoSync()?.system ?? '');
}
