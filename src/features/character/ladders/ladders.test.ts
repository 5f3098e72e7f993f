/*
 * Plays the realm through a started game: trials bring points, points allow a grade, and a grade
 * brings gear, power and new trials. The first test goes that whole way by taps and deeds. The
 * next two feed server messages straight to the client to set up a state and read what the page
 * and the list of trials make of it. The last one checks the tables themselves, so that no grade
 * asks for more points than its trials can bring.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { MaxLevel } from '#core/tables/MaxLevel';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BattleAttr } from '#scene/battle/BattleAttr';
import { dzDamage } from '#scene/battle/damage/skills';
import { SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { Deed, deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import type { ClaimRow } from '#widgets/goals/ClaimRow';
import { greaterTemplates } from '../skills/sample/greater.ts';
import { realmTemplate } from './realm.ts';
import type { TurnpAllFrame } from './TurnpAllFrame.ts';
import type { TurnupFrame } from './TurnupFrame.ts';
import { NOBLE_TRIAL, openTrials } from './trials.ts';

const TASKS = 4;
const RECORD = 31_002;
/**
 * The body maps a part to its grade, so { 1: 1 } puts the realm's one part at grade 1.
 */
const REALM_INFO = 31_004;

async function openRealm(game: TestGame): Promise<TurnupFrame> {
  // The cast holds only while the hub opens on the realm's page.
  return (await game.open<TurnpAllFrame>(UIConst.TURNPALL)).currView as TurnupFrame;
}

const rowsOf = (game: TestGame, view: TurnupFrame) => {
  // The list is virtual, so its rows are read only after a layout has been forced.
  game.stage.layoutNow();
  return view.taskList.children as unknown as ClaimRow[];
};

/** The first great art has some of its damage from the points of the realm. */
function greatBlow(): number {
  const art = Object.assign(new SkillAttackVO(), { tid: greaterTemplates[0].tid });
  return dzDamage(new BattleAttr().setAttrTemp(App.player.playerAttrsInfo), art, 100);
}

it('leads from finished tasks to the next grade', async () => {
  const game = await startGame({ startAs: { cultivation: 30 } });
  role.change(game.player, { chapter: 10 });
  // A function, since both rules must be asked anew after each step.
  const dots = () => [RedPointUtils.checkTurnUpTaskAchieveRedPoint(), RedPointUtils.checkTurnupRedPoint()];
  expect(dots()).toEqual([false, false]);
  // The kill trial of grade 0 asks for 40 + 20 * 0 foes, so these 40 finish it exactly.
  deed(game.player, Deed.KILL, 40);
  await game.advance(100);
  expect(dots()).toEqual([true, false]);

  const view = await openRealm(game);
  // Grade 1 needs 50 points, and 30 of them fill the bar to 60.
  expect([view.currGrade, view.actionBtn.visible, view.proBar.value]).toEqual([1, false, 60]);
  const before = greatBlow();
  const [first] = rowsOf(game, view);
  game.tap(first.actionBtn);
  expect(view.culImg.visible).toBe(true);
  // The trial's share is a third of 50, rounded up to a multiple of 5: 20. With the 30 from the
  // start that makes exactly 50.
  await game.until(() => App.playerVo.fcul === 50, 'the points');
  await game.advance(1000);
  expect(greatBlow()).toBeGreaterThan(before);
  expect([view.culImg.visible, view.proBar.value, view.actionBtn.visible, ...dots()]).toEqual([
    false,
    100,
    true,
    false,
    true,
  ]);

  const notices = vi.spyOn(App.msgtip, 'show');
  const power = App.player.totalCap;
  // The second field of p5 lists the rewards, with the gear before the thing to open.
  const [gear] = realmTemplate(1)?.p5?.toString().split('|')[1].split(',').map(Number) ?? [];
  // The next grade is taken, whichever is on view.
  view.view(9);
  // Grade 9 needs 570 points, far more than the 50 at hand.
  expect(view.actionBtn.visible).toBe(false);
  view.view(1);
  game.tap(view.actionBtn);
  await game.until(() => App.player.turnupInfo.grade === 1, 'the grade');
  await game.advance(100);
  // Exactly one notice, so neither a missing nor a doubled one passes.
  expect(notices.mock.calls.filter(([text]) => text === 'Realm advanced!')).toHaveLength(1);
  expect([view.currGrade, App.goods.getGoodsCount(gear)]).toEqual([2, 1]);
  expect(App.player.totalCap).toBeGreaterThan(power);
  // A new task of the same kind waits.
  expect(openTrials().map(({ taskTemplate }) => taskTemplate.needMinLevel)).toContain(1);
});

