/*
 * Checks which tab of a frame may be shown, what reaches its view, how the line shares its room
 * and what remains after a failed load. Five small frames are registered as one feature, whose
 * gates, dot and loader read the variables here only when called, so a test can change an answer
 * midway and then tap or dispatch an event. `beforeEach` resets those variables and starts a new
 * game. Views load asynchronously, so tests wait for the one they look at.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { type Group, resources, type Scroller, type ToggleButton, theme } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { Frame } from '../look/index.ts';
import { BaseUI } from './BaseUI.ts';
import { TabFrame } from './TabFrame.ts';

class First extends BaseUI {}
class Short extends BaseUI {
  readonly isShort = true;
  override initView() {
    this.height = 320;
  }
}
class Second extends BaseUI {
  given: unknown[] = [];
  override preData(...params: unknown[]) {
    this.given = params;
  }
}

/**
 * `declare` emits no field, so nothing overwrites the buttons that `buttonOf` finds or stores
 * under these names. Each must match the `button` of a tab below.
 */
class Hall extends TabFrame {
  declare firstBtn: ToggleButton;
  declare secondBtn: ToggleButton;
  declare thirdBtn: ToggleButton;
  declare doorBtn: ToggleButton;
}

type Lined = TabFrame & Record<'tabScroller', Scroller> & Record<'tabGroup' | 'viewGroup', Group>;
class Shelves extends TabFrame {}
class Bench extends TabFrame {}
class Cell extends TabFrame {}
class Porch extends TabFrame {}

/** Where tabs without a view have led. */
const left: string[] = [];

let open = { second: true, third: false };
let lit = false;
let isOffline = false;
const SHELVES = 9;
/** Of the rim around the word of a tab. */
const RIM = 16;
const hall = defineFeature({
  frames: {
    Hall: async () => Hall,
    Shelves: async () => Shelves,
    Bench: async () => Bench,
    Cell: async () => Cell,
    Porch: async () => Porch,
  },
  tabs: {
    Shelves: Array.from({ length: SHELVES }, (_, index) => ({
      id: `Shelf${index}`,
      label: index % 2 ? 'imm37' : 'titles_group_1',
      view: async () => First,
    })),
    // Three of them find room.
    Bench: Array.from({ length: 7 }, (_, index) => ({
      id: `Seat${index}`,
      label: 'public012',
      view: async () => First,
    })),
    Porch: [
      { id: 'Full', label: 'imm37', view: async () => First },
      { id: 'Note', label: 'imm37', view: async () => Short },
    ],
    Cell: [{ id: 'Only', label: 'imm37', view: async () => First }],
    Hall: [
      {
        id: 'Third',
        index: 5,
        button: 'thirdBtn',
        view: async () => First,
        gates: () => [gate(() => open.third)],
      },
      { id: 'Door', index: 6, button: 'doorBtn', opens: () => left.push('Door') },
      { id: 'First', index: 0, button: 'firstBtn', view: async () => First },
      {
        id: 'Second',
        index: 1,
        button: 'secondBtn',
        view: async () => {
          if (isOffline) throw new Error('Failed to fetch');
          return Second;
        },
        // With words for the reason the tab stays in the line and refuses only when it is chosen.
        // The gate of the third tab has none, so that one is hidden.
        gates: () => [gate(() => open.second, 'public035')],
        dot: { rule: () => lit, events: [GEvent.GOODS_UPDATE] },
      },
    ],
  },
});

let game: TestGame;
beforeEach(async () => {
  open = { second: true, third: false };
  lit = isOffline = false;
  game = await startGame({ feature: hall });
  const lined = Frame({ family: 'clan', tabs: true, height: 500 });
  theme.add({
    Hall: Frame({ family: 'realm', tabs: true }),
    Shelves: lined,
    Bench: lined,
    Cell: lined,
    Porch: lined,
  });
  for (const name of ['Hall', 'Shelves', 'Bench', 'Cell', 'Porch']) resources.createGroup(name, []);
});

const shown = (frame: Hall, type: typeof First) =>
  game.until(() => frame.currView instanceof type && frame.currView, type.name);

it('opens with the tab that is asked for, and gives its view the parameters', async () => {
  // 1 is the tab's `index`, not its place in the list, where `Second` stands fourth: `showTab`
  // searches by index.
  const frame = await game.open<Hall>('Hall', 1, 'sword');
  const view = (await shown(frame, Second)) as Second;
  expect(view.given).toEqual(['sword']);
  expect(frame.secondBtn.selected).toBe(true);
  App.ui.open('First');
  // Also when the frame is open.
  await shown(frame, First);
  expect(view.stage).toBeNull();
});

it('is opened by the id of a tab, unless the tab refuses', async () => {
  open.second = false;
  expect(App.ui.open('Second')).toBe(false);
  // One that is hidden has no words of its own.
  App.msgtip.msgTxt.text = '';
  expect([App.ui.open('Third'), App.msgtip.msgTxt.text]).toEqual([
    false,
    'This entry is closed at the moment',
  ]);
  open.second = true;
  const frame = await game.open<Hall>('Second', 0, 'sword');
  // Here 0 must not be taken for the index of a tab: `$initViewByData` keeps `preData` from doing
  // so, and both values go to the view.
  expect(((await shown(frame, Second)) as Second).given).toEqual([0, 'sword']);
});

