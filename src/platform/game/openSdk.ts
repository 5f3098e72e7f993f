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

/** What a platform can be asked of the player, by name: `isQQVip`. */
export type PlatformTest = {
  [Name in keyof TavrelOpenSdk]: TavrelOpenSdk[Name] extends () => boolean | undefined ? Name : never;
}[keyof TavrelOpenSdk];

/** What its server tells ours of an account. One channel has gifts of its own: `isXinYue`. */
export type PlatformWord = PlatformTest | 'isXinYue';
