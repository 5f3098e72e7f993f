/*
 * Plays the rune windows in a started game, pressing parts by their ids and reading texts, rows,
 * notices and sent messages. `begin` must run first in each test, since the helpers use the game
 * and the spy that it sets. Answers arrive when the game's time advances. Two presses with no time
 * between them therefore show that one message goes out, and the advance after them shows the
 * result.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { CHIP, goldFormOf, isGoldRune } from '#core/goods/runes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Label, List } from '#engine';
import { getTotalExp } from '#scene/formulas/runes';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { fed } from '../core/outcomes.ts';
import { gradeCap, gradeOf, isChip, isLocked, starCap, starsOf, templateOf } from '../core/runes.ts';
import { runeId } from '../core/sample/runes.ts';
import type { AttributeRow } from './RuneAttributItem.ts';
import { getQuaPreComp, RuneComposeFrame } from './RuneComposeFrame.ts';
import { RunesIntensifyFrame } from './RunesIntensifyFrame.ts';
import { RunesUpstarFrame } from './RunesUpstarFrame.ts';
import type { StarMaterial } from './RunesUpstarItem.ts';

let game: TestGame;
let notices: ReturnType<typeof vi.spyOn>;

async function begin(startAs: Record<string, string | number>): Promise<void> {
  game = await startGame({ startAs });
  // Set after the start, so notices from the start itself are not recorded.
  notices = vi.spyOn(App.msgtip, 'show');
  // Empties the log, so that a test can compare all of `game.sent` with just its own messages.
  game.sent.length = 0;
}

/**
 * Gives undefined when the part is not on the stage, so a hidden part fails a comparison instead
 * of throwing.
 */
const textOf = (part: string) => (findPart(game.stage, part) as Label | undefined)?.text;
/**
 * The array is a copy, but its rows are the very objects that the window holds.
 */
const rowsOf = <T>(part: string) =>
  [...((findPart(game.stage, part) as List).dataProvider?.source ?? [])] as T[];
const lastNotice = () => notices.mock.lastCall?.[0];
const runesOf = (tid: number) => App.rune.allRunesList.filter((rune) => rune.tid === tid);

/**
 * Presses and lets time pass, so that an answer can arrive. Tests of a double press call
 * `game.tap` directly instead.
 */
async function tap(part: string): Promise<void> {
  game.tap(part);
  await game.advance(100);
}

beforeEach(() => vi.restoreAllMocks());

test('a rune is fed with what is left over, as foretold', async () => {
  await begin({
    chapter: 60,
    goods: `${runeId(1, 4)}|${runeId(2, 2)}x6|${runeId(3, 3)}|${runeId(4, 4)}|${runeId(5, 5)}|${CHIP}x2`,
  });
  const [rune] = runesOf(runeId(1, 4));
  const [locked] = runesOf(runeId(3, 3));
  // A `p4` of 1 locks the rune. At quality 3 it would otherwise pass as food, so its count of 1 at
  // the end shows that the lock was kept.
  Object.assign(locked, { p4: 1 });
  App.rune.intensifyGoods = rune;
  App.ui.popup(UIConst.RUNE, RunesIntensifyFrame);
  await tap('intensifyBtn');
  expect([game.sent, lastNotice()]).toEqual([[], Language.getString('rune017')]);

  await tap('addBtn');
  const food = App.rune.selectedGoods;
  expect(food.every((one) => isChip(one) || (one.quality < 4 && !isLocked(one)))).toBe(true);
  expect(food.length).toBeLessThanOrEqual(10);
  expect(food.filter(isChip).length).toBeGreaterThan(0);
  expect(rowsOf<GoodsInfo | null>('itemList').filter(Boolean)).toEqual(food);
  // Worked out afresh from the same rule, to be compared first with the forecast and later with
  // the real grade.
  const { grade } = fed(rune, food);
  expect(textOf('gradeTxt')).toBe(`Grade ${grade}/${gradeCap(rune)}`);
  await tap('addBtn');
  // Either notice is right: it depends on whether the first press filled all ten places or ran out
  // of runes.
  expect([Language.getString('rune025'), Language.getString('rune026')]).toContain(lastNotice());

  game.tap('intensifyBtn');
  game.tap('intensifyBtn');
  expect(game.sent).toEqual([[114, 1, rune.id, null, App.rune.getIds(food)]]);
  await game.advance(100);
  // `rune` is still the record taken at the start, so the answer must have changed it in place.
  expect([gradeOf(rune), App.rune.selectedGoods, locked.count]).toEqual([grade, [], 1]);
  expect(textOf('gradeTxt')).toBe(`Grade ${grade}/${gradeCap(rune)}`);
});

