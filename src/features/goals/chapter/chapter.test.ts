import { beforeEach, describe, expect, it } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import type { ChapterBand } from '#core/tasks/chapterLimit';
import { startGame, type TestGame } from '#test/startGame';
import { ChapterMapPopUi } from './ChapterMapPopUi.ts';
import { stretchOf } from './stretchOf.ts';
import type { TaskLeaderView } from './TaskLeaderView.ts';

const bands: ChapterBand[] = [
  [20, 1000],
  [50, 8000],
];

describe('the road', () => {
  it.each([
    [
      'a chapter within the first stretch',
      3,
      { index: 0, chapter: 20, power: 1000, nextPower: 8000, last: false },
    ],
    [
      'the last chapter of a stretch',
      20,
      { index: 0, chapter: 20, power: 1000, nextPower: 8000, last: false },
    ],
    ['the end of the road', 50, { index: 1, chapter: 50, power: 8000, nextPower: 8000, last: true }],
    ['a chapter beyond the table', 90, { index: 1, chapter: 50, power: 8000, nextPower: 8000, last: true }],
  ])('knows the stretch of %s', (_where, chapter, stretch) => {
    expect(stretchOf(chapter, bands)).toEqual(stretch);
  });
});

describe('rolling ahead', () => {
  let game: TestGame;
  let panel: TaskLeaderView;

  beforeEach(async () => {
    game = await startGame({ startAs: { chapter: 3, level: 40, vip: 5 } });
    await game.open(UIConst.TASK);
    panel = App.ui.getUIById(UIConst.TASK) as unknown as TaskLeaderView;
  });

  function roll(times: number): void {
    App.task.rollTimes = times;
    DispatcherManager.dispatch(GEvent.CHAPTER_ROLL);
  }

  it('carries the player further, roll after roll, with what the chapters bring', async () => {
    const { gold } = App.playerVo;
    roll(2);
    await game.advance(8000);
    expect(game.sent.map(([id]) => id)).toEqual(
      expect.arrayContaining([Outgoing.TaskMsgProxy.sendTaskRollingLv, Outgoing.TaskMsgProxy.sendTaskJumpLv]),
    );
    const { chapter } = App.playerVo;
    expect(chapter).toBeGreaterThanOrEqual(5);
    expect(App.playerVo.gold).toBeGreaterThan(gold);
    expect(App.task.mainChapter).toBe(chapter);
    expect([App.task.rollTimes, App.task.isRolling, App.task.rollChapter]).toEqual([0, 0, 0]);
    expect(panel.rollGroup.visible).toBe(false);
  });

  it('gives no more than was drawn, whatever is asked for', async () => {
    App.socket.sendArgs(Outgoing.TaskMsgProxy.sendTaskJumpLv, 0, 100);
    await game.advance(500);
    expect(App.playerVo.chapter).toBe(3);
  });

  it('is free again when the server refuses, and when the panel closes in the middle', async () => {
    roll(3);
    game.receive(Incoming.CommonMsgProxy.serverAlert, ['kelb_task_9']);
    expect([App.task.rollTimes, App.task.isRolling]).toEqual([0, 0]);
    roll(3);
    App.ui.close(UIConst.TASK);
    expect([App.task.rollTimes, App.task.isRolling]).toEqual([0, 0]);
  });
});

it('opens the map where the player walks', async () => {
  const game = await startGame({ startAs: { chapter: 12 } });
  const map = App.ui.popup(null, ChapterMapPopUi);
  await game.advance(100);
  const [first, second] = map.mapList.children;
  expect([first.y, map.mapScroller.scrollV]).toEqual([0, second.y]);
});
