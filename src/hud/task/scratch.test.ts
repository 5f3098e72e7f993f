/*
 * Plays a started game with the automatic run switched on and prints its state as it goes. It
 * passes as long as nothing throws and the time limit holds.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { zup } from '#core/zup';
import { startGame } from '#test/startGame';
import { TaskBar } from './TaskBar.ts';

it('runs', async () => {
  const game = await startGame({ startAs: { chapter: 4, level: 30 } });
  App.scene.watched = false;
  App.playerVo.newbie = 1 as never;
  App.scene.enterWorld();
  await game.until(() => App.scene.mapId, 'map');
  const bar = TaskBar.instance;
  await game.advance(1000);
  game.tap(bar.autoTaskBtn);
  await game.advance(500);
  const { Alert } = await import('#widgets/dialogs/Alert');
  // The first tap on the toggle opens a question; the run begins with this answer.
  game.tap(Alert.instance.yesBtn);
  const row = () =>
    console.log(
      [
        App.scene.mapId,
        App.scene.sceneType,
        App.playerVo.chapter,
        App.task.taskVo.tid,
        App.task.taskVo.pro,
        bar.autoTaskSelected,
        bar.levelTxt.text,
        bar.taskTxt.text,
        App.player.totalCap,
        App.player.emptyEquipBagSize,
        App.task.taskTurnVo.tid,
      ].join(' | '),
    );
  // 80 rounds of 5000 ms make 400 seconds of game time, with a row printed before each.
  for (let i = 0; i < 80; i++) {
    row();
    await game.advance(5000);
  }
  // Leaves out the notices about absent resources, which would bury the rest.
  console.log(zup.$logList.filter((l) => !l.startsWith('There is no resource')).join('\n'));
}, 60000);