test('food beyond the highest grade is wasted only when the player says so', async () => {
  await begin({ chapter: 60, goods: `${runeId(1, 2)}|${runeId(2, 6)}x5` });
  const [rune] = runesOf(runeId(1, 2));
  App.rune.intensifyGoods = rune;
  App.ui.popup(UIConst.RUNE, RunesIntensifyFrame);
  App.rune.selectedGoods = runesOf(runeId(2, 6)).slice(0, 5);
  // Does what a chooser would: the choice is set first, then announced with the kind that the
  // feeding window listens for.
  DispatcherManager.dispatch(GEvent.RUNE_SELECTLIST, 1);
  expect(textOf('proTxt')).toMatch(/^\d+\/MAX$/);
  await tap('intensifyBtn');
  expect([game.sent, textOf('contextLab')]).toEqual([[], Language.getString('rune032')]);
  await tap('yesBtn');
  // The experience ends exactly at the total for the highest grade; what the food had beyond that
  // is lost.
  expect([gradeOf(rune), rune.p2]).toEqual([gradeCap(rune), getTotalExp(rune, gradeCap(rune))]);
  expect([textOf('maxTxt'), findPart(game.stage, 'addBtn')]).toEqual([
    Language.getString('runes_stars_first'),
    undefined,
  ]);
  const p1 = templateOf(rune).mostStars;
  // With the most stars, the new limit and ample experience, nothing is left to gain, so the text
  // changes from the hint about stars to the final one.
  game.receive(31009, [{ id: rune.id, p1, p3: starCap(p1), p2: 10 * Number(rune.p2) }]);
  expect(textOf('maxTxt')).toBe(Language.getString('rune020'));
});

test('stars add up, stop at the limit, and can be chosen again afterwards', async () => {
  const tid = runeId(1, 3);
  await begin({ chapter: 60, goods: `${tid}x9` });
  const [rune, five] = runesOf(tid);
  Object.assign(rune, { p1: 4 });
  Object.assign(five, { p1: 5 });
  App.ui.popup(UIConst.RUNE, RunesUpstarFrame, null, rune);
  await game.advance(100);
  const rows = rowsOf<StarMaterial>('itemList');
  // Finds a row by its record, since the order of the list is not known here. It holds just as
  // long as the list is not rebuilt.
  const at = (wanted: GoodsInfo) => `itemList.${rows.findIndex(({ goods }) => goods === wanted)}`;
  await tap(at(five));
  // The rune has 4 stars and the food 5, but the forecast stops at 7, and the grade limit of 160
  // belongs to those 7.
  expect([textOf('nextStarTxt'), textOf('nextgradeTxt')]).toEqual(['7', '160']);
  const other = rows.findIndex(({ goods }) => goods !== five);
  await tap(`itemList.${other}`);
  // A second tick is refused while the stars are full, so the forecast stays at 7.
  expect([textOf('nextStarTxt'), lastNotice()]).toEqual(['7', Language.getString('rune018')]);
  await tap(at(five));
  expect(textOf('nextStarTxt')).toBe('4');

  // The server knows nothing of the stars above.
  game.receive(
    31009,
    [rune, five].map(({ id }) => ({ id, p1: 3 })),
  );
  // The drop from 4 stars to 3 has already raised the message about changed stars. It must not
  // count below.
  notices.mockClear();
  await tap('itemList.0');
  expect(App.rune.isFullStar).toBe(false);
  game.tap('upstarBtn');
  game.tap('upstarBtn');
  // The choice still stands after the first press, so it is the sending itself that holds the
  // second one back.
  expect(game.sent).toHaveLength(1);
  await game.advance(100);
  expect(starsOf(rune)).toBe(4);
  expect(
    notices.mock.calls.flat().filter((text: unknown) => text === Language.getString('store096')),
  ).toHaveLength(1);
});

