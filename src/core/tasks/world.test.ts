/*
 * Plays the tasks with client and server together. The tests act through the client's requests or
 * through `deed` on the server's player, let time pass with `game.advance` so that messages get
 * across, and then read `App.task` for what the client was told. Without that wait the client's
 * records would still show the state before. The last test does without a client and reads the
 * frames of a server of its own.
 */
import { expect, it } from 'vitest';
import { Deed, deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { measuresOf } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { GameServer } from '#server/GameServer';
import { unpackMessage } from '#server/wire';
import { startGame } from '#test/startGame';
import { App } from '../App.ts';
import { contributedTable } from '../contributions.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { Incoming } from '../tables/messages.ts';
import { Measure } from './deeds.ts';
import { lessonTask } from './sample/lessons.ts';
import { realmTaskAt } from './sample/realm.ts';
import { TaskHelp } from './TaskHelp.ts';
import { TaskMsgProxy } from './TaskMsgProxy.ts';

it('leads through the stages of a chapter to its boss, and on to the next', async () => {
  const game = await startGame({ startAs: { chapter: 2 } });
  const { taskVo } = App.task;
  // Reads the id at each call, since `taskVo` turns into the next task after a claim.
  const claim = async () => {
    TaskMsgProxy.taskComplete(taskVo.tid);
    await game.advance(100);
  };
  const steps: string[] = [];
  const gold = role(game.player).gold;
  // A chapter has four stages. The bound of 9 ends the loop if the boss never comes.
  while (taskVo.taskTemplate.type === Deed.STAGE && steps.length < 9) {
    // Drops the name of the place and keeps digits and commas: '2,Jade Thickets,0,4' becomes
    // '2,,0,4'.
    steps.push(taskVo.taskTemplate.step?.replace(/[^\d,]/g, '') ?? '');
    expect(taskVo.taskOver).toBe(false);
    // One deed is enough in chapter 2. From chapter 6 on a stage asks for two.
    deed(game.player, Deed.STAGE);
    await game.advance(100);
    expect(taskVo.taskOver).toBe(true);
    await claim();
  }
  expect(steps).toEqual(['2,,0,4', '2,,1,4', '2,,2,4', '2,,3,4']);
  expect(role(game.player).gold).toBeGreaterThan(gold);
  expect(taskVo.taskTemplate).toMatchObject({ type: Deed.CHAPTER_BOSS, tar: 2 });

  const boss = taskVo.tid;
  // The boss isn't beaten yet, so this claim must change neither the task nor the chapter.
  await claim();
  expect([taskVo.tid, App.playerVo.chapter]).toEqual([boss, 2]);
  deed(game.player, Deed.CHAPTER_BOSS);
  await game.advance(100);
  await claim();
  expect([App.playerVo.chapter, App.task.mainChapter]).toEqual([3, 3]);
});

it('has a realm task for a player of any chapter', async () => {
  await startGame();
  // Goes beyond the 300 chapters of the road, to where `realmTaskAt` stays at its last id.
  const lacks = Array.from({ length: 400 }, (_, index) => index + 1).filter(
    (chapter) => !TemplateManager.allTemplateData?.tasktemp?.[realmTaskAt(chapter)],
  );
  expect(lacks).toEqual([]);
});

it('has no task that nobody measures, or that leads nowhere', async () => {
  const { player } = await startGame({ startAs: {} });
  const [ways, measures] = [contributedTable('jumps'), measuresOf(player)];
  // Only types from `Measure` need somebody who measures them. Deeds are counted when they happen.
  const isMeasured = (type: number) => !Object.values<number>(Measure).includes(type) || measures[type];
  // A task without a `p4` leads nowhere on purpose and is not counted as lost.
  const lost = Object.values(templates.tasktemp ?? {}).filter(
    ({ type, p4 }) => !isMeasured(type) || (p4 && !ways[Number(p4)]),
  );
  expect(lost.map(({ title }) => title)).toEqual([]);
});

it('gives a realm task after the other, and a reward once', async () => {
  const game = await startGame({ startAs: {} });
  const { taskTurnVo } = App.task;
  const seen: number[] = [];
  const pass = async () => {
    const { type, maxValue } = taskTurnVo.taskTemplate;
    seen.push(taskTurnVo.tid);
    // A great art is reported by the client, and the server takes such a report for this kind
    // alone. The other kinds are done on the server, as often as the task asks.
    if (type === Deed.BIG_SKILL) TaskHelp.report(type);
    else deed(game.player, type, maxValue);
    await game.advance(100);
    // Gold and points are added up because a task of this line brings one or the other.
    const before = role(game.player).gold + role(game.player).point;
    TaskMsgProxy.taskComplete(taskTurnVo.tid);
    await game.advance(100);
    const after = role(game.player).gold + role(game.player).point;
    expect(after).toBeGreaterThan(before);
    // `taskTurnVo` has moved on by now, so the id just claimed comes from `seen`. Claiming it
    // again must bring nothing.
    TaskMsgProxy.taskComplete(seen.at(-1) as number);
    await game.advance(100);
    expect(role(game.player).gold + role(game.player).point).toBe(after);
  };
  for (let i = 0; i < 6; i++) await pass();
  // 14005 is a kept id without a row: the claim of 14004 steps over it.
  expect(seen).toEqual([14001, 14002, 14003, 14004, 14006, 14007]);
  expect(taskTurnVo.tid).toBe(14008);
});

it('counts a great art for each task that asks for some', async () => {
  // The feast of lights is on, and videos are there every day.
  const game = await startGame({ startAs: { day: 4, chapter: 20 } });
  const { holidayTaskList, shareVTaskList } = App.task;
  // Picks the records before the report. They are changed in place, so their `pro` can be read
  // afterwards.
  const asking = [holidayTaskList, shareVTaskList].map((list) =>
    list.find(({ taskTemplate }) => taskTemplate.type === Deed.BIG_SKILL),
  );
  TaskHelp.report(Deed.BIG_SKILL);
  await game.advance(100);
  expect(asking.map((task) => task?.pro)).toEqual([1, 1]);
});

// The chapters are four apart, the length of a turn of goals, so both meet a task for chapter
// masters. Only 303 is past the road, where the server fills the task at log-in.
it.each([
  [299, false],
  [303, true],
])('asks for no more masters past the last chapter: %i', async (chapter, isDone) => {
  await startGame({ startAs: { chapter } });
  const { taskTemplate, taskOver } = App.task.taskTurnVo;
  expect([taskTemplate.type, taskOver]).toEqual([Deed.CHAPTER_BOSS, isDone]);
});

it("doesn't ask again for what takes a day's tries and was done before", async () => {
  const game = await startGame({ startAs: { chapter: 45 } });
  const { taskTurnVo } = App.task;
  expect(taskTurnVo.tid).toBe(lessonTask.stores - 1);
  // Done one task too early: the server notes the kind, and when the task for it comes, counts it
  // once.
  deed(game.player, Deed.STORES);
  // Finishes the task that is open now, so that the first claim can lead on to the trials.
  deed(game.player, taskTurnVo.taskTemplate.type, taskTurnVo.taskTemplate.maxValue);
  await game.advance(100);
  const claim = async () => {
    TaskMsgProxy.taskComplete(taskTurnVo.tid);
    await game.advance(100);
    return [taskTurnVo.tid, taskTurnVo.taskOver];
  };
  expect(await claim()).toEqual([lessonTask.stores, true]);
  // What is always there is done anew.
  expect(await claim()).toEqual([lessonTask.stores + 1, false]);
});

it('tells claimed tasks as before, and keeps those of older records apart, too', () => {
  // A server without a client, so that the record can be taken apart between two log-ins.
  const game = new GameServer();
  const player = game.createRole(1, 'Wanderer', 1, { chapter: 20 });
  // Logs in anew and returns the task message with the most kinds, which is the one that tells
  // all.
  const heard = () => {
    const told: object[] = [];
    const send = (frame: Uint8Array) => {
      const [id, tasks] = unpackMessage(frame)!;
      if (id === Incoming.TaskMsgProxy.message4) told.push(tasks as object);
    };
    game.connect(game.players.issueKey(player), { send, close() {} });
    // All together are told once, and some of them by themselves.
    return told.sort((one, other) => Object.keys(other).length - Object.keys(one).length)[0];
  };
  // The first log-in of a day brings some.
  heard();
  const before = heard();
  // Brings the record into the older form, in which the claimed tasks were held in the same slice
  // as the open ones.
  const { tasks, tasksPast, ...others } = JSON.parse(player.text).slices;
  player.restore({ ...others, tasks: { held: { ...tasks.held, ...tasksPast.held } } });
  expect(heard()).toEqual(before);
  // Logging in has to part them again, into the same two slices as before.
  expect(JSON.parse(player.text).slices).toMatchObject({ tasks, tasksPast });
  game.stop();
});
