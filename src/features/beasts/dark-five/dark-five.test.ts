/*
 * Plays the five elements through a started test game: messages are fed in as if from the server,
 * and the manager, the red dots, the view and the sent requests are read back. The cases go from
 * the arithmetic of grades, over prices and requests, to the rebirths at which the elements show
 * and open. App is read afresh after each start, because each case plays a game of its own.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { attributesOf } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { elementGoods, KNOT } from './sample.ts';

const GRADES = 3220;
const SKILL = 3221;
const [ACT, LEARN] = [2320, 2321];
const METAL = 1;
const { DARK_FIVE_LV: OPENS, DARK_FIVE_SHOW: SHOWS } = StaticData;

/**
 * Without arguments the player has just enough rebirths for the elements to be open.
 */
const start = (rebirth = OPENS, chapter = 80): Promise<TestGame> =>
  startGame({ startAs: { chapter, rebirth, day: 20 } });
/**
 * One grade for all five elements, in the form in which the grades message carries them.
 */
const all = (grade: number) => Object.fromEntries([1, 2, 3, 4, 5].map((element) => [element, grade]));

test.each([
  [0, { steps: 1, lv: 0 }, 0],
  [100, { steps: 1, lv: 100 }, 1],
  [101, { steps: 2, lv: 1 }, 2],
  [400, { steps: 4, lv: 100 }, 4],
])('reads grade %i as a step and a level', async (grade, read, reached) => {
  const game = await startGame();
  game.receive(GRADES, { [METAL]: grade });
  const { darkFive } = App;
  expect(darkFive.tidDict[METAL]).toMatchObject({ grade, ...read });
  // Grade 101 is level 1 of step 2, so one element counts for step 2 and none for step 3. Grade 0
  // counts for no step at all.
  expect([reached, reached + 1].map((step) => darkFive.getUpSkillNum(step))).toEqual([grade ? 1 : 0, 0]);
});

test('levels take the goods of an element, and the end of a step those that open the next one', async () => {
  const game = await start();
  game.receive(GRADES, { ...all(100), cap: 700 });
  // A cap of zero must leave the 700 from the message before standing.
  game.receive(GRADES, { cap: 0 });
  expect([App.darkFive.allCap, RedPointUtils.checkDarkFiveRed()]).toEqual([700, false]);
  // All elements stand at the last grade of step 1, where the price is five knots, so ore alone
  // must not light the dot.
  await game.hold(elementGoods[0], 50);
  expect(RedPointUtils.checkDarkFiveRed()).toBe(false);
  await game.hold(KNOT, 5);
  const { allinfoDict } = App.darkFive;
  expect(allinfoDict.map(({ isSteps }) => isSteps)).toEqual([true, true, true, true, true]);
  expect(allinfoDict[0]).toMatchObject({ isGrade: false, costNum: 5 });
});

test('raises the chosen element, and learns the skill once all five have come far enough', async () => {
  const game = await start(OPENS, 80);
  await game.open('DarkFiveView');
  const before = App.darkFive.grades;
  await game.hold(elementGoods[0], 50);
  game.tap('itemList.0');
  const { def, atk } = attributesOf(game.player);
  await game.press('upBtn');
  // The first value is the operation: 1 raises a level, as metal is not at the end of a step here.
  expect(game.sent[0]).toEqual([ACT, 1, METAL]);
  expect(App.darkFive.grades[METAL]).toBe(before[METAL] + 1);
  expect(attributesOf(game.player)).toMatchObject({ def });
  expect(attributesOf(game.player).atk).toBeGreaterThan(atk);
  expect(game.textOf('nameLab')).toBe('Metal');

  await game.press('wheelBtn');
  const level = App.darkFive.skillLv;
  expect((game.part('gradeTxt') as Label).text).toContain(`stage ${level + 1}`);
  // With the skill at level 0 and all five at grade 1, which is in step 1, the condition for level
  // 1 of the skill is just met.
  game.receive(SKILL, { 1: 0 });
  game.receive(GRADES, all(1));
  expect(RedPointUtils.checkDarkFiveRed()).toBe(true);
  await game.press('upBtn');
  expect(game.sent[0]).toEqual([LEARN, 1, 1]);
  expect(game.warnings).toEqual([]);
});

test('is seen before it opens', async () => {
  const game = await start(SHOWS);
  const notice = vi.spyOn(App.msgtip, 'show');
  // The goods for a level are at hand, so it is the missing rebirth that keeps the dot dark.
  await game.hold(elementGoods[0], 50);
  const { darkFive } = App;
  expect([darkFive.isShow(), darkFive.isOpen(), RedPointUtils.checkDarkFiveRed()]).toEqual([
    true,
    false,
    false,
  ]);
  expect([darkFive.isOpen(true), notice.mock.lastCall?.[0]]).toEqual([false, Language.getString('anima28')]);
  await game.open('DarkFiveView');
  await game.press('upBtn');
  expect([game.sent, notice.mock.lastCall?.[0]]).toEqual([[], Language.getString('anima28')]);

  // One rebirth earlier the role window does not even have the button.
  const early = await start(SHOWS - 1, 40);
  await early.open(UIConst.ROLE);
  expect([App.darkFive.isShow(), early.part('darkFiveBtn')]).toEqual([false, undefined]);
});
