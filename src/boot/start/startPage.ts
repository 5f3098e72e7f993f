import { clock } from '#engine/clock/Clock';
import { page as browser } from '#engine/host/page';
import { request, textOf } from '#engine/net/request';
import { page, tavrel } from '../tavrel.ts';

/** Beside the page, so that a host can be set up without building the client. */
const CONFIGURATION = 'webjs/tavrel.config.js';
const NO_CONFIGURATION = 'cannot find config';
const MOST_SENDS = 10;
const SEND_MS = 10_000;
const PAUSE = 100;

interface VersionReply {
  ver?: number;
  tver?: number;
  /** Review number of the live client. */
  xver?: number;
}

/** What the page does before anything can be drawn: it reads the configuration and asks for the versions. */
export async function startPage(): Promise<void> {
  // No cached copy: the file changes without a new build.
  await repeat(NO_CONFIGURATION, () => browser.loadScript(`${CONFIGURATION}?r${Math.random()}`));
  takeConfiguration();
  if (!tavrel.loginServer) {
    browser.alert(NO_CONFIGURATION);
    // Nothing that the page could do would bring one.
    await new Promise<never>(() => {});
  }
  await repeat('get ver error', requestVersion);
}

/** The page's own addresses go before those of the configuration. */
export function takeConfiguration(): void {
  tavrel.loginServer ??= page.tavrel_config?.loginServer;
  tavrel.errorReport ??= page.tavrel_config?.errorReport;
}

/** Asks for the versions, at most ten times. Anything that is no JSON record counts as a failure. */
export async function requestVersion(): Promise<void> {
  const { loginServer } = tavrel;
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  for (let sends = 1; ; sends++) {
    try {
      const url = `${loginServer}/ver/get?ran=${Math.random()}`;
      takeVersions(JSON.parse(textOf(await request(url, { headers, timeout: SEND_MS }))));
      return;
    } catch (error) {
      if (sends === MOST_SENDS) throw error;
      await new Promise<void>((done) => clock.setTimeout(done, PAUSE));
    }
  }
}

function takeVersions({ ver, tver, xver }: VersionReply): void {
  page.xver = xver || 0;
  Object.assign(tavrel, { version: ver, tversion: tver, xversion: page.xver, tempver: tver });
}

/** Tells the player of each failure; after that the step begins anew. */
async function repeat(failure: string, step: () => Promise<void>): Promise<void> {
  for (;;) {
    try {
      return await step();
    } catch (error) {
      console.warn(error);
      browser.alert(failure);
    }
  }
}
