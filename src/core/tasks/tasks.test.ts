/*
 * Checks what the client makes of task messages. A test puts rows into the template table, hands
 * messages to the game as if a server had sent them, and then looks at the records and lists of
 * `App.task` and at the events that were heard. Rows come before the messages and sorts that
 * depend on them, since whether a task is finished follows from its row's `maxValue`. The limits
 * by power, the ends of the rolls and the chapter ranking are checked in the same way.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { startGame, type TestGame } from '#test/startGame';
import { App } from '../App.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { GEvent } from '../tables/GEvent.ts';
import type { TaskTemp } from '../tables/templates.ts';
import { chapterLimit } from './chapterLimit.ts';
import { TaskVO } from './TaskVO.ts';

/**
 * The id of the message that brings tasks, grouped by kind: `main`, `turnup`, `holiday` and so on.
 */
const TASKS = 4;
let game: TestGame;

/**
 * Counts from the moment it is called, so it has to come before the message whose events are
 * wanted.
 */
function hear(event: string) {
  const listener = vi.fn();
  DispatcherManager.addListener(event, listener);
  return listener;
}

/**
 * With the default `maxValue` of 10, a `pro` of 10 is finished and one of 5 is halfway. A second
 * call with the same id replaces the row.
 */
function template(tid: number, fields: Partial<TaskTemp> = {}): TaskTemp {
  const record = { tid, title: '', taskType: 0, type: 1, maxValue: 10, ...fields };
  const templates = TemplateManager.allTemplateData as { tasktemp?: Record<number, TaskTemp> };
  templates.tasktemp ??= {};
  templates.tasktemp[tid] = record;
  return record;
}

/**
 * A real `TaskVO`, because the orders read values that it derives, such as `taskOver`.
 */
const task = (tid: number, fields: Partial<TaskVO> = {}) => Object.assign(new TaskVO(), { tid, ...fields });

beforeEach(async () => {
  game = await startGame();
  // Pairs of a chapter and the power it takes to play up to it.
  TemplateManager.setConfigValue(ConfigConst.TASK_CHAPTER_LIMIT, '50,1000|100,5000|200,20000');
});

it('keeps the main task in one record, whose fields change', () => {
  template(901, { step: '51,Ford,2,5' });
  template(902, { step: '201,Pass,0,5' });
  const heard = hear(GEvent.TASK_MAIN_UPDATE);
  // Taken before the first message: the checks below hold only if the record is changed in place
  // and never replaced.
  const { taskVo } = App.task;
  game.receive(TASKS, { main: { tid: 901, pro: 10 } });
  expect(taskVo).toMatchObject({ tid: 901, pro: 10, taskOver: true });
  expect([App.task.getCurrChapter(), App.task.getCurrChapterMax()]).toEqual([2, 100]);
  // No `pro` is sent, yet the 10 of the task before must not stay.
  game.receive(TASKS, { main: { tid: 902 } });
  expect(taskVo).toMatchObject({ tid: 902, pro: 0, taskOver: false });
  // Chapter 201 lies behind all three limits: the count goes on to 4, while the maximum stays at
  // the last one, 200.
  expect([App.task.getCurrChapter(), App.task.getCurrChapterMax()]).toEqual([4, 200]);
  expect(heard).toHaveBeenCalledTimes(2);
});

it('chooses the first open task of the realm, once all that came are known', () => {
  for (const tid of [14902, 14903]) template(tid, { taskType: 5 });
  template(14901, { taskType: 5, needMinLevel: 3 });
  template(14904, { taskType: 9 });
  const completed = hear(GEvent.COMPLETE_TASK);
  const started = hear(GEvent.GET_NEW_TASK);
  // Sent with falling ids. Choosing at each arrival would start 14903 first; 14901 would be the
  // lowest, but it needs level 3.
  game.receive(TASKS, { turnup: [14904, 14903, 14902, 14901].map((tid) => ({ tid, pro: 0, isComp: 0 })) });
  // `GET_NEW_TASK` carries the negated id, the form in which lessons name the task they begin
  // with.
  expect([completed.mock.calls, started.mock.calls]).toEqual([[[0]], [[-14902]]]);
  expect(App.task.testTaskList.map(({ tid }) => tid)).toEqual([14903, 14902, 14901]);
  expect(App.task.getTurnupTaskById(14904)).toBeDefined();

  game.receive(TASKS, { turnup: [{ tid: 14902, pro: 4 }] });
  expect(App.task.taskTurnVo).toMatchObject({ tid: 14902, pro: 4 });
  App.player.turnupInfo.grade = 3;
  // Grade 3 opens 14901. The second call finds the same task chosen and must not announce it
  // again.
  App.task.validateTurnMainTask();
  App.task.validateTurnMainTask();
  expect(started.mock.calls).toEqual([[-14902], [-14901]]);
  // Once 14901 is claimed, the choice falls back to 14902, and the claimed task stays in the list.
  game.receive(TASKS, { turnup: [{ tid: 14901, isComp: 1 }] });
  expect(started).toHaveBeenLastCalledWith(-14902);
  expect(App.task.testTaskList).toHaveLength(3);
});

