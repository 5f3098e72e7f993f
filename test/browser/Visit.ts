import { mkdirSync } from 'node:fs';
import type { Browser, Page } from 'playwright-core';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { Clock } from '#engine/clock/Clock';
import { folderHandler } from '#server/files';
import { type RunningWorld, type StartOptions, startWorld } from '#server/World';

export type Play = (visit: Visit) => Promise<void>;

const PATIENCE = 30_000;
const NOON = DAY_SECONDS / 2;
const PICTURES = '.cache/shots';

/** A person at the game, in a browser and a world of their own. */
export class Visit {
  world!: RunningWorld;
  page!: Page;
  /** Faults that this play means to see, as parts of what is logged. */
  readonly expected: RegExp[] = [];
  private readonly faults: string[] = [];
  /** The world's time. */
  private readonly time = new Clock();
  /** How many times as fast it passes; 0 while it passes by itself. */
  private pace = 0;

  constructor(
    private readonly browser: Browser,
    private readonly client: string,
    private readonly name: string,
  ) {
    // No play sees a new day begin.
    this.time.setDate(1000 * (dayStart(Date.now() / 1000) + NOON));
  }

  /** Opens the start page; `query` is added to its address. */
  async arrive(query = '', options: StartOptions = {}): Promise<void> {
    this.time.manual = false;
    this.pace = 0;
    this.world ??= await startWorld({
      port: 0,
      serveClient: folderHandler(this.client),
      clock: this.time,
      ...options,
    });
    this.page ??= await this.openPage();
    await this.page.goto(this.world.url + query);
  }

  /** From now on time passes so many times as fast, for the game as for its world, until the page is opened anew. */
  async hurry(times: number): Promise<void> {
    this.time.manual = true;
    this.pace = times;
    await this.page.evaluate((pace) => window.eyes.hurry(pace), times);
  }

  /** Waits until a part can be reached, and taps it as a finger would. */
  async tap(part: string): Promise<void> {
    const place = await this.until((path) => window.eyes?.middleOf(path), part);
    await this.page.mouse.click(place.x, place.y);
  }

  /** Waits for a part that shows a text, or one that matches. */
  async read(part: string, text: RegExp = /./): Promise<string> {
    const ask = { part, source: text.source };
    return this.until(({ part, source }) => {
      const found = window.eyes?.textOf(part);
      return found !== undefined && new RegExp(source).test(found) ? { found } : undefined;
    }, ask).then(({ found }) => found);
  }

  /** Whether a part can be seen now. */
  sees(part: string): Promise<boolean> {
    return this.page.evaluate((path) => window.eyes.textOf(path) !== undefined, part);
  }

  /** Waits until a part can't be seen any more. */
  async gone(part: string): Promise<void> {
    await this.until((path) => window.eyes && window.eyes.textOf(path) === undefined, part);
  }

  async type(part: string, text: string): Promise<void> {
    await this.tap(part);
    await this.page.keyboard.press('ControlOrMeta+A');
    await this.page.keyboard.type(text);
    await this.page.keyboard.press('Escape');
  }

  /** A page in a hurry finds no time for it, so that time stands still meanwhile. */
  async picture(moment: string): Promise<string> {
    mkdirSync(PICTURES, { recursive: true });
    const path = `${PICTURES}/${this.name}-${moment}.png`;
    const { pace } = this;
    try {
      if (pace) await this.hurry(0);
      await this.page?.screenshot({ path });
      if (pace) await this.hurry(pace);
    } catch (error) {
      console.log(`No picture of ${path}: ${error}`);
    }
    return path;
  }

  /** What the game has logged as going wrong, but for what this play means to see. */
  get unexpected(): string[] {
    return this.faults.filter((fault) => !this.expected.some((known) => known.test(fault)));
  }

  async leave(): Promise<void> {
    await this.page?.close();
    await this.world?.close();
  }

  private async openPage(): Promise<Page> {
    const page = await this.browser.newPage({ viewport: { width: 496, height: 880 } });
    await page.exposeFunction('passTime', (ms: number) => {
      if (this.time.manual) this.time.advance(ms);
    });
    page.on('pageerror', (error) => this.faults.push(error.stack ?? error.message));
    page.on('console', (message) => {
      if (['error', 'warning'].includes(message.type())) this.faults.push(message.text());
    });
    return page;
  }

  private async until<Ask, Answer>(look: (ask: Ask) => Answer | undefined, ask: Ask): Promise<Answer> {
    try {
      const handle = await this.page.waitForFunction(look as never, ask, { timeout: PATIENCE, polling: 50 });
      return (await handle.jsonValue()) as Answer;
    } catch (error) {
      throw new Error(`Waited in vain for ${JSON.stringify(ask)}`, { cause: error });
    }
  }
}
