/*
 * Checks the falling price first as bare functions, then the pack shop in a running game. The
 * second group starts one game and shares it, so purchases and activities of one test are still
 * there in the next; only `HIDE_RECHARGE` is put back before each.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { held } from '#server/core/bag';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { fallingPrice, firstGifts, limitGift, rechargePacks } from './activities.ts';
import { affordable, priceAt, tierAt } from './tiers.ts';

const JADE = StaticData.TID_JADE_ID;
const CHEST = 500_100_004;
/**
 * Each row is how many must have been bought and the price from then on.
 */
const tiers = [
  [0, 100],
  [3, 80],
  [6, 60],
].map(([p1, p3]) => ({ conditionList: [{ value: 0, p1, p3, p5: 6 }] }));

it('lets a price fall with each step', () => {
  // A threshold counts as reached when it is met: 2 still pays 100, 3 already pays 80, and 99
  // stays on the last step.
  expect([0, 2, 3, 5, 6, 99].map((bought) => tierAt(tiers, bought).p3)).toEqual([100, 100, 80, 80, 60, 60]);
  const price = (bought: number) => priceAt(tiers, bought).goods.count;
  // With two bought the next costs 100 and the one after it 80; another 80 would make 260, more
  // than 199.
  expect(affordable(price, { haveGet: 2, totalGet: 9 }, 199)).toEqual({ count: 2, total: 180 });
  // Here the limit stops it and not the money: one is left of nine.
  expect(affordable(price, { haveGet: 8, totalGet: 9 }, 9999)).toEqual({ count: 1, total: 60 });
});

describe('the packs', () => {
  let game: TestGame;
  beforeAll(async () => {
    game = await startGame({ startAs: { day: 3, chapter: 30 } });
  });
  beforeEach(() => {
    StaticData.HIDE_RECHARGE = false;
  });

  const record = (row: { type: number }) => App.funny.getFunnyListType(row.type)[0];

  it('have a tab for each offer, and open with the one that was asked for', async () => {
    const frame = await game.open<TabFrame>(UIConst.PACKS, firstGifts.type);
    const ids = () => frame.tabGroup?.children.length ?? 0;
    expect(frame.tabIndex).toBeGreaterThanOrEqual(10);
    const before = ids();
    StaticData.HIDE_RECHARGE = true;
    await runActivity(game, limitGift, { bagList: [{ status: 0 }] });
    // The run is still on, so a tab that goes has not gone because its time was up.
    expect(record(rechargePacks)?.isInTime).toBe(true);
    // One has come, two that are recharged for have gone.
    expect(ids()).toBe(before - 1);
    frame.dispose();
  });

  it('sell the next one cheaper, as many at once as the jade allows, and the last with a great gift', async () => {
    const main = () => record(fallingPrice).bagList[0];
    const { player } = game;
    await game.hold(JADE, 5000);
    const chests = held(player, CHEST);
    await game.open(UIConst.PACKS, fallingPrice.type);
    await game.press('buyBtn');
    await game.until(() => main().haveGet === 1, 'the first one');
    expect(held(player, JADE)).toBe(5000 - 114);
    await game.press('allBtn');
    await game.press('yesBtn');
    await game.until(() => main().isExhausted, 'all others');
    // One more at the full price, three, four and three of them at a discount.
    expect(held(player, JADE)).toBe(5000 - 2 * 114 - 3 * 108 - 4 * 90 - 3 * 72);
    // The ordinary goods of a step hold no chest, so these three come from the great gift.
    expect(held(player, CHEST)).toBe(chests + 3);
    expect([game.part('buyBtn'), !!game.part('doneLab')]).toEqual([undefined, true]);
  });
});
