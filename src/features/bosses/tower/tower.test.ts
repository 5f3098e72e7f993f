/*
 * Checks the demon tower, first its plain rules and then a running game. The rule tests call
 * stageOf and passedBy alone; the others go through `play`, which starts a game and opens the
 * tower's tab, then press parts by id, move the time on and read the outcome from App. They share
 * the `game` variable, so each has to call `play` before using it.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { cards } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { FightAnimationFrame } from '#widgets/fights/FightAnimationFrame';
import { CopyTab } from '../../campaign/hub/copyTab.ts';
import { mountFloors, passedBy, stageOf } from './milestones.ts';
import { MOUNTS, TOWER_MAP, TowerOp } from './rules.ts';

const { sendSocietyData } = Outgoing.SocietyMsgProxy;

let game: TestGame;

/**
 * `start` describes the player to begin with: `demons` is the number of floors already cleared, so
 * the next fight is for the floor after it.
 */
async function play(start: object): Promise<void> {
  game = await startGame({ startAs: start as never });
  await game.open(UIConst.CAMPAIGN, CopyTab.DEMON_TOWER);
  await game.advance(500);
}

// Some tests spy on shared objects; a power of 100 left behind would spoil the tests after it.
beforeEach(() => vi.restoreAllMocks());

// In the third row two boxes are taken, so the floor looked at is floors[2] = 20, and 19 falls
// short. In the last all are taken, so `next` is the number of stages reached, 3, one past the
// last index.
it.each([
  [[3, 10, 20], 0, 2, { isDue: false, next: 0 }],
  [[3, 10, 20], 0, 3, { isDue: true, next: 0 }],
  [[3, 10, 20], 2, 19, { isDue: false, next: 2 }],
  [[3, 10, 20], 3, 25, { isDue: false, next: 3 }],
])('with boxes on %j, %i taken, on floor %i', (floors, taken, floor, stage) => {
  expect(stageOf(floors, taken, floor)).toEqual(stage);
});

it('tells no more of those who have passed than is said of a milestone', () => {
  // With cap 500 and offset 20: 0 + 20 = 20, 30 + 20 = 50, and 900 + 20 = 920 is cut to 500.
  expect([0, 30, 900].map((count) => passedBy([10, 100, 500, 20], count))).toEqual([20, 50, 500]);
});

it('wins a floor on its map, where the next mount is shown', async () => {
  // The third floor comes next, which is also the first one with a box.
  await play({ chapter: 40, demons: 2 });
  expect(RedPointUtils.checkDemonTowwerRedPoint()).toBe(true);
  await game.press('challengeBtn');
  await game.until(() => App.scene.sceneType === TOWER_MAP, 'the floor');
  expect(App.society.currentMapData?.type).toBe(TOWER_MAP);
  await game.advance(500);
  // The lowest floor with a bridle, and so the next mount for somebody on floor 2.
  expect(game.textOf('floorLab')).toBe('Floor 15');
  // The length of the fight is not fixed, so the button is looked for each second, but for no more
  // than 60.
  for (let second = 0; second < 60 && !findPart(game.stage, 'confirmBtn'); second++) await game.advance(1000);
  await game.press('confirmBtn');
  await game.advance(1000);
  expect([App.society.gr, App.society.currentMapData]).toEqual([3, null]);
  // The first box is due now.
  expect(RedPointUtils.checkDemonTowwerAwardRedPoint()).toBe(true);
  await game.open(UIConst.CAMPAIGN, CopyTab.DEMON_TOWER);
  await game.advance(500);
  await game.press('milepostBtn');
  await game.advance(500);
  await game.press('getBtn');
  expect([App.player.stageBoxState[101], RedPointUtils.checkDemonTowwerAwardRedPoint()]).toEqual([1, false]);
});

