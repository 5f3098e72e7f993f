/*
 * Runs the top bar in a started game with a handful of made-up entries and checks order, folding,
 * boss fights and groups. The entries read shared sets, so a test changes a set and then sends an
 * event or calls the bar to make it ask again. Each test gets fresh sets and a new game.
 * Animations and delays pass only as the test advances the game's time.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App, provide } from '#core/App';
import type { Feature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import type { Container } from '#engine';
import type { MapData } from '#scene/MapData';
import { startGame, type TestGame } from '#test/startGame';
import { gameFeatures } from '../../gameFeatures.ts';
import type { Entry } from '../base/entries.ts';
import { TopToolsBar } from './TopToolsBar.ts';
import type { TopToolsBtnGroupBtn } from './TopToolsBtnGroupBtn.ts';

const { dispatch } = DispatcherManager;

/** The types of button that are there, and those that are lit. */
let open: Set<string>;
let lit: Set<string>;
/**
 * Types in the order in which their entries were opened.
 */
let opened: string[];

/**
 * The functions look the sets up when called, so entries built once still see the new sets of each
 * test.
 */
const entry = (type: string): Entry => ({
  bar: 'top',
  type,
  open: () => opened.push(type),
  show: () => open.has(type),
  dot: () => lit.has(type),
  events: [GEvent.GOODS_UPDATE],
});
const GRID = [Type.SHOP_TOP, Type.WEALTH_DISH, Type.REWARD_HALL, Type.TX_AWARD, Type.WEALTH_MORA];
/**
 * These have no place of their own, and the tests expect them behind the button ZHIGOU_ALL.
 */
const INSIDE = [Type.MAGIC_RING, Type.TWELVE_WINGS];
/**
 * Places run 0, 10, 20, 30, 40 in the order of GRID.
 */
const inGrid = GRID.map((type, index) => ({ ...entry(type), place: 10 * index }));
/**
 * The grid's entries are handed over backwards, so the bar shows GRID's order only if it sorts by
 * place.
 */
const feature: Feature = { entries: [...inGrid.reverse(), ...INSIDE.map(entry)] };

let game: TestGame;
let bar: TopToolsBar;

/** The buttons of the game's own features, which these tests leave out. */
const others = Object.values(gameFeatures).map((one) => [one, one.entries] as const);
// The entries were copied into the list above when the module loaded, so clearing them here loses
// nothing and they can be put back at the end.
beforeAll(() => {
  for (const [one] of others) one.entries = undefined;
});
afterAll(() => {
  for (const [one, entries] of others) one.entries = entries;
});

// The sets are filled before the game starts, because the entries may be asked from then on.
beforeEach(async () => {
  open = new Set(GRID);
  lit = new Set();
  opened = [];
  game = await startGame({ feature });
  bar = TopToolsBar.instance;
});

// Some tests provide these two on App; left there, they would reach the next test.
afterEach(() => {
  for (const name of ['guide', 'resourcesBar']) Reflect.deleteProperty(App, name);
});

/** The bars answer on the next frame. */
async function happens(event: string): Promise<void> {
  dispatch(event);
  await game.advance(20);
}

const types = (group: Container) => group.children.map((button) => (button as { btnType?: string }).btnType);

it('keeps the buttons in order, the groups below, and the hidden ones away', async () => {
  open.add(Type.MAGIC_RING);
  bar.show();
  expect([types(bar.container_1), types(bar.container_2)]).toEqual([GRID, [Type.ZHIGOU_ALL]]);
  // Five buttons fill one row of six cells, so the second container begins 62 lower.
  expect(bar.container_2.y).toBe(62);

  const rest = GRID.filter((type) => type !== Type.TX_AWARD);
  open.delete(Type.TX_AWARD);
  // Asks about one button directly, without an event.
  bar.updateBtnByType(Type.TX_AWARD);
  open.delete(Type.SHOP_TOP);
  await happens(GEvent.GOODS_UPDATE);
  expect(types(bar.container_1)).toEqual(rest.slice(1));
  open.add(Type.SHOP_TOP);
  // The entries don't list this event, yet the bar is expected to ask them again.
  await happens(GEvent.FUNNY_USER_UPDATE);
  expect(types(bar.container_1)).toEqual(rest);

  open.clear();
  bar.updateView();
  // With no button left the first container takes no height, and the second moves up to 0.
  expect(bar.container_2.y).toBe(0);
});

