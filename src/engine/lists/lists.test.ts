/*
 * Checks lists, scrollers and view stacks on a real Stage without a screen. Each test gets a new
 * stage, fills a list with Row objects and drives it by touches, wheel turns and property writes.
 * Rows follow from a layout, so a test runs stage.layoutNow() or advances the clock before it
 * looks at them. Each Row records its redraws and disposes itself on leaving the stage, which lets
 * the tests tell a kept row from a remade one.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { clock, engineLog } from '../clock/index.ts';
import { Shape, Stage } from '../display/index.ts';
import { type EngineEvent, Events } from '../events/index.ts';
import { Group, type Layout, rows, tiles } from '../ui/index.ts';
import { ArrayCollection, type ItemEvent, ItemRenderer, List, Scroller, ViewStack } from './index.ts';

let stage: Stage;
beforeEach(() => {
  stage = new Stage();
});
afterEach(() => stage.dispose());

/** A row of 100 × 40 that ends its life when it leaves the stage, as those of the game do. */
class Row extends ItemRenderer<number> {
  /**
   * Counts across all tests, so a test that reads it sets it to 0 first.
   */
  static made = 0;
  /**
   * One entry for each dataChanged() that got through: the length counts redraws, the last entry
   * is what the row shows now.
   */
  shown: string[] = [];

  constructor() {
    super();
    Row.made++;
    this.width = 100;
    this.height = 40;
    this.addEventListener(Events.REMOVED_FROM_STAGE, this.dispose, this);
  }

  override dataChanged(): void {
    // Item 2 at index 1 gives "1:2", and "1:2*" while it is selected.
    this.shown.push(`${this.itemIndex}:${this.data}${this.selected ? '*' : ''}`);
  }

  get text(): string {
    return this.shown.at(-1) ?? '';
  }
}

const numbers = (count: number) => Array.from({ length: count }, (_, i) => i);

/**
 * Leaves the list off the stage, so that a test can still change it or hand it to a scroller
 * before the first layout.
 */
function fill(items: number[], layout: Layout = rows()): List {
  const list = new List();
  list.itemRenderer = Row;
  list.layout = layout;
  list.dataProvider = new ArrayCollection(items);
  return list;
}

function makeList(items: number[], layout: Layout = rows({ gap: 10 })): List {
  const list = stage.addChild(fill(items, layout));
  stage.layoutNow();
  return list;
}

const texts = (list: List) => list.children.map((row) => (row as Row).text);

