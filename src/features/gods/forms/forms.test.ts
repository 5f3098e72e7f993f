/*
 * Plays the forms through the real interface against a test server: parts are found by path,
 * pressed, and compared with what App.flash and the red dots say. Each test starts a fresh game.
 * Where one needs other levels, comeBackWith rewrites the server's record and reloads, so the
 * client learns of them as it would at a log-in. The helper reassigns the shared game, so nothing
 * taken from the old one should be kept across it.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { startGame, type TestGame } from '#test/startGame';
import { ownForms } from '../core/sample/formBooks.ts';

/**
 * Numbers of the forms; the server's record uses them as keys.
 */
const [TIGER, CRANE, HILL, QILIN] = [1, 2, 3, 5];

/** A tab has the same name. */
const RAISE = 'majItem.parent.upBtn';

let game: TestGame;
/**
 * Tells whether a part can be found at this path now, which the tests take for being on show.
 */
const has = (path: string) => !!game.part(path);
/** The server knows the player with these levels of his forms. */
const comeBackWith = async (levels: Record<number, number>) => {
  // The record has to change before the reload reads it. Whole number keys come in rising order,
  // so the lowest form is the one in use; with no levels at all it is 0.
  const record = ownForms(game.player);
  Object.assign(record, { upInfo: levels, use: Number(Object.keys(levels)[0] ?? 0) });
  game = await startGame({ reload: game });
};

beforeEach(async () => {
  game = await startGame({ startAs: { day: 10, chapter: 120, vip: 9, gods: 5, hijacking: 1 } });
});

it('takes the form of a god who has come, and chooses it for the fights', async () => {
  await comeBackWith({ [TIGER]: 1 });
  // A form at level 0 can be taken, which lights the first rule, but not raised, so the second
  // stays dark.
  expect([RedPointUtils.checkFlashOneRedPoint(CRANE), RedPointUtils.checkFlashUpOneRedPoint(CRANE)]).toEqual([
    true,
    false,
  ]);
  await game.open('FlashMainView');
  await game.advance(300);
  expect([game.textOf('noteLab'), has(RAISE), has('helpBtn')]).toEqual([
    'You take this form in a fight',
    false,
    true,
  ]);
  await game.press('itemList.itemList.1');
  expect([game.textOf('sceneView.nameLab'), has('goBtn'), has('helpBtn')]).toEqual([
    'Moon Crane',
    false,
    false,
  ]);
  await game.press(RAISE);
  // Taking the Crane brings it to level 1 and leaves the Tiger in use; it is goBtn that changes
  // the form for fights.
  expect([App.flash.getUpLv(CRANE), App.flash.use]).toEqual([1, TIGER]);
  await game.press('goBtn');
  expect([App.flash.use, has('goBtn')]).toEqual([CRANE, false]);
  expect(game.warnings).toEqual([]);
});

// The form can't be taken before its god, so the button to raise gives way to a link that opens
// the gods on the very one needed.
it('leads to the god who comes first', async () => {
  await game.open('FlashMainView', QILIN);
  await game.advance(300);
  expect([game.textOf('conLab'), has(RAISE), RedPointUtils.checkFlashOneRedPoint(QILIN)]).toEqual([
    'Jade Archer comes first',
    false,
    false,
  ]);
  await game.press('linkBtn');
  await game.until(() => App.ui.hasUI(UIConst.GOD_WILL), 'the gods');
  await game.advance(300);
  expect(game.textOf('sceneView.nameLab')).toBe('Jade Archer');
});

// Level 9 may still become 10; there the limit of the server is reached, so dot and button go and
// a note gives the reason.
it('raises a form as far as the level of the server lets it', async () => {
  await comeBackWith({ [TIGER]: 9 });
  await game.open('FlashUpView');
  await game.advance(300);
  expect(RedPointUtils.checkFlashUpOneRedPoint(TIGER)).toBe(true);
  await game.press(RAISE);
  expect([App.flash.getUpLv(TIGER), RedPointUtils.checkFlashUpOneRedPoint(TIGER), has(RAISE)]).toEqual([
    10,
    false,
    false,
  ]);
  expect(game.textOf('noteLab')).toBe('Further levels come with the level of the server');
});

it('lets others help a form, each tap at once', async () => {
  const helpers = () => App.flash.getHelpList(TIGER);
  await game.open('FlashUpView');
  await game.advance(300);
  await game.press('helpBtn');
  await game.press('itemList.1');
  // Client and server are compared side by side, as the tap has to reach both without a further
  // button to confirm.
  expect([helpers(), ownForms(game.player).helpInfo[TIGER]]).toEqual([[HILL], [HILL]]);
  const isTicked = (row: number) =>
    (game.part(`itemList.${row}.checkBox`) as unknown as { selected: boolean }).selected;
  expect([isTicked(0), isTicked(1)]).toEqual([false, true]);
  await game.press('bestBtn');
  expect(helpers()).toEqual(App.flash.getMaxHelpList(TIGER));
  await game.press('itemList.1');
  // The best helpers included both rows, so this tap takes HILL out again and leaves row 0 ticked.
  expect([helpers().includes(HILL), isTicked(0), isTicked(1)]).toEqual([false, true, false]);
});

// Three defeats: the first brings no praise. The reload then leaves the player the Crane alone, so
// the second praises the Tiger. The third is silent although the Tiger is still missing, because
// isPraised is set by then.
it('praises a form once, after a lost fight, to whoever has not got it', async () => {
  const closed = vi.fn();
  DispatcherManager.addListener(GEvent.RESULT_CLOSE, closed);
  const lose = async () => {
    App.campaign.resultCamp(2);
    await game.advance(300);
    await game.press('confirmBtn');
    await game.advance(3000);
  };
  await lose();
  expect(has('getBtn')).toBe(false);
  await comeBackWith({ [CRANE]: 1 });
  DispatcherManager.addListener(GEvent.RESULT_CLOSE, closed);
  await lose();
  await game.until(() => !!has('getBtn'), 'the praise');
  // The result counts as closed only when the praise has gone, hence 0 calls here and 1 after the
  // press.
  expect([game.textOf('sceneView.nameLab'), closed.mock.calls.length]).toEqual(['Thunder Tiger', 0]);
  await game.press('getBtn');
  await game.until(() => App.ui.hasUI(UIConst.FLASH), 'the forms');
  expect([closed.mock.calls.length, has('getBtn')]).toEqual([1, false]);
  App.ui.closeAll();
  await lose();
  expect(has('getBtn')).toBe(false);
});

it('dims the map for two heartbeats', async () => {
  await App.ui.popupByName(null, 'FlashBackView');
  expect(has('backImg')).toBe(true);
  DispatcherManager.dispatch(KsEvent.HEARTBEAT);
  expect(has('backImg')).toBe(true);
  DispatcherManager.dispatch(KsEvent.HEARTBEAT);
  expect(has('backImg')).toBe(false);
});