it('waits for the chapter of a button', () => {
  StaticData.TOPTOOL_BAR_CONF = { [Type.SHOP_TOP]: { chapter: 3 } };
  bar.show();
  expect([bar.getBtnByType(Type.SHOP_TOP)?.btnType, bar.checkShopTop()]).toEqual([undefined, false]);
  // Reaching the chapter exactly is enough. The button is expected right after the event, with no
  // frame in between.
  App.playerVo.chapter = 3;
  dispatch(GEvent.CHAPTER_CHANGE);
  expect([bar.getBtnByType(Type.SHOP_TOP)?.btnType, bar.checkShopTop()]).toEqual([Type.SHOP_TOP, true]);
});

it('folds away and comes back from where it is', async () => {
  const execute = vi.fn();
  const swithBtn = { selected: true };
  provide({ guide: () => ({ execute }), resourcesBar: () => ({ swithBtn }) });
  bar.show();
  expect(bar.bigGroup.x).toBe(29);
  game.tap(bar.swithBtn);
  expect([bar.displayState, swithBtn.selected, execute.mock.lastCall]).toEqual([
    false,
    false,
    ['type_toptool_bar', false],
  ]);
  // The fold is interrupted after 300 ms, so the way back has to start left of 0 and not jump to
  // the end.
  await game.advance(300);
  bar.displayState = true;
  expect(bar.bigGroup.x).toBeLessThan(0);
  await game.advance(400);
  expect([bar.bigGroup.x, bar.bigGroup.visible]).toEqual([29, true]);
  bar.displayState = true;
  // One call came from the tap and one from unfolding; setting the same state again adds none.
  expect(execute).toHaveBeenCalledTimes(2);

  bar.displayState = false;
  await game.advance(500);
  expect([bar.bigGroup.x, bar.bigGroup.visible]).toEqual([-620, false]);
});

// A row with folds says the bar gives way to the boss. An arrow of the guide keeps it in place,
// and a bar the player folded stays folded afterwards.
it.each([
  { name: 'makes room for a boss, and comes back soon after', folds: true },
  { name: 'stays for an arrow', guide: { isPointing: true }, folds: false },
  { name: 'makes room for somebody who runs from boss to boss, too', isRunning: true, folds: true },
  { name: 'stays away when the player has put it away', isAway: true, folds: true },
])('$name', async ({ guide = {}, isRunning = false, isAway = false, folds }) => {
  provide({ guide: () => ({ execute: () => null, ...guide }) });
  bar.show();
  App.taskBar.autoTaskSelected = isRunning;
  if (isAway) bar.displayState = false;
  bar.fightBoss(true);
  expect(bar.displayState).toBe(!folds);
  bar.fightBoss(false);
  // The return takes its time: 500 ms after the boss the bar is still folded, and at 700 ms it is
  // back.
  await game.advance(500);
  expect(bar.displayState).toBe(!folds);
  await game.advance(200);
  expect(bar.displayState).toBe(!isAway);
});