describe('a list', () => {
  test('keeps the rows of items that stay when others come and go', () => {
    const list = makeList([5, 6, 7]);
    const collection = list.dataProvider as ArrayCollection<number>;
    const [first, , last] = list.children as Row[];
    list.selectedIndex = 2;
    // The items go from 5, 6, 7 to 5, 7 and then to 1, 5, 7, all before one layout. Item 7 ends at
    // index 2 again, where the selection was.
    collection.removeItemAt(1);
    collection.addItemAt(1, 0);
    stage.layoutNow();
    expect(list.children.map((row) => (row as Row).data)).toEqual([1, 5, 7]);
    expect(list.children.map((row) => row.y)).toEqual([0, 50, 100]);
    expect(list.children.slice(1)).toEqual([first, last]);
    // Item 5 moved from index 0 to 1 and item 7 was selected, yet neither counts as new data:
    // dataChanged() ran just once for each.
    expect([first.shown.length, last.shown.length]).toEqual([1, 1]);
    expect(list.selectedItem).toBe(7);
  });

  test('a refill with its own records redraws the same rows and keeps the selection', () => {
    const list = makeList([1, 2, 3]);
    const collection = list.dataProvider as ArrayCollection<number>;
    const before = [...list.children] as Row[];
    list.selectedIndex = 1;
    const records = collection.source;
    // The array taken from source must survive this call, since the very same one is put back on
    // the next line.
    collection.removeAll();
    collection.replaceAll(records);
    expect(records).toHaveLength(3);
    stage.layoutNow();
    expect(list.children).toEqual(before);
    // One redraw from the first layout and one from the refill: emptying and filling before the
    // same layout costs a single redraw.
    expect(before.map((row) => row.shown.length)).toEqual([2, 2, 2]);
    expect(texts(list)).toEqual(['0:1', '1:2*', '2:3']);
    // With one item left, index 1 no longer exists, so the selection falls to -1 and the surplus
    // rows leave the stage.
    collection.replaceAll([9]);
    stage.layoutNow();
    expect(texts(list)).toEqual(['0:9']);
    expect(list.selectedIndex).toBe(-1);
    expect(before[2].disposed).toBe(true);
  });

  test('makes new rows when it comes back to the stage, and says when the first exist', () => {
    const list = new List();
    const firstRows = vi.fn();
    list.addEventListener(Events.CHILD_ADDED, firstRows);
    list.itemRenderer = Row;
    stage.addChild(list);
    stage.layoutNow();
    expect(firstRows).not.toHaveBeenCalled();
    list.dataProvider = new ArrayCollection([1, 2]);
    stage.layoutNow();
    const old = [...list.children];
    list.removeFromParent();
    // Row disposes itself on leaving, so these objects cannot serve again and the list has to make
    // others on its return.
    expect(old.every((row) => row.disposed)).toBe(true);
    stage.addChild(list);
    stage.layoutNow();
    expect(texts(list)).toEqual(['0:1', '1:2']);
    // Two fills of two rows each give two calls: the event comes once for a fill, not once for a
    // row.
    expect(firstRows).toHaveBeenCalledTimes(2);
  });

  test('one item that fails leaves the others on the screen', () => {
    const warn = vi.fn();
    engineLog.set(warn);
    class Picky extends Row {
      override dataChanged(): void {
        if (this.data === 2) throw new Error('no two');
        super.dataChanged();
      }
    }
    const list = new List();
    list.itemRenderer = Picky;
    list.dataProvider = new ArrayCollection([1, 2, 3]);
    stage.addChild(list);
    stage.layoutNow();
    // Picky throws before anything is recorded, so the middle row still stands in its place with
    // an empty text.
    expect(texts(list)).toEqual(['0:1', '', '2:3']);
    expect(warn).toHaveBeenCalledOnce();
    engineLog.set(console.warn);
  });
});

test('a row that opens its view stack moves the rows below', () => {
  class Fold extends ItemRenderer {
    readonly stack = this.addChild(new ViewStack());

    constructor() {
      super();
      // The stack starts at index 0, so a row is 30 high when closed and 90 when the second shape
      // is chosen.
      for (const height of [30, 90]) this.stack.addChild(new Shape().fillRect(0, 0, 100, height, 0));
    }
  }
  const list = fill([1, 2], rows({ gap: 10 }));
  list.itemRenderer = Fold;
  stage.addChild(list);
  stage.layoutNow();
  expect(list.children[1].y).toBe(40);
  (list.children[0] as Fold).stack.selectedIndex = 1;
  stage.layoutNow();
  // The open row takes 90 plus the gap of 10. The second row, still 30 high, brings the list to
  // 130.
  expect(list.children[1].y).toBe(100);
  expect(list.height).toBe(130);
});

