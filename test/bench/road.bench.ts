/*
 * Measures a returning player's way into the game, in a real browser against a world that runs in
 * this process. The client is built, the world started and the role made once; then `enter` makes
 * one visit after another, each in a browser context of its own. `watchWork` and `watchTraffic`
 * begin before the page is opened, and readings at the start, at the button and at the connection
 * give the figures of each stretch.
 */
import { rmSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { LoadingConst } from '#boot/LoadingConst';
import { folderHandler } from '#server/files';
import { type RunningWorld, startWorld } from '#server/World';
import type { Figure } from '../../src/engine/bench/compare.ts';
import { buildClient } from '../../tools/client.ts';
import { openBrowser } from '../../tools/page.ts';
import { ownWork, usualTimes } from './usualTimes.ts';

/**
 * `makeRole` and `enter` both log in with it, so that the visits find the role already made.
 */
const SECRET = 'the secret of a returning player';
const PICTURE = /\/eui_asset\/Loading\//;

/** A busy machine takes long, and only the work counts. */
const PATIENCE = 300_000;

/** One trembles. */
const VISITS = 3;
/**
 * Sorts the given array itself; of three values it takes the second.
 */
const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1];

/** The way into the game with an empty cache: what page and server work for it, and what travels meanwhile. */
export async function bench(): Promise<Figure[]> {
  const folder = resolve(`.cache/bench-${process.pid}`);
  // The added script provides `window.startButton`, for which `enter` waits.
  await buildClient(folder, '/test/bench/startButton.ts');
  const world = await startWorld({ port: 0, serveClient: folderHandler(folder) });
  await makeRole(world.url);
  const browser = await openBrowser();
  // The first visitor waits for the sample world to draw its pictures; elsewhere they lie ready.
  await enter(browser, world);
  const figures = await usualTimes(async () => {
    const visits: Figure[][] = [];
    for (let visit = 0; visit < VISITS; visit++) visits.push(await enter(browser, world));
    // Figures are matched by their place, since two of them share a name; `enter` must therefore
    // keep their order. Visits with 1700, 1900 and 1750 ms give 1750.
    return visits[0].map((figure, index) => ({
      ...figure,
      value: median(visits.map((all) => all[index].value)),
    }));
  });
  await browser.close();
  await world.close();
  rmSync(folder, { recursive: true, force: true });
  return figures;
}

async function makeRole(url: string): Promise<void> {
  const ask = async (request: string) => (await fetch(`${url}client/${request}`)).json();
  // The answer's own `openid` goes into the second request, together with the first entry of `s`.
  const { openid, s } = await ask(`recent?openid=${encodeURIComponent(SECRET)}`);
  await ask(`name?id=${s[0].id}&openid=${openid}&sex=1&name=Crane_1`);
}

async function enter(browser: Browser, { url, game }: RunningWorld): Promise<Figure[]> {
  const context = await browser.newContext({ viewport: { width: 496, height: 880 } });
  // Storage is empty in a new context, so this is set each time, before the page's own scripts
  // run.
  await context.addInitScript((key) => localStorage.setItem(key, 'yes'), LoadingConst.PRIVACY_KEY);
  const page = await context.newPage();
  page.setDefaultTimeout(PATIENCE);
  const traffic = await watchTraffic(page);
  const work = await watchWork(page);
  const start = await work();
  await page.goto(`${url}?openid=${encodeURIComponent(SECRET)}`);
  const button = await page.waitForFunction(() => window.startButton?.(), undefined, { polling: 20 });
  // Taken before the click, as the border between the two stretches: what comes later counts for
  // "Play".
  const [shown, before] = [await work(), traffic.bytes];
  const { x, y } = (await button.jsonValue())!;
  await page.mouse.click(x, y);
  // The server decides when the player is in, not the page.
  while (!game.players.online().length) await new Promise((next) => setTimeout(next, 10));
  const entered = await work();
  const { bytes, scriptsFirst, scriptCount } = traffic;
  await context.close();
  // The next visit would otherwise find this player still online and end its own wait at once.
  while (game.players.online().length) await new Promise((next) => setTimeout(next, 10));
  return [
    { name: 'scripts until the first picture', value: scriptsFirst / 1024, unit: 'KB', bound: 350 },
    { name: 'from opening the page to the servers', value: shown - start, unit: 'ms', bound: 1800 },
    { name: 'what that takes', value: before / 1024, unit: 'KB', bound: 1500 },
    { name: 'from "Play" to the connected game', value: entered - shown, unit: 'ms', bound: 6500 },
    { name: 'what that takes', value: (bytes - before) / 1024, unit: 'KB', bound: 5000 },
    { name: 'scripts until the game runs', value: scriptCount, unit: '', bound: 20 },
  ];
}

/** Milliseconds that the page has worked, with all that helps it, and the server. */
async function watchWork(page: Page): Promise<() => Promise<number>> {
  const client = await page.context().newCDPSession(page);
  await client.send('Performance.enable');
  return async () => {
    const { metrics } = await client.send('Performance.getMetrics');
    // The browser answers in seconds. `ownWork` adds this process, in which the server runs; only
    // differences between two readings mean anything.
    return 1000 * metrics.find(({ name }) => name === 'ProcessTime')!.value + ownWork();
  };
}

/** Counts what comes over the line, compressed as it is. */
async function watchTraffic(page: Page) {
  const traffic = { bytes: 0, scripts: 0, scriptsFirst: 0, scriptCount: 0 };
  // The end of a load doesn't say what was loaded, so the response is kept under its request until
  // then.
  const responses = new Map<string, { mimeType: string; url: string }>();
  const client = await page.context().newCDPSession(page);
  await client.send('Network.enable');
  client.on('Network.responseReceived', ({ requestId, response }) => {
    responses.set(requestId, response);
    // Keeps the first value that isn't 0: with 300000 bytes of scripts at one picture and 900000
    // at the next, 300000 stays.
    if (PICTURE.test(response.url)) traffic.scriptsFirst ||= traffic.scripts;
  });
  client.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    traffic.bytes += encodedDataLength;
    // Everything counts as traffic, but only scripts go on from here.
    if (!responses.get(requestId)?.mimeType.includes('javascript')) return;
    traffic.scripts += encodedDataLength;
    traffic.scriptCount++;
  });
  return traffic;
}
