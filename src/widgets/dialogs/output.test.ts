/*
 * Plays the popup for lacking goods, the cost lines and the reward boxes in a started game. The
 * tests tap as a player would, then compare the requests gathered in game.sent, the notice last
 * shown and whether the popup is still there. Before each test a new game starts with fixed
 * amounts of money, and the tables are read from the sample content. Many expected numbers follow
 * from those two.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { game as sample } from '#content/load';
import { App, provide } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Button, Group, resources } from '#engine';
import type { ButtonKind } from '#engine/ui/Button';
import { give } from '#server/core/bag';
import { startGame, type TestGame } from '#test/startGame';
import { BoxFrame } from './BoxFrame.ts';
import type { CostItem } from './CostLine.ts';
import { CostLine } from './CostLine.ts';
import { canPay } from './canPay.ts';
import { MessageTipManager } from './MessageTipManager.ts';
import { OutputAlert } from './OutputAlert.ts';
import type { OutputItem } from './OutputItem.ts';

const { TID_JADE_ID: JADE, TID_POINT_ID: POINTS, TID_GOODS_2: WHETSTONE } = StaticData;
/**
 * Mind the names: what players read as coins is TID_GOLD_ID, while the Gold in their notices is
 * TID_POINT_ID.
 */
const { EUQIP_EVO: EVOLUTION_STONE, TID_GOLD_ID: COINS } = StaticData;
const STAR_SAND = StaticData.TIDS_GOODS_301901601;
const FESTIVAL_POINTS = StaticData.TIPS_GOODS_102401601;

let game: TestGame;
beforeEach(async () => {
  game = await startGame({ startAs: {} });
  // These amounts decide the currency in the tests below: star sand costs 500 points or 50 jade
  // apiece, so 400 points don't reach for one and jade has to pay.
  Object.assign(App.playerVo, { point: 400, fjade: 200, chapter: 6 });
  const { json } = sample.world;
  vi.spyOn(resources, 'get').mockImplementation((key) => json[key] as never);
  // Drops what the start itself has sent, so that tests can compare the whole list.
  game.sent.length = 0;
});
afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * Looked up anew on each call and undefined once no popup is left, in spite of the cast. The tests
 * rely on that to see that it has closed.
 */
const popup = () =>
  App.layer.topLayer.children.findLast((view) => view instanceof OutputAlert) as OutputAlert;
const notice = () => MessageTipManager.instance.msgTxt.text;
const way = (index: number) => popup().wayGroup.children[index] as unknown as OutputItem;

test('goods with a price are bought on the spot, in gold or else in jade', async () => {
  OutputAlert.show(STAR_SAND, 3);
  // The points don't cover a single piece, so exchangePrice turns to jade: 3 × 50 = 150.
  expect(popup().countPicker.total).toEqual({ tid: JADE, count: 150 });
  game.tap(popup().buyBtn);
  // Exactly the price of one, which is enough for points to come first again. The request then
  // ends in kind 1 in place of 2.
  App.playerVo.point = 500;
  OutputAlert.show(STAR_SAND);
  game.tap(popup().buyBtn);
  expect(game.sent).toEqual([
    [Outgoing.CommonMsgProxy.conversionGoods, 150, STAR_SAND, 2],
    [Outgoing.CommonMsgProxy.conversionGoods, 500, STAR_SAND, 1],
  ]);
  expect(popup()).toBeUndefined();
  // The server answers later; both purchases together make 3 + 1 = 4.
  await game.until(() => App.goods.getGoodsCount(STAR_SAND) === 4, 'the goods');
});

