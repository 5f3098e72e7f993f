/*
 * Photographs many screens and joins the pictures into sheets. One game is asked for the names of
 * all frames and popups, which are narrowed by words, by --all or by what git reports as changed.
 * Several games then work through the frames, and after them through the popups not yet taken. The
 * sets taken and faulty are shared by all games: the first prevents repeats and names the pictures
 * for the sheets, the second decides the exit code.
 */
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { loadImage } from '@napi-rs/canvas';
import { picture } from '#content/art/canvas';
import { readArguments, type Sitting, STUDIO_OPTIONS, Studio } from './Studio.ts';

const USAGE = `npm run shots [words] [-- options]   pictures of frames, tabs, popups and bars, and sheets that show them side by side:
                    those whose folders have changed since the last commit
  [words]           instead those whose names hold one of the words, and what opens from them;
                    a word with a slash names folders: features/forge
  --all             instead all of them
  --out=FOLDER      .cache/shots otherwise${STUDIO_OPTIONS}`;

const BARS = 'bars';
const ON_A_SHEET = 8;
const COLUMNS = 4;
const GAP = 8;
const SIDE_BY_SIDE = 4;
/** It takes a game as long to start as to show so many screens. */
const WORTH_A_GAME = 6;
const CAPTION = 24;

export async function main(...args: string[]): Promise<void> {
  const { options, words } = readArguments(args);
  if (options.has('help')) return console.log(USAGE);
  const studio = await Studio.open(options);
  const fileOf = (name: string) => join(options.get('out') || '.cache/shots', `${name}.png`);
  const taken = new Set<string>();
  const faulty = new Set<string>();

  // The name is noted before the picture is made, so a popup whose picture fails is not tried
  // again. Emptying the log with splice keeps these lines from being blamed on the next screen of
  // the same sitting.
  async function take(sitting: Sitting, name: string): Promise<void> {
    taken.add(name);
    await sitting.picture(fileOf(name));
    for (const line of sitting.log.splice(0)) {
      console.log(`${name}: ${line}`);
      faulty.add(name);
    }
  }

  /** A frame, and the popups that a tap on one of its parts opens: there they have something to show. */
  async function takeFrame(sitting: Sitting, name: string): Promise<void> {
    await take(sitting, name);
    // The page is told what is taken already. As take adds each popup to that set, the list grows
    // with every round and the loop ends when nothing new is offered.
    const nextPopup = () => sitting.page.evaluate((known) => window.nextPopup(known), [...taken]);
    for (let popup = await nextPopup(); popup; popup = await nextPopup()) await take(sitting, popup);
  }

  async function takePopup(sitting: Sitting, name: string): Promise<void> {
    if (!taken.has(name)) await take(sitting, name);
  }

  /** Several games show the screens in turn. One that an error has hurt makes room for a new one. */
  async function sideBySide(
    names: readonly string[],
    work: (sitting: Sitting, name: string) => Promise<void>,
  ): Promise<void> {
    // A copy that all games take from. Nothing is awaited between the test and the shift, so no
    // two games get the same name.
    const waiting = [...names];
    // Seven names make two games, six make one, and none make none.
    const games = Math.ceil(names.length / WORTH_A_GAME);
    async function next(): Promise<void> {
      let sitting = idle.pop();
      for (let name = waiting.shift(); name; name = waiting.shift()) {
        try {
          if (sitting) await sitting.next(name);
          else sitting = await studio.show({ name });
          await work(sitting, name);
        } catch (error) {
          console.log(`${name}: ${error instanceof Error ? error.message : error}`);
          faulty.add(name);
          // After an error the sitting is given up, and the next name starts a fresh game. The
          // failed name is not tried again.
          await sitting?.end();
          sitting = undefined;
        }
        if (sitting && !sitting.good) {
          await sitting.end();
          sitting = undefined;
        }
      }
      // A game still good is kept for the next call, so the popups can use those that showed the
      // frames.
      if (sitting) idle.push(sitting);
    }
    await Promise.all(Array.from({ length: Math.min(SIDE_BY_SIDE, availableParallelism(), games) }, next));
  }

  // This game is started to ask for the names, then waits in idle for the first worker.
  const idle = [await studio.show({})];
  const { frames, popups } = await idle[0].page.evaluate(() => window.names());
  const isWanted = wanted(words, options.has('all'));
  const namesOf = (listed: typeof frames) => listed.filter(isWanted).map(({ name }) => name);
  if (isWanted({ name: BARS, folder: 'src/hud/' })) {
    // The bars get a game of their own, since the extra entries are set when a sitting is opened.
    const sitting = await studio.show({ entries: true });
    await takeFrame(sitting, BARS);
    await sitting.end();
  }
  await sideBySide(namesOf(frames), takeFrame);
  // Popups come second, because one that a frame has opened is already in taken and is skipped
  // here.
  await sideBySide(namesOf(popups), takePopup);
  await Promise.all(idle.map((sitting) => sitting.end()));
  await studio.close();

  // A page that crashed has left no picture.
  const names = [...taken].filter((name) => existsSync(fileOf(name))).sort();
  // Seventeen pictures make three sheets, of eight, eight and one.
  for (let i = 0; i < names.length; i += ON_A_SHEET) {
    const shown = names.slice(i, i + ON_A_SHEET);
    const file = fileOf(`sheet-${i / ON_A_SHEET + 1}`);
    await writeSheet(file, shown, fileOf);
    console.log(`${file}: ${shown.join(', ')}`);
  }
  console.log(faulty.size ? `These logged errors: ${[...faulty].join(', ')}` : 'None logged an error.');
  process.exit(faulty.size ? 1 : 0);
}

interface Listed {
  name: string;
  folder: string;
}

/**
 * Chooses the test for names once, so git is asked a single time and only when neither --all nor
 * words are given.
 */
function wanted(words: readonly string[], all: boolean): (listed: Listed) => boolean {
  if (all) return () => true;
  if (words.length) {
    return ({ name, folder }) =>
      words.some((word) => (word.includes('/') ? folder : name).toLowerCase().includes(word.toLowerCase()));
  }
  const status = execFileSync('git', ['status', '--porcelain', '-uall'], { encoding: 'utf8' });
  // Each line begins with two status letters and a space, so the path starts at the fourth
  // character.
  const changed = status.split('\n').map((line) => line.slice(3));
  return ({ folder }) => changed.some((file) => file.startsWith(folder));
}

async function writeSheet(
  file: string,
  names: readonly string[],
  fileOf: (name: string) => string,
): Promise<void> {
  const images = await Promise.all(names.map((name) => loadImage(fileOf(name))));
  // The first picture sets the size of all cells, and the others are drawn at their own size.
  const [width, height] = [images[0].width + GAP, images[0].height + CAPTION + GAP];
  const sheet = picture(width * COLUMNS, height * Math.ceil(names.length / COLUMNS), (pen) => {
    pen.fillStyle = '#4a6a78';
    pen.fillRect(0, 0, pen.canvas.width, pen.canvas.height);
    pen.fillStyle = '#ffffff';
    pen.font = '18px sans-serif';
    for (const [i, image] of images.entries()) {
      // Picture 5 goes to the second column of the second row.
      const [x, y] = [(i % COLUMNS) * width, Math.floor(i / COLUMNS) * height];
      pen.fillText(names[i], x + 4, y + CAPTION - 7);
      pen.drawImage(image, x, y + CAPTION);
    }
  });
  await writeFile(file, await sheet.encode('png'));
}
