/*
 * Plays the mountain in a running test game: the periods by day, who is due, a fight on the map
 * and a fight played for a VIP. All tests share one game, and their order matters. It starts on
 * day 7 with five lords beaten; the map fight beats the sixth and leaves the frame open, and the
 * VIP test goes on with that frame and the seventh lord.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { Container } from '#engine';
import { reachVip, tellVip } from '#server/core/vip';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { FFMountainFrame } from './FFMountainFrame.ts';
import { isDue } from './fights.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 7, chapter: 100, mountain: 5 } });
});

/**
 * The last three digits of a tid are the day, so day 6 finds 71006. It searches the current period
 * only.
 */
const lord = (day: number) => App.ffm.getSubBossListByType()!.find(({ tid }) => tid % 1000 === day)!;
/**
 * Looked up at each call, because the frame opens anew after a fight on the map.
 */
const frame = () => App.ui.getUIById(UIConst.FFMOUNTAIN) as unknown as FFMountainFrame | undefined;

// These are the edges: first and last day of period 1, first day of period 2, and the day after 3
// * 7 = 21. There the undefined period is asked for as 0, which has no lords and so gives 0 and 0.
it.each([
  [1, 1, 1, 7],
  [7, 1, 1, 7],
  [8, 2, 8, 14],
  [22, undefined, 0, 0],
])('on day %i it is period %s, from day %i to %i', (day, period, from, to) => {
  const today = vi.spyOn(DateUtil, 'getDayNumber2').mockReturnValue(day);
  const { ffm } = App;
  expect([ffm.currType, ffm.getCurrStartDay(period ?? 0), ffm.getCurrEndDay(period ?? 0)]).toEqual([
    ...[period, from, to],
  ]);
  expect(ffm.getFFMCurrTotalVal()).toBe(period ? 7 : 0);
  today.mockRestore();
});

it('calls to those who are there and not beaten', () => {
  // Only the thousands of 72_000 count, so this is the first lord of period 2, who comes on day 8.
  const tomorrow = App.ffm.getSubBossByTypeAndTid(2, 72_000)!;
  expect([lord(5), lord(6), lord(7), tomorrow].map(isDue)).toEqual([false, true, true, false]);
});

it('beats a lord on his map and comes back to the next one', async () => {
  const view = await game.open<FFMountainFrame>(UIConst.FFMOUNTAIN);
  await game.advance(300);
  // Index 5 is the lord of day 6, the first who is still unbeaten.
  expect(view.itemList.selectedIndex).toBe(5);
  game.tap(view.gofightBtn);
  await game.until(() => App.scene.mapId === lord(6).templateInfo?.mapid, 'the map');
  // At most 240 steps of 500, so a fight that never ends fails at the wait below instead of
  // looping forever.
  for (let i = 0; i < 240 && App.scene.mapId === lord(6).templateInfo?.mapid; i++) {
    await game.advance(500);
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  await game.until(frame, 'the mountain to open again');
  expect([App.ffm.getFFMcurrentVal(), frame()?.itemList.selectedIndex]).toEqual([6, 6]);
});

it('spares VIPs the way, and pays once, with the great reward after the last one', async () => {
  // Grade 4 is the one that SPARED asks for in period 1.
  reachVip(game.player!, 4);
  tellVip(game.player!);
  const view = frame()!;
  await game.until(() => view.gofightBtn.label === Language.getString('demonsuptower25'), 'the VIP grade');
  const spoils = view.preGroup.goodsList.dataProvider?.source[0] as GoodsInfo;
  await game.advance(1000);
  const before = App.goods.getGoodsCount(spoils.tid);
  game.tap(view.gofightBtn);
  await game.until(() => findPart(game.stage, 'receiveBtn'), 'the fight');
  const duel = findPart(game.stage, 'receiveBtn')!;
  // The great reward is told, too.
  const { children } = findPart(game.stage, 'goodsGroup') as Container;
  const prizes = children.map((view) => (view as GoodsItemView).data?.tid);
  expect(prizes).toContain(StaticData.TID_GOODS_333118000);
  game.tap(duel);
  await game.until(() => App.ffm.getFFMcurrentVal() === 7, 'the victory');
  // The same button is tapped again after the victory is known; the counts below show that this
  // pays nothing more.
  game.tap(duel);
  await game.advance(2000);
  expect(App.goods.getGoodsCount(spoils.tid) - before).toBe(spoils.count);
  const crests = App.goods.getGoodsCount(StaticData.TID_GOODS_333118000);
  expect(crests).toBe(1);
  expect([view.gofightBtn.visible, view.getImg.visible]).toEqual([false, true]);
});
