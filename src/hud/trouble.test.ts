/*
 * Plays whole stretches of the game against the server and checks that it copes with lost
 * connections, impatient taps and awkward text. Each test starts its own player on the road and
 * then acts through the bars or through messages. The outcome is read from the player's data and
 * the labels on screen.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { Channel } from '#core/chat/channels';
import { Incoming } from '#core/tables/messages';
import { SceneType } from '#scene/SceneType';
import { deed } from '#server/core/deed';
import { CloseReason } from '#server/Session';
import type { StartAs } from '#server/startAs';
import { startGame, type TestGame } from '#test/startGame';
import { BottomToolsBar } from './bottom/BottomToolsBar.ts';
import { TopBulletinBar } from './notices/TopBulletinBar.ts';
import { ResourcesBar } from './resources/ResourcesBar.ts';
import { TaskBar } from './task/TaskBar.ts';
import { TurnUpToolsBar } from './task/TurnUpToolsBar.ts';

/** A player on the road, with all bars around him and the sample world behind. */
async function play(startAs: StartAs): Promise<TestGame> {
  const game = await startGame({ startAs });
  App.scene.watched = false;
  App.scene.enter(100_004);
  await game.until(() => App.scene.mapId, 'the road');
  return game;
}

it('goes on with an automatic run that loses its connection on the road and in each boss fight', async () => {
  const game = await play({ chapter: 4, level: 30 });
  TaskBar.instance.autoTaskSelected = true;
  // Holds chapter and scene type together, so each combination loses its connection once. Cutting
  // it every second would leave the run no time to recover.
  const lostIn = new Set<string>();
  // Ends at chapter 6, or gives up after 200 seconds of game time.
  for (let second = 0; second < 200 && App.playerVo.chapter < 6; second++) {
    await game.advance(1000);
    const place = `${App.playerVo.chapter} ${App.scene.sceneType}`;
    if (lostIn.has(place)) continue;
    lostIn.add(place);
    game.player.session?.close(CloseReason.SILENT);
  }
  // Makes sure the boss fight of chapter 5 was really interrupted; otherwise the run could succeed
  // without that trial.
  expect([...lostIn]).toContain(`5 ${SceneType.CHAPTER_BOSS}`);
  expect([App.playerVo.chapter, TaskBar.instance.autoTaskSelected]).toEqual([6, true]);
});

it('pays a task once, however often it is tapped before the answer', async () => {
  const game = await play({ chapter: 4, level: 30 });
  const panel = TurnUpToolsBar.instance;
  // Kept because turnVo moves on to the next task, while the reward is compared with this one.
  const task = panel.turnVo!;
  deed(game.player, task.taskTemplate.type, task.taskTemplate.maxValue);
  await game.until(() => panel.turnVo?.taskOver, 'the end of the task');
  const { point, gold } = App.playerVo;
  // No time is advanced between the taps, so all three come before the answer to the first.
  for (let i = 0; i < 3; i++) game.tap(panel.infoGroup);
  await game.until(() => panel.turnVo?.tid !== task.tid, 'the next task');
  // Leaves a second for a late second payment to show up in the sums.
  await game.advance(1000);
  const earned = [App.playerVo.point - point, App.playerVo.gold - gold];
  expect(earned).toEqual([task.taskTemplate.point ?? 0, task.taskTemplate.gold ?? 0]);
});

it('shows names and words as they were typed', async () => {
  const game = await play({ chapter: 4, level: 30 });
  // Looks like markup, a numbered slot and a named slot at once, so any further processing of the
  // text would alter it.
  const name = '<b>{0}[count]';
  game.receive(Incoming.PlayerMsgProxy.initPlayerInfo, { name });
  game.receive(Incoming.ChatMsgProxy.chatInfo, [{ op: Channel.WORLD, uid: 5, name, text: `I am ${name}` }]);
  expect(ResourcesBar.instance.nameLab.text).toBe(name);
  expect(BottomToolsBar.instance.chatLab1.text).toBe(`${name}: I am ${name}`);
  // Here [name] is a real slot, and what is put into it must not be filled in again.
  game.receive(Incoming.ChatMsgProxy.chatInfo, [{ op: Channel.HEADLINE, name, text: '[name] has come' }]);
  expect(TopBulletinBar.instance.msgTxt.text).toContain(name);
});
