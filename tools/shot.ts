import { mkdirSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { openBrowser, servePage } from './page.ts';

const USAGE = `npm run shot <screen> [-- options]   a picture of one screen, tab or popup against the sample world
  <screen>          an id of UIConst, a tab's id, the name of any class with a skin, or a map as map7001
  --as=day:30,vip:5 the role starts further on
  --data='[1,"a"]'  what the screen is opened with; for a row its data
  --entries         some buttons more in the bars at the top
  --tap=claimBtn,…  parts to tap one after the other, by their names
  --wait=500        milliseconds before the picture
  --size=496x880    the window
  --out=FILE        .cache/shots/<screen>.png otherwise`;

export async function main(...args: string[]): Promise<void> {
  const options = new Map(args.filter((arg) => arg.startsWith('--')).map((arg) => splitOption(arg)));
  const name = args.find((arg) => !arg.startsWith('--'));
  if (!name) throw new Error(USAGE);

  const world = await servePage('test/shot/index.html');
  const player = world.game.createRole(1, 'Wandering Cloud', 1, options.get('as') || 'day:1');
  const query = new URLSearchParams({
    key: world.game.players.issueKey(player),
    show: name,
    data: options.get('data') ?? '[]',
    ...(options.has('entries') && { entries: '' }),
  });

  const browser = await openBrowser();
  const [width, height] = (options.get('size') ?? '496x880').split('x').map(Number);
  const page = await browser.newPage({ viewport: { width, height } });
  let faults = 0;
  const failed = new Promise<void>((done) => page.once('pageerror', () => done()));
  page.on('console', (message) => {
    if (['error', 'warning'].includes(message.type())) console.log(`  ${message.type()}: ${message.text()}`);
  });
  page.on('pageerror', (error) => {
    faults++;
    console.log(`  error: ${error.stack}`);
  });
  await page.goto(`${world.url}test/shot/index.html?${query}`);
  const shown = page.waitForFunction(() => window.shown, undefined, { timeout: 30_000 });
  await Promise.race([shown, failed]).catch(() => faults++);
  const wait = Number(options.get('wait') ?? 500);
  for (const part of (options.get('tap') ?? '').split(',').filter(Boolean)) {
    await page.waitForTimeout(300);
    await page.evaluate((path) => {
      const target = window.find(path);
      if (!target) throw new Error(`No part is called ${path}`);
      window.stage.tap(target);
    }, part);
  }
  await page.waitForTimeout(wait);
  const file = resolve(options.get('out') ?? `.cache/shots/${name}.png`);
  mkdirSync(dirname(file), { recursive: true });
  await page.screenshot({ path: file });
  console.log(file);
  await browser.close();
  await world.close();
  process.exit(faults ? 1 : 0);
}

function splitOption(arg: string): [name: string, value: string] {
  const [, name, value = ''] = /^--([^=]+)=?(.*)$/s.exec(arg) ?? [];
  return [name, value];
}
