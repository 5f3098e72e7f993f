/*
 * Plays the furnace's screens against a running test game and checks both what the player sees and
 * what the server holds. Most cases start with smith, set exact stocks with own, open a screen,
 * tap, and let the game's clock advance so that messages can arrive. The feeding of the furnace is
 * tested without a game, as a plain calculation.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Bag } from '#core/goods/bags';
import { BAG_SIZES } from '#core/player/bags';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Label, List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { discard, give, held, pay, stacksOf } from '#server/core/bag';
import { CloseReason } from '#server/Session';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { GoodsMsgProxy } from '../../character/goods/GoodsMsgProxy.ts';
import { SLOTS } from '../core/slots.ts';
import { gemId } from '../gems/sample.ts';
import { fed } from './furnace.ts';

const [SLOT] = SLOTS;
const { TID_GOD_FRAGMENT: FRAGMENT, LANG_HUN, HU_HUN, LONG_HUN } = StaticData;
/**
 * Ids are built from the slot: were it 3, plain would be 301010 and reborn 321060.
 */
const plain = SLOT * 100_000 + 1010;
const reborn = SLOT * 100_000 + 21_000 + 60;

/**
 * A level 100 player whose bag 1 is emptied, so that gear from the start does not disturb the
 * counts. The advance lets the client hear of it.
 */
async function smith(rebirth = 0): Promise<TestGame> {
  const game = await startGame({ startAs: { chapter: 60, level: 100, rebirth } });
  discard(game.player, stacksOf(game.player, 1));
  await game.advance(100);
  return game;
}

/**
 * Sets the stock to exactly this count, whatever was there: first all of it is paid away, then the
 * new amount is given. A count of 0 leaves none.
 */
async function own(game: TestGame, tid: number, count: number): Promise<void> {
  pay(game.player, { tid, count: held(game.player, tid) });
  give(game.player, { tid, count });
  await game.advance(100);
}

test('all spare gear goes into the furnace, nine pieces at a time, and one sum comes out', async () => {
  const game = await smith();
  await own(game, plain, 19);
  await game.open(UIConst.SMELTING);
  const points = App.player.furnaceCurrentGp;
  // Forgets the messages sent so far, so that the sizes below come from the smelting alone.
  game.sent.length = 0;
  game.tap('smeltBtn');
  // Long enough for three batches with two pauses of 350 between them.
  await game.advance(3000);
  // Keeps just the messages whose second entry is a list, and takes its length.
  const sizes = game.sent.flatMap(([, pieces]) => (Array.isArray(pieces) ? [pieces.length] : []));
  expect(sizes).toEqual([9, 9, 1]);
  expect(App.goods.getGoodsCount(plain)).toBe(0);
  const { revGold = 0, revgp = 0 } = TemplateManager.getGoodsTempsById(plain) ?? {};
  expect((findPart(game.stage, 'moneyLab') as Label).text).toBe(
    `Coins +${(19 * revGold).toLocaleString('en-US')}`,
  );
  // The points count from the present grade on, so this sum holds only while 19 pieces do not
  // raise the furnace. A sample with richer gear would break it.
  expect(App.player.furnaceCurrentGp).toBe(points + 19 * revgp);
});

test('a batch that got lost on the way brings no sum, and can go in again', async () => {
  const game = await smith();
  await own(game, plain, 3);
  await game.open(UIConst.SMELTING);
  // Cuts the connection before the tap, so that the batch gets no answer.
  game.player.session?.close(CloseReason.STOPPED);
  game.tap('smeltBtn');
  // The void makes the right side falsy, so the check keeps failing, and the clock keeps moving,
  // until the socket is connected.
  await game.until(() => App.socket.isConnected() || void game.advance(500), 'the connection');
  // More than the 6000 that SmeltingView waits. The run has then ended with nothing gained, which
  // opens no summary.
  await game.advance(7000);
  expect([App.goods.getGoodsCount(plain), game.part('moneyLab')]).toEqual([3, undefined]);
  await game.press('smeltBtn');
  expect([App.goods.getGoodsCount(plain), !!game.part('moneyLab')]).toEqual([0, true]);
});

