/*
 * Checks the bosses from the arithmetic of their return up to a whole fight on a running test
 * game. The tests in between set the client's state by hand to pin down the order of refusals and
 * of stages. Those that need a game call `play` first, which fills the shared `game` and empties
 * the shared `tips`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { rankingOf } from '#core/ranks/world';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { ArrayCollection } from '#engine';
import { cards } from '#server/core/records';
import { enterRoom } from '#server/core/rooms';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import { untilReturn } from './hours.ts';
import { TURNUP_PAGE } from './rules.ts';
import { REBORN_DAMAGE, TURNUP_MAP } from './scene.ts';
import type { DamageStage } from './stages.ts';
import { TurnupBossStageFrame } from './TurnupBossStageFrame.ts';

let game: TestGame;
const tips: string[] = [];

/**
 * Replaces the tip display, so that refusals land in `tips` and can be counted.
 */
async function play(start: object): Promise<void> {
  game = await startGame({ startAs: start as never });
  tips.length = 0;
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}

// Spies on the clock or the scene would otherwise reach into the next test.
beforeEach(() => vi.restoreAllMocks());

const at = (hour: number, minute = 0, second = 0) => hour * 3600 + minute * 60 + second;

it.each([
  [at(14, 35, 20), 1480],
  [at(20, 10), at(14, 50)],
  [at(3), at(8)],
])('lets a boss that is down at %i return after %i seconds', (now, wait) => {
  // At 14:35:20 the next full hour is 24 minutes and 40 seconds away, thus 1480. After 19:00 and
  // before 11:00 the wait lasts until 11:00.
  expect(untilReturn(now, { startTime: 11, endTime: 19 })).toBe(wait);
});

it('says why a boss can not be fought, in this order', async () => {
  await play({ chapter: 60 });
  const { turnupBossInfo: info, turnupBossList } = App.campaign;
  const minute = (second: number) => vi.spyOn(App.clock, 'todaySecond', 'get').mockReturnValue(second);
  const raised = vi.fn();
  DispatcherManager.addListener(GEvent.BOSS_DIE, raised);
  const enter = vi.spyOn(App.scene, 'enter').mockImplementation(() => {});
  const grade = vi.spyOn(App.player.revolveLifeInfo, 'grade', 'get').mockReturnValue(0);
  // Both bosses are marked with rban, and the later one counts as due; that is why this one's
  // `die` decides.
  const boss = { bid: turnupBossList[1].tid, rban: 1, die: 1 };
  Object.assign(info, { rbac: 0, rbkt: 0, boss: [{ bid: turnupBossList[0].tid, rban: 1 }, boss] });
  // 12:50 is the first moment of gathering, so at first every obstacle but the lock and the map
  // stands in the way. Each step below removes the one just reported.
  minute(at(12, 50));
  App.campaign.AutoAtkTurnupBoss();
  grade.mockReturnValue(4);
  App.campaign.AutoAtkTurnupBoss();
  info.rbac = 1;
  App.campaign.AutoAtkTurnupBoss();
  boss.die = 0;
  App.campaign.AutoAtkTurnupBoss();
  // Four tries gave four different tips, and none entered the map.
  expect([tips.length, new Set(tips).size, enter.mock.calls.length]).toEqual([4, 4, 0]);
  // One second earlier the bosses don't gather yet, and the last obstacle is gone.
  minute(at(12, 49, 59));
  App.campaign.AutoAtkTurnupBoss();
  expect(enter).toHaveBeenCalledWith(turnupBossList[1].templateInfo?.mapid);
  // The event goes out before the gates are asked, hence five times for five tries.
  expect(raised).toHaveBeenCalledTimes(5);
});

it('sorts claimed stages behind the others', async () => {
  await play({ chapter: 60 });
  vi.spyOn(App.campaign.turnupBossInfo, 'stageScore', 'get').mockReturnValue([100, 300, 600]);
  // Binary 10 marks stage 1 as claimed, the one with the target 600,000.
  App.player.stageBoxState[9] = 2;
  const frame = App.ui.popup(null, TurnupBossStageFrame, null, 2_000_000, 1);
  await game.advance(100);
  const rows = (frame.itemList.dataProvider as ArrayCollection<DamageStage>).source;
  // 100, 300 and 600 thousandths of 2,000,000 are 200,000, 600,000 and 1,200,000; the claimed one
  // moves to the end.
  expect(rows.map(({ target }) => target)).toEqual([200_000, 1_200_000, 600_000]);
});

it('fights a boss, after which it is down for him and still stands for others', async () => {
  await play({ chapter: 100 });
  const friend = await game.friend({ chapter: 100 });
  // In the bosses' hours, and far from a full one.
  const second = App.clock.todaySecond;
  // Adding a day before the remainder keeps the step from being negative: at 13:00 the clock moves
  // on by 23 hours and 5 minutes.
  game.world.game.moveBy(((at(12, 5) - second + 86_400) % 86_400) * 1000);
  const frame = await game.open<TabFrame>(UIConst.BOSS, TURNUP_PAGE);
  await game.advance(1500);
  expect(frame.tabIndex).toBe(TURNUP_PAGE);
  const left = App.campaign.turnupBossInfo.rbac;
  game.tap(findPart(game.stage, 'challengeBtn')!);
  await game.until(() => App.scene.sceneType === 12, 'the map');
  // At most 600 rounds of 500 ms, so a fight that doesn't end can't hang the test here.
  for (let i = 0; i < 600 && App.scene.sceneType === 12; i++) {
    await game.advance(500);
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  await game.until(() => App.ui.getUIById(UIConst.BOSS), 'the bosses to open again');
  const { turnupBossInfo: info } = App.campaign;
  expect([info.rbac, info.getBossInfoById(info.challengeBossId)?.die]).toEqual([left - 1, 1]);
  expect(App.scene.sceneType).not.toBe(TURNUP_MAP);
  const map = App.campaign.turnupCurrTemp?.templateInfo?.mapid ?? 0;
  // The fall is kept for each player, so the friend finds the same boss standing.
  expect(enterRoom(friend.player, map, 5, 5)?.isFighting(friend.player)).toBe(true);
  // Another fight is none of theirs.
  const { score } = rankingOf(game.player, REBORN_DAMAGE);
  expect(score).toBeGreaterThan(0);
  enterRoom(game.player, 100_060, 5, 5);
  expect(rankingOf(game.player, REBORN_DAMAGE).score).toBe(score);
  // Only holders of the point card win against one that is down.
  const clear = async () => {
    CampaignMsgProxy.sendTurnupBossCelerityCombat(App.campaign.turnupCurrTemp?.templateInfo?.mapid ?? 0);
    await game.advance(500);
    return info.rbac;
  };
  // Without the card the request is refused and costs no challenge.
  expect(await clear()).toBe(left - 1);
  cards.change(game.player!, { o3: true });
  expect(await clear()).toBe(left - 2);
});
