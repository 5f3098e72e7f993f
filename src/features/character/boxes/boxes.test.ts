/*
 * Plays the boxes in a running test game: opening with keys, choosing, conditions and prices,
 * mystery boxes and the warehouse. The tests tap real buttons and cells, then look at the messages
 * sent, the notices shown or the goods that arrive. Most steps wait for the game with until,
 * because goods change only some time after a tap.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Bag } from '#core/goods/bags';
import { isBoxDue } from '#core/goods/canOpenBox';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { ArrayCollection, List } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import type { Pickable, PickCell } from '#widgets/goods/PickCell';
import type { MysteryBoxFrame } from './MysteryBoxFrame.ts';
import type { TreasureBoxFrame } from './TreasureBoxFrame.ts';
import type { WarHouseView } from './WarHouseView.ts';

const { GoodsMsgProxy: Ask } = Outgoing;
const CHEST = 500_100_001;
const LOCKED = 500_100_003;
const MYSTERY = 500_100_004;
const WISHES = 500_100_005;
const FOR_JADE = 500_100_006;
const FOR_GROWN = 500_100_007;
const KEY = 300_300_001;

/**
 * Gives the first such stack in the main bag, and undefined once none is left, which some tests
 * wait for. It is looked up anew at each call, so the count is the current one.
 */
const stackOf = (tid: number) => {
  const [stack] = App.goods.getGoodsListByTypes([3, 5], Bag.MAIN).filter((goods) => goods.tid === tid);
  return stack;
};

/**
 * The list of sent messages is emptied first, so a test sees only what this box sends. The last
 * argument opens it as from the bag, with its button.
 */
async function openBox(game: TestGame, tid: number): Promise<TreasureBoxFrame> {
  game.sent.length = 0;
  const box = (await App.ui.popupByName(null, 'TreasureBoxFrame', stackOf(tid), true)) as TreasureBoxFrame;
  await game.until(() => box.initFinish, 'the box');
  return box;
}

/**
 * The cells have to be laid out before one can be found at its place and tapped.
 */
const tick = (game: TestGame, list: List, place: number) => {
  game.stage.layoutNow();
  game.tap((list.getRendererAt(place) as PickCell).pickBox);
};

it('opens as many boxes as there are keys, and shows where to get the others', async () => {
  const game = await startGame({ startAs: { goods: `${CHEST}x5|${LOCKED}x3|${KEY}x50` } });
  let box = await openBox(game, CHEST);
  // The number is kept apart from the stack, to compare with after the boxes are gone.
  const { count } = stackOf(CHEST);
  expect([box.currSelectedCount, box.countPicker.maxCount]).toEqual([1, count]);
  box.countPicker.selectedCount = 4;
  game.tap(box.useBtn);
  // The message has no third value for a box without choices, and the popup closes without waiting
  // for the goods.
  expect([game.sent, box.destory]).toEqual([[[Ask.useGoods, stackOf(CHEST).id, 4]], true]);
  await game.until(() => stackOf(CHEST).count === count - 4, 'the boxes');

  box = await openBox(game, LOCKED);
  // Never more than there are boxes.
  expect(box.currSelectedCount).toBe(stackOf(LOCKED).count);
  const keys = App.goods.getGoodsCount(KEY);
  // The alert is replaced, so a call would be noticed without opening anything.
  const shown = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  box.countPicker.selectedCount = 2;
  game.tap(box.useBtn);
  // Two locked chests use up two keys.
  await game.until(() => App.goods.getGoodsCount(KEY) === keys - 2, 'the keys');
  expect(shown).not.toHaveBeenCalled();
  shown.mockRestore();
});

it('reminds of a locked chest for as long as there is a key', async () => {
  const game = await startGame({ startAs: { goods: `${LOCKED}x1` } });
  await game.hold(KEY, 0);
  // Has to be read before the key arrives; the same stack must then change its answer.
  const before = isBoxDue(stackOf(LOCKED));
  await game.hold(KEY, 1);
  expect([before, isBoxDue(stackOf(LOCKED))]).toEqual([false, true]);
});

it('shines only while all chosen chests can be opened', async () => {
  const game = await startGame({ startAs: { goods: `${LOCKED}x3` } });
  await game.hold(KEY, 2);
  const { countPicker, useBtn } = await openBox(game, LOCKED);
  const isLit = (count: number) => {
    countPicker.selectedCount = count;
    return useBtn.icon !== null;
  };
  // Two keys are enough for two chests but not for three. Going back to 1 shows that the dot also
  // returns.
  expect([2, 3, 1].map(isLit)).toEqual([true, false, true]);
});

