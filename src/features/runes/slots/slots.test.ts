/*
 * Plays the rune screens through a whole test game: the tests tap parts by their ids and look at
 * texts, dots, notices and sent messages. Each test calls begin with the role it needs, which
 * fills the shared game and notices. Changes come either from the game's own server or as messages
 * handed in with receive. Time passes only when a test advances it, so a change on the server
 * needs an advance before the screen is looked at.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { CHIP, goldFormOf } from '#core/goods/runes';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button, Label, List, ProgressBar } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { getTotalExp } from '#scene/formulas/runes';
import { give } from '#server/core/bag';
import { role } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { gradeCap, isChip, isLocked } from '../core/runes.ts';
import { openSlots } from '../core/sample/runeBook.ts';
import { runeId } from '../core/sample/runes.ts';

/**
 * Both are set anew by begin, so no test may use them before that.
 */
let game: TestGame;
let notices: ReturnType<typeof vi.spyOn>;

async function begin(startAs: Record<string, string | number>): Promise<void> {
  game = await startGame({ startAs });
  // The spy can be set only once the game has started, and it has to be there before the first
  // tap.
  notices = vi.spyOn(App.msgtip, 'show');
  await game.open(UIConst.RUNE);
  // Forgets what was sent while starting and opening, so that a test can compare the whole list
  // with its own messages.
  game.sent.length = 0;
}

beforeEach(() => vi.restoreAllMocks());

/**
 * Gives undefined if the part isn't found, so a missing part fails the comparison instead of
 * throwing.
 */
const textOf = (part: string) => (findPart(game.stage, part) as Label | undefined)?.text;
const labelOf = (part: string) => (findPart(game.stage, part) as Button | undefined)?.label;
/**
 * The dot is the button's icon. Unlike textOf, this throws if the part isn't there.
 */
const isLit = (part: string) => (findPart(game.stage, part) as Button).icon === StaticData.RED_POINT_PNG;
const lastNotice = () => notices.mock.lastCall?.[0];

async function tap(part: string): Promise<void> {
  game.tap(part);
  // Gives popups and answers time to arrive; game.tap alone is for taps without a pause between
  // them.
  await game.advance(500);
}

test('closed slots say what opens them, and one that has opened takes a rune', async () => {
  const lotus = runeId(2, 2);
  await begin({ chapter: 2, goods: `${lotus}` });
  const { rune } = App;
  // The role is in chapter 2 and slot 2 needs chapter 4, so the notice names the 4.
  await tap('wheelItem_2');
  expect(lastNotice()).toBe(Language.getString('public065', 4));
  await tap('momentBtn1');
  expect(lastNotice()).toBe(Language.getString('rune079'));
  await tap('composeBtn');
  expect(lastNotice()).toBe(Language.getString('rune092'));
  expect(textOf('descLab2')).toBe(Language.getString('rune076', rune.getTotalGrade(), 100));
  // The spare rune lights nothing as long as the slot it would fill is closed.
  expect([isLit('wheelItem_1'), isLit('wheelItem_2'), RedPointUtils.checkRuneRedPoint()]).toEqual([
    false,
    false,
    false,
  ]);

  const [player] = game.world.game.players.online();
  // The chapter alone isn't enough: isOpen goes by the slots that the server has named, so
  // openSlots has to follow.
  role(player).chapter = 4;
  openSlots(player);
  await game.advance(100);
  expect([isLit('wheelItem_2'), RedPointUtils.checkRuneRedPoint()]).toEqual([true, true]);
  await tap('wheelItem_2');
  expect(isLit('mosaicBtn')).toBe(true);
  await tap('mosaicBtn');
  // The rune now sits in slot 2, the dot is out, and the name shows grade 0 where an empty slot
  // has no text.
  expect([rune.runeIn(2)?.tid, isLit('wheelItem_2'), textOf('wheelItem_2.nameLab')]).toEqual([
    lotus,
    false,
    '0',
  ]);
});