test('points raise the furnace over several grades, and what is left counts on', () => {
  const start = { furnaceGrade: 0, furnaceCurrentGp: 0, furnaceCap: 0 };
  // 799 points are not enough for the first grade, so they stay as they are.
  expect(fed(start, 799)).toMatchObject({ furnaceGrade: 0, furnaceCurrentGp: 799 });
  const once = fed(start, 5000);
  // The same 5000 points in two helpings. Grade, rest and power must come out equal, so what is
  // left after a grade may not get lost.
  const twice = fed(fed(start, 2000), 3000);
  expect(once).toEqual(twice);
  expect(once.furnaceGrade).toBe(2);
});

test('ticked gear is taken apart, and what came meanwhile is left alone', async () => {
  const game = await smith(4);
  await own(game, reborn, 2);
  await own(game, FRAGMENT, 0);
  await game.open(UIConst.BAG, 2);
  await game.advance(100);
  // The tick remembers the two pieces there are now; the third comes after it.
  game.tap('recipeList.0');
  give(game.player, { tid: reborn, count: 1 });
  await game.advance(100);
  // It is better than the worn piece.
  await game.press('resolveBtn');
  // Still three, because better gear is asked about before it goes.
  expect(App.goods.getGoodsCount(reborn)).toBe(3);
  await game.press('yesBtn');
  // Two were ticked and two are gone, for one fragment each.
  expect(App.goods.getGoodsCount(reborn)).toBe(1);
  expect(App.goods.getGoodsCount(FRAGMENT)).toBe(2);
  game.tap('recipeList.0');
  await game.advance(100);
  game.tap('recipeList.0');
  // The second tap takes off what the first one added, and toggleResolve deletes a sum that falls
  // to 0.
  expect(App.compose.equipResolveList).toEqual({});
});

test('goods that come meanwhile leave it to the player how many are taken apart', async () => {
  const game = await smith();
  await own(game, HU_HUN, 4);
  // Without gear it opens with what there is.
  await game.open(UIConst.SMELTING, 1);
  await game.advance(100);
  // One step down from four, so three are to go.
  game.tap('delBtn');
  // Goods of another kind arrive and refresh the screen. The chosen three must outlast that, which
  // leaves 4 - 3 = 1.
  give(game.player, { tid: LANG_HUN, count: 1 });
  await game.advance(100);
  game.tap('resolveBtn');
  await game.advance(200);
  expect(App.goods.getGoodsCount(HU_HUN)).toBe(1);
});

test('a second tap takes nothing else apart, and what was chosen stays so', async () => {
  const game = await smith();
  await own(game, LONG_HUN, 4);
  await own(game, HU_HUN, 2);
  await game.open(UIConst.SMELTING, 1);
  await game.press('resolveBtn');
  await game.press('resolveBtn');
  // The first press takes both HU_HUN. The second must not fall on the LONG_HUN that move up into
  // their place.
  expect([held(game.player, HU_HUN), held(game.player, LONG_HUN)]).toEqual([0, 4]);
  await game.advance(1000);
  // Three of the four LONG_HUN go first, and the last one with the press after.
  await game.press('delBtn');
  // What comes out of it stands before it now.
  await game.press('resolveBtn');
  await game.advance(1000);
  await game.press('resolveBtn');
  // Each LONG_HUN brings three HU_HUN: 4 × 3 = 12. Had the choice jumped to the new goods in
  // front, LONG_HUN would be left over.
  expect([held(game.player, HU_HUN), held(game.player, LONG_HUN)]).toEqual([12, 0]);
});

