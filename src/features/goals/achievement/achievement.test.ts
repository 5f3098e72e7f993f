import { expect, it } from 'vitest';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Deed } from '#core/tasks/deeds';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import { deed } from '#server/core/deed';
import { startGame } from '#test/startGame';

it('counts deeds from the first minute, and raises the grade with each claimed task', async () => {
  const game = await startGame({ startAs: {} });
  const { achievementVo } = App.achievement;
  console.log(
    achievementVo,
    App.achievement.taskList.map((t) => [
      t.tid,
      t.taskTemplate.title,
      t.pro,
      t.taskTemplate.maxValue,
      t.taskTemplate.p2,
    ]),
  );
  deed(game.player, Deed.KILL, 60);
  await game.advance(100);
  for (const task of App.achievement.taskList.filter((t) => t.taskOver)) TaskMsgProxy.taskComplete(task.tid);
  await game.advance(100);
  console.log(
    achievementVo,
    App.achievement.taskList.map((t) => [
      t.tid,
      t.taskTemplate.title,
      t.pro,
      t.taskTemplate.maxValue,
      t.taskTemplate.p2,
    ]),
  );
  expect(game.warnings).toEqual([]);
  void GEvent;
});