it('shows how each grade stands', async () => {
  const game = await startGame();
  game.receive(RECORD, { chapter: 20, fcul: 160 });
  game.receive(REALM_INFO, { 1: 1 });
  const view = await openRealm(game);
  const shown = (grade: number) => {
    view.view(grade);
    return [view.statusLab.text, view.proBar.value, view.actionBtn.visible, view.nextLab.visible];
  };
  // Grades 2, 3 and 4 need 100, 160 and 220 points. With 160 the first two are ready, though only
  // grade 2 is next, and 160 of 220 shows as 72, rounded down.
  expect([1, 2, 3, 4].map(shown)).toEqual([
    ['Done', 100, false, false],
    ['Ready to activate', 100, true, true],
    ['Ready to activate', 100, true, false],
    ['Needs 220 realm experience', 72, false, false],
  ]);
  // The mark follows the small signs beside that of the grade.
  const marks = [1, 2, 3].map((grade) => {
    view.view(grade);
    // The small signs are 32 apart, so the quotient is the number of steps below the first.
    return (view.markImg.y - view.gradeImg.y) / 32;
  });
  expect(marks).toEqual([0, 1, 2]);
  // A grade beyond the top is held at the top, where no arrow leads further.
  view.view(99);
  expect([view.currGrade, view.rightBtn.visible]).toEqual([MaxLevel.TURNUP_MAX_LEVEL, false]);
});

it('lists the tasks that the player can work on', async () => {
  const game = await startGame();
  const listed = () => openTrials().map(({ tid }) => tid);
  // These cover the reasons to leave a trial out: 13_101 needs grade 1, 13_300 is already claimed
  // and the noble one needs a VIP grade.
  game.receive(TASKS, {
    turnup: [
      { tid: 14_001 },
      { tid: 13_101 },
      { tid: 13_300, isComp: 1 },
      { tid: 13_100, pro: 10 },
      { tid: 13_200, pro: 2 },
      { tid: NOBLE_TRIAL },
    ],
  });
  // The boss trial asks for 2 fights and has them, so it comes before the kill trial with 10 of
  // 40.
  expect(listed()).toEqual([13_200, 13_100]);
  game.receive(REALM_INFO, { 1: 1 });
  game.receive(RECORD, { vipGrade: 1 });
  expect(listed()).toEqual([13_200, 13_100, 13_101, NOBLE_TRIAL]);
});

it('opens enough tasks with each grade to reach the next', async () => {
  await startGame();
  const tasks = Object.values(TemplateManager.allTemplateData?.tasktemp ?? {});
  const lines = tasks.filter(({ tid, st }) => tid >= 13_000 && tid < 14_000 && st && tid !== NOBLE_TRIAL);
  for (let grade = 0; grade < MaxLevel.TURNUP_MAX_LEVEL; grade++) {
    // Trials of earlier grades count as well, because points add up and are not spent: at grade 0
    // three trials bring 60 for the 50 needed, and at grade 1 six bring 120 for 100.
    const open = lines.filter(({ needMinLevel = 0 }) => needMinLevel <= grade);
    const points = open.reduce((sum, { p2 }) => sum + Number(p2), 0);
    expect(points).toBeGreaterThanOrEqual(realmTemplate(grade + 1)?.needgp ?? 0);
  }
});