it('leaves the road to the fighters: a column stays, until a boss comes', async () => {
  open.add(Type.MAGIC_RING);
  App.scene.$enter({ data: chapterMap(100_002) as MapData });
  bar.show();
  // On the road the grid is folded while its buttons stand in the daily column. The group button
  // is absent there, although MAGIC_RING is open.
  const road = [false, GRID, true];
  expect([bar.displayState, types(bar.dailyGroup), bar.columnGroup.visible]).toEqual(road);
  // What is told passes between the columns, above those who fight.
  game.stage.layoutNow();
  expect(App.announcements.line.place).toBeLessThan(TopToolsBar.TOP);

  bar.fightBoss(true);
  await game.advance(500);
  expect(bar.columnGroup.visible).toBe(false);
  bar.fightBoss(false);
  await game.advance(1200);
  expect([bar.columnGroup.visible, bar.displayState]).toEqual([true, false]);

  // Unfolding moves the buttons back into the grid and empties the column.
  game.tap(bar.swithBtn);
  await game.advance(500);
  expect([types(bar.container_1), types(bar.container_2), types(bar.dailyGroup)]).toEqual([
    GRID,
    [Type.ZHIGOU_ALL],
    [],
  ]);
  // Left alone, the bar folds itself again by 32.5 seconds after the tap.
  await game.advance(32_000);
  expect([bar.displayState, types(bar.dailyGroup), bar.columnGroup.visible]).toEqual(road);
});

it('is folded from the first when that was asked for before', () => {
  bar.displayState = false;
  bar.show();
  // No time is advanced, so the fold must be there at once and not as an animation.
  expect([bar.bigGroup.visible, bar.swithBtn.selected]).toEqual([false, false]);
});

it('lights a group for what stands in it, open or not', async () => {
  // Looked up afresh each time, since the button does not exist before something inside is open.
  const group = () => bar.getBtnByType(Type.ZHIGOU_ALL) as TopToolsBtnGroupBtn;
  bar.show();
  expect(group()).toBeUndefined();

  for (const type of INSIDE) open.add(type);
  await happens(GEvent.GOODS_UPDATE);
  expect(types(bar.container_1)).not.toContain(Type.MAGIC_RING);
  // Nobody has looked inside yet.
  expect(group().showRedPoint).toBe(true);
  game.tap(group());
  const popup = await game.until(() => bar.popup, 'the buttons of the group');
  // Looking inside puts out the first dot; only a lit button within brings it back.
  expect(group().showRedPoint).toBe(false);
  expect(types(popup.btnGroup)).toEqual(INSIDE);

  lit.add(Type.TWELVE_WINGS);
  await happens(GEvent.GOODS_UPDATE);
  expect(group().showRedPoint).toBe(true);
  game.tap(bar.getInsideBtnByType(Type.TWELVE_WINGS) as never);
  expect([opened, popup.destory, bar.popup]).toEqual([[Type.TWELVE_WINGS], true, null]);
  // The inner button can still be found after the popup is destroyed, and keeps its dot.
  expect(bar.getInsideBtnByType(Type.TWELVE_WINGS)?.showRedPoint).toBe(true);
  lit.clear();
  await happens(GEvent.GOODS_UPDATE);
  expect(group().showRedPoint).toBe(false);
});

it('closes an open group by a second tap, and as its last button goes', async () => {
  for (const type of INSIDE) open.add(type);
  // The sets are filled before show, so no event is needed for the group to appear.
  bar.show();
  const group = bar.getBtnByType(Type.ZHIGOU_ALL) as TopToolsBtnGroupBtn;
  game.tap(group);
  await game.until(() => bar.popup, 'the buttons of the group');
  game.tap(group);
  expect(bar.popup).toBeNull();

  game.tap(group);
  const popup = await game.until(() => bar.popup, 'the buttons of the group');
  open.delete(Type.MAGIC_RING);
  await happens(GEvent.GOODS_UPDATE);
  expect(types(popup.btnGroup)).toEqual([Type.TWELVE_WINGS]);
  open.delete(Type.TWELVE_WINGS);
  await happens(GEvent.GOODS_UPDATE);
  // The last button leaving closes the popup and also takes the group's button off the bar.
  expect([popup.destory, group.parent]).toEqual([true, null]);
});

it('takes an open group along when a boss comes', async () => {
  for (const type of INSIDE) open.add(type);
  bar.show();
  game.tap(bar.getBtnByType(Type.ZHIGOU_ALL) as TopToolsBtnGroupBtn);
  const popup = await game.until(() => bar.popup, 'the buttons of the group');
  bar.fightBoss(true);
  // Checked without advancing time: the popup goes at once and does not wait for the bar to fold.
  expect([popup.destory, bar.popup]).toEqual([true, null]);
});
