import { strictEqual } from 'node:assert/strict';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

/** On a phone: "Back" leads back within the game, and the game lies as the phone does, whatever its keyboard leaves of it. */
export default async function phone(visit: Visit): Promise<void> {
  await visit.arrive();
  const { page } = visit;
  await page.addInitScript(() =>
    Object.defineProperty(navigator, 'userAgent', { value: 'Mozilla/5.0 (Linux; Android 15) Mobile' }),
  );
  await visit.arrive('?startAs=day:12,chapter:80');
  await visit.agree();
  const browser = await page.context().newCDPSession(page);
  /** The browser's own button. The page's `history.back()` would count as a tap here. */
  const back = async () => {
    const { currentIndex, entries } = await browser.send('Page.getNavigationHistory');
    await browser.send('Page.navigateToHistoryEntry', { entryId: entries[currentIndex - 1].id });
  };
  const pageBegan = () => page.evaluate(() => performance.timeOrigin);
  const began = await pageBegan();

  // Nobody has tapped anything in the game yet.
  await visit.read('headItem', /^/);
  await back();
  await visit.read('msgTxt', /once more/);
  strictEqual(await pageBegan(), began);

  await visit.tap('headItem');
  await visit.tap('nameInput');
  /** As the keyboard's own button does. */
  const finish = () => page.evaluate(() => (document.activeElement as HTMLElement).blur());
  const isOnItsSide = () =>
    page.evaluate(() => document.querySelector('canvas')!.style.transform.includes('rotate'));
  await page.setViewportSize({ width: 496, height: 400 });
  strictEqual(await isOnItsSide(), false);
  await finish();
  // It takes its time to go.
  await page.waitForTimeout(1000);
  strictEqual(await isOnItsSide(), false);
  await page.setViewportSize({ width: 496, height: 880 });

  // The phone is turned while somebody writes.
  await page.setViewportSize({ width: 880, height: 496 });
  await until(isOnItsSide, 'a game on its side');
  await visit.tap('nameInput');
  await page.setViewportSize({ width: 496, height: 880 });
  await finish();
  await until(async () => !(await isOnItsSide()), 'an upright game');

  // A popup, then the frame below it.
  await visit.tap('bulletinBtn');
  await visit.read('descLab');
  await back();
  await visit.gone('descLab');
  await visit.read('nameInput', /^/);
  await back();
  await visit.gone('nameInput');

  // With nothing to close the first one tells of it, and the next one leaves the page.
  await back();
  await visit.read('msgTxt', /once more/);
  strictEqual(await pageBegan(), began);
  await back().catch(() => {});
  await page.waitForFunction((began) => performance.timeOrigin !== began, began);
}