describe("a player's choice", () => {
  function record(list: List): string[] {
    const heard: string[] = [];
    for (const type of [Events.CHANGING, Events.CHANGE, Events.ITEM_TAP]) {
      list.addEventListener(type, (event: EngineEvent) => {
        // The selection is read while the event is being handled: "changing 1 (0)" means that item
        // 1 is asked for while item 0 is still selected.
        heard.push(`${type} ${(event as ItemEvent).itemIndex} (${list.selectedIndex})`);
      });
    }
    return heard;
  }

  test('asks, changes and tells; choosing by code is silent', () => {
    const list = makeList([1, 2, 3]);
    const heard = record(list);
    list.selectedIndex = 0;
    stage.tap(list.children[1]);
    // Nothing is logged for the selectedIndex written above. splice(0) also empties the log, so
    // the next check sees new entries alone.
    expect(heard.splice(0)).toEqual(['changing 1 (0)', 'change 1 (1)', 'itemTap 1 (1)']);
    stage.tap(list.children[1]);
    expect(heard.splice(0)).toEqual(['itemTap 1 (1)']);
    // Preventing CHANGING keeps the old selection, but the tap itself is still reported.
    list.addEventListener(Events.CHANGING, (event) => event.preventDefault());
    stage.tap(list.children[2]);
    expect(heard).toEqual(['changing 2 (1)', 'itemTap 2 (1)']);
    expect((list.children[2] as Row).selected).toBe(false);
  });

  test.each([Events.TOUCH_BEGIN, Events.TOUCH_END, Events.TOUCH_TAP])(
    'a row refuses by stopping %s',
    (type) => {
      const list = makeList([1, 2]);
      const row = list.children[1] as Row;
      const heard = record(list);
      row.addEventListener(type, (event: EngineEvent) => event.stop());
      stage.tap(row);
      expect(heard).toEqual([]);
      // A stopped touch must not leave the row looking pressed, whichever phase was stopped.
      expect(row.getCurrentState()).toBe('up');
      stage.tap(list.children[0]);
      expect(heard).toHaveLength(3);
    },
  );

  test('a tap raised by code on a row counts', () => {
    const list = makeList([1, 2]);
    // No touch begins or ends here, so the choice has to follow from TOUCH_TAP alone.
    list.children[1].dispatch(Events.TOUCH_TAP, undefined, true);
    expect(list.selectedIndex).toBe(1);
  });
});