test('gold slots open one after the other, and show what waits for them', async () => {
  await begin({ chapter: 150, goods: `${goldFormOf(runeId(7, 3))}` });
  give(game.player, { tid: runeId(1, 4), count: 50 });
  await game.advance(100);
  expect(App.rune.openGoldRuneNum).toBe(2);
  // Each pair holds the number of open golden slots and the total grade that the next one needs; 0
  // means that none is left and the line is empty.
  for (const [open, need] of [
    [1, 200],
    [3, 800],
    [4, 0],
  ]) {
    // Slots 12 to 15 are the golden ones, and only 12 holds a rune. With 3 open, 13 and 14 wait
    // and are lit, 15 is closed, and 12 stays dark because a waiting slot keeps isHungry false.
    game.receive(115, { mar2: open, po: { 12: 7001, 13: 0, 14: 0, 15: 0 } });
    const lit = [1, 2, 3, 4].map((place) => isLit(`momentBtn${place}`));
    // Once no slot waits, the rune in the first one may eat what is left over.
    expect(lit).toEqual([1, 2, 3, 4].map((place) => (place > 1 ? place <= open : open === 1)));
    expect(textOf('descLab2')).toBe(
      need ? Language.getString('rune076', App.rune.getTotalGrade(), need) : '',
    );
  }
  await tap('momentBtn2');
  // By now all four are open and the second is empty, so the tap leads to the bag of gold runes
  // and sets the flag on the way.
  expect([App.rune.isHighShowRedPoint, labelOf('changeBtn')]).toEqual([true, Language.getString('role8')]);
});

test('the rune in a slot shows its way to the next grade, is locked, and gives way to a better one', async () => {
  await begin({ chapter: 90, goods: `${runeId(1, 6)}` });
  const old = App.rune.runeIn(1)!;
  await tap('wheelItem_1');
  // The total experience at the rune's present grade and at the one after it. The text counts from
  // the first of them, not from zero.
  const [from, to] = [0, 1].map((step) => getTotalExp(old, Number(old.p3) + step));
  // Puts the rune a quarter of the way between the two, hence the 25 on the bar.
  game.receive(31009, [{ id: old.id, p2: from + (to - from) / 4 }]);
  expect([textOf('proTxt'), (findPart(game.stage, 'proBar') as ProgressBar).value]).toEqual([
    `${(to - from) / 4}/${to - from}`,
    25,
  ]);
  // At the highest grade there is no next step to count towards.
  game.receive(31009, [{ id: old.id, p3: gradeCap(old) }]);
  expect(textOf('proTxt')).toBe('MAX');

  await tap('lockBtn');
  expect([isLocked(old), labelOf('lockBtn')]).toEqual([true, Language.getString('rune010')]);
  await tap('lockBtn');
  // Locking and unlocking send messages of the same form that differ in the first number alone.
  expect(game.sent).toEqual([
    [119, 2, null, null, [old.id]],
    [120, 2, null, null, [old.id]],
  ]);
  expect(isLit('replaceBtn')).toBe(true);
  await tap('replaceBtn');
  await tap('mosaicBtn');
  // The popup still shows slot 1 and has found the new rune there, so its dot for a better one
  // goes out.
  expect([App.rune.runeIn(1)?.tid, isLit('replaceBtn')]).toEqual([runeId(1, 6), false]);
  await tap('closeBtn');

  await tap('momentBtn1');
  // A gold rune gives the button its other label.
  expect([labelOf('upstarBtn'), findPart(game.stage, 'starGroup')]).toEqual([
    Language.getString('467'),
    undefined,
  ]);
  await tap('upstarBtn');
  // The rune in slot 12, the first golden one, comes along as already chosen.
  expect(App.rune.selectedRunes).toEqual({ 1: App.rune.runeIn(12) });
});

