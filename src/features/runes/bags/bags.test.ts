/*
 * Drives the three rune bags in a running game by taps, and checks what they list, what they send
 * and what they leave in App.rune. Each test starts its own game through begin, which fills the
 * shared game and notices, so it has to come first. After that the helpers read the frame that is
 * open through the ids of its parts.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Bag } from '#core/goods/bags';
import { isGoldRune } from '#core/goods/runes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { List } from '#engine';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { isChip, isLocked, kindOf } from '../core/runes.ts';
import { RunesBagFrame } from './RunesBagFrame.ts';
import { RunesChooseFrame } from './RunesChooseFrame.ts';
import { RunesHighBagFrame } from './RunesHighBagFrame.ts';

/**
 * These repeat the mode numbers that RunesBagFrame keeps to itself, so they have to change
 * together.
 */
const BROWSE = 0;
const REPLACE = 1;

let game: TestGame;
let notices: ReturnType<typeof vi.spyOn>;

/** By then all slots are open, three of the gold ones, too. */
async function begin(chapter = 188): Promise<void> {
  game = await startGame({ startAs: { chapter, runes: 80 } });
  notices = vi.spyOn(App.msgtip, 'show');
  // Whatever the start has sent is dropped, so the tests can compare the whole of game.sent.
  game.sent.length = 0;
}

/**
 * Gives the runes in the order of the list, so an index here is also the index of a card.
 */
const listed = () => (findPart(game.stage, 'itemList') as List).dataProvider?.source as GoodsInfo[];
const labelOf = (part: string) => (findPart(game.stage, part) as { label?: string } | undefined)?.label;
const lastNotice = () => notices.mock.lastCall?.[0];

/** Taps a rune of the list, which scrolls to it. */
async function choose(rune: GoodsInfo | undefined): Promise<void> {
  const list = findPart(game.stage, 'itemList') as List;
  const index = listed().indexOf(rune!);
  // A row holds 4 cards and is 121 high: index 9 is in row 2, so the list scrolls to 242. The rune
  // has to be in the list.
  list.scrollV = Math.floor(index / 4) * 121;
  await game.advance(100);
  game.tap(`itemList.${index}`);
  await game.advance(100);
}

async function openBag(mode: number, ...params: number[]): Promise<void> {
  // Set before the popup, because the frame copies the mode when it is created.
  RunesBagFrame.btn = mode;
  App.ui.popup(UIConst.RUNE, RunesBagFrame, null, ...params);
  await game.advance(100);
}

test('whoever looks through the bag sees what is worn first, and locks and raises from here', async () => {
  await begin();
  await openBag(BROWSE);
  const { inlaidRunes, allRunesList } = App.rune;
  expect(listed()).toHaveLength(inlaidRunes.length + allRunesList.length);
  // Compared as sets, since the order among the worn runes doesn't matter here.
  expect(new Set(listed().slice(0, inlaidRunes.length))).toEqual(new Set(inlaidRunes));
  expect(findPart(game.stage, 'mosaicBtn')).toBeUndefined();

  const [first] = listed();
  // No card has been tapped: the list starts with its first rune chosen. The second tap must send
  // nothing, as switchLock goes through sendOnce.
  game.tap('lockBtn');
  game.tap('lockBtn');
  expect(game.sent).toEqual([[119, 2, null, null, [first.id]]]);
  await game.advance(100);
  // The label follows the lock, so the refresh after GOODS_UPDATE has reached the button.
  expect([isLocked(first), labelOf('lockBtn')]).toEqual([true, Language.getString('rune010')]);

  await choose(listed().find(isChip));
  // A chip stops at refusesChip, whose notice names the refused use.
  game.tap('upstarBtn');
  expect(lastNotice()).toBe(Language.getString('rune064', Language.getString('store005')));
  await choose(allRunesList.find((rune) => !isGoldRune(rune) && !isChip(rune)));
  game.tap('intensifyBtn');
  await game.advance(100);
  expect(findPart(game.stage, 'addBtn')).toBeDefined();
});

test('a slot is offered what fits there, and takes it', async () => {
  await begin();
  const slot = 3;
  const worn = App.rune.runeIn(slot)!;
  await openBag(REPLACE, kindOf(worn), slot);
  // The kind worn in the slot itself isn't among these, as a better rune of that kind may replace
  // it.
  const others = App.rune.inlaidRunes.filter((rune) => !isGoldRune(rune) && rune !== worn).map(kindOf);
  expect(listed().length).toBeGreaterThan(0);
  expect(
    listed().filter((rune) => isGoldRune(rune) || isChip(rune) || others.includes(kindOf(rune))),
  ).toEqual([]);
  const [best] = listed();
  expect(labelOf('mosaicBtn')).toBe(Language.getString('role8'));
  // Nothing was chosen by hand, so this sets the first rune of the list.
  game.tap('mosaicBtn');
  expect(game.sent).toEqual([[112, null, best.id, slot]]);
  await game.advance(100);
  // The replaced rune is back in the bag, and the button is gone because inlay closes the frame.
  expect([App.rune.runeIn(slot), worn.btype, findPart(game.stage, 'mosaicBtn')]).toEqual([
    best,
    Bag.MAIN,
    undefined,
  ]);
});

