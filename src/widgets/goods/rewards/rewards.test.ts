/*
 * Plays the strip and the popup in a started game and moves time on with `game.advance`, so each
 * number of milliseconds has to fit the steps and rests of the classes. The later tests cover who
 * shows the goods: the popup itself, one that is already open, or a result frame that takes them
 * over.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { UIConst } from '#core/tables/UIConst';
import type { List, TileLayout } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { ResultFrame } from '../../results/ResultFrame.ts';
import { RewardsGoodsPopUi } from './RewardsGoodsPopUi.ts';
import { type BurstEntry, RewardsGoodsView } from './RewardsGoodsView.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});

/**
 * The ids run on from 300100001, so no two goods of a batch share one and the order of reveal can
 * be read from them.
 */
const won = (count: number) => Array.from({ length: count }, (_, i) => ({ tid: 300100001 + i, count: 1 }));

it('shows a burst of up to twelve goods once, and leaves the others', async () => {
  const entries: BurstEntry[] = Array.from({ length: 15 }, (_, i) => ({ [300100001 + (i % 14)]: i + 1 }));
  const view = GObj.create(RewardsGoodsView);
  view.show(entries);
  // Does nothing, as the first call is still playing: 15 entries less 12 leave 3, laid out in 12 /
  // 2 = 6 columns.
  view.show(entries);
  const { itemGroup } = view;
  expect([itemGroup.numChildren, (itemGroup.layout as TileLayout).columns, entries.length]).toEqual([
    12, 6, 3,
  ]);
  // Its place is worked out by layout, so this must run before `x` is read.
  game.stage.layoutNow();
  expect(view.x + view.width).toBeLessThanOrEqual(0);
  // Flying in takes 300 and the rest lasts 1000, so at 1000 it stands in the middle; by 2000 it
  // has left, after 1600.
  await game.advance(1000);
  expect(view.horizontalCenter).toBe(0);
  await game.advance(1000);
  expect([view.disposed, App.layer.topLayer.numChildren]).toEqual([true, 0]);
});

it('reveals goods one by one; what is won meanwhile follows, and then it leaves', async () => {
  const popup = () => App.layer.topLayer.children.find((view) => view instanceof RewardsGoodsPopUi);
  const shown = () => popup()?.itemList.dataProvider?.source.map((goods) => (goods as GoodsInfo).tid);
  // An empty list disposes of the popup before it has a parent.
  App.ui.popup(null, RewardsGoodsPopUi, null, []);
  expect(popup()).toBeUndefined();
  App.ui.popup(null, RewardsGoodsPopUi, null, won(2));
  // Two cells of 68 make a row of 136 in a band of 152, which leaves 8 on each side.
  expect(popup()?.scroller.x).toBe(8);
  await game.advance(200);
  expect(shown()).toEqual([300100001]);
  App.ui.popup(null, RewardsGoodsPopUi, null, won(1));
  expect(App.layer.topLayer.numChildren).toBe(1);
  // On the map the first goods come at once and the next two steps of 300 later.
  await game.advance(600);
  expect(shown()).toEqual([300100001, 300100002]);
  // The second batch had to wait until the first had rested for 2000.
  await game.advance(2400);
  expect(shown()).toEqual([300100001]);
  await game.advance(2100);
  expect(popup()).toBeUndefined();
});

it('makes room for the fight when the screen below it closes, and shows all of the batch', async () => {
  await game.open(UIConst.BAG);
  const popup = (await App.ui.popup(null, RewardsGoodsPopUi, null, won(3))) as RewardsGoodsPopUi;
  await game.advance(700);
  const { width } = popup;
  App.ui.closeAll();
  // The batch starts over on the map, with goods at about 0, 600 and 1200, so all three are back
  // by now. The band shrinks from 500 to 3 × 68 + 16 = 220.
  await game.advance(1500);
  expect(popup.width).toBeLessThan(width);
  expect(popup.itemList.dataProvider?.length).toBe(3);
  await game.advance(3000);
  expect(popup.disposed).toBe(true);
});

it('keeps what the map has brought for the map, whatever screen is opened before its turn', async () => {
  const popup = () => App.layer.topLayer.children.some((view) => view instanceof RewardsGoodsPopUi);
  App.announcements.isFighting = true;
  App.ui.popup(null, RewardsGoodsPopUi, null, won(1));
  await game.open(UIConst.BAG);
  await game.advance(2000);
  // `mayBegin` holds it back as long as a screen is open, because it was asked for on the map.
  expect(popup()).toBe(false);
  App.ui.closeAll();
  App.announcements.isFighting = false;
  await game.advance(1000);
  expect(popup()).toBe(true);
});

it('joins what a fight has brought while that is on show', async () => {
  const result = (await App.ui.popup(null, ResultFrame, {
    title: 'Won',
    won: true,
    goods: [],
  })) as ResultFrame;
  App.ui.popup(null, RewardsGoodsPopUi, null, won(2));
  await game.advance(300);
  expect(App.layer.topLayer.screens).toEqual([result]);
  expect(App.layer.topLayer.children.some((view) => view instanceof RewardsGoodsPopUi)).toBe(false);
  expect(result.rowList.dataProvider?.source[0]).toHaveLength(2);
});

it('joins the end of a fight that has a frame of its own', async () => {
  const { rewardList } = await game.open<{ rewardList: List }>(UIConst.CP_RESULTS);
  await game.advance(300);
  // Read before the popup, since the frame may list goods of its own.
  const { length = 0 } = rewardList.dataProvider ?? {};
  App.ui.popup(null, RewardsGoodsPopUi, null, won(2));
  await game.advance(300);
  expect(App.layer.topLayer.children.some((view) => view instanceof RewardsGoodsPopUi)).toBe(false);
  expect(rewardList.dataProvider?.length).toBe(length + 2);
});
