import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { App, provide } from '#core/App';
import type { Feature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import type { Container } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import type { Entry } from '../base/entries.ts';
import { TopToolsBar } from './TopToolsBar.ts';
import type { TopToolsBtnGroupBtn } from './TopToolsBtnGroupBtn.ts';

const { dispatch } = DispatcherManager;

/** The types of button that are there, and those that are lit. */
let open: Set<string>;
let lit: Set<string>;
let opened: string[];

const entry = (type: string): Entry => ({
  bar: 'top',
  type,
  open: () => opened.push(type),
  show: () => open.has(type),
  dot: () => lit.has(type),
  events: [GEvent.GOODS_UPDATE],
});
const GRID = [
  Type.VIP_SHOP,
  Type.FUNNY,
  Type.PACKS,
  Type.MARRY,
  Type.FRIENDS,
  Type.CELEBRITY,
  Type.SIGN_IN,
  Type.PEAK,
];
const INSIDE = [Type.MAGIC_RING, Type.CHILDREN];
const feature: Feature = { entries: [...[...GRID].reverse(), ...INSIDE].map(entry) };

let game: TestGame;
let bar: TopToolsBar;

beforeEach(async () => {
  open = new Set(GRID);
  lit = new Set();
  opened = [];
  game = await startGame({ feature });
  bar = TopToolsBar.instance;
});

afterEach(() => {
  for (const name of ['guide', 'resourcesBar']) Reflect.deleteProperty(App, name);
});

const types = (group: Container) => group.children.map((button) => (button as { btnType?: string }).btnType);

it('keeps the buttons in order, the special ones below, and the hidden ones away', () => {
  StaticData.TOPTOOL_BAR_CONF = { [Type.VIP_SHOP]: { isSpec: true } };
  bar.show();
  expect([types(bar.container_1), types(bar.container_2)]).toEqual([GRID.slice(1), [Type.VIP_SHOP]]);
  expect(bar.container_2.y).toBe(124);

  const rest = GRID.slice(1).filter((type) => type !== Type.MARRY);
  open.delete(Type.MARRY);
  bar.updateBtnByType(Type.MARRY);
  open.delete(Type.FUNNY);
  dispatch(GEvent.GOODS_UPDATE);
  expect(types(bar.container_1)).toEqual(rest.slice(1));
  open.add(Type.FUNNY);
  dispatch(GEvent.FUNNY_USER_UPDATE);
  expect(types(bar.container_1)).toEqual(rest);

  open.clear();
  bar.updateView();
  expect(bar.container_2.y).toBe(0);
});

it('waits for the chapter of a button', () => {
  StaticData.TOPTOOL_BAR_CONF = { [Type.FUNNY]: { chapter: 3 } };
  bar.show();
  expect([bar.getBtnByType(Type.FUNNY)?.btnType, bar.checkFunny()]).toEqual([undefined, false]);
  App.playerVo.chapter = 3;
  dispatch(GEvent.CHAPTER_CHANGE);
  expect([bar.getBtnByType(Type.FUNNY)?.btnType, bar.checkFunny()]).toEqual([Type.FUNNY, true]);
});

it('folds away and comes back from where it is', async () => {
  const execute = vi.fn();
  const swithBtn = { selected: true };
  provide({ guide: () => ({ execute }), resourcesBar: () => ({ swithBtn }) });
  bar.show();
  expect(bar.bigGroup.x).toBe(28);
  game.tap(bar.swithBtn);
  expect([bar.displayState, swithBtn.selected, execute.mock.lastCall]).toEqual([
    false,
    false,
    ['type_toptool_bar', false],
  ]);
  await game.advance(300);
  bar.displayState = true;
  expect(bar.bigGroup.x).toBeLessThan(0);
  await game.advance(400);
  expect([bar.bigGroup.x, bar.bigGroup.visible]).toEqual([28, true]);
  bar.displayState = true;
  expect(execute).toHaveBeenCalledTimes(2);

  bar.displayState = false;
  await game.advance(500);
  expect([bar.bigGroup.x, bar.bigGroup.visible]).toEqual([-620, false]);
});

it('is folded from the first when that was asked for before', () => {
  bar.displayState = false;
  bar.show();
  expect([bar.bigGroup.visible, bar.swithBtn.selected]).toEqual([false, false]);
});

it('lights a group for what stands in it, open or not', async () => {
  const group = () => bar.getBtnByType(Type.ZHIGOU_ALL) as TopToolsBtnGroupBtn;
  bar.show();
  expect(group()).toBeUndefined();

  for (const type of INSIDE) open.add(type);
  dispatch(GEvent.GOODS_UPDATE);
  expect(types(bar.container_1)).not.toContain(Type.MAGIC_RING);
  // Nobody has looked inside yet.
  expect(group().showRedPoint).toBe(true);
  game.tap(group());
  const popup = await game.until(() => bar.popup, 'the buttons of the group');
  expect(group().showRedPoint).toBe(false);
  expect(types(popup.btnGroup)).toEqual(INSIDE);

  lit.add(Type.CHILDREN);
  dispatch(GEvent.GOODS_UPDATE);
  expect(group().showRedPoint).toBe(true);
  game.tap(bar.getInsideBtnByType(Type.CHILDREN) as never);
  expect([opened, popup.destory, bar.popup]).toEqual([[Type.CHILDREN], true, null]);
  expect(bar.getInsideBtnByType(Type.CHILDREN)?.showRedPoint).toBe(true);
  lit.clear();
  dispatch(GEvent.GOODS_UPDATE);
  expect(group().showRedPoint).toBe(false);
});

it('closes an open group by a second tap, and as its last button goes', async () => {
  for (const type of INSIDE) open.add(type);
  bar.show();
  const group = bar.getBtnByType(Type.ZHIGOU_ALL) as TopToolsBtnGroupBtn;
  game.tap(group);
  await game.until(() => bar.popup, 'the buttons of the group');
  game.tap(group);
  expect(bar.popup).toBeNull();

  game.tap(group);
  const popup = await game.until(() => bar.popup, 'the buttons of the group');
  open.delete(Type.MAGIC_RING);
  dispatch(GEvent.GOODS_UPDATE);
  expect(types(popup.btnGroup)).toEqual([Type.CHILDREN]);
  open.delete(Type.CHILDREN);
  dispatch(GEvent.GOODS_UPDATE);
  expect([popup.destory, group.parent]).toEqual([true, null]);
});
