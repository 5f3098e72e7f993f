import type { Figure } from '../src/engine/bench/compare.ts';
import { openBrowser, servePage } from './page.ts';

/** Measurements that need no page: the whole game without a display. */
const onNode = import.meta.glob<{ bench(row?: string): Promise<Figure[]> }>('../test/bench/*.bench.ts');

const MOST_FAULTS = 20;

/**
 * `npm run bench [-- name [row]] [-- --json]`: every figure with its bound. A name picks the files whose path holds it,
 * and a second word one of the rows, where a file has several to run alone: `npm run bench -- crowd pictures`.
 * A bound holds on any machine, also a busy one: it is held against other work of the same run, or leaves room. Seconds
 * and milliseconds are those of a usual machine, see `usualTimes`.
 * Each file gets a browser of its own, so that none measures what another left behind. An error on its page is worth a
 * failure, whatever the figures say: what fails in each frame makes anything beside it look fast.
 */
export async function main(...args: string[]): Promise<void> {
  const [name = '', row] = args.filter((arg) => !arg.startsWith('--'));
  const asJson = args.includes('--json');
  const figures: Figure[] = [];
  const add = (more: Figure[]) => {
    figures.push(...more);
    if (!asJson) for (const figure of more) console.log(line(figure));
  };
  let faults = 0;
  const world = await servePage('test/bench/index.html');
  const visit = async <T>(
    work: (page: Awaited<ReturnType<typeof openPage>>['page']) => Promise<T>,
  ): Promise<T> => {
    const { browser, page } = await openPage(`${world.url}test/bench/index.html`, (fault) => {
      faults++;
      // One that comes in each frame says the same again.
      if (faults <= MOST_FAULTS) console.error(fault);
    });
    try {
      return await work(page);
    } finally {
      await browser.close();
    }
  };
  const files = await visit((page) => page.evaluate(() => window.benches()));
  for (const file of files.filter((path) => path.includes(name))) {
    add(await visit((page) => page.evaluate((path) => window.measure(path), file)));
  }
  for (const [file, load] of Object.entries(onNode)) {
    if (file.includes(name)) add(await (await load()).bench(row));
  }
  await world.close();

  if (asJson) console.log(JSON.stringify(figures, null, 2));
  if (faults) console.error(`The pages have logged ${faults} ${faults === 1 ? 'error' : 'errors'}`);
  process.exit(!faults && figures.every(({ value, bound }) => value <= bound) ? 0 : 1);
}

async function openPage(url: string, blame: (fault: string) => void) {
  const browser = await openBrowser('--js-flags=--expose-gc', '--enable-precise-memory-info');
  const page = await browser.newPage();
  page.on('pageerror', (error) => blame(error.stack ?? error.message));
  page.on('console', (message) => {
    // The game logs what has failed as a warning, with its stack; the browser warns of much else.
    if (message.type() === 'error' || /\n\s+at /.test(message.text())) blame(message.text());
  });
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  await page.exposeFunction('processorTime', async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'ThreadTime')!.value;
  });
  await page.goto(url);
  await page.waitForFunction(() => window.benches);
  return { browser, page };
}

function line({ name, value, unit, bound }: Figure): string {
  const mark = value <= bound ? ' ' : '✗';
  return `${mark} ${name.padEnd(72)} ${value.toFixed(2).padStart(9)} ${unit.padEnd(6)} at most ${bound}`;
}
