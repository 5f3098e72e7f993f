/*
 * Plays the rebirth page in a test game with a server behind it: leading on, a rebirth, the way to
 * the peak, the last grade and the newcomer's lesson. Each test picks its starting point through
 * startAs and then taps as a player would. What the client sent gathers in game.sent, so it is
 * emptied just before a tap that is to be judged. A message given to game.receive reaches the
 * client alone, which lets the two sides disagree on purpose.
 */
import { expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { lessonTask } from '#core/tasks/sample/lessons';
import type { DisplayObject } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { LeftToolBar } from '#hud/side/LeftToolBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { MapData } from '#scene/MapData';
import { give } from '#server/core/bag';
import { experienceOf } from '#server/core/levels';
import { role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import type { TurnpAllFrame } from '../ladders/TurnpAllFrame.ts';
import { turnupTabs } from '../ladders/turnupTabs.ts';
import type { RevolveLifeFrame } from './RevolveLifeFrame.ts';
import { chapterFor } from './sample.ts';

const TASKS = 4;
/** The kind of the condition that a dream of the road meets. */
const DREAM = 19;
const { revolveLifeInfoo: REBIRTH } = Incoming.PlayerMsgProxy;
const { FENG_HUANG_HUO, QIAN_CHENG_MENG, TID_EXP_ID } = StaticData;

async function openRebirth(game: TestGame): Promise<RevolveLifeFrame> {
  const frame = await game.open<TurnpAllFrame>(UIConst.TURNPALL, turnupTabs.revolve.index);
  return pageOf(game, frame);
}

/**
 * The view is imported on demand, so currView can be null or still without its labels; waiting for
 * currTitleLab covers both.
 */
function pageOf(game: TestGame, frame: TurnpAllFrame): Promise<RevolveLifeFrame> {
  return game.until(
    () => (frame.currView as RevolveLifeFrame | null)?.currTitleLab && (frame.currView as RevolveLifeFrame),
    'the page',
  );
}

// Starts at grade 5 with conditions open, where the button must lead on and send nothing.
it('is reborn once all conditions are met, and leads to the first that is not', async () => {
  const game = await startGame({ startAs: { chapter: chapterFor(5) + 1 } });
  const page = await openRebirth(game);
  expect([App.player.revolveLifeInfo.grade, page.condtionItem.map((row) => row.visible)]).toEqual([
    5,
    [true, true, true, false],
  ]);
  expect(page.revolveLiftBtn.label).toBe('Go');
  game.sent.length = 0;
  game.tap(page.revolveLiftBtn);
  expect(game.sent).toEqual([]);

  const { hp } = App.player.playerAttrsInfo;
  // Lifts the progress on the client far above the needs, so the button and the red point take the
  // conditions as met while the server's records stay as they were.
  game.receive(REBIRTH, { v1: 999, v2: 999, v3: 999 });
  expect([page.revolveLiftBtn.label, RedPointUtils.checkRevolveLifeRedPoint()]).toEqual(['Rebirth', true]);
  // The server has its own view of that.
  game.tap(page.revolveLiftBtn);
  // Leaves time for an answer; grade and hp must still be the former ones.
  await game.advance(300);
  expect(App.player.revolveLifeInfo.grade).toBe(5);
  expect(App.player.playerAttrsInfo.hp).toBe(hp);
});

it('brings rewards and attributes with each grade', async () => {
  const game = await startGame({
    startAs: { chapter: chapterFor(3) + 1, level: 300, rebirth: 1, realm: 20 },
  });
  const page = await openRebirth(game);
  expect(page.currTitleLab.text).toBe('Current: Mortal Ash I');
  // Until the label changes, a tap would lead to a condition instead of raising the grade.
  await game.until(() => page.revolveLiftBtn.label === 'Rebirth', 'the conditions');
  const notices = vi.spyOn(App.msgtip, 'show');
  // Hp and goods are noted before the tap, so the comparisons at the end measure this rebirth
  // alone.
  const { hp } = App.player.playerAttrsInfo;
  const goods = App.goods.getGoodsCount(StaticData.TID_GOODS_1);
  game.sent.length = 0;
  game.tap(page.revolveLiftBtn);
  await game.until(() => page.currGrade === 2, 'the rebirth');
  // Lets messages that follow the new grade arrive before hp, goods and notices are checked.
  await game.advance(100);
  expect(game.sent[0]).toEqual([Outgoing.PlayerMsgProxy.sendRevolveLife, 1]);
  // Exactly one notice, however often the page redraws, because updateView remembers the grade it
  // drew last.
  expect(notices.mock.calls.filter(([text]) => text === 'Rebirth successful!')).toHaveLength(1);
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp);
  expect(App.goods.getGoodsCount(StaticData.TID_GOODS_1)).toBeGreaterThan(goods);
});

it('sets out for the peak once, with what it asks for in the bag', async () => {
  const last = MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL;
  // The bag holds one of the two keepsakes, so the tap on the peak button must lead to the other.
  const startAs = { chapter: chapterFor(last + 2), level: 500, goods: `${FENG_HUANG_HUO}x1` };
  const game = await startGame({ startAs });
  const page = await openRebirth(game);
  expect([page.peakBtn.visible, page.revolveLiftBtn.visible, RedPointUtils.checkPeakComplateRed()]).toEqual([
    true,
    false,
    false,
  ]);
  const way = vi.spyOn(SwitchHelps, 'switchByCondType').mockImplementation(() => {});
  game.tap(page.peakBtn);
  expect([way.mock.calls, App.player.isPeak]).toEqual([[[DREAM]], false]);
  way.mockRestore();
  give(game.player, { tid: QIAN_CHENG_MENG, count: 1 });
  await game.until(() => RedPointUtils.checkPeakComplateRed(), 'the second keepsake');
  game.tap(page.peakBtn);
  await game.until(() => App.player.isPeak, 'the way to the peak');
  await game.advance(50);
  expect([page.peakBtn.visible, page.revolveLiftBtn.label]).toEqual([false, 'Rebirth']);
  // Nobody rises further before.
  const { PLAYER_NORMAL_MAX_LEVEL: top } = MaxLevel;
  // Enough experience for far more than 50 further levels, so only the level limit can hold the
  // player at the normal top.
  role(game.player).gp = 2 * experienceOf(top + 50);
  give(game.player, { tid: TID_EXP_ID, count: 1 });
  await game.until(() => App.playerVo.grade === top, 'the last normal level');
  await game.advance(500);
  game.tap(page.revolveLiftBtn);
  await game.until(() => page.currGrade === last + 1, 'the first peak');
  // The same experience now carries the player 50 levels on, to the limit that the first peak
  // grade allows.
  await game.until(() => App.playerVo.grade === top + 50, 'the levels that it opens');
});

it('says at the last grade that there is no other, while the peak is closed', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const page = await openRebirth(game);
  // Kept before the spy takes its place, so that all other ids still reach the real lookup, with
  // TemplateManager as its receiver.
  const switchOf = TemplateManager.getSwitchObjById;
  const switches = vi.spyOn(TemplateManager, 'getSwitchObjById');
  // Leaving out this one switch is what closes the peak for the test.
  switches.mockImplementation((id) => (id === 1178 ? undefined : switchOf.call(TemplateManager, id)));
  game.receive(REBIRTH, { 1: MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL });
  const notices = vi.spyOn(App.msgtip, 'show');
  game.sent.length = 0;
  game.tap(page.revolveLiftBtn);
  // Restored before the expectation, so a failure there cannot leave the replaced lookup behind.
  switches.mockRestore();
  expect([game.sent, notices.mock.calls[0]?.[0]]).toEqual([[], 'Highest grade reached']);
});