test('without the gold the popup stays, without the jade the recharge takes its place', () => {
  const open = vi.spyOn(App.ui, 'open').mockReturnValue(true);
  App.playerVo.point = 0;
  // No jade price: it is not given away for none.
  OutputAlert.show(FESTIVAL_POINTS);
  // Neither currency can pay here, so exchangePrice takes the first that has a price at all, jade
  // before points. Jade has none for these goods, which leaves the 100 points.
  expect(popup().countPicker.total).toEqual({ tid: POINTS, count: 100 });
  game.tap(popup().buyBtn);
  expect([notice(), !!popup()]).toEqual(['Not enough Gold', true]);
  // This popup stayed open after the refusal. Left there, popup() would still find it at the end
  // of the test, where none is expected.
  popup().dispose();

  // 5 × 50 = 250 jade are more than the 200 at hand.
  OutputAlert.show(STAR_SAND, 5);
  game.tap(popup().buyBtn);
  expect([open.mock.calls, popup(), game.sent]).toEqual([[[UIConst.VIP, 0]], undefined, []]);
});

test('a shop sells in bundles for its own money', () => {
  OutputAlert.show(WHETSTONE, 12);
  const { countPicker, tipLab, goodsItem, buyBtn } = popup();
  // 12 pieces in bundles of 5 round up to 3 bundles, at 30 points each.
  expect([countPicker.total, goodsItem.data?.count]).toEqual([{ tid: POINTS, count: 90 }, 5]);
  countPicker.selectedCount = 1;
  game.tap(tipLab);
  // A tap on the tip brings back the count that covers the need.
  expect(countPicker.selectedCount).toBe(3);
  game.tap(buyBtn);
  // The last number counts bundles, not pieces.
  expect(game.sent).toEqual([[Outgoing.ShopMsgProxy.sendShopBuyGoods, 1, 990001, 3]]);
});

test('of goods with a limit it offers what is left, of all others whatever lacks', async () => {
  const lots = 2400;
  const ware = App.shop.getShopGoodsByShopId(990001)!;
  give(game.player, { tid: POINTS, count: lots * ware.price });
  await game.until(() => App.playerVo.point >= lots * ware.price, 'the gold');
  // Without a limit the count follows the need, however large: 2,400 bundles of 5 are 12,000
  // pieces, bought with one tap.
  OutputAlert.show(WHETSTONE, lots * ware.count);
  game.tap(popup().buyBtn);
  await game.until(() => App.goods.getGoodsCount(WHETSTONE) >= lots * ware.count, 'the whetstones');

  // Of 3 allowed purchases 1 is used up, so 2 are offered, though 60 pieces would take 12 bundles.
  Object.assign(ware, { smbc: 3, buyCount: 1 });
  OutputAlert.show(WHETSTONE, 60);
  expect(popup().countPicker.selectedCount).toBe(2);
  popup().dispose();
  ware.buyCount = 3;
  OutputAlert.show(WHETSTONE, 60);
  // The large purchase above is still in the list and would hide that this tap sends nothing.
  game.sent.length = 0;
  game.tap(popup().buyBtn);
  expect([game.sent, notice(), !!popup()]).toEqual([[], Language.getString('34'), true]);
});

test('a way that is closed leaves the others to be chosen', () => {
  // The player is in chapter 6, so this way is closed.
  StaticData.FRAME_CHAPTER_CHECK = { [UIConst.SMELTING]: 50 };
  const closed = vi.fn();
  // Listeners of OUTPUT_CLOSE must not hear of a tap that led nowhere.
  DispatcherManager.addListener(GEvent.OUTPUT_CLOSE, closed);
  OutputAlert.show(COINS, 1, false, false, true);
  game.tap(way(0).iconBtn);
  expect([notice(), !!popup(), closed.mock.calls]).toEqual([
    'Reach chapter 50 to unlock this feature',
    true,
    [],
  ]);
});

test('for the material of companion gear it says what fills the grade', () => {
  provide({ imm: () => ({ getImmInfoByType: () => ({ grade: 1, gp: 60 }) }) });
  OutputAlert.show(StaticData.IMM_41, 3);
  expect(popup().tipLab.text).toBe('15 × Sword Spirit Bloom fill this grade. Take 15');
  // The popup opened for 3 pieces; the tap raises the count to the 15 that the tip names.
  game.tap(popup().tipLab);
  expect(popup().countPicker.selectedCount).toBe(15);
  // App outlives this test, so the service put on it above is taken off again.
  Reflect.deleteProperty(App, 'imm');
});