test('leftovers that strengthen a rune light the whole way to the meal, and go out with it', async () => {
  await begin({ chapter: 2, goods: `${CHIP}x10` });
  const rune = App.rune.runeIn(1)!;
  const before = Number(rune.p3);
  // The dot on slot 1 means food for its rune here, not a rune waiting to be put in.
  expect([RedPointUtils.checkRuneRedPoint(), isLit('wheelItem_1')]).toEqual([true, true]);
  await tap('wheelItem_1');
  expect(isLit('intensifyBtn')).toBe(true);
  await tap('intensifyBtn');
  // The dot leads on step by step: first to adding the leftovers, and once they are added, to the
  // meal itself.
  expect([isLit('addBtn'), isLit('intensifyBtn')]).toEqual([true, false]);
  // What the role has found besides may do for another meal.
  for (let meals = 0; meals < 5 && isLit('addBtn'); meals++) {
    // The loop stops after five meals at the latest, so a dot that doesn't go out fails the checks
    // below instead of running on forever.
    await tap('addBtn');
    expect([isLit('addBtn'), isLit('intensifyBtn')]).toEqual([false, true]);
    await tap('intensifyBtn');
  }
  expect(Number(rune.p3)).toBeGreaterThan(before);
  // With nothing left to eat, the dots go out along the whole way, back to the slot.
  expect([isLit('addBtn'), isLit('intensifyBtn'), isLit('wheelItem_1')]).toEqual([false, false, false]);
  expect(RedPointUtils.checkRuneRedPoint()).toBe(false);
});

test('runes eat in turns, the lowest first', async () => {
  await begin({ chapter: 4, goods: `${CHIP}x20` });
  await tap('wheelItem_1');
  for (const button of ['intensifyBtn', 'addBtn', 'intensifyBtn']) await tap(button);
  // After one meal the rune in slot 1 is no longer next in turn, so the dot moves to slot 2
  // although leftovers remain.
  expect([isLit('addBtn'), isLit('wheelItem_1'), isLit('wheelItem_2')]).toEqual([false, false, true]);
});

test('chips become runes, as many as they suffice for', async () => {
  await begin({ chapter: 2, goods: `${CHIP}x13` });
  expect([isLit('synthesisBtn'), RedPointUtils.checkRuneChips()]).toEqual([true, true]);
  await tap('synthesisBtn');
  await tap('choiceList.1');
  await tap('countPicker.maxBtn');
  // The second choice costs 4 chips a rune, so 13 chips allow 3.
  expect(textOf('countPicker.countInput')).toBe('3');
  const chips = () => App.rune.allRunesList.filter(isChip).length;
  // No time passes between the two taps, so the second comes before the answer and must not send
  // again.
  game.tap('synthesisBtn');
  game.tap('synthesisBtn');
  expect(game.sent).toEqual([[111, null, 3, 3]]);
  await game.advance(100);
  const made = (findPart(game.stage, 'itemList') as List).dataProvider?.source as GoodsInfo[];
  expect(made.map(({ quality }) => quality)).toEqual([3, 3, 3]);
  // 13 chips less 12 leaves one, too few for the dot.
  expect([App.rune.allRunesList.includes(made[2]), chips(), isLit('synthesisBtn')]).toEqual([true, 1, false]);
});

test('a full bag keeps neither what was made of chips nor a better rune waiting', async () => {
  await begin({ chapter: 2, goods: `${CHIP}x260` });
  await tap('synthesisBtn');
  // The first tap opened the popup; this one presses the button of the same id within it, with the
  // choice and count it starts with.
  await tap('synthesisBtn');
  const made = (findPart(game.stage, 'itemList') as List).dataProvider?.source as GoodsInfo[];
  // One rune of quality 4, as the popup starts with the last choice that the chips suffice for.
  expect(made.map(({ quality }) => quality)).toEqual([4]);
  await game.hold(runeId(1, 6), 1);
  expect(App.rune.allRunesList.some(({ tid }) => tid === runeId(1, 6))).toBe(true);
});

test('a bag with a hundred runes is called full', async () => {
  await begin({ chapter: 2 });
  const [player] = game.world.game.players.online();
  // Tops the bag up to the given size, so whatever the role starts with is counted in.
  const fillTo = async (size: number) => {
    give(player, { tid: CHIP, count: size - App.rune.allRunesList.length });
    await game.advance(100);
    // A hidden part isn't found, so this tells whether the mark is visible.
    return findPart(game.stage, 'fullImg') !== undefined;
  };
  // Checks both sides of the limit: 99 isn't full yet, 100 is.
  expect(await fillTo(99)).toBe(false);
  expect(await fillTo(100)).toBe(true);
});
