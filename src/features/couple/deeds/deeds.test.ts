import { expect, it } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { isFinished, taskTemplate } from '#server/core/taskBook';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { part, wed } from '../core/sample/couples.ts';
import { keepsakeOf } from '../tokens/sample.ts';
import { lastingDeeds } from './sample.ts';

const [BOSSES, DAYS] = lastingDeeds;
const KNOT = keepsakeOf(1);

const openDeeds = async (game: TestGame) => {
  await game.until(() => App.ui.getUIById(UIConst.CPFRAME), 'the hub');
  App.ui.open('CpAchievementView');
  await game.until(() => findPart(game.stage, 'deedList'), 'the deeds');
  await game.advance(300);
};
const taskOf = (tid: number) => App.task.cpAchievementDict[tid];
/** The row of a deed, by its title. */
const rowOf = (game: TestGame, tid: number) =>
  [0, 1, 2, 3].find((row) => game.textOf(`deedList.${row}.descLab`) === taskTemplate(tid)?.title);

it('adds up what two have done, and rewards each of them once', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const { player } = game;
  const other = game.world.game.createRole(1, 'Evening Bell', 2, { chapter: 60 });
  wed(player, other.id);
  deed(other, Deed.BOSS, 25);
  deed(player, Deed.BOSS, 14);
  await game.advance(3000);
  expect(taskOf(BOSSES)).toMatchObject({ both: 0, pro: 14, proAnother: 25 });
  expect(App.task.checkCpAchTask(taskOf(BOSSES))).toBe(false);
  deed(other, Deed.BOSS);
  await game.advance(3000);
  expect(App.task.checkCpAchTask(taskOf(BOSSES))).toBe(true);
  await openDeeds(game);
  const before = held(player, KNOT);
  await game.press(`deedList.${rowOf(game, BOSSES)}.goBtn`);
  expect([taskOf(BOSSES).isComp, held(player, KNOT) - before]).toEqual([1, 1]);
  // The other one is paid as they part, and nothing of it comes back with another wedding.
  part(player);
  wed(player, other.id);
  await game.advance(200);
  expect(mailBook(other).mails.flatMap(({ goods }) => goods)).toContainEqual({ tid: KNOT, count: 1 });
  expect([taskOf(BOSSES).isComp, isFinished(other, BOSSES)]).toEqual([1, false]);
});

it('waits for both where each has to reach the goal, and opens their box with what both have', async () => {
  const game = await startGame({ startAs: { chapter: 60, married: 3 } });
  await game.open(UIConst.CPFRAME);
  const task = taskOf(DAYS);
  expect(task).toMatchObject({ both: 1, pro: 3, proAnother: 3 });
  await openDeeds(game);
  const before = held(game.player, KNOT);
  await game.press(`deedList.${rowOf(game, DAYS)}.boxBtn`);
  await game.press('getBtn');
  expect([task.isComp, held(game.player, KNOT) - before]).toEqual([1, 1]);
  game.receive(4, { cpAchievement: [{ tid: DAYS, isComp: 0, proAnother: 2 }] });
  expect(App.task.checkCpAchTask(task)).toBe(false);
});
