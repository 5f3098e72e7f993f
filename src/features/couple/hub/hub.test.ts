/*
 * Walks through the couple's pages in a running test game, from the single player who is led to
 * the wall to the couple that cultivates, ranks and fights. Each test starts a game of its own,
 * where married stands for the days since the wedding. It then acts through presses and the
 * server's bag, and reads the outcome from the parts on stage or from App.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { attributesAt, partsOf } from '#core/growth/attributes';
import { UIConst } from '#core/tables/UIConst';
import { attributeLines } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Button } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { MainToolBar } from '#hud/main/MainToolBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { copyMap } from '../copy/scene.ts';
import { part } from '../core/sample/couples.ts';
import { ringSkills } from '../ring/growth.ts';
import { LOTUS, THREAD } from '../ring/sample.ts';
import { coupleTabs } from './coupleTabs.ts';
import { NoviceMarry } from './NoviceMarry.ts';

/** Of no lesson. */
const LESSON = 990_001;

const open = (game: TestGame) => game.open(UIConst.CPFRAME);

it('leads a single player to the wall, and shows no price of two', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  await open(game);
  // Looks on the stage itself, so a part in a hidden group counts as absent.
  const there = ['gotoWallBtn', 'breachBtn', 'divorceBtn', 'chatBtn'].map(
    (name) => !!findPart(game.stage, name),
  );
  expect(there).toEqual([true, false, false, false]);
});

it('calls a single player to the wall once, as soon as he may marry', async () => {
  // Chapter 30 is too early to marry, so the couple's dot must stay off.
  const early = await startGame({ startAs: { chapter: 30 } });
  await early.advance(100);
  expect(RedPointUtils.allCpRedHandler()).toBe(false);
  const game = await startGame({ startAs: { chapter: 60 } });
  await open(game);
  // Two signs of the same call: the dot for the whole frame and the icon on the wall button.
  const isCalled = () => [RedPointUtils.allCpRedHandler(), !!(game.part('gotoWallBtn') as Button).icon];
  expect(isCalled()).toEqual([true, true]);
  await game.press('gotoWallBtn');
  await game.until(() => game.part('noteList'), 'the wall');
  // The visit to the wall has answered the call, so both signs must be gone although the player is
  // still single.
  await game.open(UIConst.CPFRAME);
  await game.advance(300);
  expect(isCalled()).toEqual([false, false]);
});

it('is shown by a lesson that begins at the god script', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const target = () => NoviceArrowManager.instance.arrowView?.target;
  App.guide.addNoviceClass(LESSON, NoviceMarry);
  App.guide.do(LESSON);
  await game.advance(100);
  expect(target()).toBe(MainToolBar.instance.godScriptBtn);
  // The lesson moves on without a tap on its arrow, because the page runs GuideConst.STEP_1 itself
  // when it opens and hands over the wall button.
  await open(game);
  expect(target()).toBe(game.part('gotoWallBtn'));
});

it('shows couples their place among all, and leaves nobody on a page of two when the other has gone', async () => {
  const game = await startGame({ startAs: { chapter: 60, married: 5 } });
  await open(game);
  await game.press('rankBtn');
  await game.until(() => game.textOf('board.myRankLab')?.startsWith('The two of you'), 'the ranking');
  await game.open(UIConst.CPFRAME, coupleTabs.copy.index);
  await game.until(() => findPart(game.stage, 'enterBtn'), 'the bridge');
  // The couple parts on the server while the dungeon page is open. The client has to leave that
  // page without any press.
  part(game.player);
  await game.until(() => findPart(game.stage, 'gotoWallBtn'), 'the marriage');
  expect(findPart(game.stage, 'enterBtn')).toBeUndefined();
});

it('counts the days of a marriage on while the page is open', async () => {
  const game = await startGame({ startAs: { chapter: 60, married: 1 } });
  await open(game);
  // Moves the wedding back by a day on the client alone. No event announces it, so only the
  // heartbeat can turn the text to day 2.
  App.cp.ct -= DAY_SECONDS;
  await game.advance(1100);
  expect(game.textOf('timeTxt')).toBe(Language.getString('CP53', 2));
});

it('raises what two cultivate together, and counts it as their strength', async () => {
  const game = await startGame({ startAs: { chapter: 60, married: 0 } });
  await open(game);
  const power = () => App.player.playerAttrsInfo.cap;
  const before = power();
  // One LOTUS pays for the first grade.
  give(game.player, { tid: LOTUS, count: 1 });
  await game.advance(200);
  await game.press('breachBtn');
  expect([App.cp.doubleRepairGrade, game.textOf('nowNext.nowLab')]).toEqual([1, 'Grade 1']);
  // The whole gain has to equal the couple's own cap, which shows that it is counted, and counted
  // once.
  expect(power() - before).toBe(App.cp.cap);
  expect(App.cp.cap).toBeGreaterThan(0);
});

it('raises the skills that the luck of the ring has opened', async () => {
  const game = await startGame({ startAs: { chapter: 60, married: 20 } });
  await open(game);
  await game.press('caseBtn');
  await game.until(() => findPart(game.stage, 'skillList'), 'the ring');
  // A skill that was not raised yet has no entry, hence the 0.
  const grade = () => App.cp.skillInfo[1] ?? 0;
  const before = grade();
  give(game.player, { tid: THREAD, count: 5 });
  await game.advance(200);
  // The first item of the list is the skill with number 1, the one that grade reads.
  await game.press('skillList.0');
  await game.press('upBtn');
  expect(grade()).toBe(before + 1);
  // Twenty days bring the fifth grade, and the fifth skill waits for the eighth.
  expect([App.cp.ringInfo.grade, App.cp.skillInfo[5] ?? 0]).toEqual([5, 0]);
  // Each says what it gives.
  const lines = partsOf(ringSkills).map((skill) => attributeLines(attributesAt(ringSkills, skill, 1)).length);
  expect(lines).not.toContain(0);
});

it('fights wave after wave beside the partner, and comes back with what that has brought', async () => {
  const game = await startGame({ startAs: { chapter: 60, married: 5 } });
  // Tips are replaced by a stub for the length of the fight.
  vi.spyOn(App.msgtip, 'show').mockReturnValue(undefined as never);
  await game.open(UIConst.CPFRAME, coupleTabs.copy.index);
  await game.advance(300);
  const luck = App.cp.ringInfo.goodmanValue;
  game.tap('enterBtn');
  // Bounded to 100 steps, so that a scene that isn't reached fails at the check below instead of
  // running on forever.
  for (let i = 0; i < 100 && App.scene.mapId !== copyMap; i++) await game.advance(200);
  expect(App.scene.mapId).toBe(copyMap);
  let level: string | undefined;
  // The level is kept from its first appearance, because its label is gone once the scene is left.
  // A confirm button is tapped as soon as it shows up, so that no dialog holds up the way out.
  for (let i = 0; i < 1500 && App.scene.mapId === copyMap; i++) {
    await game.advance(500);
    level ??= (findPart(game.stage, 'levelLab') as { text?: string } | undefined)?.text;
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  expect(level).toContain(String(App.campaign.ymgPass));
  const hub = await game.until(() => App.ui.getUIById(UIConst.CPFRAME), 'the hub to open again');
  // The hub has to come back on the tab the fight was started from, not on the first one.
  expect((hub as unknown as TabFrame).tabIndex).toBe(coupleTabs.copy.index);
  expect([App.campaign.cpCopyfrequency, App.campaign.cpCopyNowCheckpoint]).toEqual([1, App.campaign.ymgPass]);
  expect(App.cp.ringInfo.goodmanValue).toBeGreaterThan(luck);
});
