import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import type { Page } from 'playwright-core';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { RunningWorld } from '#server/World';
import { experienced } from '#test/experienced';
import { openBrowser, servePage } from './page.ts';

export const STUDIO_OPTIONS = `
  --as=chapter:1    whose screen it is; otherwise a player who is far on
  --language=de_de  its texts
  --channel=KEY     the outside platform that it runs on, by a key of src/core/tables/ChannelType.ts
  --wait=1000       milliseconds of the game before the picture
  --size=496x880    the window
  --density=2       its pixels for each point`;

const PATIENCE = 60_000;
/** So many steps without a load, and all is there. */
const QUIET = 4;

export type Options = ReadonlyMap<string, string>;

/** `--as=day:30 BagFrame` as options by name, and the other words. */
export function readArguments(args: readonly string[]): { options: Options; words: string[] } {
  const options = new Map<string, string>();
  for (const arg of args) {
    const [, name, value = ''] = /^--([^=]+)=?(.*)$/s.exec(arg) ?? [];
    if (name) options.set(name, value);
  }
  return { options, words: args.filter((arg) => !arg.startsWith('--')) };
}

export interface Shot {
  /** A screen, as `npm run shot` names it; else the map with its bars. */
  name?: string;
  /** What it is opened with, as JSON. */
  data?: string;
  /** More buttons in the bars at the top. */
  entries?: boolean;
  /** Code that opens it, in which `App` is the game and `await load('Alert')` any of its classes. */
  run?: string;
  /** Parts to tap one after the other. */
  taps?: string[];
}

/**
 * Shows screens against the sample world, each with a role of its own. It has a browser of its own, too: the pages of
 * one browser draw in turns.
 */
export class Studio {
  private constructor(
    private readonly options: Options,
    private readonly world: RunningWorld,
  ) {}

  static async open(options: Options): Promise<Studio> {
    const world = await servePage('test/shot/index.html');
    // An event that is over has nothing to show.
    const { calendar, clock } = world.game;
    calendar.openDays(clock.second() - (Number(experienced.day) - 1) * DAY_SECONDS);
    return new Studio(options, world);
  }

  async show({ name = '', data = '[]', entries, run, taps = [] }: Shot): Promise<Sitting> {
    const { game, url } = this.world;
    const player = game.createRole(1, 'Wandering Cloud', 1, this.options.get('as') || experienced);
    player.record.language = this.options.get('language');
    const query = new URLSearchParams({
      key: game.players.issueKey(player),
      show: name,
      data,
      language: this.options.get('language') || 'en_us',
      channel: this.options.get('channel') ?? '',
      ...(entries && { entries: '' }),
    });
    const [width, height] = (this.options.get('size') ?? '496x880').split('x').map(Number);
    const browser = await openBrowser();
    const deviceScaleFactor = Number(this.options.get('density') ?? 1);
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor });
    const sitting = new Sitting(page, Number(this.options.get('wait') ?? 1000));
    try {
      await sitting.begin(`${url}test/shot/index.html?${query}`);
      if (run) await page.evaluate(`(async () => { ${run} })()`);
      for (const part of taps) {
        await sitting.pass(300);
        await page.evaluate((path) => {
          const found = window.find(path);
          if (!found) throw new Error(`No part is called ${path}`);
          window.stage.tap(found);
        }, part);
      }
    } catch (error) {
      await sitting.end();
      throw error;
    }
    return sitting;
  }

  close(): Promise<void> {
    return this.world.close();
  }
}

/** One page, and what went wrong in it. */
export class Sitting {
  readonly log: string[] = [];
  /** False after an error that nobody caught. */
  good = true;
  /** Files that are on their way. */
  private loads = 0;

  constructor(
    readonly page: Page,
    private readonly wait: number,
  ) {
    page.on('console', (message) => {
      if (['error', 'warning'].includes(message.type())) this.log.push(message.text());
    });
    page.on('pageerror', (error) => this.fail(error.stack ?? error.message));
    page.on('request', () => this.loads++);
    page.on('requestfinished', () => this.loads--);
    page.on('requestfailed', () => this.loads--);
  }

  /** Waits until the screen stands. */
  async begin(address: string): Promise<void> {
    await this.page.goto(address, { timeout: PATIENCE });
    await this.page.waitForFunction(() => window.shown, undefined, { timeout: PATIENCE });
  }

  /** Shows another screen in the same game, where nothing is left of the last one. */
  async next(name: string): Promise<void> {
    await this.page.evaluate(async (next) => {
      await window.clear();
      await window.show(next, []);
    }, name);
  }

  async picture(file: string): Promise<void> {
    await this.pass(this.wait);
    // What has arrived may ask for more.
    for (let quiet = 0; quiet < QUIET; quiet = this.loads > 0 ? 0 : quiet + 1) await this.pass(50);
    const address = await this.page.evaluate(() => window.picture());
    mkdirSync(dirname(resolve(file)), { recursive: true });
    writeFileSync(file, Buffer.from(address.slice(address.indexOf(',') + 1), 'base64'));
  }

  /** Time stands still but for this. */
  pass(milliseconds: number): Promise<void> {
    return this.page.evaluate((ms) => window.pass(ms), milliseconds);
  }

  async end(): Promise<void> {
    await this.page.context().browser()?.close();
  }

  private fail(line: string): void {
    this.good = false;
    this.log.push(line);
  }
}
