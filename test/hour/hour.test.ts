import { expect, it } from 'vitest';
import { App } from '#core/App';
import { startGame } from '../startGame.ts';
import { Newcomer } from './Newcomer.ts';

const MINUTES = 60;
/** Nobody waits longer than this for something to happen. */
const PATIENCE = 3;

const standing = () => ({
  chapter: App.playerVo.chapter,
  level: App.playerVo.grade,
  power: App.player.totalCap,
  achievement: App.achievement.achievementVo.g,
  cells: App.player.emptyEquipBagSize,
  task: App.task.taskTurnVo.taskTemplate.title ?? '',
});

it('a new player gets on for an hour', { timeout: 300_000 }, async () => {
  const game = await startGame({ startAs: {} });
  App.scene.watched = false;
  App.scene.enterWorld();
  const newcomer = new Newcomer(game);
  const table: string[] = [];
  let moved = 0;
  let before = '';
  for (let minute = 1; minute <= MINUTES; minute++) {
    await newcomer.play(60);
    const { chapter, level, power, achievement, cells, task } = standing();
    const now = [chapter, level, power, achievement, task].join();
    moved = now === before ? moved : minute;
    before = now;
    const row = [minute, chapter, level, power, achievement, cells, App.scene.sceneType].map((value) =>
      String(value).padStart(7),
    );
    table.push(`${row.join('')}  ${task} (${newcomer.lastTap})`);
    if (minute - moved >= PATIENCE) break;
  }
  console.log(`minute chapter level power grade cells scene  task\n${table.join('\n')}`);
  expect(newcomer.complaints).toEqual([]);
  expect(game.warnings).toEqual([]);
  expect(table).toHaveLength(MINUTES);
});
