import { sendOnce } from '#core/net/sendOnce';
import { later, type Owner } from '#core/time/later';
import { ArrayCollection, Events, type List, type Scroller } from '#engine';
import type { BaseUI } from './BaseUI.ts';

export interface Pages<Item> {
  /** What has come so far. */
  items: () => readonly Item[];
  /** How many there are in all, as far as the server has told. */
  total: () => number;
  /** Asks for a page, the first one 1. */
  ask: (page: number, size: number) => void;
  /** Raised when a page has come, or an item has changed. */
  events: string | readonly string[];
  size?: number;
  /** Asks for the next page whenever the player scrolls at the end, and not only once. */
  repeats?: boolean;
  /** Asks for the first page anew: every few seconds while it is in sight, for lists to which others add. */
  again?: () => void;
}

/** Adds a page of people to those that came before, nobody twice. The first page begins anew. */
export function addPage<Item extends { uid?: number | string }>(
  items: Item[],
  page: number,
  added: readonly Item[],
): void {
  if (page <= 1) items.length = 0;
  const known = new Set(items.map(({ uid }) => String(uid)));
  items.push(...added.filter(({ uid }) => !known.has(String(uid))));
}

/** Asks anew for a list to which others add, every few seconds. Whoever has scrolled on isn't thrown back. */
export function lookAgain(view: Owner, scroller: Scroller, ask: () => void): void {
  later(view, LOOKS, () => {
    const { scrollH, scrollV, stage } = scroller;
    if (stage && !scrollH && !scrollV) ask();
    lookAgain(view, scroller, ask);
  });
}

const PAGE = 20;
/** Milliseconds after which new rows have their places. */
const SETTLE = 50;
/** Milliseconds between two looks at a list that others change. */
const LOOKS = 15_000;

/**
 * A long list that comes page by page: whoever reaches its end, down or across, gets the next one. Rows and layout are
 * the skin's; the first page is the screen's to ask for.
 *
 *     <Scroller id="friendScroller" fill><List itemRenderer="FriendListItem" /></Scroller>
 *     new PagedList(this, this.friendScroller, { items: …, total: …, ask: …, events: GEvent.FRIEND_LIST_UPDATE });
 */
export class PagedList<Item> {
  private readonly rows = new ArrayCollection<Item>();
  private readonly size: number;

  constructor(
    private readonly view: BaseUI,
    private readonly scroller: Scroller,
    private readonly pages: Pages<Item>,
  ) {
    this.size = pages.size ?? PAGE;
    (scroller.viewport as List).dataProvider = this.rows;
    scroller.addEventListener(Events.CHANGE, this.scrolled, this);
    view.listen(pages.events, () => this.update());
    this.update();
    if (pages.again) lookAgain(view, scroller, pages.again);
  }

  /** Shows what is there now. The player stays where he was. */
  update(): void {
    const { length } = this.rows;
    this.rows.replaceAll(this.pages.items());
    // Where the rows don't fill the window, nobody can scroll to their end.
    if (this.rows.length > length) later(this.view, SETTLE, () => this.isShort && this.askForMore());
  }

  private get isShort(): boolean {
    const { maxScrollH, maxScrollV, stage } = this.scroller;
    return !!stage && !maxScrollH && !maxScrollV;
  }

  private scrolled(): void {
    const { scrollH, scrollV, maxScrollH, maxScrollV } = this.scroller;
    const isEnd = maxScrollV > 0 ? scrollV >= maxScrollV : scrollH >= maxScrollH;
    if (isEnd && !this.isShort) this.askForMore();
  }

  private askForMore(): void {
    const { total, ask, events, repeats } = this.pages;
    const { length } = this.rows;
    if (length >= total()) return;
    const next = () => ask(Math.floor(length / this.size) + 1, this.size);
    if (repeats) next();
    else sendOnce(this, next, events);
  }

  /** For `sendOnce`, which waits for this list alone. */
  get disposed(): boolean {
    return this.view.disposed;
  }
}