test('without a slot a rune goes where its kind is, or nowhere', async () => {
  // Some kinds have no slot yet.
  await begin(100);
  // No slot is passed, so position stays 0 and slotFor has to find one.
  await openBag(REPLACE);
  const kinds = App.rune.inlaidRunes.filter((rune) => !isGoldRune(rune)).map(kindOf);
  const normal = listed().filter((rune) => !isGoldRune(rune));
  // A kind that isn't worn would need a free slot. There is none at this chapter, so a notice
  // appears and nothing is sent.
  await choose(normal.find((rune) => !kinds.includes(kindOf(rune))));
  game.tap('mosaicBtn');
  expect([game.sent, lastNotice()]).toEqual([[], Language.getString('rune058')]);
  const known = normal.find((rune) => kinds.includes(kindOf(rune)))!;
  await choose(known);
  game.tap('mosaicBtn');
  // The position in setSymbol counts from 0, the slot in the message from 1.
  expect(game.sent).toEqual([[112, null, known.id, App.rune.setSymbol.indexOf(kindOf(known)) + 1]]);
});

test('a composition chooses from other runes on each side, and a gold slot from gold ones', async () => {
  await begin();
  const chosen = vi.fn();
  App.rune.selectedRunes = {};
  const open = async (...params: unknown[]) => {
    App.ui.popup(UIConst.RUNE, RunesHighBagFrame, null, ...params);
    await game.advance(100);
  };
  await open(1, false, false, true);
  // The first side lists the worn gold runes ahead of those in the bag.
  const [worn] = listed();
  expect(worn.btype).toBe(Bag.RUNES);
  const { DispatcherManager } = await import('#core/events/DispatcherManager');
  DispatcherManager.addListener(GEvent.UPDATE_SELECTED_RUNES, chosen);
  game.tap('selectBtn');
  expect([App.rune.selectedRunes, chosen.mock.calls.length]).toEqual([{ 1: worn }, 1]);
  await open(2, true, false, true);
  // The second side takes from the bag alone, so the worn rune picked for side 1 can't turn up
  // again.
  expect(listed().every(({ btype, id }) => btype === Bag.MAIN && id !== worn.id)).toBe(true);
  game.tap('closeBtn');

  // Here -1 asks for a gold slot, and 14 is that slot.
  await open(-1, 14, false);
  expect(listed().length > 0 && listed().every(isGoldRune)).toBe(true);
  // Whoever just presses on gets the best, whatever it was made of.
  const powers = listed().map(({ p7 }) => Number(p7));
  // toSorted leaves powers as it is, so this compares the shown order with a falling one.
  expect(powers).toEqual(powers.toSorted((one, other) => other - one));
  const [best] = listed();
  game.tap('changeBtn');
  await game.advance(100);
  expect(App.rune.runeIn(14)).toBe(best);
});

test('ten runes are enough to eat, and stay chosen', async () => {
  await begin();
  // The chooser leaves out the rune that is to eat, so it has to be set before the frame opens.
  App.rune.intensifyGoods = App.rune.allRunesList.find((rune) => !isChip(rune));
  App.rune.selectedGoods = [];
  App.ui.popup(UIConst.RUNE, RunesChooseFrame);
  await game.advance(100);
  const count = () => (findPart(game.stage, 'countTxt') as { text?: string }).text;
  const pick = async (index: number) => {
    (findPart(game.stage, 'itemList') as List).scrollV = Math.floor(index / 4) * 121;
    await game.advance(100);
    // The tap goes to the picture, as one elsewhere on the card would only show the rune.
    game.tap(`itemList.${index}.goodItem`);
    await game.advance(100);
  };
  // The eleventh pick goes over the limit: the count stays at 10 and the notice appears.
  for (let index = 0; index < 11; index++) await pick(index);
  expect([count(), lastNotice()]).toEqual(['10/10', Language.getString('rune030')]);
  // The card at index 3 is ticked already, so this tap takes it out and leaves 9.
  await pick(3);
  expect(count()).toBe('9/10');
  game.tap('sureBtn');
  // A new frame must show the same picks, because they are kept in App.rune.selectedGoods.
  App.ui.popup(UIConst.RUNE, RunesChooseFrame);
  await game.advance(100);
  const ticked = [0, 3].map(
    (index) => (findPart(game.stage, `itemList.${index}.checkBtn`) as { selected?: boolean }).selected,
  );
  expect([count(), ticked]).toEqual(['9/10', [true, false]]);
});