it('has the mount that its floors announce', async () => {
  const [floor] = mountFloors();
  // One floor short, so that the next victory is the one that brings the mount.
  await play({ chapter: 100, demons: floor - 1 });
  const [mount] = TemplateManager.getPreviewGInfo(MOUNTS, floor);
  // Compared as a difference, so whatever the player owns at the start does not matter.
  const before = App.goods.getGoodsCount(mount.tid);
  await game.press('challengeBtn');
  await game.advance(6000);
  await game.press('receiveBtn');
  expect(App.society.gr).toBe(floor);
  expect(App.goods.getGoodsCount(mount.tid) - before).toBe(mount.count);
});

it('counts a victory that is shown while the connection is lost', async () => {
  await play({ chapter: 100, demons: 20 });
  await game.press('challengeBtn');
  // The connection is gone for the four seconds in which the victory is shown.
  await game.loseConnection(() => game.advance(4000));
  expect(App.society.gr).toBe(21);
});

it('promises nothing more once it is finished and the last box is taken', async () => {
  // With all floors cleared, climbTo still leaves the last box untaken, so there is one to claim
  // here.
  await play({ chapter: 300, demons: TemplateManager.getDemonTowerList().length });
  await game.press('milepostBtn');
  await game.advance(500);
  await game.press('getBtn');
  const button = game.part('milepostBtn') as Button;
  expect([button.label, button.enabled, game.textOf('levelTxt')]).toEqual(['Claimed', false, 'Floor 140']);
  // No floor is left to compare with, so the player's own power needs no second label.
  expect([game.textOf('powerTitle'), game.part('ownLab')]).toEqual(['Power', undefined]);
});

it('climbs by itself with the point card, until a floor wants to be fought for', async () => {
  await play({ chapter: 70, demons: 10 });
  cards.change(game.player, { o3: true });
  await game.advance(200);
  // A spy alone leaves the getter as it is; the true power counts until a value is set further
  // down.
  const power = vi.spyOn(App.player, 'totalCap', 'get');
  await game.press('challengeBtn');
  expect(App.campaign.isAuto).toBe(true);
  await game.advance(6000);
  expect(App.society.gr).toBeGreaterThan(10);
  // Too weak for the next floor now: the climb has to stop by itself and not enter the map.
  power.mockReturnValue(100);
  await game.advance(8000);
  expect([App.campaign.isAuto, App.scene.sceneType === TOWER_MAP]).toEqual([false, false]);
});

it('climbs on once the last victory counts, and no further than to the cross of a fight', async () => {
  await play({ chapter: 70, demons: 10 });
  cards.change(game.player, { o3: true });
  await game.advance(200);
  game.slow(4000);
  const shown = vi.spyOn(FightAnimationFrame, 'show');
  game.tap('challengeBtn');
  await game.advance(4000);
  // The first fight has been shown but its floor does not count yet, so no second one may begin.
  expect([App.society.gr, shown.mock.calls.length, !!game.part('stopBtn')]).toEqual([10, 1, false]);
  await game.advance(2500);
  expect([App.society.gr, shown.mock.calls.length]).toEqual([11, 2]);
  game.slow(0);
  await game.press('closeBtn');
  await game.advance(8000);
  // Closing ends the climb, but the fight already begun still counts: floor 12, and no third
  // fight.
  expect([App.society.gr, shown.mock.calls.length, App.campaign.isAuto]).toEqual([12, 2, false]);
});

it('pays for all floors once a day', async () => {
  await play({ chapter: 60, demons: 16 });
  const { TID_GOLD_ID: coins, TID_FAIRYISM_ID: insight } = StaticData;
  const [before, known] = [coins, insight].map((tid) => App.goods.getGoodsCount(tid));
  await game.press('raidBtn');
  await game.press('receiveBtn');
  expect(game.sent).toContainEqual([sendSocietyData, TowerOp.RAID]);
  expect(App.society.sweepCount).toBe(1);
  // A lower bound, as the raid pays double to some players: 16 floors bring at least 240,000
  // coins.
  expect(App.goods.getGoodsCount(coins) - before).toBeGreaterThanOrEqual(16 * 15_000);
  // Skills are raised with it.
  expect(App.goods.getGoodsCount(insight) - known).toBeGreaterThanOrEqual(16 * 5000);
  expect(RedPointUtils.checkDemonRaidClearFrame()).toBe(false);
});
