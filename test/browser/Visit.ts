import { deepStrictEqual } from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import type { Browser, Page } from 'playwright-core';
import { DAY_SECONDS, dayStart, weekday } from '#core/time/dayStart';
import { Clock } from '#engine/clock/Clock';
import { stacksOf } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { folderHandler } from '#server/files';
import { type RunningWorld, type StartOptions, startWorld } from '#server/World';
import { busy } from '../busy.ts';
import { until } from './until.ts';

export type Play = (visit: Visit) => Promise<void>;

const PATIENCE = 30_000;
/** Seconds that a fight may take until it comes to something. */
const FIGHT = 120;
/** A finger that stays this long isn't a tap. */
const HOLD = 900;
/** Within so many milliseconds a second tap at the same spot is still the first one's, or nobody has read what lies there now. */
const DOUBLE = 1000;
/** For so long the game remembers the spot of the last tap, and so long it takes to read what has come to lie there. */
const REMEMBERED = 7000;
const READ = 350;
const BESIDE = 12;
const NOON = DAY_SECONDS / 2;
const FRIDAY = 5;
const PICTURES = '.cache/shots';
/** Ways into features, which may wait behind the handle of their grid. */
const ENTRY = /^buttons\.allBtns\.|^firstChargeBtn$/;
const HANDLE = 'columnGroup.parent.swithBtn';
const SLIDE = 500;

/** A person at the game, in a browser and a world of their own. */
export class Visit {
  world!: RunningWorld;
  page!: Page;
  /** Faults that this play means to see, as parts of what is logged. */
  readonly expected: RegExp[] = [];
  private readonly faults: string[] = [];
  private readonly friends: Visit[] = [];
  private options: StartOptions = {};
  /** The world's time. */
  private readonly time = new Clock();
  /** How many times as fast it passes; 0 while it passes by itself. */
  private pace = 0;
  private lastTap = { x: 0, y: 0, at: 0 };

  constructor(
    private readonly browser: Browser,
    private readonly client: string,
    private readonly name: string,
    /** The game's files, where they aren't those that players get. */
    private readonly files: Pick<StartOptions, 'resourceFile'> = {},
  ) {
    // No play sees a new day begin, nor what is announced on some days of the week only: for all it is the last Friday.
    const now = Date.now() / 1000;
    const since = (weekday(now) - FRIDAY + 7) % 7;
    this.time.setDate(1000 * (dayStart(now) - since * DAY_SECONDS + NOON));
  }

  /** Opens the start page; `query` is added to its address. */
  async arrive(query = '', options: StartOptions = {}): Promise<void> {
    this.time.manual = false;
    this.pace = 0;
    this.options = {
      port: 0,
      serveClient: folderHandler(this.client),
      clock: this.time,
      ...this.files,
      ...options,
    };
    this.world ??= await startWorld(this.options);
    this.page ??= await this.openPage();
    const go = () => this.page.goto(this.world.url + query);
    // A page that loads itself anew in this moment breaks it off.
    await go().catch(go);
  }

  /** The server falls, and begins anew after so many milliseconds with what it has written to its `dataFile`. */
  async restartServer(after = 0): Promise<void> {
    const { port } = this.world;
    await this.world.close();
    await this.page.waitForTimeout(after);
    this.world = await startWorld({ ...this.options, port });
  }

  /** Somebody else, who comes to the same world with a page of his own. For both time passes by itself. */
  friend(name: string): Visit {
    const friend = new Visit(this.browser, this.client, `${this.name}-${name}`, this.files);
    friend.world = this.world;
    this.friends.push(friend);
    return friend;
  }

  /** From now on time passes so many times as fast, for the game as for its world, until the page is opened anew. */
  async hurry(times: number): Promise<void> {
    this.time.manual = true;
    this.pace = times;
    await this.page.evaluate((pace) => window.eyes.hurry(pace), times);
  }

