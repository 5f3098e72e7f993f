import { strictEqual } from 'node:assert/strict';
import type { Visit } from './Visit.ts';

/** On a phone: "Back" leads back within the game, and a keyboard doesn't turn it over. */
export default async function phone(visit: Visit): Promise<void> {
  await visit.arrive();
  const { page } = visit;
  await page.addInitScript(() =>
    Object.defineProperty(navigator, 'userAgent', { value: 'Mozilla/5.0 (Linux; Android 15) Mobile' }),
  );
  await visit.arrive('?startAs=day:12,chapter:80');
  await visit.agree();
  const back = () => page.evaluate(() => history.back());
  const pageBegan = () => page.evaluate(() => performance.timeOrigin);
  const began = await pageBegan();

  await visit.tap('headItem');
  await visit.tap('nameInput');
  const isOnItsSide = () =>
    page.evaluate(() => document.querySelector('canvas')!.style.transform.includes('rotate'));
  await page.setViewportSize({ width: 496, height: 400 });
  strictEqual(await isOnItsSide(), false);
  await page.setViewportSize({ width: 496, height: 880 });
  await page.keyboard.press('Escape');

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