test('a crowded bag lights no piece that would make the player stronger', async () => {
  const game = await smith(4);
  // Two short of full, and the reborn piece is added next, so the bag is crowded but not overfull.
  await own(game, plain, BAG_SIZES.equipBagSize - 2);
  await own(game, reborn, 1);
  await game.open(UIConst.SMELTING, 1);
  const isLit = () => (game.part('recipeList') as List).dataProvider?.getItemAt(0);
  expect(isLit()).toMatchObject({ dot: false });
  // From here on no piece counts as better than the worn one. The fragment given next makes the
  // list draw itself again.
  App.goods.compareWearEquip = () => false;
  await own(game, FRAGMENT, 1);
  expect(isLit()).toMatchObject({ dot: true });
});

test('nobody makes a god piece that is too much for them', async () => {
  const game = await startGame({ startAs: { chapter: 60, level: 50, rebirth: 4 } });
  discard(game.player, stacksOf(game.player, 7));
  await own(game, FRAGMENT, 5);
  // Sent past the screen, so that the refusal has to come from the server. The player is level 50
  // here, not 100 as in smith.
  GoodsMsgProxy.sendMulticolorCompose(App.compose.getTidByEquipSubType(SLOT));
  await game.advance(200);
  // All five fragments are still there, so nothing was paid.
  expect(App.goods.getGoodsCount(FRAGMENT)).toBe(5);
});

test('souls are put together, as many as the player chooses', async () => {
  const game = await smith();
  await own(game, StaticData.TID_GOLD_ID, 1e6);
  await own(game, LANG_HUN, 9);
  expect(RedPointUtils.CheckCompoundRedPoint(0)).toBe(true);
  await game.open(UIConst.SMELTING, 2);
  // Raises the count from one to two.
  game.tap('addBtn');
  game.tap('compoundBtn');
  await game.advance(200);
  expect(App.goods.getGoodsCount(HU_HUN)).toBe(2);
  // Two HU_HUN cost four LANG_HUN each: 9 - 8 = 1. One is too few for another, so the dot goes
  // out.
  expect(App.goods.getGoodsCount(LANG_HUN)).toBe(1);
  expect(RedPointUtils.CheckCompoundRedPoint(0)).toBe(false);
});

test('nothing calls for gems to be put together that have a place in the gear', async () => {
  const game = await smith();
  const ruby = gemId(1, 2);
  const calls = () => RedPointUtils.CheckCompoundRedPoint(1);
  discard(game.player, stacksOf(game.player, Bag.GEMS));
  await own(game, ruby, 2);
  // The two gems would be enough to merge, but they can still improve the gear, so no dot calls
  // for it.
  expect(calls()).toBe(false);
  await game.open(UIConst.SMELTING, 2);
  await game.advance(300);
  await game.press('tabList.1');
  await game.press('compoundBtn');
  // The press brings up a question first, and both gems are still there.
  expect([held(game.player, ruby), game.textOf('contextLab')]).toEqual([
    2,
    Language.getString('forge_gems_useful'),
  ]);
  await game.press('yesBtn');
  expect(held(game.player, ruby)).toBe(0);
});

test('the first god piece comes out of the forge, and is worn, also when the gear bag is full', async () => {
  const game = await smith(4);
  discard(game.player, stacksOf(game.player, 7));
  await own(game, FRAGMENT, 5);
  // Fills the gear bag to its last place, so the new piece cannot go there.
  await own(game, plain, BAG_SIZES.equipBagSize);
  expect(RedPointUtils.checkForgeRedPoint()).toBe(true);
  await game.open(UIConst.STORE, 3);
  // Its details can be read before.
  await game.press('pieceCell');
  expect(game.part('baseList')).toBeDefined();
  await game.press('closeBtn');
  game.tap('composeBtn');
  await game.advance(200);
  // The finished piece lies in bag 7, which was emptied above, so it can only have come from the
  // forge.
  expect(App.goods.getGoodsListByBagAndType(7, 2011)).toHaveLength(1);
  expect(RedPointUtils.checkForgeRedPoint()).toBe(false);
});