test.each([
  ['both golden and new', 100, 100, '1.02 ～ 1.04'],
  ['one golden and new', 100, 0, '1.01 ～ 1.02'],
  ['none golden', 0, 0, '1'],
  ['both golden and better', 105, 103, '1.07 to 1.09'],
  ['a better one and a new one', 105, 100, '1.06 to 1.07'],
  ['a better one and a normal one', 105, 0, '1.06 to 1.07'],
])('the factor foretold of two runes, %s', async (_, first, second, text) => {
  await begin({ chapter: 60 });
  // A factor of 0 makes a normal rune of quality 4; any other makes a golden one that carries it
  // in `p1`, in hundredths. So 105 and 103 give 1.07 to 1.09, two to four hundredths above the
  // greater.
  const rune = (factor: number) => ({ quality: factor ? 7 : 4, p1: factor || 4 }) as GoodsInfo;
  expect(getQuaPreComp(rune(first), rune(second))).toBe(text);
});

test('two runes become a golden one, once for each press', async () => {
  await begin({ chapter: 101, runes: 60 });
  App.ui.popup(UIConst.RUNE, RuneComposeFrame);
  await tap('wheelItem_2');
  expect(lastNotice()).toBe(Language.getString('rune074'));

  await tap('composeBtn');
  await tap('itemList.3');
  await tap('selectBtn');
  await tap('wheelItem_2');
  await tap('selectBtn');
  const { 1: first, 2: second } = App.rune.selectedRunes;
  if (!first || !second) throw new Error('Both sides should be chosen.');
  const [name, promised] = [textOf('nameLab0'), rowsOf<AttributeRow>('attrDataGroup')];
  expect(promised.length).toBeGreaterThan(0);

  // Locks the rune after it was chosen, to show that the press on the button checks again. The 2
  // set further down no longer counts as a lock.
  Object.assign(second, { p4: 1 });
  await tap('composeBtn');
  expect([game.sent, lastNotice()]).toEqual([[], Language.getString('rune093')]);
  Object.assign(second, { p4: 2 });
  game.tap('composeBtn');
  game.tap('composeBtn');
  expect(game.sent).toEqual([[596, expect.any(Number), first.id, second.id]]);
  await game.advance(100);
  expect([textOf('nameLab0'), findPart(game.stage, 'composeBtn')]).toEqual([name, undefined]);
  const gained = rowsOf<AttributeRow>('attrDataGroup').map(({ attrId }) => attrId);
  // The promise lists what may come, so the gained attributes must all be in it, but it may hold
  // more.
  expect(promised.map(({ attrId }) => attrId)).toEqual(expect.arrayContaining(gained));
  const power = Number(App.goods.getGoodsInfoByGoodsId(App.rune.itemId)?.p7);
  expect(textOf('capTxt')).toBe(`Power ${power.toLocaleString('en-US')}`);

  await tap('sureBtn');
  expect([App.rune.selectedRunes, textOf('nameLab0'), rowsOf('attrDataGroup')]).toEqual([{}, '', []]);
  await tap('wheelItem_1');
  await tap('selectBtn');
  await tap('closeBtn');
  // Closing the window also drops a choice that is only half made.
  expect(App.rune.selectedRunes).toEqual({});
});

test('a normal rune without a golden form shows the rest', async () => {
  await begin({ chapter: 101, runes: 60 });
  const normal = App.rune.allRunesList.filter(
    (rune) => !isGoldRune(rune) && !isChip(rune) && rune.quality > 3,
  );
  const [first, second] = normal;
  // Takes the golden form out of the templates, so that the result has nothing to show. The window
  // must still name the first rune, leave the result's name empty and warn once.
  delete TemplateManager.allTemplateData?.itemtemp?.[goldFormOf(first.tid)];
  App.rune.selectedRunes = { 1: first, 2: second };
  App.ui.popup(UIConst.RUNE, RuneComposeFrame);
  await game.advance(100);
  expect([textOf('nameLab1')?.startsWith(first.name), textOf('nameLab0')]).toEqual([true, '']);
  expect(game.warnings).toEqual([expect.stringContaining('golden form')]);
});
