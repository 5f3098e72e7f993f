/*
 * Plays the combat talisman through its real pages against a started game. Each test opens one
 * page with start, taps parts by their ids and then compares the client's state, the lit buttons
 * and the messages shown. The helpers share game and tips, so start has to run before any of them.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import type { StartAs } from '#server/startAs';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { MATERIALS, tokenOf } from './sample.ts';

/**
 * Positions in the pages of CombatTalismanView.
 */
const [SMELT, SHAPES, TALENTS] = [0, 1, 2];
const STAR = 5;

let game: TestGame;
let tips: string[];
beforeEach(() => {
  tips = [];
});

/**
 * Opens the page in a fresh game, with messages collected in tips instead of shown. Clearing
 * game.sent last leaves only requests caused by the test itself.
 */
async function start(page: number, startAs: StartAs = {}): Promise<void> {
  game = await startGame({ startAs: { day: 4, chapter: 20, ...startAs } });
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open('CombatTalismanView', page);
  await game.advance(100);
  game.sent.length = 0;
}

/**
 * Lets time pass after the tap, so that the answer has arrived before anything is compared.
 */
async function tap(part: string): Promise<void> {
  game.tap(part);
  await game.advance(200);
}

const own = () => App.talisman.combattalismenvo;
const ore = async (count: number) => {
  give(game.player, { tid: MATERIALS.ore, count });
  await game.advance(100);
};
/**
 * A button counts as lit when it carries an icon; a missing part counts as unlit.
 */
const isLit = (part: string) => !!(findPart(game.stage, part) as { icon?: string } | undefined)?.icon;
const seen = (part: string) => findPart(game.stage, part);

it('wakes the talisman by ore and smelts it on, one piece or all of them', async () => {
  await start(SMELT);
  expect([seen('gradeGroup'), RedPointUtils.checkCombatTalismenPoint()]).toEqual([undefined, false]);
  // Five pieces light the button, but the rule for the red dot still says no until the sixth.
  await ore(5);
  expect([isLit('activeBtn'), RedPointUtils.checkCombatTalismenGradePoint()]).toEqual([true, false]);
  await ore(1);
  expect(RedPointUtils.checkCombatTalismenPoint()).toBe(true);
  const { hp } = attributesOf(game.player);
  await tap('activeBtn');
  // Six pieces at 10 points each make 60, and the first grade brings the first talent point.
  expect(own()).toMatchObject({ g: 1, gp: { 1: 60 }, use: 1, ttp: 1, stg: 1 });
  expect(attributesOf(game.player).hp).toBeGreaterThan(hp);
  expect([seen('activeBtn'), held(game.player, MATERIALS.ore)]).toEqual([undefined, 0]);

  // 50 points lack: with five pieces the button is lit, and the way to it with one more.
  await ore(5);
  expect([isLit('oneKeyBtn'), isLit('smeltBtn'), RedPointUtils.checkCombatTalismenGradePoint()]).toEqual([
    true,
    false,
    false,
  ]);
  // One piece takes the points from 60 to 70 and leaves four.
  await tap('smeltBtn');
  expect([own().g, own().gp[1]]).toEqual([1, 70]);
  await ore(300);
  await tap('oneKeyBtn');
  // The 304 pieces bring 3040 points on top of 70.
  expect(own()).toMatchObject({ g: 20, gp: { 1: 3110 }, stg: 2 });
  expect(game.warnings).toEqual([]);
});

it('only says so at the highest grade', async () => {
  await start(SMELT, { talisman: 50 });
  for (const button of ['smeltBtn', 'oneKeyBtn']) await tap(button);
  expect(tips).toEqual([Language.getString('skill006'), Language.getString('skill006')]);
  // At the top the buttons answer with a message and send nothing.
  expect([game.sent, isLit('oneKeyBtn')]).toEqual([[], false]);
});

it('activates a shape, wears it, and raises it to its last star', async () => {
  await start(SHAPES, { talisman: 12, goods: '' });
  await tap('itemList.0');
  await tap('activeBtn');
  // The number of the shape is read from the state, so the test does not depend on the order of
  // the gallery.
  const [skin] = Object.keys(own().skinStar).map(Number);
  expect([tips, own().skinStar[skin], App.talisman.skinActiveNum]).toEqual([
    [Language.getString('486')],
    1,
    1,
  ]);
  await tap('wearBtn');
  expect([own().use, seen('wearBtn')]).toEqual([skin, undefined]);
  // The first star came with activation, so nine more taps reach the tenth.
  for (let star = 2; star <= 10; star++) await tap('activeBtn');
  expect([own().skinStar[skin], tips.at(-1), isLit('activeBtn')]).toEqual([
    10,
    Language.getString('485'),
    false,
  ]);
  await tap('activeBtn');
  expect(tips.at(-1)).toBe(Language.getString('tenmount26'));
  expect(own().skinCap[skin]).toBeGreaterThan(0);
});

it('shows a secret shape as soon as its token is there', async () => {
  await start(SHAPES);
  const count = () => (seen('itemList') as List).dataProvider?.length;
  expect(count()).toBe(3);
  // Only the token is given and nothing is tapped: the list has to grow by itself.
  give(game.player, { tid: tokenOf(STAR), count: 1 });
  await game.advance(100);
  expect(count()).toBe(4);
});

it('spends talent points row by row, and raises the great skill', async () => {
  await start(TALENTS, { talisman: 6 });
  expect(RedPointUtils.checkCombatTalentPoint()).toBe(true);
  await tap('itemArray.1');
  await tap('upBtn');
  // The second talent waits for 3 points spent, and none is spent yet.
  expect(tips).toEqual([Language.getString('talisman_talent_waits', 3)]);
  await tap('closeBtn');
  await tap('itemArray.0');
  for (let point = 0; point < 3; point++) await tap('upBtn');
  // Three of the six points are gone, which is just enough to open the second talent.
  expect([App.talisman.combatTalentVo.gradeDict, own().tp]).toEqual([{ 1: 3 }, 3]);
  await tap('closeBtn');
  await tap('itemArray.1');
  await tap('upBtn');
  expect(App.talisman.combatTalentVo.gradeDict).toEqual({ 1: 3, 2: 1 });

  await tap('closeBtn');
  // The button for the great skill is on the page of shapes too.
  await tap('pageBtn1');
  await tap('bigSkillBtn');
  // The skill needs grades 1, 6 and 11 in turn. At grade 6 two taps succeed, and the third is
  // refused with 11.
  for (let grade = 0; grade < 3; grade++) await tap('upBtn');
  expect([own().bigSkillDic, tips.at(-1)]).toEqual([
    { 1: 2 },
    Language.getString('talisman_skill_waits', 11),
  ]);
});

it('eats pills as far as its grade lets it, and is as it was after a reload', async () => {
  await start(SMELT, { talisman: 8 });
  await tap('attrPillBtn');
  await tap('allUseBtn');
  await tap('closeBtn');
  await tap('pillBtn');
  await tap('allUseBtn');
  expect([own().snum_1, own().snuma_1]).toEqual([8, 2]);
  // Copied before the reload, so that the comparison does not rest on an object that still
  // changes.
  const before = structuredClone({ ...own() });
  game = await startGame({ reload: game });
  expect({ ...own() }).toEqual(before);
  expect(game.warnings).toEqual([]);
  expect(App.uiset.mayOpen(UIConst.TALISMAN)).toBe(true);
});