it('leads a newcomer to the first rebirth that can be had', async () => {
  const game = await startGame({
    startAs: { chapter: chapterFor(3) + 1, level: 300, rebirth: 1, realm: 20 },
  });
  App.scene.watched = false;
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  await game.advance(200);
  // Marks the tasks known so far as done, which leaves the rebirth lesson as the open one in the
  // message below.
  const done = Object.keys(App.task.turnupTaskDict).map((tid) => ({ tid: Number(tid), isComp: 1 }));
  game.receive(TASKS, { turnup: [...done, { tid: lessonTask.rebirth, pro: 0, isComp: 0 }] });
  await game.advance(500);
  // Looked up anew at each call, since the arrow moves from the toolbar to the tab and on to the
  // rebirth button. The taps go to whatever it points at, so the test walks the path that a player
  // is shown.
  const pointed = () => NoviceArrowManager.instance.arrowView?.target as DisplayObject;
  expect(pointed()).toBe(LeftToolBar.instance.turnupBtn);
  game.tap(pointed());
  const frame = await game.until(() => App.ui.getUIById(UIConst.TURNPALL) as TurnpAllFrame, 'the hub');
  await game.advance(300);
  expect(pointed()).toBe(frame.revolveBtn);
  game.tap(pointed());
  const page = await pageOf(game, frame);
  await game.advance(300);
  expect(pointed()).toBe(page.revolveLiftBtn);
  game.tap(pointed());
  await game.until(() => page.currGrade === 2, 'the rebirth');
});
