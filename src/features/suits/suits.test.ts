/*
 * Plays the three suits through their window, from the taps to what the server answers. A test
 * starts a game at a chosen point, sets the server's record or bag, taps buttons by name, and
 * reads the client's state, red points and labels. Time has to be advanced between a tap or a
 * change and its check, so that messages can arrive. The constants above the groups of tests are
 * the window's tab numbers.
 */
import { expect, test, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { Bag } from '#core/goods/bags';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { lessonTask } from '#core/tasks/sample/lessons';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { MapData } from '#scene/MapData';
import { discard, give, stacksOf } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { SuperSuitMsgProxy } from './core/SuperSuitMsgProxy.ts';
import { suits } from './core/sample/suits.ts';
import { DEVIL_PARTS, devilPiece } from './devil/growth.ts';
import { gradesGive } from './devil/power.ts';
import { DEVIL_BLOOD } from './devil/sample.ts';
import { godCasting } from './god/growth.ts';
import { godPieces, wornPiece } from './god/pieces.ts';
import { GOD_METAL } from './god/sample.ts';
import { attributeText, rollOf } from './immortal/enchanting.ts';
import { IMMORTAL_PARTS } from './immortal/growth.ts';
import { CLOUD_SILK } from './immortal/sample.ts';

/**
 * Brings the stock to exactly this count by giving the difference, which is negative when more is
 * held: with 30 in the bag, a count of 0 gives -30. The count is read on the client, so earlier
 * changes must have arrived there.
 */
async function own(game: TestGame, tid: number, count: number): Promise<void> {
  give(game.player, { tid, count: count - App.goods.getGoodsCount(tid) });
  await game.advance(100);
}

/** What the player reads from now on. */
function listenToTips(): string[] {
  // The real tip is replaced, and tips shown before this call are not in the list. Tests call it
  // right before the tap they ask about.
  const tips: string[] = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  return tips;
}

const GOD = 1;
const SWORD = 2011;

test('a piece of the god suit is made, worn at once, and becomes the next one', async () => {
  const game = await startGame({ startAs: { chapter: 40, level: 90, rebirth: 2, gear: 0 } });
  // A function, because the grade is read anew after each tap.
  const step = () => godPieces.grade(App.store, SWORD);
  await game.open(UIConst.SUPER_SUIT, GOD);
  // Without ready pieces in the bag, the sword has to be made from fragments.
  discard(game.player, stacksOf(game.player, Bag.COLOR_EQUIPMENT));
  await own(game, StaticData.TID_GOD_FRAGMENT, 100);
  expect(step()).toBe(0);
  expect(RedPointUtils.checkSuperSuitRedpoint()).toBe(true);
  for (const next of [1, 2]) {
    game.tap('raiseBtn');
    await game.advance(500);
    expect(step()).toBe(next);
  }
  // The next step takes another rebirth.
  game.tap('raiseBtn');
  await game.advance(200);
  // Fragments may be left, but at rebirth 2 the grade stays where it was.
  expect(step()).toBe(2);
});

test('a better piece from the bag is put on before the worn one is raised', async () => {
  const game = await startGame({ startAs: { chapter: 130, level: 150, rebirth: 4 } });
  // Noted before the bag is emptied. It comes from what this player wore at the start, so it is a
  // piece that such a player can wear.
  const better = wornPiece(SWORD)?.tid ?? 0;
  discard(game.player, stacksOf(game.player, Bag.COLOR_EQUIPMENT));
  await own(game, better, 1);
  await own(game, StaticData.TID_GOD_FRAGMENT, 100);
  expect(RedPointUtils.checkResolveColorEqui()).toBe(false);
  await game.open(UIConst.SUPER_SUIT, GOD);
  App.ui.popupByName(UIConst.SUPER_SUIT, 'GodSuitUpgradePopUi', SWORD);
  await game.until(() => findPart(game.stage, 'lookBtn'), 'the piece');
  // While a better piece waits in the bag, the popup offers to wear it and has no button for
  // raising.
  expect(findPart(game.stage, 'upgradeBtn')).toBeUndefined();
  game.tap('wearBtn');
  await game.advance(200);
  expect(wornPiece(SWORD)?.tid).toBe(better);
  // Putting a piece on costs no fragments, so the hundred are still there.
  expect(App.goods.getGoodsCount(StaticData.TID_GOD_FRAGMENT)).toBe(100);
});

test('one press casts those pieces that are behind, as far as the ore goes', async () => {
  const game = await startGame({ startAs: { chapter: 200, level: 200, rebirth: 6 } });
  await game.open(UIConst.SUPER_SUIT, GOD);
  game.tap('btn2');
  await game.advance(100);
  const sum = () => Object.values(App.store.godSuitCast).reduce((total, grade) => total + grade, 0);
  const before = sum();
  // Makes sure of the start: the suit's steps are all past 1 before casting is tried.
  expect(Math.min(...App.store.suitSteps)).toBeGreaterThan(1);
  // A cost may be one entry or a list, and flat makes a list of both. The sword's first cast sets
  // the measure for the ore below.
  const [{ count }] = [godCasting.cost(SWORD, 0, undefined as never)].flat() as { count: number }[];
  // Without ore there must be no red point, even for pieces that could be cast.
  await own(game, GOD_METAL, 0);
  expect(RedPointUtils.checkgodSuitCast(SWORD, true)).toBe(false);
  await own(game, GOD_METAL, 20 * count);
  game.tap('allBtn');
  await game.advance(300);
  // Asks for more and not for an exact sum, since how far the ore goes depends on the cost of each
  // grade.
  expect(sum()).toBeGreaterThan(before);
  expect(game.warnings).toEqual([]);
});

const DEVIL = 2;

test('pieces of the devil suit raise its parts, and the part that is furthest behind its master', async () => {
  const game = await startGame({ startAs: { chapter: 130, level: 150, rebirth: 9 } });
  // A player this far on may start with grades, so parts and master go back to nothing.
  suits.change(game.player, { devilGradeInfo: {}, devilSuitMasterGrade: 0 });
  await game.open(UIConst.SUPER_SUIT, DEVIL);
  for (const [place, part] of DEVIL_PARTS.entries()) {
    // One piece pays for one grade, and the check after the tap shows that it was used up.
    await own(game, devilPiece(part), 1);
    // The first one is chosen already.
    if (place) game.tap(`slotGrid.slotList.${place}`);
    game.tap('raiseBtn');
    await game.advance(200);
    expect(App.superSuit.devilGradeInfo[part]).toBe(1);
    expect(App.goods.getGoodsCount(devilPiece(part))).toBe(0);
  }
  // Nobody tapped for the master: it rose once the last part had reached grade 1.
  expect(App.superSuit.devilSuitMasterGrade).toBe(1);
  // The power the client works out from the grades must match the one the server sent.
  expect(gradesGive(App.superSuit).p1).toBe(App.superSuit.devilGradeSuitCap);
  await game.press('attrBtn');
  expect(game.textOf('attrLab')).toMatch(/\+\d/);
  // The pieces are spent, so nothing is left to raise.
  expect(RedPointUtils.checkDevilUpgradeRedpoint()).toBe(false);
});

test('evolution goes to the parts that are behind, and unlocks skills', async () => {
  const game = await startGame({ startAs: { chapter: 130, level: 150, rebirth: 9 } });
  const most = Object.fromEntries(DEVIL_PARTS.map((part) => [part, 40]));
  // The later keys overwrite the 40 for parts 1 to 3. The other parts are far ahead, and the blood
  // should go to 2 and 3.
  suits.change(game.player, { devilEvoGradeInfo: { ...most, 1: 3, 2: 2, 3: 2 }, devilEvoSKillStatus: {} });
  await game.open(UIConst.SUPER_SUIT, DEVIL);
  game.tap('btn2');
  await own(game, DEVIL_BLOOD, 4);
  expect(RedPointUtils.checkDevilSkillRedPoint(2001)).toBe(true);
  game.tap('allBtn');
  await game.advance(200);
  // Four drops are just enough to bring parts 2 and 3 from 2 to 3, level with part 1.
  expect(App.superSuit.devilEvoGradeInfo).toMatchObject({ 1: 3, 2: 3, 3: 3 });
  expect(App.superSuit.devilEvoSKillStatus).toMatchObject({ 2001: 1, 3001: 1 });
  expect(App.goods.getGoodsCount(DEVIL_BLOOD)).toBe(0);
});

const IMMORTAL = 0;

test('the immortal suit is merged at once, and its steps open with the climb', async () => {
  // A climb of 0 keeps the steps closed, while merging needs no climb.
  const game = await startGame({ startAs: { chapter: 25, level: 60, climb: 0 } });
  suits.change(game.player, { immorGradeinfo: {}, immorMaster: {} });
  await game.open(UIConst.SUPER_SUIT, IMMORTAL);
  await own(game, CLOUD_SILK, 2);
  game.tap('raiseBtn');
  await game.advance(200);
  // Compares the whole record, so a grade on any other part would fail here too.
  expect(App.superSuit.immorGradeinfo).toEqual({ 1: 1 });
  const tips = listenToTips();
  game.tap('btn2');
  await game.advance(100);
  expect(tips).toEqual(['Clear level 3 of the Climb in the Trials first']);
});

test('the step master waits for all ten parts', async () => {
  const game = await startGame({ startAs: { chapter: 60, level: 90, climb: 10 } });
  // Nine parts stand at 2, and the tenth alone decides: at 0 the master waits, at 1 it is due.
  const all = (last: number) =>
    Object.fromEntries(IMMORTAL_PARTS.map((part) => [part, part === 10 ? last : 2]));
  suits.change(game.player, { immorStepGradeInfo: all(0), immorStepMasterGrade: {} });
  await game.open(UIConst.SUPER_SUIT, IMMORTAL, 1);
  expect(RedPointUtils.checkEvoluMaster()).toBe(false);
  suits.change(game.player, { immorStepGradeInfo: all(1) });
  await game.advance(100);
  expect(RedPointUtils.checkEvoluMaster()).toBe(true);
  game.tap('masterBtn');
  await game.until(() => findPart(game.stage, 'upgradeBtn'), 'the master');
  game.tap('upgradeBtn');
  await game.advance(100);
  expect(App.superSuit.immorStepMasterGrade).toEqual({ 1: 1 });
  // The tenth part is still at 1, which holds the master back from grade 2.
  expect(RedPointUtils.checkEvoluMaster()).toBe(false);
});

test('enchanting rolls until the goal, pays for each roll, and plays them back', async () => {
  const game = await startGame({ startAs: { chapter: 60, level: 90, climb: 10 } });
  // Something plain is there already, so the roll has a place to replace and not an empty one.
  const before = { qt: 1, et: 'atk', ev: 2 };
  suits.change(game.player, { immorEnchantInfo: { 1: { 1: before } } });
  await game.open(UIConst.SUPER_SUIT, IMMORTAL, 2);
  await own(game, StaticData.ENCHANT_STONE, 100);
  game.tap('enchantBtn');
  await game.until(() => findPart(game.stage, 'oneKeyBtn'), 'the enchanting');
  const tips = listenToTips();
  game.tap('oneKeyBtn');
  // A press without a chosen count gives this tip instead of a request.
  expect(tips).toEqual(['Choose how often to roll']);
  game.tap('quaList.4');
  expect(game.textOf('costLab')).toBe('1 a roll');
  game.tap('countList.1');
  expect(game.textOf('costLab')).toBe('Up to 100');
  // The second tap comes before the answer, and rolls nothing away.
  game.tap('oneKeyBtn');
  game.tap('oneKeyBtn');
  await game.advance(500);
  const { enchantList, enchantSussce } = App.superSuit;
  // One stone a roll. Had the second tap rolled as well, more stones would be gone than the list
  // has entries.
  expect(App.goods.getGoodsCount(StaticData.ENCHANT_STONE)).toBe(100 - enchantList.length);
  // The rolling ends in one of two ways: the goal is met, or the hundred rolls are used up.
  expect(enchantSussce || enchantList.length === 100).toBe(true);
  // A press shows the rest at once. Of few rolls there is none.
  if (enchantList.length > 5) game.tap('oneKeyBtn');
  await game.advance(100);
  const won = rollOf(enchantList.at(-1) ?? 0);
  // The server puts the last roll of the list into the place, so that is the one to look for.
  expect(App.superSuit.immorEnchantInfo[1]?.[1]).toEqual(won);
  expect(game.textOf('sceneView.noteLab')).toBe(won && attributeText(won.et, won.ev));
});

test('whoever misses the goal keeps what is better', async () => {
  const game = await startGame({ startAs: { chapter: 60, level: 90, climb: 10 } });
  suits.change(game.player, { immorEnchantInfo: { 1: { 1: { qt: 3, et: 'atk', ev: 15 } } } });
  await game.advance(100);
  for (let tries = 0; tries < 5; tries++) {
    // One stone allows a single roll, though the request below asks for up to 50.
    await own(game, StaticData.ENCHANT_STONE, 1);
    SuperSuitMsgProxy.sendImmorEnchantOneKey(1, 1, 50, { quality: 4, type: 'hp' });
    await game.advance(100);
    expect(App.goods.getGoodsCount(StaticData.ENCHANT_STONE)).toBe(0);
    // A roll below quality 3 leaves the place alone, and an equal or better one may replace it.
    expect(App.superSuit.immorEnchantInfo[1]?.[1].qt).toBeGreaterThanOrEqual(3);
  }
});

test('nobody rolls away what is as good as the best goal without a question', async () => {
  const game = await startGame({ startAs: { chapter: 60, level: 90, climb: 10 } });
  const best = Math.max(...StaticData.ENCHANT_QUA);
  suits.change(game.player, { immorEnchantInfo: { 1: { 1: { qt: best, et: 'atk', ev: 24 } } } });
  await game.open(UIConst.SUPER_SUIT, IMMORTAL, 2);
  await own(game, StaticData.ENCHANT_STONE, 100);
  await game.press('enchantBtn');
  await game.until(() => findPart(game.stage, 'oneKeyBtn'), 'the enchanting');
  game.tap('countList.0');
  await game.press('oneKeyBtn');
  // Nothing has gone to the server yet, and the question is on the screen. Checked as a pair, a
  // failure shows both.
  expect([game.sent, game.textOf('contextLab')]).toEqual([[], Language.getString('ssuit43')]);
});

test('a lesson leads from the role to the first merge', async () => {
  const game = await startGame({ startAs: { chapter: 25, level: 60, climb: 0 } });
  suits.change(game.player, { immorGradeinfo: {}, immorMaster: {} });
  // Enough for the two merges this lesson runs through.
  await own(game, CLOUD_SILK, 4);
  App.scene.watched = false;
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  await game.advance(200);
  // The other tasks are reported as done, which leaves the lesson as the one to be led through.
  const done = Object.keys(App.task.turnupTaskDict).map((tid) => ({ tid: Number(tid), isComp: 1 }));
  game.receive(4, { turnup: [...done, { tid: lessonTask.immortalSuit, pro: 0, isComp: 0 }] });
  await game.advance(500);
  // Looked up anew each time, since the arrow moves on after a tap.
  const pointed = () => NoviceArrowManager.instance.arrowView?.target as Button;
  // The first name is noted before any tap, so three taps make a list of four.
  const seen = [pointed()?.name];
  for (let step = 0; step < 3; step++) {
    game.tap(pointed());
    await game.advance(1200);
    seen.push(pointed()?.name);
  }
  expect(seen).toEqual(['roleBtn', 'godSuitBtn', 'raiseBtn', 'upgradeBtn']);
  game.tap(pointed());
  await game.advance(300);
  // The third tap, on raiseBtn, merged once, and this one on upgradeBtn merged again.
  expect(App.superSuit.immorGradeinfo[1]).toBe(2);
});
