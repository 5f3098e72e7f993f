/*
 * Plays the feast of lights from the client's side against a test world, after one plain check of
 * the milestones. The tests share one game and build on each other: the letters at the end depend
 * on the candle lit and the turn made before, so they cannot be reordered or run alone.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import type { FunnyVo } from '#activities/FunnyVo';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { endRuns } from '#server/core/activityBook';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { startGame, type TestGame } from '#test/startGame';
import { holidayTurntable } from './activities.ts';
import type { HoliDayTurntableView } from './HoliDayTurntableView.ts';
import type { HolidayFrame } from './HolidayFrame.ts';
import { milestonesOf, reachedPoints } from './milestones.ts';
import { feastWorld } from './sample/feast.ts';

// The text is given in falling order to show that it gets sorted. At 80 both thresholds count: 10
// + 15 = 25.
it('gives points from a threshold on, and not one unit earlier', () => {
  const milestones = milestonesOf('80,15|30,10');
  expect([29, 30, 79, 80].map((charged) => reachedPoints(milestones, charged))).toEqual([0, 10, 10, 25]);
});

let game: TestGame;
// Day 4 lies within the first run of the lights, and chapter 60 is far beyond the one that opens
// them.
beforeAll(async () => {
  game = await startGame({ startAs: { day: 4, chapter: 60 } });
});

it('lights candles by the points of its tasks', async () => {
  const { player } = game;
  // Exactly what the smelting task asks for. Its 10 points are just enough for the first candle.
  deed(player, Deed.SMELT, 20);
  await game.advance(300);
  expect(RedPointUtils.checkHolidayRed()).toBe(true);
  const frame = await game.open<HolidayFrame>('HolidayFrame');
  await game.advance(300);
  const before = App.funny.holidayVNum;
  await game.press('taskList.0.actionBtn');
  await game.until(() => App.funny.holidayVNum === before + 10, 'the points');
  expect(App.funny.holidayVo?.bagList.map(({ status }) => status)).toEqual([1, 0, 0, 0, 0]);
  frame.dispose();
});

it('turns to a prize that is then gone, as often as there are points', async () => {
  const frame = await game.open<HolidayFrame>('HolidayFrame', holidayTurntable.type);
  const view = frame.currView as HoliDayTurntableView;
  const record = App.funny.holiDayTurntable as FunnyVo;
  const won = () => App.funny.getholidayTurntableHadGet().length;
  // Nothing is recharged yet, so the 10 points are the free turn. `p2` arrives as a string, `p3`
  // as a number.
  expect([record.p2, record.p3, won()]).toEqual(['10', 10, 0]);
  game.tap(view.doBtn);
  await game.until(() => won() === 1, 'the prize');
  // The record knows the prize at once, but the button stays locked until the wheel has come to
  // rest.
  expect(view.doBtn.enabled).toBe(false);
  await game.advance(8000);
  expect(view.doBtn.enabled).toBe(true);
  expect(view.machine.itemsList.filter(({ gone }) => gone)).toHaveLength(1);
  // The points are used up, so this tap must win nothing.
  game.tap(view.doBtn);
  await game.advance(500);
  expect([record.p2, won()]).toEqual(['0', 1]);
});

it('sends by mail what finished tasks and paid turns would still have brought, once', () => {
  const { player } = game;
  deed(player, Deed.BOSS, 5);
  // 30 recharged bring 10 points, one paid turn. The boss task adds 10 points to the 10 earned,
  // which reaches the second candle at 20.
  deed(player, Deed.CHARGE, 30);
  const { endTime } = App.funny.holidayVo as FunnyVo;
  vi.spyOn(game.world.game.clock, 'second').mockReturnValue(endTime + 60);
  // The second round must not send anything again.
  for (let day = 0; day < 2; day++) endRuns(player, feastWorld.activities);
  const letters = mailBook(player).mails.filter(({ title }) => title === LEFT.title);
  const { TID_GOODS_2, IMM_43 } = StaticData;
  expect(letters.map(({ goods }) => goods)).toEqual([
    [
      { tid: TID_GOODS_2, count: 10 },
      { tid: IMM_43, count: 2 },
    ],
    [expect.anything()],
  ]);
});
