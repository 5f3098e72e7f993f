/*
 * Plays the forge through its screens: each test starts a game at a chosen chapter, sets up goods
 * or forge state, taps named parts and then reads what the client shows and holds. Changes are
 * made on the game's player, while most checks read App, so time has to advance between the two.
 * The tests cover strengthening and its masters, stars, gems, the god suit and golden stars.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { ComposeManager } from './core/ComposeManager.ts';
import { forgeMasters } from './core/masters.ts';
import { pieceRecipe } from './core/pieceRecipe.ts';
import type { StoreFrame } from './core/StoreFrame.ts';
import { forge } from './core/sample/forge.ts';
import { SLOTS } from './core/slots.ts';
import { storeTabs } from './core/storeTabs.ts';
import { gemId } from './gems/sample.ts';
import { STAR_IRON } from './strengthen/sample.ts';
import type { UpstarView } from './strengthen/UpstarView.ts';

const { TID_GOODS_2: STONE, TID_GOLD_ID: GOLD } = StaticData;

/**
 * Whatever stands in more is spread last, so it can replace the chapter or the level of 120.
 */
async function smith(chapter: number, more: Record<string, number | string> = {}): Promise<TestGame> {
  const game = await startGame({ startAs: { chapter, level: 120, ...more } });
  return game;
}

/**
 * The count is the total to end with, not an addition: with 3 held, asking for 7 gives 4 more. The
 * wait lets the client's goods catch up before a test reads them.
 */
async function own(game: TestGame, tid: number, count: number): Promise<void> {
  give(game.player, { tid, count: count - App.goods.getGoodsCount(tid) });
  await game.advance(100);
}

test('one press strengthens the slots that are behind, as far as the stones go', async () => {
  const game = await smith(5);
  // The last ones are behind, and each costs two stones.
  const before = Object.fromEntries(SLOTS.map((slot, place) => [slot, 7 - Math.floor(place / 2)]));
  // The ten slots start at 7, 7, 6, 6, 5, 5, 4, 4, 3, 3. A copy goes into the record, so before
  // stays as it was for the comparison below.
  forge.change(game.player, { intensifyInfo: { ...before } });
  await own(game, GOLD, 1e8);
  await own(game, STONE, 7);
  await game.open(UIConst.STORE);
  game.tap('onekeyIntensifyBtn');
  await game.advance(200);
  const risen = SLOTS.filter((slot) => App.store.intensifyInfo[slot] > before[slot]);
  // Seven stones pay for three rises. The two slots at 3 go first and reach 4, which leaves four
  // slots level at 4, and the earliest of those, SLOTS[6], takes the third.
  expect(risen).toEqual([SLOTS[6], SLOTS[8], SLOTS[9]]);
  // Three rises at two stones each use 6 of the 7, and the one left is too few for another, so the
  // red point is out as well.
  expect(App.goods.getGoodsCount(STONE)).toBe(1);
  expect(App.store.intensifyCap).toBeGreaterThan(0);
  expect(RedPointUtils.checkIntensifyRedPoint()).toBe(false);

  game.tap('slotList.0');
  await game.advance(100);
  expect((findPart(game.stage, 'strengthenLab') as Label).text).toMatch(/^\+\d+$/);
});

test('a master rewards ten slots that have come far enough, and no less', async () => {
  const game = await smith(60);
  // Gives nine slots the one grade and SLOTS[9] the other, and puts the master back to phase 2, so
  // each call starts from the same place.
  const setAll = async (grade: number, last: number) => {
    const grades = Object.fromEntries(SLOTS.map((slot) => [slot, slot === SLOTS[9] ? last : grade]));
    forge.change(game.player, { intensifyMasterPhase: 2, intensifyInfo: grades });
    await game.advance(100);
  };
  await game.open(UIConst.STORE);
  await setAll(250, 1);
  // The slot at grade 1 is the one that doesn't count.
  expect(forgeMasters.progress(1)).toMatchObject({ have: 9, need: 10 });
  game.tap('masterItem');
  game.tap('activationBtn');
  await game.advance(100);
  // The tap with nine slots must leave the phase alone. The same tap with all ten raises it to 3.
  expect(App.store.intensifyMasterPhase).toBe(2);
  await setAll(250, 250);
  game.tap('activationBtn');
  await game.advance(100);
  expect(App.store.intensifyMasterPhase).toBe(3);
});