it('lets the player choose, and asks for what a box wants', async () => {
  const goods = [WISHES, FOR_JADE, FOR_GROWN, MYSTERY].map((tid) => `${tid}x1`).join('|');
  const game = await startGame({ startAs: { goods } });
  const notices = vi.spyOn(App.msgtip, 'show');
  const held = (tid: number) => App.goods.getGoodsCount(tid);

  const wishes = await openBox(game, WISHES);
  // The first two are ticked.
  tick(game, wishes.choiceList, 1);
  // The tap before this took the tick from place 1, so one of two is left: a notice appears and
  // nothing is sent.
  game.tap(wishes.useBtn);
  expect([notices.mock.lastCall?.[0], game.sent]).toEqual(['Choose 2 first', []]);
  // Now places 0 and 2 are ticked, and what lies at place 1 must not arrive.
  tick(game, wishes.choiceList, 2);
  const [scrolls, stones] = [held(StaticData.TID_GOODS_1), held(StaticData.TID_GOODS_2)];
  game.tap(wishes.useBtn);
  await game.until(() => !stackOf(WISHES), 'the wishes');
  // The first goods grow by 8, and the second, which lost their tick, by 0.
  expect([held(StaticData.TID_GOODS_1) - scrolls, held(StaticData.TID_GOODS_2) - stones]).toEqual([8, 0]);

  const grown = await openBox(game, FOR_GROWN);
  game.tap(grown.useBtn);
  // The refusal sends nothing and leaves the popup open, so the test has to dispose of it.
  expect([notices.mock.lastCall?.[0], game.sent, grown.condLab.visible]).toEqual([
    'Reach level 40 to unlock this feature',
    [],
    true,
  ]);
  grown.dispose();

  const shown = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  const forJade = await openBox(game, FOR_JADE);
  App.playerVo.fjade = 5;
  game.tap(forJade.useBtn);
  // With 5 jade in hand 15 are missing, so this chest costs 20.
  expect(shown).toHaveBeenLastCalledWith(StaticData.TID_JADE_ID, 15);
  shown.mockRestore();
  forJade.dispose();

  await game.hold(MYSTERY, 3);
  const caskets = await openBox(game, MYSTERY);
  caskets.countPicker.selectedCount = 3;
  await game.advance(600);
  // Only listened to, not replaced: the popup really opens, and the test takes it from the promise
  // that was returned.
  const opened = vi.spyOn(App.ui, 'popupByName');
  game.tap(caskets.useBtn);
  const mystery = (await opened.mock.results[0].value) as MysteryBoxFrame;
  opened.mockRestore();
  await game.until(() => mystery.initFinish, 'the mystery');
  game.sent.length = 0;
  game.tap(mystery.useBtn);
  // A tap before anything is chosen sends nothing and leaves the popup open.
  expect([game.sent, mystery.destory]).toEqual([[], false]);
  tick(game, mystery.choiceList, 1);
  const partners = held(StaticData.IMM_43);
  game.tap(mystery.useBtn);
  // Three boxes bring 15, which is 5 from each, so the count has survived the way from one popup
  // to the other.
  await game.until(() => held(StaticData.IMM_43) === partners + 15, 'what was chosen, of each');
  expect(mystery.destory).toBe(true);
});

// The preview and the offer are worked out by two different functions, so they could drift apart
// in a chapter where goods have grown. The test holds both against what really arrives.
it('gives as much out of a casket as it shows, also in late chapters', async () => {
  const game = await startGame({ startAs: { chapter: 180, goods: `${MYSTERY}x1` } });
  const casket = await openBox(game, MYSTERY);
  const [shown] = (casket.previewList.dataProvider as ArrayCollection<GoodsInfo>).source;
  const opened = vi.spyOn(App.ui, 'popupByName');
  game.tap(casket.useBtn);
  const mystery = (await opened.mock.results[0].value) as MysteryBoxFrame;
  opened.mockRestore();
  await game.until(() => mystery.initFinish, 'the choice');
  const [offered] = (mystery.choiceList.dataProvider as ArrayCollection<Pickable>).source;
  tick(game, mystery.choiceList, 0);
  const before = App.goods.getGoodsCount(shown.tid);
  const given = () => App.goods.getGoodsCount(shown.tid) - before;
  game.tap(mystery.useBtn);
  // A gain of 0 is falsy, so this waits until the goods are there.
  await game.until(given, 'what was chosen');
  expect([offered.goods.count, given()]).toEqual([shown.count, shown.count]);
});

it('keeps goods in the warehouse', async () => {
  const game = await startGame({ startAs: { goods: `${CHEST}x5` } });
  // The warehouse is the tab with index 4 in the bag.
  await game.open(UIConst.BAG, 4);
  const page = await game.until(
    () => (App.ui.getUIById(UIConst.BAG) as { currView?: WarHouseView } | undefined)?.currView,
    'the page',
  );
  game.stage.layoutNow();
  const { id } = stackOf(CHEST);
  // The place depends on the sorting, so it is looked up and not assumed.
  const place = page.itemList.dataProvider?.getItemIndex(stackOf(CHEST)) ?? -1;
  game.tap(page.itemList.getRendererAt(place) as PickCell);
  await game.until(() => !stackOf(CHEST), 'the way into the warehouse');
  await game.advance(50);
  game.stage.layoutNow();
  // One stack counts as one place, however many chests are in it.
  expect(page.houseLab.text).toBe('Stored 1/200');
  // Goods come before empty cells, so the only stack is at place 0.
  game.tap(page.houseList.getRendererAt(0) as PickCell);
  // The same id shows that the very stack came back.
  await game.until(() => stackOf(CHEST)?.id === id, 'the way back');
});