test('the count is held, typed and kept within its bounds', async () => {
  OutputAlert.show(STAR_SAND, 2);
  const { countPicker } = popup();
  const { addBtn, minBtn, countInput } = countPicker;
  const hold = async (ms: number) => {
    // The button's place on the stage is known only after a layout, and the touch needs that
    // place.
    game.stage.layoutNow();
    const { x, y } = addBtn.localToGlobal(20, 20);
    game.stage.touch('begin', x, y);
    await game.advance(ms);
    game.stage.touch('end', x, y);
  };
  // 35 frames hold three full paces of 10, at 10, 20 and 30, so 2 becomes 5. Letting go adds
  // nothing more, as the hold has already acted.
  await hold(35 * (1000 / 60));
  expect(countPicker.selectedCount).toBe(5);
  // Shorter than one pace, so the hold never acts and the tap on release counts once.
  await hold(5 * (1000 / 60));
  expect(countPicker.selectedCount).toBe(6);
  // One tap goes from 6 straight down to 1.
  game.tap(minBtn);
  expect(countInput.text).toBe('1');

  const type = (text: string) => {
    countInput.focus();
    countInput.text = '';
    countInput.type(text);
    countInput.blur();
    return [countInput.text, notice()];
  };
  // The letter is dropped without a word, a leading zero with a notice, and too large a number is
  // cut to the upper bound.
  expect(type('x12')).toEqual(['12', '']);
  expect(type('012')).toEqual(['12', 'Please enter a number']);
  expect(type('12000')).toEqual(['9,999', 'That is the largest amount you can buy']);

  // A foe leaves some coins while the player types.
  countInput.focus();
  countInput.text = '';
  countInput.type('1');
  // The change of money must refresh the popup without writing over the half-typed number: the 2
  // still joins the 1, and the price follows at 12 × 50 = 600.
  DispatcherManager.dispatch(GEvent.POINT_CHANGE);
  countInput.type('2');
  expect([countInput.text, countPicker.priceLab.text]).toEqual(['12', '600']);
  countInput.blur();
  expect(countPicker.selectedCount).toBe(12);
});

test('a way leads to its screen once the player has reached what it asks for', () => {
  const open = vi.spyOn(App.ui, 'open').mockReturnValue(true);
  OutputAlert.show(COINS, 1, false, false, true);
  expect([popup().titleLab.text, popup().goodsGroup.visible]).toEqual(['Ways to earn coins', false]);
  expect(way(1).tipsLab.text).toBe('(Reach chapter 10 to unlock)');
  // Chapter 10 is asked for and the player is in 6, so the tap only repeats the condition.
  game.tap(way(1).iconBtn);
  expect([notice(), open.mock.calls]).toEqual(['Reach chapter 10 to unlock', []]);

  const closed = vi.fn();
  DispatcherManager.addListener(GEvent.OUTPUT_CLOSE, closed);
  game.tap(way(0).iconBtn);
  expect([open.mock.calls, popup(), closed.mock.calls.length]).toEqual([[[UIConst.SMELTING]], undefined, 1]);

  OutputAlert.show(EVOLUTION_STONE);
  game.tap(way(1).iconBtn);
  // Without a family the tap leads to the choice of one rather than to the way's own screen.
  expect([notice(), open.mock.lastCall]).toEqual(['Join a family first', [UIConst.FAMILY_SELECT]]);
});

test('what can neither be earned nor bought is only named', () => {
  OutputAlert.show(JADE);
  expect(notice()).toBe('Not enough Jade');
  OutputAlert.show(200101010);
  expect(notice()).toBe('Sources: Chapters and their bosses');
  OutputAlert.show(340101601);
  expect(notice()).toMatch(/ cannot be bought$/);
  OutputAlert.show(1);
  expect(notice()).toBe('Not enough materials');
  expect(popup()).toBeUndefined();
  // With the third argument true, jade gets its popup of ways, where the plain call above only
  // gave a notice.
  OutputAlert.show(JADE, 0, true);
  expect(popup().titleLab.text).toBe('Ways to earn jade');
});

