/*
 * Plays the deeds of a couple through a whole game, with the server's books beside the client's
 * tasks. The three tests cover the ways a deed counts: added up from both, reached by each of the
 * two, and shared within a single day. Each marries a pair, records deeds on the server, lets game
 * time pass until the client has heard of them, and then compares what was paid. Rewards are
 * looked for in the bag of the one who claims and in the mail of those paid without asking.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { amountsOf } from '#core/goods/enough';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import { held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { isFinished, taskTemplate } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { part, wed } from '../core/sample/couples.ts';
import { keepsakeOf } from '../tokens/sample.ts';
import { BOXES, DAILY, dailyDeeds, lastingDeeds } from './sample.ts';

/**
 * The first two of the lasting deeds, so their order in the sample matters: 40 boss fights
 * together, then 3 days of marriage.
 */
const [BOSSES, DAYS] = lastingDeeds;
const KNOT = keepsakeOf(1);

/**
 * The hub has to be there before its page is opened, and the list before a row can be searched or
 * pressed.
 */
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
  // 25 and 14 make 39, one short of the goal of 40, so the deed must still be open.
  deed(other, Deed.BOSS, 25);
  deed(player, Deed.BOSS, 14);
  // A partner hears of deeds 2000 milliseconds after the first of them, and 3000 leave room for
  // that.
  await game.advance(3000);
  expect(taskOf(BOSSES)).toMatchObject({ both: 0, pro: 14, proAnother: 25 });
  expect(App.task.checkCpAchTask(taskOf(BOSSES))).toBe(false);
  // Now it is 26 + 14 = 40. The fight is the other one's, so the player's client can learn of it
  // only through the delayed message.
  deed(other, Deed.BOSS);
  await game.advance(3000);
  expect(App.task.checkCpAchTask(taskOf(BOSSES))).toBe(true);
  await openDeeds(game);
  // The gain is measured against what the bag held before, so a keepsake from elsewhere doesn't
  // spoil the count.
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
  // The partner falls back to 2 of 3 while the player keeps 3. Since both is 1, the surplus of one
  // can't stand in for the other.
  game.receive(4, { cpAchievement: [{ tid: DAYS, isComp: 0, proAnother: 2 }] });
  expect(App.task.checkCpAchTask(task)).toBe(false);
});

it('pays both for what they did together on a day, whoever begins the next one first', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const friend = await game.friend();
  const { clock } = game.player.game;
  const bosses = dailyDeeds[1];
  // Daily deeds are numbered on after the eight lasting ones, so this one has p2 10 and its box is
  // found under 91_10. The first of its goods, two of LOTUS, serves as the mark of a payment.
  const reward = amountsOf(templates.previewtemp?.[`${BOXES[DAILY]}_${taskTemplate(bosses)?.p2}`])[0];
  // Counts for each of the two the mailed goods that match in kind and in amount, so a second
  // payment would show as 2.
  const paid = () =>
    [game.player, friend.player].map(
      (one) =>
        mailBook(one)
          .mails.flatMap(({ goods }) => amountsOf(goods))
          .filter(({ tid, count }) => tid === reward.tid && count === reward.count).length,
    );
  wed(game.player, friend.player.id);
  // 2 and 4 reach the goal of 6, but nobody claims it before the day is over.
  deed(game.player, Deed.BOSS, 2);
  deed(friend.player, Deed.BOSS, 4);
  friend.leave();
  // Moves the clock to one second after midnight: from 10:00 that is 14 hours and 1 second, turned
  // into milliseconds. The friend is away by then, so the player is the first to begin the new
  // day.
  game.world.game.moveBy((clock.today() + DAY_SECONDS - clock.second() + 1) * 1000);
  await game.advance(3000);
  expect(paid()).toEqual([1, 1]);
  // His half of yesterday is no half of today.
  deed(game.player, Deed.BOSS, 2);
  await game.advance(3000);
  const shown = App.task.cpAchievementEveList.find(({ tid }) => tid === bosses);
  // The friend's record still belongs to yesterday, and so his 4 count as 0 against the player's 2
  // of today.
  expect([shown?.proAnother, isFinished(game.player, bosses)]).toEqual([0, false]);
  friend.enter();
  await game.advance(1000);
  deed(friend.player, Deed.BOSS, 4);
  // With the friend back in the new day, 2 and 4 finish the deed again. The mails stay at one
  // each, as yesterday isn't paid twice and today's reward hasn't been claimed.
  expect([paid(), isFinished(game.player, bosses)]).toEqual([[1, 1], true]);
});