  /** Waits until a part can be reached, and taps it as a finger would. */
  async tap(part: string): Promise<void> {
    const place = ENTRY.test(part)
      ? await this.findEntry(part)
      : await this.until((path) => window.eyes?.middleOf(path), part);
    const { x, y, at } = this.lastTap;
    const passed = Date.now() - at;
    const isThere = Math.hypot(place.x - x, place.y - y) < BESIDE;
    // It may have come to lie there just now.
    if (isThere && passed < REMEMBERED) await this.page.waitForTimeout(Math.max(DOUBLE - passed, READ));
    this.lastTap = { ...place, at: Date.now() };
    await this.page.mouse.click(place.x, place.y);
  }

  /** Accepts the notice of the first visit. Its button may still move while the words find their places. */
  async agree(): Promise<void> {
    await this.tap('agreeBtn');
    for (let tries = 0; tries < 20 && (await this.sees('agreeBtn')); tries++) {
      await this.page.waitForTimeout(500);
      if (await this.reaches('agreeBtn')) await this.tap('agreeBtn');
    }
  }

  /** Brings back the grid around the map, where a way into a feature waits in it. Unused it soon goes away again. */
  private async findEntry(entry: string): Promise<{ x: number; y: number }> {
    for (let tries = 0; tries < 10; tries++) {
      const { place } = await this.until(
        ({ entry, handle }) => {
          const { eyes } = window;
          if (!eyes) return undefined;
          const place = eyes.middleOf(entry);
          const isFolded = !eyes.reaches(entry) && eyes.reaches(handle) && !eyes.isSelected(handle);
          return place || isFolded ? { place } : undefined;
        },
        { entry, handle: HANDLE },
      );
      if (place) return place;
      await this.tap(HANDLE);
      // It begins to slide a moment later.
      await this.page.waitForTimeout(SLIDE);
    }
    throw new Error(`${entry} is nowhere around the map`);
  }

  /** Taps a button until the server has done what it asks. One that still waits for its last answer takes no tap. */
  async press(button: string, isDone: () => boolean): Promise<void> {
    for (let taps = 0; taps < 10; taps++) {
      await this.tap(button);
      const hasWorked = await until(isDone, button, 2).then(
        () => true,
        () => false,
      );
      if (hasWorked) return;
    }
    throw new Error(`${button} has no effect`);
  }

  /** Opens a tab. When their row is longer than its frame is wide, it is pulled along until the tab can be reached. */
  async openTab(tab: string): Promise<void> {
    const isOpen = () => this.page.evaluate((path) => window.eyes.isSelected(path), tab);
    await this.read('tabScroller', /^/);
    for (let pulls = 0; pulls < 20; pulls++) {
      // A row that still moves takes a tap for the finger that stops it.
      for (let looks = 0; looks < 5 && !(await isOpen()); looks++) {
        if (await this.reaches(tab)) await this.tap(tab);
        await this.page.waitForTimeout(80);
      }
      if (await isOpen()) return;
      // It may as well lie before those on show.
      await this.pull('tabScroller', { x: pulls % 10 < 5 ? -280 : 280 });
    }
    throw new Error(`${tab} can't be reached`);
  }

  /**
   * Turns the own card after a victory, and looks at those of the others until they go. A second tap would close them at once,
   * but so does the first one of whoever is slow: his card has turned by itself.
   */
  async turnCard(): Promise<void> {
    await this.tap('openBtn');
    await this.gone('openBtn');
  }

  /** Leaves a fight by its result. What is offered below that has a button of the same name. */
  async leaveResult(): Promise<void> {
    await this.read('titleLab', /Victory|is over/);
    await this.tap('confirmBtn');
  }

  /** Keeps a finger on a part for a moment. */
  async hold(part: string): Promise<void> {
    const place = await this.until((path) => window.eyes?.middleOf(path), part);
    await this.page.mouse.move(place.x, place.y);
    await this.page.mouse.down();
    await this.page.waitForTimeout(HOLD);
    await this.page.mouse.up();
  }