test('a star may fail, costs all the same, and is sure for points', async () => {
  const game = await smith(200, { rebirth: 6 });
  await game.open(UIConst.STORE, 6);
  const [slot] = SLOTS;
  await own(game, STAR_IRON, 1000);
  const star = () => App.store.upstarInfo[slot] ?? 0;
  const before = star();
  for (let tries = 0; tries < 5; tries++) {
    game.tap('currView.upstarBtn');
    await game.advance(200);
  }
  // Five tries cost at least one iron more than the starting star each: from star 3 that is 5 × 4
  // = 20, so at most 980 are left. Tries that succeed may make later ones dearer, hence a bound
  // and not an exact number.
  expect(App.goods.getGoodsCount(STAR_IRON)).toBeLessThanOrEqual(1000 - 5 * (before + 1));
  game.tap('usePointBox');
  await own(game, StaticData.TID_POINT_ID, 1e6);
  // Read again here, since the five tries before may have raised the star by any amount.
  const tried = star();
  game.tap('currView.upstarBtn');
  await game.advance(200);
  // With the points ticked and held, one tap has to raise the star by exactly one.
  expect(star()).toBe(tried + 1);
  // A second tap doesn't try for the next one with luck alone.
  const left = App.goods.getGoodsCount(STAR_IRON);
  await game.press('currView.upstarBtn');
  expect(App.goods.getGoodsCount(STAR_IRON)).toBe(left);
});

test('gems merge, go into their holes, and come back', async () => {
  const game = await smith(13);
  await game.open(UIConst.STORE, 1);
  // Two of grade 3 for each of the four holes, just enough to merge each pair into one of grade 4.
  for (const hole of [1, 2, 3, 4]) await own(game, gemId(hole, 3), 2);
  expect(RedPointUtils.checkGemOneKeyMerge()).toBe(true);
  // They would improve the gear as they are.
  game.tap('oneKeyMergeBtn');
  // Both gems are still there because the merge waits for the answer to a question, which the next
  // press gives.
  expect(App.goods.getGoodsCount(gemId(1, 3))).toBe(2);
  await game.press('yesBtn');
  expect(RedPointUtils.checkGemOneKeyMerge()).toBe(false);
  expect(App.goods.getGoodsCount(gemId(1, 4))).toBe(1);
  const total = App.store.getGemTotalGrade();
  game.tap('oneKeyInsertBtn');
  await game.advance(200);
  expect(App.store.getGemTotalGrade()).toBeGreaterThan(total);
  // The gem that was merged above now sits in the first hole of the first slot.
  expect(App.goods.getCurrEquipGem(1, 1)?.goodsGrade).toBe(4);
  expect(RedPointUtils.checkOneGemRedPoint(SLOTS[0])).toBe(false);

  game.tap('holeList.0');
  game.tap('removeBtn');
  await game.advance(200);
  // The hole has to be empty before the gem is put back from the list, otherwise the last check
  // would pass without the insertion.
  expect(App.goods.getCurrEquipGem(1, 1)).toBeUndefined();
  game.tap('gemList.0');
  game.tap('insertBtn');
  await game.advance(200);
  expect(App.goods.getCurrEquipGem(1, 1)?.goodsGrade).toBe(4);
});