it('refuses a tab with the reason, without leaving the one on show', async () => {
  const frame = await game.open<Hall>('Hall');
  await shown(frame, First);
  open.second = false;
  game.tap(frame.secondBtn);
  // The changing event is prevented, so the selection never moves.
  expect([frame.firstBtn.selected, frame.secondBtn.selected]).toEqual([true, false]);
  open.second = true;
  game.tap(frame.secondBtn);
  await shown(frame, Second);
});

it('hides a tab that is closed without a word, and lights the others', async () => {
  const frame = await game.open<Hall>('Hall');
  expect([frame.thirdBtn.visible, frame.secondBtn.icon]).toEqual([false, null]);
  open.third = lit = true;
  DispatcherManager.dispatch(GEvent.SWITCH_CHANGE);
  DispatcherManager.dispatch(GEvent.GOODS_UPDATE);
  expect([frame.thirdBtn.visible, frame.secondBtn.icon]).toEqual([true, StaticData.RED_POINT_PNG]);
  // One that would refuse calls nobody, until it opens.
  const isLit = (second: boolean) => {
    open.second = second;
    // `lit` is still true from above. The dot listens to the gates' events besides its own, and
    // its rule asks `isTabOpen` first, so the gate alone decides here.
    DispatcherManager.dispatch(GEvent.CHAPTER_CHANGE);
    return !!frame.secondBtn.icon;
  };
  expect([isLit(false), isLit(true)]).toEqual([false, true]);
});

it('cuts no word of a tab, however many there are', async () => {
  const frame = await game.open<Lined>('Shelves');
  const { tabScroller: line, tabGroup } = frame;
  for (let index = 0; index < SHELVES; index++) {
    frame.showTab(index);
    game.stage.layoutNow();
    const tabs = tabGroup.children as ToggleButton[];
    const [from, to] = [line.scrollH, line.scrollH + line.width];
    // A neighbour may peep in as long as its word doesn't: with 14 pixels shown of a tab at x =
    // 100, `to` is 114 and the word begins at 116, so it doesn't count as seen.
    const isSeen = ({ x, width }: ToggleButton) => x + width - RIM > from && x + RIM < to;
    const isWhole = ({ x, width }: ToggleButton) => x + RIM >= from && x + width - RIM <= to;
    expect([tabs[index].selected, isWhole(tabs[index])]).toEqual([true, true]);
    expect(tabs.filter((tab) => isSeen(tab) && !isWhole(tab))).toEqual([]);
  }
});

it('leaves no tab alone in the last line while the others crowd', async () => {
  const { tabGroup } = await game.open<Lined>('Bench');
  game.stage.layoutNow();
  const widths = tabGroup.children.map(({ width }) => width);
  // Lines of 3 + 3 + 1 would stretch the last tab over a whole line. `linesOf` weighs squared
  // widths, roughly 9 + 9 + 1 = 19 against 9 + 4 + 4 = 17, and so makes 3 + 2 + 2. Without arrows
  // the widths are then about 138, 204 and 211.
  expect(Math.max(...widths)).toBeLessThan(2 * Math.min(...widths));
});

it('has no line for a single tab, whose view takes its room', async () => {
  const rooms: number[] = [];
  for (const name of ['Shelves', 'Cell']) {
    const { viewGroup } = await game.open<Lined>(name);
    game.stage.layoutNow();
    rooms.push(viewGroup.height);
  }
  expect(rooms[1] - rooms[0]).toBe(56);
});

it('ends below a short page, and leaves the tabs where they are', async () => {
  const frame = await game.open<Lined & { sheet: Group }>('Porch');
  const look = async (tab: number, type: typeof First) => {
    frame.showTab(tab);
    await game.until(() => frame.currView instanceof type && frame.currView.stage, 'the page');
    game.stage.layoutNow();
    return {
      height: frame.sheet.height,
      page: frame.currView?.height,
      tabs: frame.tabScroller.localToGlobal(0, 0).y,
    };
  };
  const [full, short] = [await look(0, First), await look(1, Short)];
  expect([full.height, short.page, short.tabs]).toEqual([500, 320, full.tabs]);
  // The sheet loses exactly what the page lacks: were the full page 420 high, the sheet would
  // shrink to 400.
  expect(short.height).toBe(500 - ((full.page ?? 0) - 320));
  expect(await look(0, First)).toEqual(full);
});

it('leads to another screen by a tab without a view, once for each tap', async () => {
  const frame = await game.open<Hall>('Hall');
  await shown(frame, First);
  game.tap(frame.doorBtn);
  frame.showTab(6);
  // Both ways pass through `mayShow`, which calls `opens` and then answers false, so the selection
  // stays. `left` isn't emptied between tests; the list is exact because no other test uses this
  // tab.
  expect([left, frame.firstBtn.selected]).toEqual([['Door', 'Door'], true]);
});

it.each([0, undefined])(
  'a tab that could not be loaded can be tapped again (opened with %s)',
  async (first) => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const notice = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
    isOffline = true;
    const frame = await game.open<Hall>('Hall', first ?? 1);
    if (first === 0) {
      await shown(frame, First);
      game.tap('secondBtn');
    }
    await game.until(() => notice.mock.calls.length, 'the notice');
    // After a failure the selection returns to the tab whose view is `currView`. Opened straight
    // at Second, that is still null and matches no entry, so the index becomes −1 and neither
    // button is selected.
    expect([frame.firstBtn.selected, frame.secondBtn.selected]).toEqual([first === 0, false]);
    isOffline = false;
    game.tap('secondBtn');
    await shown(frame, Second);
  },
);
