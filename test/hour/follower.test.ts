/*
 * Plays minute by minute, keeps one row for each, and afterwards looks for stretches without
 * progress. The rows are printed before anything is expected, so a failed run still shows its
 * course.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { startGame } from '../startGame.ts';
import { loadAllCode } from './allCode.ts';
import { Follower } from './Follower.ts';
import { enter } from './playHour.ts';

const MINUTES = 75;
/** Within so many minutes he comes a chapter further, or grows by a tenth. */
const PATIENCE = 10;
const GROWTH = 1.1;

it('gets on for 75 minutes who only follows the hand and the cards of his tasks', {
  timeout: 900_000,
}, async () => {
  const game = await startGame({ startAs: { day: 1 }, isNew: true });
  await loadAllCode();
  enter();
  const follower = new Follower(game);
  const table: { minute: number; taps: number; chapter: number; power: number }[] = [];
  for (let minute = 1; minute <= MINUTES; minute++) {
    const taps = follower.diary.length;
    await follower.play(60);
    const { chapter } = App.playerVo;
    table.push({ minute, taps: follower.diary.length - taps, chapter, power: App.player.totalCap });
  }
  console.log(table.map((row) => Object.values(row).join('\t')).join('\n'));
  const standstills = table.slice(PATIENCE).filter(({ chapter, power }, index) => {
    // The slice has shifted the index, so this row lies ten minutes back: minute 11 is measured
    // against minute 1. With power 1000 then and the same chapter, anything below 1100 is a
    // standstill.
    const before = table[index];
    return chapter === before.chapter && power < before.power * GROWTH;
  });
  expect(standstills.map(({ minute }) => minute)).toEqual([]);
  expect(game.warnings).toEqual([]);
});