test('a gem merges as far as its like go, and the one in the hole stays in reach beside a better one', async () => {
  const game = await smith(13);
  // Remembers the gem that the hole holds at the start, to find it again in the bag once it is
  // taken out.
  const before = App.goods.getCurrEquipGem(1, 1)?.tid ?? 0;
  await own(game, gemId(1, 5), 4);
  await game.open(UIConst.STORE, 1);
  await game.advance(100);
  game.tap('holeList.0');
  game.tap('currView.oneKeyComposeBtn');
  await game.advance(200);
  // Four of grade 5 become two of grade 6, and those become one of grade 7, all with one tap.
  expect([5, 6, 7].map((grade) => App.goods.getGoodsCount(gemId(1, grade)))).toEqual([0, 0, 1]);

  game.tap('gemList.0');
  // The first gem in the list is the one in the hole, so there is nothing to insert and only
  // removal is offered.
  expect(findPart(game.stage, 'currView.insertBtn')).toBeUndefined();
  await game.advance(1000);
  game.tap('currView.removeBtn');
  await game.advance(200);
  expect(App.goods.getCurrEquipGem(1, 1)).toBeUndefined();
  // The gem taken out has come back to the bag, and the empty hole now lights the slot.
  expect(App.goods.getGoodsCount(before)).toBe(1);
  expect(RedPointUtils.checkOneGemRedPoint(SLOTS[0], 1)).toBe(true);
  await game.advance(500);
  game.tap('currView.insertBtn');
  await game.advance(200);
  // The better gem of grade 7 goes in, not the one that was just removed.
  expect(App.goods.getCurrEquipGem(1, 1)?.tid).toBe(gemId(1, 7));
});

test('a slot is lit for perfect stones once its star takes them', async () => {
  const game = await smith(200, { rebirth: 6 });
  // Takes away all star iron, so that the dot can't be lit by an ordinary try.
  pay(game.player, { tid: STAR_IRON, count: held(game.player, STAR_IRON) });
  await own(game, StaticData.TID_STAR_1, 100);
  await game.open(UIConst.STORE, 6);
  const isLit = (star: number) => {
    // Sets the star straight in the client's record and asks the view for its look at once, with
    // no server and no waiting involved.
    App.store.upstarInfo[SLOTS[0]] = star;
    return (game.part('currView') as UpstarView).slotLook(SLOTS[0]).dot;
  };
  // With 100 stones in the bag, star 9 stays dark and star 10 is lit, so the star decides and not
  // the stones.
  expect([9, 10].map(isLit)).toEqual([false, true]);
});

test('the details of a slot say what its stars add', async () => {
  const game = await smith(200, { rebirth: 6 });
  // Only the first slot is changed, to seven stars. The label's 14% then comes to two per cent for
  // each star.
  forge.change(game.player, { upstarInfo: { ...App.store.upstarInfo, [SLOTS[0]]: 7 } });
  await game.open(UIConst.STORE);
  await game.advance(100);
  game.tap('slotList.0');
  await game.advance(100);
  expect((findPart(game.stage, 'starLab') as Label).text).toBe('+14%');
});

test('the god suit begins with fragments, and each piece becomes the next one', async () => {
  await smith(20, { rebirth: 4 });
  const first = pieceRecipe(2011);
  expect(first.product?.step).toBe(1);
  expect(first.material.tid).toBe(StaticData.TID_GOD_FRAGMENT);
  // The product of the first recipe is itself the first material of the following one, with
  // fragments as the second. That is how the chain goes on.
  const [next] = App.compose.getComposeByMat(first.product?.tid ?? 0);
  expect(next).toMatchObject({ mat1: first.product?.tid, mat2: StaticData.TID_GOD_FRAGMENT });
  // Goods that no recipe uses give an empty list and not undefined.
  expect(new ComposeManager().getComposeByMat(1)).toEqual([]);
  // The player doesn't hold the first piece yet, so the next can't be made even once.
  expect(App.compose.getCountByTemp(next)).toBe(0);
});

test('leads from the dot of golden stars to a slot for which a piece can be made', async () => {
  const game = await smith(300, { level: 450 });
  // Each key holds step, star and slot: '1_2_2004' is step 1, star 2, slot 2004. Replacing the
  // getter fixes which pieces can be made, whatever the bag holds.
  vi.spyOn(App.store, 'storeUpPointDict', 'get').mockReturnValue({ '1_2_2004': true, '1_3_2006': true });
  const frame = await game.open<StoreFrame>(UIConst.STORE, storeTabs.goldenStars.index);
  await game.advance(600);
  const vo = () => [App.store.currStoreVo?.step, App.store.currStoreVo?.star, frame.slotGrid.slot];
  // The screen opens at the first lit entry without a tap, and the next check shows that choosing
  // star 3 also moves the slot to 2006.
  expect(vo()).toEqual([1, 2, 2004]);
  game.tap('starList.2');
  await game.advance(300);
  expect(vo()).toEqual([1, 3, 2006]);
});
