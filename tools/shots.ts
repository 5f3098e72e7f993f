import { writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { loadImage } from '@napi-rs/canvas';
import { picture } from '#content/art/canvas';
import { startText } from '#server/startAs';
import { experienced } from '#test/experienced';
import { readArguments, type Sitting, STUDIO_OPTIONS, Studio } from './Studio.ts';

const USAGE = `npm run shots [words] [-- options]   all frames, tabs, popups and bars, and sheets that show them side by side
  [words]           those only whose names hold one of the words, and what opens from them
  --out=FOLDER      .cache/shots otherwise${STUDIO_OPTIONS}`;

const BARS = 'bars';
const ON_A_SHEET = 8;
const COLUMNS = 4;
const GAP = 8;
const CAPTION = 24;

export async function main(...args: string[]): Promise<void> {
  const { options, words } = readArguments(args);
  if (options.has('help')) return console.log(USAGE);
  const studio = await Studio.open(new Map([['as', startText(experienced)], ...options]));
  const fileOf = (name: string) => join(options.get('out') || '.cache/shots', `${name}.png`);
  const taken = new Set<string>();
  const faulty = new Set<string>();

  async function take(sitting: Sitting, name: string): Promise<void> {
    taken.add(name);
    await sitting.picture(fileOf(name));
    for (const line of sitting.log.splice(0)) {
      console.log(`${name}: ${line}`);
      faulty.add(name);
    }
  }

  /** A frame, and the popups that a tap on one of its parts opens: there they have something to show. */
  async function takeFrame(name: string): Promise<void> {
    const sitting = await studio.show(name === BARS ? { entries: true } : { name });
    await take(sitting, name);
    const nextPopup = () => sitting.page.evaluate((known) => window.nextPopup(known), [...taken]);
    for (let popup = await nextPopup(); popup; popup = await nextPopup()) await take(sitting, popup);
    await sitting.end();
  }

  async function takePopup(name: string): Promise<void> {
    if (taken.has(name)) return;
    const sitting = await studio.show({ name });
    await take(sitting, name);
    await sitting.end();
  }

  const { frames, popups } = await studio.names();
  const isWanted = (name: string) =>
    !words.length || words.some((word) => name.toLowerCase().includes(word.toLowerCase()));
  await sideBySide([BARS, ...frames].filter(isWanted), takeFrame);
  await sideBySide(popups.filter(isWanted), takePopup);
  await studio.close();

  const names = [...taken].sort();
  for (let i = 0; i < names.length; i += ON_A_SHEET) {
    const shown = names.slice(i, i + ON_A_SHEET);
    const file = fileOf(`sheet-${i / ON_A_SHEET + 1}`);
    await writeSheet(file, shown, fileOf);
    console.log(`${file}: ${shown.join(', ')}`);
  }
  console.log(faulty.size ? `These logged errors: ${[...faulty].join(', ')}` : 'None logged an error.');
  process.exit(faulty.size ? 1 : 0);
}

async function sideBySide(names: readonly string[], work: (name: string) => Promise<void>): Promise<void> {
  const waiting = [...names];
  async function next(): Promise<void> {
    for (let name = waiting.shift(); name; name = waiting.shift()) await work(name);
  }
  await Promise.all(Array.from({ length: Math.min(4, availableParallelism()) }, next));
}

async function writeSheet(
  file: string,
  names: readonly string[],
  fileOf: (name: string) => string,
): Promise<void> {
  const images = await Promise.all(names.map((name) => loadImage(fileOf(name))));
  const [width, height] = [images[0].width + GAP, images[0].height + CAPTION + GAP];
  const sheet = picture(width * COLUMNS, height * Math.ceil(names.length / COLUMNS), (pen) => {
    pen.fillStyle = '#4a6a78';
    pen.fillRect(0, 0, pen.canvas.width, pen.canvas.height);
    pen.fillStyle = '#ffffff';
    pen.font = '18px sans-serif';
    for (const [i, image] of images.entries()) {
      const [x, y] = [(i % COLUMNS) * width, Math.floor(i / COLUMNS) * height];
      pen.fillText(names[i], x + 4, y + CAPTION - 7);
      pen.drawImage(image, x, y + CAPTION);
    }
  });
  await writeFile(file, await sheet.encode('png'));
}
