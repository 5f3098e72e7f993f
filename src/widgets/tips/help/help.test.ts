/*
 * Checks the popups, the ring of records and the bar of money in a started game. Where rules are
 * read, the loader is replaced by one that answers at once with a given object, so the texts can
 * be compared right after opening. The ring is moved by advancing the game's time and judged by
 * the places of its two copies.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { App, provide } from '#core/App';
import { GObj } from '#core/GObj';
import { LoaderManager } from '#core/loading/LoaderManager';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { startGame, type TestGame } from '#test/startGame';
import { FrameActivityGroup1 } from './FrameActivityGroup1.ts';
import { GeneralRecordAllView } from './GeneralRecordAllView.ts';
import { HelpDescFrame } from './HelpDescFrame.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
afterEach(() => {
  vi.restoreAllMocks();
});

/** Every file is this one. */
function withFile(data: object | undefined): void {
  // Calling back before load returns spares the tests any waiting. The empty dispose is needed
  // because the frame disposes of each record that it gets.
  vi.spyOn(LoaderManager, 'load').mockImplementation((_url, complete, receiver) =>
    complete?.call(receiver, { data, dispose: () => {} } as never),
  );
}

it('shows the rules that it is opened for', () => {
  withFile({ harry: '<b>Fight</b> on', leisure: 'Rest' });
  const open = (...values: unknown[]) => App.ui.popup(null, HelpDescFrame, null, ...values);
  const rules = open('harry');
  expect([rules.titleLab.text, rules.descTxt.text]).toEqual(['Rules', 'Fight on']);
  // The file has nothing under this key, and without a text the frame leaves the old one standing.
  rules.preData('archery_info');
  expect(rules.descTxt.text).toBe('Fight on');
  expect(open('leisure', 'Chances').titleLab.text).toBe('Chances');
  withFile(undefined);
  expect(open('harry').descTxt.text).toBe('');
});

it('stays away when the screen that asked for it has closed meanwhile', async () => {
  await game.open(UIConst.SETNAME);
  // The popup's code is fetched on demand, so closing everything here comes before it arrives.
  const rules = App.ui.popupByName(UIConst.SETNAME, 'HelpDescFrame', 'harry');
  App.ui.closeAll();
  expect(await rules).toBeNull();
});

// The pattern can't look past the first 元. In the last case 宝 follows that one, so the price after
// it doesn't count.
it.each([
  ['充值6元可得', true],
  ['满10元', false],
  ['送6元宝,再充6元', false],
])('rewrites prices only where the first amount is money: %s', (text, isPrice) => {
  withFile({ harry: text });
  const convert = vi.spyOn(TolvaneUtil, 'tranString');
  App.ui.popup(null, HelpDescFrame, null, 'harry');
  expect(convert).toHaveBeenCalledTimes(isPrice ? 1 : 0);
});

// One record is lower than the box, so the box sets the length of the ring; twelve show that the
// formula also holds for a longer list.
it.each([
  ['box', 1],
  ['records', 12],
])('scrolls records in a ring as long as the %s', async (_what, count) => {
  const ticker = game.stage.addChild(GObj.create(GeneralRecordAllView, [400, 89] as const));
  ticker.preData(Array.from({ length: count }, (_, i) => `Record ${i}`));
  const views = ticker.recordGroup.children as unknown as { y: number; totalHeight: number }[];
  const loop = Math.max(89, views[0].totalHeight);
  const heights = new Set<number>();
  for (let i = 0; i < 60; i++) {
    await game.advance(100);
    heights.add(Math.abs(views[0].y - views[1].y));
    // The upper copy may never start below the box, which would leave it empty.
    expect(Math.min(views[0].y, views[1].y)).toBeLessThanOrEqual(89);
  }
  // A single value in the set means that the distance stayed the same in all 60 steps, also when a
  // copy went to the back.
  expect([...heights]).toEqual([loop]);
  const { y } = views[0];
  ticker.clear();
  await game.advance(200);
  expect(views[0].y).toBe(y);
});

it('keeps the way to the shop hidden where nothing is sold', () => {
  // Must be set before the frame is created, as init reads it, too.
  StaticData.HIDE_GOLD = true;
  provide({ playerVo: () => ({ point: 5, gold: 7, fjade: 9 }) });
  const frame = game.stage.addChild(GObj.create(FrameActivityGroup1));
  frame.$topBarVisible(true);
  expect([frame.rechargeBtn.visible, frame.rechargeBtn1.visible, frame.jadeTxt.text]).toEqual([
    false,
    true,
    '9',
  ]);
  // The flag is read anew at each call, so the same frame can show the button now. It is also
  // shared, and goes back for other tests.
  StaticData.HIDE_GOLD = false;
  frame.$topBarVisible(true);
  expect(frame.rechargeBtn.visible).toBe(true);
});
