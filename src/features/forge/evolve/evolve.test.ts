/*
 * Plays evolution and the making of golden pieces through the real views. Each test starts a
 * reborn player, sets the bag on the server side, taps buttons and then compares the store, the
 * bag and the red dots. After a change or a tap that leads to a request, advance gives the answer
 * time to arrive before it is read.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay } from '#server/core/bag';
import { startGame, type TestGame } from '#test/startGame';
import { forge } from '../core/sample/forge.ts';
import { SLOTS } from '../core/slots.ts';

const [GOLDEN, EVOLUTION] = [2, 5];
const [SLOT] = SLOTS;
const STONE = StaticData.EUQIP_EVO;

/**
 * The rebirth has to open the gate of evolution, and the chapter has to reach STARUP_CH for the
 * golden dot.
 */
const reborn = () => startGame({ startAs: { chapter: 200, level: 200, rebirth: 8 } });

async function own(game: TestGame, tid: number, count: number): Promise<void> {
  // Takes away what is held first, so the player ends with exactly count.
  pay(game.player, { tid, count: held(game.player, tid) });
  give(game.player, { tid, count });
  await game.advance(100);
}

test('a slot evolves for stones, and the master waits for all ten', async () => {
  const game = await reborn();
  // One slot is left at grade 2 and the others are at 3, so phase 3 of the master waits for that
  // slot alone.
  const grades = Object.fromEntries(SLOTS.map((slot) => [slot, slot === SLOT ? 2 : 3]));
  forge.change(game.player, { evoInfo: grades, storeEvoPhase: 2 });
  // Prices start at 2 and rise by one, so going from grade 2 to 3 takes exactly these four stones.
  await own(game, STONE, 4);
  await game.open(UIConst.STORE, EVOLUTION);
  expect(RedPointUtils.checkStoreEvoMasRp()).toBe(false);
  expect(RedPointUtils.checkStoreEvoRpByType(SLOT)).toBe(true);
  game.tap('currView.upBtn');
  await game.advance(200);
  expect(App.store.evoInfo[SLOT]).toBe(3);
  expect(App.goods.getGoodsCount(STONE)).toBe(0);
  expect(RedPointUtils.checkStoreEvoMasRp()).toBe(true);
  game.tap('masterBtn');
  await game.advance(200);
  game.tap('upBtn');
  await game.advance(200);
  expect(App.store.storeEvoPhase).toBe(3);
  // The stones are spent and no slot has reached grade 4, so nothing is left to raise.
  expect(RedPointUtils.checkStoreEvoRp()).toBe(false);
});

test('three heroic pieces of the reborn become a golden one, and three of those the next star', async () => {
  const game = await reborn();
  // Follows the ids of the sample for turn 1: slot 1, quality 11, star 1 gives 121111.
  const piece = (quality: number, star = 0) => SLOT * 100_000 + 21_000 + 10 * quality + star;
  // Three are used up, and the one left over is too few for another, so the dot goes out.
  await own(game, piece(6), 4);
  expect(RedPointUtils.checkStoreUpStarRedPoint(1, 1)).toBe(true);
  await game.open(UIConst.STORE, GOLDEN);
  game.tap('oneKeyBtn');
  game.tap('confirmBtn');
  await game.advance(200);
  expect(App.goods.getGoodsCount(piece(11, 1))).toBe(1);
  expect(App.goods.getGoodsCount(piece(6))).toBe(1);
  expect(RedPointUtils.checkStoreUpRedPoint()).toBe(false);

  await own(game, piece(11, 1), 3);
  game.tap('starList.1');
  game.tap('offerList.0');
  await game.advance(200);
  for (const place of [0, 1, 2]) game.tap(`pieceList.${place}.pickBox`);
  // This tap confirms the ticks in the popup; the next one, on the button of the same name in the
  // view, makes the piece.
  game.tap('confirmBtn');
  await game.advance(200);
  game.tap('confirmBtn');
  await game.advance(200);
  expect(App.goods.getGoodsCount(piece(11, 2))).toBe(1);
});
