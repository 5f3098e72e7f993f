/*
 * Checks the gold rat from its calendar arithmetic up to a whole fight in a started game. The
 * small cases call the pure functions or feed messages by hand; the long ones press buttons and
 * let the game's time advance until the expected state is there.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { damageRewards } from './damageRewards.ts';
import { awakeShare, eventDay } from './eventDays.ts';
import type { GoldRatRewardItem } from './GoldRatRewardItem.ts';
import { GoldRatTimeView } from './GoldRatTimeView.ts';
import { RAT_RANK } from './scene.ts';

let game: TestGame;
beforeEach(() => vi.restoreAllMocks());

const DAY = 86_400;

// Day 1 is over after one full day, so 1.5 days already point to day 3. After 4 days both are over
// and the last one stays. A day 0 is read as day 2.
it.each([
  [0.5, [1, 3], 1],
  [1.5, [1, 3], 3],
  [4, [1, 3], 3],
  [0, [0], 2],
])('%d days on the event of the days %j is on day %i', (passed, days, day) => {
  expect(eventDay(1000, days, 1000 + passed * DAY)).toEqual([1000 + (day - 1) * DAY, 1000 + day * DAY]);
});

// Two event days weigh half each: half of day 1 gives 0.25, day 2 adds nothing, and the middle of
// day 3 gives 0.5 + 0.25.
it('stands still on days without the rat', () => {
  expect([0, 0.5, 1, 2, 2.5, 3, 7].map((passed) => awakeShare(passed, [1, 3]))).toEqual([
    0, 0.25, 0.5, 0.5, 0.75, 1, 1,
  ]);
});

it('rewards whole hundreds of millions, each once', async () => {
  game = await startGame();
  // Status 1 has the lowest bit set, so the first reward is claimed. The damage is one short of
  // five whole units.
  game.receive(1108, { damage: 499_999_999, getStatus: 1 });
  const state = () => damageRewards().map(({ isReached, isClaimed }) => [isReached, isClaimed]);
  expect(state().slice(0, 2)).toEqual([
    [true, true],
    [false, false],
  ]);
  // One more point of damage reaches the second threshold; its bit is still unset.
  game.receive(1108, { damage: 500_000_000, getStatus: 1 });
  expect(state()[1]).toEqual([true, false]);
});

it('says once that the time is over', async () => {
  game = await startGame();
  const over = vi.fn();
  DispatcherManager.addListener(GEvent.GOLD_RAT_OVER, over);
  const view = new GoldRatTimeView();
  view.show();
  await game.advance(2000);
  // No end is known yet, so the label shows zero without the event being sent.
  expect([view.timeLab.text, over.mock.calls.length]).toEqual(['Ends in 00:00', 0]);
  // The end lies five seconds ahead and ten seconds pass, so heartbeats go on after it and a
  // repeated event would be counted.
  App.goldRat.mapTime = App.clock.serverSecond + 5;
  await game.advance(10_000);
  expect(over).toHaveBeenCalledTimes(1);
});

it('is hammered for a minute, and pays for the damage and the way that it was driven', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } as never });
  await game.advance(1500);
  await game.open(UIConst.GOLD_RAT);
  await game.advance(300);
  expect([App.goldRat.checkOpen(), App.goldRat.count, RedPointUtils.checkGoldRatRedPoint()]).toEqual([
    true,
    2,
    true,
  ]);
  await game.press('atkBtn');
  await game.until(() => App.scene.mapId === StaticData.GOLD_RAT_MAP_ID, 'the burrow');
  // A fight lasts 60 seconds; 90 steps of one second leave room for entering and for the popup.
  for (let i = 0; i < 90 && !findPart(game.stage, 'confirmBtn'); i++) await game.advance(1000);
  const { level, count } = App.goldRat;
  // More than one rat has been driven on, and one of the two tries is used up.
  expect([level > 2, count, findPart(game.stage, 'levelLab') !== undefined]).toEqual([true, 1, true]);
  await game.press('confirmBtn');
  for (let i = 0; i < 30 && !App.ui.getUIById(UIConst.GOLD_RAT); i++) await game.advance(500);
  // Until the screen stands.
  await game.advance(1500);
  await game.press('rewardBtn');
  await game.advance(500);
  const [first] = (game.part('rewardList') as List).children as GoldRatRewardItem[];
  game.tap(first.getBtn);
  await game.advance(300);
  // The claimed rewards are a bit field: 1 stands for the first alone.
  expect([App.goldRat.getNum, first.gotImg.visible]).toEqual([1, true]);
  expect(App.rank.getGeneralRankByType(RAT_RANK)?.myrank).toBeGreaterThan(0);
});

it('has the same time left for whoever has reloaded the page', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } as never });
  App.scene.enter(StaticData.GOLD_RAT_MAP_ID);
  await game.until(() => App.scene.mapId === StaticData.GOLD_RAT_MAP_ID, 'the burrow');
  await game.advance(3000);
  // Kept from before the reload, to be compared with what the server tells the new page.
  const end = App.goldRat.mapTime;
  game = await startGame({ reload: game });
  App.scene.enterWorld();
  await game.advance(3000);
  expect([end > App.clock.serverSecond, App.goldRat.mapTime]).toEqual([true, end]);
});
