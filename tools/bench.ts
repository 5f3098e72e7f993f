import type { Figure } from '../src/engine/bench/compare.ts';
import { openBrowser, servePage } from './page.ts';

/** Measurements that need no page: the whole game without a display. */
const onNode = import.meta.glob<{ bench(row?: string): Promise<Figure[]> }>('../test/bench/*.bench.ts');

/**
 * `npm run bench [-- name [row]] [-- --json]`: every figure with its bound. A name picks the files whose path holds it,
 * and a second word one of the rows, where a file has several to run alone: `npm run bench -- crowd pictures`.
 * Each file gets a browser of its own, so that none measures what another left behind.
 */
export async function main(...args: string[]): Promise<void> {
  const [name = '', row] = args.filter((arg) => !arg.startsWith('--'));
  const asJson = args.includes('--json');
  const figures: Figure[] = [];
  const add = (more: Figure[]) => {
    figures.push(...more);
    if (!asJson) for (const figure of more) console.log(line(figure));
  };
  const world = await servePage('test/bench/index.html');
  const visit = async <T>(
    work: (page: Awaited<ReturnType<typeof openPage>>['page']) => Promise<T>,
  ): Promise<T> => {
    const { browser, page } = await openPage(`${world.url}test/bench/index.html`);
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
  process.exit(figures.every(({ value, bound }) => value <= bound) ? 0 : 1);
}

async function openPage(url: string) {
  const browser = await openBrowser('--js-flags=--expose-gc', '--enable-precise-memory-info');
  const page = await browser.newPage();
  page.on('pageerror', (error) => console.error(error.stack));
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
