import { once } from 'node:events';
import { rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { resolve } from 'node:path';
import { buildClient } from '../../tools/client.ts';
import { openBrowser } from '../../tools/page.ts';
import { blankFile } from '../resourceFile.ts';
import { type Play, Visit } from './Visit.ts';

const plays = import.meta.glob<Play>('./*.play.ts', { import: 'default' });

/** They play for a minute each. The last one to begin would have the others wait for it. */
const LONG = ['newcomer', 'allies', 'copies', 'beasts'];
/** With this it gets ready while others still need the processors, and plays once it reads something. */
const WHEN_TOLD = '--when-told';
/** All worlds live in this one process. */
const SIDE_BY_SIDE = 8;

/**
 * The browser run: each play has a world and a page of its own, so they run side by side. Those that follow each other
 * share a browser, which takes as long to get ready as a short play.
 */
export async function main(...args: string[]): Promise<void> {
  const names = args.filter((arg) => arg !== WHEN_TOLD);
  const folder = resolve(`.cache/browser-${process.pid}`);
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
  await buildClient(folder, '/test/browser/eyes.ts');
  if (names.length < args.length) await once(process.stdin, 'data');
  // Nobody looks at its pictures, and to paint them takes as long as all plays.
  const files = names.length < args.length ? { resourceFile: blankFile } : {};
  const isLong = (file: string) => Number(LONG.some((name) => file.includes(name)));
  const waiting = Object.keys(plays)
    .filter((file) => !names.length || names.some((name) => file.includes(name)))
    .sort((one, other) => isLong(other) - isLong(one));
  let failed: string[] = [];
  /** What went wrong, by the file. */
  const faults = new Map<string, string>();

  async function next(): Promise<void> {
    let browser = await openBrowser();
    for (let file = waiting.shift(); file; file = waiting.shift()) {
      const name = file.replace(/^\.\/|\.play\.ts$/g, '');
      const begun = Date.now();
      let hasFailed = false;
      const visit = new Visit(browser, folder, name, files);
      try {
        await (await plays[file]())(visit);
        if (visit.unexpected.length) throw new Error('The game logged faults.');
        console.log(`✓ ${name} (${((Date.now() - begun) / 1000).toFixed(1)} s)`);
        // `npm test` shows this line, even when all is well in the end.
        if (faults.has(file)) console.log(`Second try: ${name}: ${faults.get(file)}`);
      } catch (error) {
        hasFailed = true;
        failed.push(file);
        faults.set(file, (error as Error).message.split('\n')[0]);
        const picture = await visit.picture('failed');
        console.log([`✗ ${name}: ${(error as Error).stack}`, ...visit.unexpected, picture].join('\n  '));
      }
      await visit.leave();
      if (!hasFailed) continue;
      // Who knows what has befallen it.
      await browser.close();
      browser = await openBrowser();
    }
    await browser.close();
  }

  await Promise.all(Array.from({ length: Math.min(SIDE_BY_SIDE, availableParallelism()) }, next));
  // What a busy machine delayed has a second try, alone. A fault shows again.
  if (process.env.CI && failed.length) {
    waiting.push(...failed);
    failed = [];
    await next();
  }
  process.exit(failed.length ? 1 : 0);
}