  /** Pulls a row or list to the left, or by so many pixels. */
  async pull(part: string, by: { x?: number; y?: number } = { x: -280 }): Promise<void> {
    const row = await this.until((path) => window.eyes?.middleOf(path), part);
    const { mouse } = this.page;
    const [x, y] = [(by.x ?? 0) / 2, (by.y ?? 0) / 2];
    await mouse.move(row.x - x, row.y - y);
    await mouse.down();
    await mouse.move(row.x + x, row.y + y, { steps: 8 });
    // A finger that rests before it lets go gives no swing.
    await this.page.waitForTimeout(150);
    await mouse.up();
    await this.page.waitForTimeout(150);
  }

  /** Waits for a part that shows a text, or one that matches. */
  async read(part: string, text: RegExp = /./): Promise<string> {
    const ask = { part, source: text.source };
    return this.until(({ part, source }) => {
      const found = window.eyes?.textOf(part);
      return found !== undefined && new RegExp(source).test(found) ? { found } : undefined;
    }, ask).then(({ found }) => found);
  }

  /** Waits until the player's figure on the map wears a model. */
  async wears(part: string, model: string): Promise<void> {
    await this.until(({ part, model }) => window.eyes?.wornOnMap(part) === model || undefined, {
      part,
      model,
    });
  }

  /** Hurries until an effect is on show, and stays at that moment. */
  async hurryTo(effect: string, times: number): Promise<void> {
    await this.page.evaluate((effect) => window.eyes.lookOutFor(effect), effect);
    await this.hurry(times);
    await until(() => this.page.evaluate(() => window.eyes.hasCome()), effect, FIGHT);
    await this.hurry(0);
  }

  /** What the client believes that the player owns and has done. Time stands still from now on, so that it stays true. */
  async books() {
    await this.hurry(0);
    return this.page.evaluate(() => window.eyes.books());
  }

  /** Checks that the client knows the power and the goods that the server has written down. Time stands still from now on. */
  async checkBooks(): Promise<void> {
    const { power, goods } = await this.books();
    const [player] = this.world.game.players.online();
    const written = stacksOf(player)
      .map(({ id, tid, count, btype }) => ({ id, tid, count, btype }))
      .sort((a, b) => a.id - b.id);
    deepStrictEqual({ power, goods }, { power: attributesOf(player).cap, goods: written });
  }

  /** Whether a part can be seen now. */
  sees(part: string): Promise<boolean> {
    return this.page.evaluate((path) => window.eyes.textOf(path) !== undefined, part);
  }

  /** Whether a finger finds a part now. */
  reaches(part: string): Promise<boolean> {
    return this.page.evaluate((path) => window.eyes.reaches(path), part);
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
    if (moment === 'failed') for (const friend of this.friends) await friend.picture(moment);
    const { pace } = this;
    try {
      if (pace) await this.hurry(0);
      else await this.page?.evaluate(() => window.eyes?.show());
      await this.page?.screenshot({ path }).finally(() => pace && this.hurry(pace));
    } catch (error) {
      console.log(`No picture of ${path}: ${error}`);
    }
    return path;
  }

  /** What the game has logged as going wrong, but for what this play means to see. */
  get unexpected(): string[] {
    const own = this.faults.filter((fault) => !this.expected.some((known) => known.test(fault)));
    return [...own, ...this.friends.flatMap((friend) => friend.unexpected)];
  }

  async leave(): Promise<void> {
    for (const friend of this.friends) await friend.page?.close();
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
      const handle = await this.page.waitForFunction(look as never, ask, {
        timeout: PATIENCE * busy(),
        polling: 50,
      });
      return (await handle.jsonValue()) as Answer;
    } catch (error) {
      throw new Error(`Waited in vain for ${JSON.stringify(ask)}`, { cause: error });
    }
  }
}
