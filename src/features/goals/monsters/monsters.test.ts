/*
 * Checks the hunt in two ways: once by feeding messages to the client and reading the dot and the
 * record, once by playing a whole stage through the frame against the sample server. The first
 * test sets the state by hand, the second lets deeds, claims and taps bring it about. Each starts
 * a game of its own.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import type { Button, List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { startGame } from '#test/startGame';
import type { ClaimRow } from '#widgets/goals/ClaimRow';
import type { MonterRecordBtnItem } from './MonterRecordBtnItem.ts';
import type { MonterRecordFrame } from './MonterRecordFrame.ts';
import { STAGES, stageTasks } from './sample.ts';

const RECORD = Incoming.MonterRecordMsgProxy.monterRecord;
const TASKS = 4;
const FRAME = 'MonterRecordFrame';

it('lights its dot for a task or a prize that waits in the present stage', async () => {
  const game = await startGame();
  App.playerVo.chapter = StaticData.MONTERRECORD_OPEN_CHARTER;
  game.receive(Incoming.CommonMsgProxy.switch, { 1078: { grade: 0 } });
  const [first, ...others] = stageTasks(1);
  const isLit = () => RedPointUtils.checkMonterRecord();
  // Tells a record at stage 1 with stage 0 finished, changed by the given fields, and returns the
  // state of the dot. A message replaces the whole record, so nothing carries over between calls.
  const know = (record: object) => {
    game.receive(RECORD, { stage: 1, g_1: stageTasks(0), ...record });
    return isLit();
  };
  game.receive(TASKS, { monterRecord: [{ tid: first, pro: 99_999 }] });
  // The finished task is of stage 1, so it does not count before a record puts the player there.
  expect(isLit()).toBe(false);
  expect(know({})).toBe(true);
  game.receive(TASKS, { monterRecord: [{ tid: first, isComp: 1 }] });
  // With its reward claimed, the first task no longer waits. Nine finished tasks are too few for
  // the prize, ten are enough.
  expect([know({}), know({ g_2: others }), know({ g_2: stageTasks(1) })]).toEqual([false, false, true]);
  // The status 2 is bit 1, the present stage, so its prize is gone.
  expect(know({ g_2: stageTasks(1), awardStatus: 2 })).toBe(false);
  // The status 5 is bits 0 and 2, which leaves stage 1 unclaimed.
  expect(know({ g_2: stageTasks(1), awardStatus: 5 })).toBe(true);
  expect([0, 1, 2].map((stage) => App.monterRecord.PrizeStatus(stage) !== 0)).toEqual([true, false, true]);
  // One chapter short of the opening, the same waiting prize lights nothing.
  App.playerVo.chapter--;
  expect(isLit()).toBe(false);

  // Nothing of the last message is left, and a gap ends the lists.
  game.receive(RECORD, { g_1: [1], g_2: [2], g_4: [4] });
  expect(App.monterRecord.MonterRecordInfo).toEqual({
    stage: 0,
    awardStatus: 0,
    taskOkList: [undefined, [1], [2]],
  });
});

it('leads from ten tasks to a prize, and on to the next hunt', async () => {
  const game = await startGame({ startAs: { chapter: StaticData.MONTERRECORD_OPEN_CHARTER - 1 } });
  const { player } = game;
  expect(App.task.monterRecordTaskList).toEqual([]);
  role.change(player, { chapter: 100, grade: 100 });
  // RISE is the deed on which world.ts begins the hunt, so it stands before those that the tasks
  // count. The largest need of stage 0 is 600 kills, well below 5000.
  for (const kind of [Deed.RISE, Deed.KILL, Deed.BOSS, Deed.STAGE, Deed.SKILL, Deed.SMELT])
    deed(player, kind, 5000);
  await game.advance(100);

  const frame = await game.open<MonterRecordFrame>(FRAME);
  const rows = <Row>(list: List) => {
    game.stage.layoutNow();
    return list.children as unknown as Row[];
  };
  const stages = () => rows<MonterRecordBtnItem>(frame.stageList);
  // The second stage is still locked, so the choice stays at 0.
  game.tap(stages()[1]);
  expect([frame.stageList.selectedIndex, frame.getBtn.enabled]).toEqual([0, false]);
  for (const _task of stageTasks(0)) {
    // Looked up anew for each claim, since the list is refilled and sorted again in between.
    const open = rows<ClaimRow>(frame.taskList).find(({ canUpgrade }) => canUpgrade);
    game.tap(open?.actionBtn as Button);
    await game.advance(100);
  }
  const jade = App.playerVo.fjade;
  game.tap(frame.getBtn);
  // The second tap must not pay: the 40 jade expected below are those of one prize.
  game.tap(frame.getBtn);
  await game.advance(100);
  expect([App.monterRecord.Stage, App.playerVo.fjade - jade, stages()[0].getImg.visible]).toEqual([
    1,
    40,
    true,
  ]);
  expect([frame.stageList.selectedIndex, stages()[1].lockImg.visible]).toEqual([1, false]);
  expect(frame.taskList.dataProvider?.length).toBe(stageTasks(1).length);
  expect(stages()).toHaveLength(STAGES);
  expect(game.warnings).toEqual([]);
});
