import { mkdirSync } from 'node:fs';
import type { Browser, Page } from 'playwright-core';
import { folderHandler } from '#server/files';
import { type RunningWorld, type StartOptions, startWorld } from '#server/World';

export type Play = (visit: Visit) => Promise<void>;

const PATIENCE = 30_000;
const PICTURES = '.cache/shots';

/** A person at the game, in a browser and a world of their own. */
export class Visit {
  world!: RunningWorld;
  page!: Page;
  /** Faults that this play means to see, as parts of what is logged. */
  readonly expected: RegExp[] = [];
  private readonly faults: string[] = [];

  constructor(
    private readonly browser: Browser,
    private readonly client: string,
    private readonly name: string,
  ) {}

  /** Opens the start page; `query` is added to its address. */
  async arrive(query = '', options: StartOptions = {}): Promise<void> {
    this.world ??= await startWorld({ port: 0, serveClient: folderHandler(this.client), ...options });
    this.page ??= await this.openPage();
    await this.page.goto(this.world.url + query);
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

  async type(part: string, text: string): Promise<void> {
    await this.tap(part);
    await this.page.keyboard.press('ControlOrMeta+A');
    await this.page.keyboard.type(text);
    await this.page.keyboard.press('Escape');
  }

  async picture(moment: string): Promise<string> {
    mkdirSync(PICTURES, { recursive: true });
    const path = `${PICTURES}/${this.name}-${moment}.png`;
    await this.page?.screenshot({ path }).catch(() => {});
    return path;
  }

  expectNoFaults(): void {
    const faults = this.faults.filter((fault) => !this.expected.some((known) => known.test(fault)));
    if (faults.length) throw new Error(`The game logged faults:\n${faults.join('\n')}`);
  }

  async leave(): Promise<void> {
    await this.page?.close();
    await this.world?.close();
  }

  private async openPage(): Promise<Page> {
    const page = await this.browser.newPage({ viewport: { width: 496, height: 880 } });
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
