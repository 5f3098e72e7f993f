/*
 * Plays the bag through the real screens of a started game: a test changes the server's record or
 * taps the stage, waits with `until` or `advance` for the answer to arrive, and then compares what
 * the page lists with what the client holds. Each test starts a game of its own, so nothing
 * carries over between them.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Bag } from '#core/goods/bags';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { give, stacksOf } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import type { BagView } from './BagView.ts';
import { gearFor } from './sample/gear.ts';

const [SWORD, HAT] = [2001, 2002];
const SMELT = Outgoing.GoodsMsgProxy.sendSmeltingEquip;

// One tap has to do two things: the better sword ends up worn, not smelted, and the rest goes in a
// single message.
it('empties a full bag with one tap, and puts on what is better first', async () => {
  const game = await startGame({ startAs: { level: 30 } });
  const [plain, better] = [gearFor(SWORD, 1, 1), gearFor(SWORD, 1, 3)];
  // That makes 71 pieces for 60 cells, so the bag is full however little it held before.
  give(game.player, [
    { tid: better, count: 1 },
    { tid: plain, count: 30 },
    { tid: gearFor(HAT, 1, 1), count: 40 },
  ]);
  await game.until(() => App.player.isBagFull(false), 'the gear');
  const frame = await game.open<TabFrame>(UIConst.BAG);
  const page = await game.until(() => frame.currView as BagView | null, 'the page');
  expect(page.itemList.dataProvider?.length).toBe(60);
  // Emptied in place, so that the count below covers only what the taps send.
  game.sent.length = 0;
  const smeltBtn = findPart(game.stage, 'smeltBtn') as Button;
  game.tap(smeltBtn);
  // A second tap waits for the answer.
  game.tap(smeltBtn);
  await game.until(() => App.player.emptyEquipBagSize > 40, 'room');
  expect(game.sent.filter(([id]) => id === SMELT)).toHaveLength(1);
  expect(App.goods.getRoleWearEquip()[SWORD].tid).toBe(better);
  expect(App.goods.getGoodsListByTypes([2], Bag.MAIN).some(({ tid }) => tid === better)).toBe(false);
  // The list follows the bag a little later, so it gets time before its length is compared with
  // the cells in use.
  await game.advance(100);
  expect(page.itemList.dataProvider?.length).toBe(60 - App.player.emptyEquipBagSize);
});

it('pays with money that an older record holds as goods', async () => {
  const INSIGHT = 101_101_401;
  const game = await startGame({ startAs: { chapter: 20 } });
  give(game.player, { tid: StaticData.TID_GOODS_1, count: 50 });
  const [stack] = stacksOf(game.player, Bag.MAIN).filter(({ tid }) => tid === StaticData.TID_GOODS_1);
  const { fairyism } = App.playerVo;
  const { count } = stack;
  // Changed directly in the server's record, as an older one would hold it. The reload has to turn
  // the count into money and drop the stack.
  stack.tid = INSIGHT;
  await startGame({ reload: game });
  expect([App.playerVo.fairyism - fairyism, stacksOf(game.player).includes(stack)]).toEqual([count, false]);
});

it('tells all about goods that are tapped, wherever the finger lands', async () => {
  const game = await startGame({ startAs: { goods: `${gearFor(SWORD, 1, 3)}x1` } });
  const frame = await game.open<TabFrame>(UIConst.BAG);
  const page = await game.until(() => frame.currView as BagView | null, 'the page');
  // No window opens; the call alone shows which goods were tapped and which popup they ask for.
  const popup = vi.spyOn(App.ui, 'popupByName').mockResolvedValue(null);
  await game.advance(50);
  const [best] = page.itemList.dataProvider!.source;
  game.tap(page.itemList.getChildAt(0)!);
  expect(popup.mock.calls).toEqual([[null, 'GoodsDetailsFrame', best, true]]);
});

it('keeps each thing in its cell while the road brings more, and sorts them when the page is shown again', async () => {
  const game = await startGame({ startAs: { level: 30 } });
  const frame = await game.open<TabFrame>(UIConst.BAG);
  const page = await game.until(() => frame.currView as BagView | null, 'the page');
  const shown = () => (page.itemList.dataProvider!.source as GoodsInfo[]).map(({ tid }) => tid);
  await game.advance(50);
  const before = shown();
  const finest = gearFor(SWORD, 1, 3);
  give(game.player, { tid: finest, count: 1 });
  await game.advance(300);
  // While the page is open the new piece goes to the end, though it is the finest. Only leaving
  // the tab and coming back puts it first.
  expect(shown()).toEqual([...before, finest]);
  for (const tab of [1, 0]) {
    frame.showTab(tab);
    await game.advance(300);
  }
  expect(shown()).toEqual([finest, ...before]);
});