describe('a scroller', () => {
  function scroll(list: Group, height = 200): Scroller {
    const scroller = new Scroller();
    scroller.width = 100;
    scroller.height = height;
    scroller.viewport = list;
    stage.addChild(scroller);
    stage.layoutNow();
    return scroller;
  }

  // Moves in ten equal steps, 10 ms apart: from 150 to 50 that is 10 pixels a step. With end false
  // the finger stays down.
  function drag(fromY: number, toY: number, end = true): void {
    stage.touch('begin', 50, fromY);
    for (let i = 1; i <= 10; i++) {
      clock.advance(10);
      stage.touch('move', 50, fromY + ((toY - fromY) * i) / 10);
    }
    if (end) stage.touch('end', 50, toY);
  }

  test('a virtual list of 10,000 has rows only in view, and uses them again without taking them away', () => {
    Row.made = 0;
    const scroller = scroll(fill(numbers(10_000), rows({ gap: 10, virtual: true })));
    const list = scroller.viewport as List;
    // Each row takes 40 plus a gap of 10, with no gap after the last: 499,990 in all, though few
    // rows exist.
    expect(list.contentHeight).toBe(10_000 * 50 - 10);
    // Covers a part of a row, a short step, a far jump, a step back and the very end.
    for (const scrollV of [0, 25, 60, 4000, 3990, scroller.maxScrollV]) {
      scroller.scrollV = scrollV;
      stage.layoutNow();
      const seen = list.children as Row[];
      // At 60 the first row in view is 1, and a height of 200 needs rows up to 4 at least.
      const first = Math.floor(scrollV / 50);
      expect(seen.map((row) => row.itemIndex)).toEqual(seen.map((_, i) => seen[0].itemIndex + i));
      expect(seen[0].itemIndex).toBeLessThanOrEqual(first);
      expect(seen.at(-1)!.itemIndex).toBeGreaterThanOrEqual(Math.min(first + 3, 9999));
      for (const row of seen) expect([row.data, row.y]).toEqual([row.itemIndex, row.itemIndex * 50]);
    }
    // About five rows fit in view, so fewer than eight made over six positions means that they are
    // used again.
    expect(Row.made).toBeLessThan(8);
    expect(list.children.some((row) => row.disposed)).toBe(false);
  });

  test('virtual tiles stand where plain ones do', () => {
    const places = [false, true].map((virtual) => {
      const layout = tiles({ columns: 3, columnWidth: 110, rowHeight: 50, rowGap: 5, padding: 4, virtual });
      const list = makeList(numbers(7), layout);
      return list.children.map(({ x, y }) => [x, y]);
    });
    expect(places[1]).toEqual(places[0]);
  });

  test('a drag moves the content, glides on and is no tap; a touch that stops it is none either', () => {
    const list = fill(numbers(100));
    const scroller = scroll(list);
    const tapped = vi.fn();
    list.addEventListener(Events.ITEM_TAP, tapped);
    drag(150, 50);
    const released = scroller.scrollV;
    expect(released).toBeGreaterThan(80);
    // The finger is up, so further movement can only be the glide.
    clock.advance(50);
    expect(scroller.scrollV).toBeGreaterThan(released);
    stage.touch('begin', 50, 100);
    stage.touch('end', 50, 100);
    const stopped = scroller.scrollV;
    clock.advance(500);
    expect(scroller.scrollV).toBe(stopped);
    expect(tapped).not.toHaveBeenCalled();
    // The same touch on content at rest does count as a tap.
    stage.touch('begin', 50, 100);
    stage.touch('end', 50, 100);
    expect(tapped).toHaveBeenCalledOnce();
  });

  test('pulled past its start it comes back, also when the page takes the finger away', () => {
    const scroller = scroll(fill(numbers(100)));
    // Pulling down by 100 from the start, with the finger still on, takes scrollV below zero.
    drag(50, 150, false);
    expect(scroller.scrollV).toBeLessThan(-20);
    stage.touch('cancel', 50, 150);
    clock.advance(1000);
    expect(scroller.scrollV).toBe(0);
  });

  test('stays inside when the content shrinks, but keeps a position written before the content came', () => {
    const list = fill([]);
    const scroller = scroll(list);
    list.dataProvider = new ArrayCollection(numbers(100));
    // The new items are not laid out yet. Limiting the position to the old, empty content would
    // lose it.
    scroller.scrollV = 3000;
    clock.advance(50);
    expect(scroller.scrollV).toBe(3000);
    scroller.scrollV = 1e6;
    clock.advance(20);
    // 100 rows of 40 less the height of 200 gives 3800. With 10 rows the limit drops to 200.
    expect(scroller.scrollV).toBe(4000 - 200);
    (list.dataProvider as ArrayCollection<number>).replaceAll(numbers(10));
    clock.advance(20);
    expect(scroller.scrollV).toBe(200);
  });

  test('the innermost scroller that can move takes the finger', () => {
    const inner = scroll(fill(numbers(20)));
    const column = new Group();
    column.layout = rows();
    column.addChild(inner);
    column.addChild(new Shape().fillRect(0, 0, 100, 1000, 0));
    // The column is 1200 high in a window of 400, so the outer scroller could move too.
    const outer = scroll(column, 400);
    drag(150, 100);
    expect(inner.scrollV).toBeGreaterThan(0);
    expect(outer.scrollV).toBe(0);
    inner.vertical = 'off';
    // Ends the glide of the first drag, which could otherwise change the position compared below.
    inner.stopAnimation();
    const before = inner.scrollV;
    drag(150, 100);
    expect(outer.scrollV).toBeGreaterThan(0);
    expect(inner.scrollV).toBe(before);
  });

  test('the wheel moves it, up to its end', () => {
    const scroller = scroll(fill(numbers(10)));
    stage.wheel(50, 50, { x: 0, y: 100 });
    clock.advance(1000);
    // The wheel's way is animated, so after a second it may be just short of 100 but never beyond.
    expect(scroller.scrollV).toBeGreaterThan(95);
    expect(scroller.scrollV).toBeLessThanOrEqual(100);
    stage.wheel(50, 50, { x: 0, y: 5000 });
    clock.advance(1000);
    expect(scroller.scrollV).toBeGreaterThan(195);
    expect(scroller.scrollV).toBeLessThanOrEqual(200);
  });
});
