/*
 * Opens the drawing page in a browser and fails with the faults that the page itself has listed.
 */
import { openBrowser, servePage } from '../../tools/page.ts';

/** The engine's pixels. */
export default async function drawing(): Promise<void> {
  const world = await servePage('src/engine/display/drawing/index.html');
  const browser = await openBrowser();
  try {
    const page = await browser.newPage({ viewport: { width: 496, height: 880 } });
    await page.goto(`${world.url}src/engine/display/drawing/index.html`);
    // An empty list is truthy as well, so the wait also ends when nothing is wrong.
    await page.waitForFunction(() => window.drawingFaults);
    const faults = await page.evaluate(() => window.drawingFaults);
    if (faults.length) throw new Error(faults.join('\n'));
  } finally {
    await browser.close();
    await world.close();
  }
}