it('keeps every other kind by id and in the order of arrival, and tells of each kind once', () => {
  const holiday = hear(GEvent.TASK_HOLIDAY_UPDATE);
  game.receive(TASKS, {
    holiday: [{ tid: 9, pro: 1 }, { tid: 3 }],
    shareV: [{ tid: 4 }],
    goal: [{ tid: 7 }],
  });
  // Only `isComp` is new here: the same id keeps its `pro` of 1 and its place in the list.
  game.receive(TASKS, { holiday: [{ tid: 9, isComp: 1 }] });
  const { holidayTaskList, holidayTaskDict, goalTaslDict } = App.task;
  expect(holidayTaskList.map(({ tid }) => tid)).toEqual([9, 3]);
  // Integer keys of an object are listed in rising order, whatever the order of arrival.
  expect(Object.keys(holidayTaskDict)).toEqual(['3', '9']);
  expect(holidayTaskDict[9]).toMatchObject({ pro: 1, isComp: 1 });
  expect(goalTaslDict[7]).toBeDefined();
  expect(holiday).toHaveBeenCalledTimes(2);
});

// A power below the first pair still allows chapter 20. The third number is the power for the next
// limit, and past the last pair it stays at 20000.
it.each([
  [500, 20, 1000],
  [1000, 50, 5000],
  [6000, 100, 20000],
  [30000, 200, 20000],
])('lets a power of %i play up to chapter %i', (power, chapter, needed) => {
  expect(chapterLimit(power)).toEqual({ chapter, power: needed });
});

// Tasks 4 and 9 can be claimed, 2 and 5 are open, 1 is claimed. `taskCompareFun2` doesn't look at
// claims: 1 and 9 are equal in all its keys and keep the order they had, as sorting is stable.
it.each([
  ['taskCompareFun', [4, 9, 2, 5, 1]],
  ['taskCompareFun2', [1, 9, 4, 5, 2]],
  ['taskCompareFun3', [9, 4, 5, 2, 1]],
  ['taskCompareFun8', [9, 4, 5, 2, 1]],
] as const)('%s orders tasks by what can be done with them', (name, order) => {
  const weigh = (tid: number, st: number) => ({ taskTemplate: template(tid, { st }) });
  const tasks = [
    task(1, { ...weigh(1, 1), pro: 10, isComp: 1 }),
    task(2, { ...weigh(2, 9), pro: 5 }),
    task(4, { ...weigh(4, 7), pro: 10 }),
    task(5, { ...weigh(5, 3), pro: 5 }),
    task(9, { ...weigh(9, 1), pro: 10 }),
  ];
  expect(tasks.sort(App.task[name]).map(({ tid }) => tid)).toEqual(order);
});

it('tells where the rolls through chapters end', () => {
  // Pairs of a VIP grade and the last chapter of its rolls. Grade 5 falls under the pair 4,400,
  // and the next grade that brings more is 8.
  TemplateManager.setConfigValue(ConfigConst.beat_chapter_vip, '0,200,4,400,8,950');
  const limits = [0, 5, 9].map((grade) => {
    App.playerVo.vipGrade = grade;
    return [App.task.currVipMax, App.task.currChapterNeedVip];
  });
  expect(limits).toEqual([
    [200, 4],
    [400, 8],
    [950, 8],
  ]);
});

it('lists the best of the chapters and keeps the own place until another comes', () => {
  game.receive(88, {
    my: '312',
    5: { name: 'E', chapter: 5 },
    1: { name: 'A', chapter: 9 },
    2: { name: 'B', chapter: 8 },
  });
  // The new message replaces the whole list, so B and E are gone, but it has no `my`, and the
  // place 312 stays.
  game.receive(88, { 1: { name: 'A', chapter: 10 } });
  expect(App.task.rankInfo).toEqual([{ name: 'A', level: 10 }]);
  expect(App.task.myrank).toBe('312');
});