test('a cost follows the bag, and leads to what lacks', () => {
  const line = game.stage.addChild(GObj.create(CostLine));
  line.cost = `${STAR_SAND},3|${POINTS},50`;
  game.stage.layoutNow();
  const texts = () => {
    game.stage.layoutNow();
    return line.costList.children.map((item) => (item as unknown as CostItem).costLab.text);
  };
  // Goods show what is held against what is needed; money shows the amount alone.
  expect(texts()).toEqual(['0/3', '50']);
  // A bag message from the server is enough to refresh the line; its cost is not set again.
  game.receive(31009, [{ id: 9, tid: STAR_SAND, count: 2, btype: 1 }]);
  expect(texts()).toEqual(['2/3', '50']);
  line.price = `${STAR_SAND},3`;
  expect(texts()).toEqual(['3']);
  expect([canPay(`${POINTS},50`), popup()]).toEqual([true, undefined]);
  // Asking has an effect: when something lacks, canPay opens the popup for the difference, here 3
  // - 2 = 1.
  expect(canPay(`${STAR_SAND},3`)).toBe(false);
  expect(popup().countPicker.selectedCount).toBe(1);
});

// The states stand in the order of the buttons, and 'later' is the dimmed one. With two gold
// buttons it is not clear which of them the cost belongs to, so both stay up.
test.each<[string, ButtonKind[], string[]]>([
  ['the main button', ['main', 'small'], ['later', 'up']],
  ['that of a row', ['gold'], ['later']],
  ['neither of two that pay', ['gold', 'gold'], ['up', 'up']],
])('until a cost is covered it dims %s', (_, kinds, states) => {
  const row = game.stage.addChild(new Group());
  const buttons = kinds.map((kind) => row.addChild(Object.assign(new Button(), { kind })));
  row.addChild(GObj.create(CostLine)).cost = `${STAR_SAND},3`;
  game.stage.layoutNow();
  expect(buttons.map((button) => button.getCurrentState())).toEqual(states);
  game.receive(31009, [{ id: 9, tid: STAR_SAND, count: 3, btype: 1 }]);
  expect(buttons.map((button) => button.getCurrentState())).toEqual(kinds.map(() => 'up'));
});

test('a reward box is claimed once it is reached; prizes of rankings only show', () => {
  const { getBox, receiveStageBoxReward, getTreasureHeaven } = Outgoing.CommonMsgProxy;
  // Gives whether the tap closed the frame, followed by the requests it sent. The flag is read
  // before dispose, so that it tells of the tap alone; splice empties the list for the next claim.
  const claim = (...values: Parameters<BoxFrame['show']>) => {
    const frame = GObj.create(BoxFrame);
    frame.show(...values);
    game.tap(frame.getBtn);
    const closed = frame.destory;
    frame.dispose();
    return [closed, ...game.sent.splice(0)];
  };
  // 3 of 5 is not there yet: nothing is sent and the frame stays.
  expect(claim(90, 3, 5, 2)).toEqual([false]);
  expect(claim(90, 5, 5, 2)).toEqual([true, [getBox, 90, 2]]);
  // The number sent need not be the kind of the box: kind 18 is claimed as 3, while 90 above goes
  // out unchanged.
  expect(claim(18, 1, 1, 7)).toEqual([true, [getBox, 3, 7]]);
  expect(claim(73, 1, 1, 7, 4)).toEqual([true, [receiveStageBoxReward, 8, 4]]);
  // The claim handlers for 407 and 579 come from the boxes in feature.ts, which get the total and
  // not the progress.
  expect(claim(407, 250, 200, 3)).toEqual([true, [getTreasureHeaven, 200]]);
  const { sendChapter } = Outgoing.TaskMsgProxy;
  expect(claim(579, 60, 50, 1)).toEqual([true, [sendChapter, 50]]);
  // Reached, and still nothing to claim: this kind only shows its prizes.
  expect(claim(92, 1, 1, 1)).toEqual([false]);
});
