/*
 * Plays the handbook through a started game: messages are handed in with receive, taps go through
 * press, and the checks read both the records and the texts on screen. A fresh game is started
 * before each test, but within a test the steps build on one another, so their order matters. The
 * expected numbers follow from the sample content and change with it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { attributesAt } from '#core/growth/attributes';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { attributesOf } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { bookCards } from './growth.ts';
import { herbTrail } from './sample.ts';

/**
 * TOTALS and SKILLS are the messages that come in, GRADE and SKILL the ones that go out.
 */
const TOTALS = 878;
const SKILLS = 879;
const [GRADE, SKILL] = [812, 813];
/**
 * The first three cards of the sample, which together belong to the skill HAY.
 */
const [CLOVER, DAISY, DANDELION] = [1, 2, 3];
const MEADOW = 1;
const HAY = 1;
const clover = herbTrail[0].tid;

let game: TestGame;
beforeEach(async () => {
  game = await startGame({ startAs: { chapter: StaticData.HANDBOOK_CH, day: 5 } });
});

/**
 * A function, so that each use reads the card of the game now running.
 */
const card = () => App.handbook.tidDict[CLOVER];

test('a card is activated, raised, and then awakens for more of its goods each time', async () => {
  // A total of 0 is not yet having the card, and a name without a card is passed over.
  game.receive(TOTALS, { [CLOVER]: 0, nobody: 5 });
  expect([card()?.grade, App.handbook.isAct]).toEqual([0, false]);
  await game.hold(clover, 1);
  expect([card()?.isRed, RedPointUtils.checkHandBookItemRed(MEADOW)]).toEqual([true, true]);
  await game.open(UIConst.HANDBOOK);
  await game.advance(300);
  await game.press('cardList.0');
  const { hp } = attributesOf(game.player);
  await game.press('upgradeBtn');
  expect(game.sent).toEqual([[GRADE, 1, CLOVER]]);
  // The one plant held was spent on the grade, so the red dot is gone.
  expect([card()?.grade, App.handbook.isAct, card()?.isRed]).toEqual([1, true, false]);
  expect(attributesOf(game.player).hp).toBeGreaterThan(hp);

  // Its last grade leads on to the awakening.
  game.receive(TOTALS, { [CLOVER]: 10 });
  await game.hold(clover, 1);
  expect([game.part('upgradeBtn'), game.textOf('topLab')]).toEqual([undefined, 'Highest grade reached']);
  await game.press('awakenBtn');
  expect([game.textOf('notActLab'), game.textOf('costLab')]).toEqual(['Not awakened', '1/1']);
  // At a total of 14 the next awakening costs 14 - 10 + 1 = 5 plants: four are too few, five are
  // enough.
  game.receive(TOTALS, { [CLOVER]: 14 });
  await game.hold(clover, 4);
  expect(card()).toMatchObject({ grade: 10, awaken: 4, isRed: false });
  await game.hold(clover, 5);
  expect([card()?.isRed, game.textOf('costLab')]).toEqual([true, '5/5']);
  // 20 is the card's maxgrade, ten grades and ten awakenings, so the plants still held no longer
  // call.
  game.receive(TOTALS, { [CLOVER]: 20 });
  expect([card()?.isRed, game.textOf('topLab')]).toEqual([false, 'Awakened']);
  expect(game.warnings).toEqual([]);
});

test('a skill rises with the second best of its cards, and makes all of them stronger', async () => {
  const notice = vi.spyOn(App.msgtip, 'show');
  await game.open(UIConst.HANDBOOK);
  // The first level asks for two cards at grade 1, and only one has it.
  game.receive(TOTALS, { [CLOVER]: 5, [DAISY]: 0, [DANDELION]: 0 });
  expect([RedPointUtils.checkHandBookSkillRed(HAY), game.textOf('needLab')]).toEqual([
    false,
    'Plants at grade 1: 1/2',
  ]);
  await game.press('skillBtn');
  expect([game.sent, notice.mock.lastCall?.[0]]).toEqual([[], Language.getString('handbook_5')]);

  // Places in the card list match the order of herbTrail here. Below grade 10 a step costs one
  // plant, so one of each will do.
  for (const [place, { tid }] of herbTrail.slice(0, 2).entries()) {
    await game.hold(tid, 1);
    await game.press(`cardList.${place}`);
    await game.press('upgradeBtn');
    game.tap('closeBtn');
    await game.advance(500);
  }
  expect(RedPointUtils.checkHandBookSkillRed(HAY)).toBe(true);
  await game.press('skillBtn');
  expect([game.sent, App.handbook.bookSkillDict[HAY]]).toEqual([[[SKILL, 1, HAY]], 1]);

  // Level 2 asks for two cards at grade 3; 5 and 3 just meet it.
  game.receive(TOTALS, { [CLOVER]: 5, [DAISY]: 3 });
  expect(RedPointUtils.checkHandBookSkillRed(HAY)).toBe(true);
  const power = attributesAt(bookCards, CLOVER, 5)?.p1 ?? 0;
  game.receive(SKILLS, { [HAY]: 2 });
  // Level 2 gives 5 + 5 × 1 = 10 percent.
  expect([App.handbook.getAddCap(HAY, 1000), App.handbook.powerOf(CLOVER)]).toEqual([
    1100,
    Math.round(1.1 * power),
  ]);
  // Five levels have needs, so at level 5 nothing is left to ask for and the button goes.
  game.receive(SKILLS, { [HAY]: 5 });
  expect([RedPointUtils.checkHandBookSkillRed(HAY), game.part('skillBtn')]).toEqual([false, undefined]);
});

test('whoever has a card may look at it, whatever the chapter', async () => {
  // Replaces the game from beforeEach with one at an early chapter and without cards.
  game = await startGame({ startAs: { chapter: 5 } });
  expect(App.compatible.getHandbookAct()).toBe(false);
  game.receive(TOTALS, { [CLOVER]: 1 });
  expect(App.compatible.getHandbookAct()).toBe(true);
});
