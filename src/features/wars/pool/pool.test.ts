/*
 * Plays one day at the pool through its screen: an early tap on a peach, the watering by its
 * master, then the picking once the peaches are ripe. The steps build on each other, so their
 * order matters.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { RIPE } from '../league/rules.ts';

let game: TestGame;
beforeEach(() => vi.restoreAllMocks());

/** Moves the world to a second of the next day that has it. */
async function at(second: number): Promise<void> {
  // From 20:00 to noon this is (43200 - 72000 + 86400) % 86400 = 57600 seconds; without the added
  // day the clock would go back.
  const wait = (second - DateUtil.getAmTime() + 86_400) % 86_400;
  game.world.game.clock.moveBy(wait * 1000);
  await game.advance(2000);
}

it('is watered by its master by day, and picked by all in the evening', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60, league: 1 } as never });
  await at(12 * 3600);
  // Read again after the watering and the picking, so messages have to update this very object.
  const { yaochiInfo: pool } = App.wulinLeague;
  expect([pool.wc, pool.ps, RedPointUtils.checkYaoChiIcon()]).toEqual([0, [1, 1, 1, 1, 1], true]);
  await game.open('YaoChiFrame');
  await game.advance(300);
  const tips = vi.spyOn(App.msgtip, 'show');
  await game.press('peachView1');
  expect(tips).toHaveBeenLastCalledWith('The peaches are not ripe yet');
  await game.press('waterBtn');
  expect((game.part('playBtn') as Button).icon).toBe(StaticData.RED_POINT_PNG);
  await game.press('playBtn');
  expect([pool.wc, pool.ps.some((grade) => grade > 1), findPart(game.stage, 'playBtn')]).toEqual([
    1,
    true,
    undefined,
  ]);

  await at(RIPE);
  expect(game.textOf('okLab')).toBe('The peaches are ripe. Pick them all!');
  await game.press('peachView2');
  // Peach 2 is the second bit, hence 2.
  expect(pool.rev).toBe(2);
  await game.press('peachView2');
  expect(tips).toHaveBeenLastCalledWith('You have already claimed this');
});
