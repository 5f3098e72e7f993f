import { expect, it } from 'vitest';
// This file belongs to the tests of the whole game.
import '../startGame.ts';
import { type Minute, playHour, tableOf } from './playHour.ts';

/** Nobody waits longer than this for something to happen. */
const PATIENCE = 3;

/** Until when a new player gets somewhere, in minutes. */
const MILESTONES: [what: string, until: number, (row: Minute) => boolean][] = [
  ['the second chapter lies behind the player', 10, ({ chapter }) => chapter > 2],
  ['the first grade of achievements', 10, ({ grade }) => grade >= 1],
  ['the first grade of the realm', 30, ({ realm }) => realm >= 1],
  ['the tenth grade of achievements', 60, ({ grade }) => grade >= 10],
];
const LESSONS = ['NoviceNodeRole', 'NoviceActSkillUpgrade_1', 'NoviceSpecificObj', 'NoviceAutoTask'];
const LESSONS_UNTIL = 30;

/** The minutes at whose end all stood as it had stood for a while. Who hunts meanwhile, or fights for goods, doesn't wait. */
function standstills(table: readonly Minute[]): number[] {
  const standing = table.map(({ minute, taps, cells, away, ...row }) => JSON.stringify(row));
  const waits = (index: number) =>
    standing[index] === standing[index - PATIENCE] &&
    !table.slice(index - PATIENCE + 1, index + 1).some(({ away }) => away);
  return table.filter((_, index) => index >= PATIENCE && waits(index)).map(({ minute }) => minute);
}

it('a new player gets on for an hour', { timeout: 900_000 }, async () => {
  const { table, complaints, warnings, lessons, reloads } = await playHour();
  console.log(tableOf(table));

  expect(complaints).toEqual([]);
  expect(warnings).toEqual([]);
  expect(standstills(table)).toEqual([]);
  const late = MILESTONES.filter(([, until, reached]) => !table.slice(0, until).some(reached));
  expect(late.map(([what]) => what)).toEqual([]);
  expect(LESSONS.filter((lesson) => !(lessons[lesson] <= LESSONS_UNTIL))).toEqual([]);
  for (const [client, server] of reloads) expect(client).toEqual(server);
});
