/*
 * Plays the skill book and its popups against a whole started game. Tests set up a player through
 * startGame, tap real buttons, let time pass with advance so that answers arrive, and then compare
 * the requests in game.sent with the state held in App.skill. The list of sent requests is shared
 * and keeps growing, so a test empties it just before the taps it wants to judge.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import type { Label } from '#engine';
import { Deed, deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { CostItem } from '#widgets/dialogs/CostLine';
import type { SealedBookAllItem } from './SealedBookAllItem.ts';
import type { SealedBookFrame } from './SealedBookFrame.ts';
import { SealedBookItemView } from './SealedBookItemView.ts';
import type { SealedBookView } from './SealedBookView.ts';

/**
 * Request numbers as they stand first in each entry of game.sent; the arguments of the request
 * follow.
 */
const [UP, ONE_KEY, AUTO, ACTIVATE, PLACE] = [30228, 30177, 30203, 31003, 31004];

/**
 * The view turns up some time after its frame, so this waits for it and then forces a layout,
 * without which the list might have no rows to tap yet.
 */
async function openBook(game: TestGame): Promise<SealedBookView> {
  const frame = await game.open<SealedBookFrame>(UIConst.SEALEDBOOK);
  const view = (await game.until(() => frame.currView, 'the active skills')) as SealedBookView;
  game.stage.layoutNow();
  return view;
}

/**
 * Rows are the children displayed at the moment, while namesOf reads the data behind them and so
 * covers the whole list in order, whatever the scroller shows.
 */
const rowsOf = (view: SealedBookView) => view.itemList.children as readonly SealedBookAllItem[];
const namesOf = (view: SealedBookView) =>
  (view.itemList.dataProvider!.source as UpgradeTemp[]).map(({ name }) => name);

/**
 * Works for skills that have a record in App.skill; the template for the popup is taken from
 * there.
 */
function openSkill(game: TestGame, skill: number): SealedBookItemView {
  const template = App.skill.getActSkillInfoBySonType(skill)?.upgradeTemp;
  const popup = App.ui.popup(null, SealedBookItemView, template);
  game.stage.layoutNow();
  return popup;
}

// Level 6 with VIP grade 1 reaches 6 + 2 × 1 = 8 for early learning, so Thunder Step is ready but
// still needs the player's tap.
test('the list has learnt skills first, the best ones on top, then those that can be learnt', async () => {
  const game = await startGame({ startAs: { level: 6, chapter: 3, vip: 1 } });
  const view = await openBook(game);
  expect(namesOf(view).slice(0, 5)).toEqual([
    'Gale Palm',
    'Ember Fan',
    'Frost Needles',
    'Thunder Step',
    'Falling Petals',
  ]);
  view.itemScroller.scrollV = 120;
  game.stage.layoutNow();
  // Searches anew at each call, because the rows can change after scrolling or an update.
  const rowOf = (name: string) => rowsOf(view).find(({ nameLab }) => nameLab.text === name)!;
  expect(rowOf('Ember Fan').activeBtn.visible).toBe(false);
  expect(rowOf('Thunder Step').activeBtn.visible).toBe(true);

  game.sent.length = 0;
  game.tap(rowOf('Thunder Step').activeBtn);
  await game.advance(200);
  expect(game.sent).toEqual([[ACTIVATE, 4]]);
  expect(App.skill.getActSkillInfoBySonType(4)?.lv).toBe(1);
  expect(game.warnings).toEqual([]);
});

test('a skill is placed by its row and a tap on a slot', async () => {
  const game = await startGame({ startAs: { level: 20, chapter: 3 } });
  const view = await openBook(game);
  // Level 20 has opened the slots for 1, 5 and 15, so the next one to announce is that of level
  // 30.
  expect(view.slotTipLab.text).toContain('30');
  const row = rowsOf(view)[1];
  const chosen = row.nameLab.text;
  game.tap(row);
  game.tap(row.useBtn);
  // Another slot changes meanwhile.
  DispatcherManager.dispatch(GEvent.SKILL_INLAY_UPDATE);
  // The update must not end the choice of a slot, or the player's next tap would go nowhere.
  expect([view.replaceGroup.visible, view.itemScroller.visible]).toEqual([true, false]);

  game.sent.length = 0;
  // Slot 5 needs level 80 and is closed, so this tap sends nothing and the choice goes on. The tap
  // on slot 1 ends it, which is why the one on slot 2 has no effect either.
  game.tap(view.slotList.children[5]);
  game.tap(view.slotList.children[1]);
  game.tap(view.slotList.children[2]);
  await game.advance(100);
  const placed = Number(App.skill.skillInalyInfo[1]);
  expect(game.sent).toEqual([[PLACE, placed, 1]]);
  expect(App.skill.getActSkillInfoBySonType(placed)?.upgradeTemp?.name).toBe(chosen);
  expect([view.replaceGroup.visible, view.itemScroller.visible]).toEqual([false, true]);

  // A better skill than the one in the slot waits now.
  game.tap(view.autoBtn);
  // The new slots have to arrive first; after that nothing better waits and the second tap stays
  // silent.
  await game.advance(100);
  game.tap(view.autoBtn);
  game.tap(view.oneKeyBtn);
  expect(game.sent.map(([id]) => id)).toEqual([PLACE, AUTO]);
});

test('all placed skills are raised at once, while there are practice points', async () => {
  const game = await startGame({ startAs: { level: 20, chapter: 3, goods: '314501601x60' } });
  const view = await openBook(game);
  game.sent.length = 0;
  game.tap(view.oneKeyBtn);
  // A second tap before the answer must not send the request again, and the one after the answer
  // finds too few points.
  game.tap(view.oneKeyBtn);
  await game.advance(100);
  game.tap(view.oneKeyBtn);
  expect(game.sent).toEqual([[ONE_KEY]]);
  expect(App.skill.actSkillInfos[7].lv).toBeGreaterThan(1);
});

/** 28 for the first, 56 for the second, and so on. */
const TEN_LEVELS = 28 * 55;

test('cost, request and grades of a raise by ten cover the same levels', async () => {
  // Raising from level 1 to 50 costs 28 × (1 + … + 49) = 34,300 points, so 35,000 suffice for the
  // whole way.
  const game = await startGame({ startAs: { level: 1, goods: '314501601x35000' } });
  const popup = openSkill(game, 1);
  game.sent.length = 0;
  const [price] = popup.costLine2.costList.children as unknown as CostItem[];
  expect(price.costLab.text).toBe(TEN_LEVELS.toLocaleString('en-US'));
  for (let i = 0; i < 5; i++) {
    game.tap(popup.upBtn2);
    await game.advance(100);
  }
  // Four raises by ten lead from level 1 to 41, which leaves 9 up to the limit of 50.
  expect(game.sent).toEqual([10, 10, 10, 10, 9].map((levels) => [UP, 1, levels]));
  expect(App.skill.actSkillInfos[1].lv).toBe(50);
  expect([popup.raiseGroup.visible, popup.limitLab.visible]).toEqual([false, true]);
  expect(game.warnings).toEqual([]);
});

test('without practice points the player sees where they come from, and nothing is sent', async () => {
  const game = await startGame({ startAs: { level: 1 } });
  const show = vi.spyOn(App.outputAlert, 'show');
  const popup = openSkill(game, 1);
  game.sent.length = 0;
  game.tap(popup.upBtn2);
  expect(show).toHaveBeenCalledWith(314501601, TEN_LEVELS);
  expect(game.sent).toEqual([]);
});

test('attributes shorten the cooldown, and the text says by how much', async () => {
  const game = await startGame({ startAs: { level: 26 } });
  // Here 31003 is an incoming message with attributes, not the request of the same number. A rate
  // of 250 counts in thousandths: a quarter of 12 seconds is 3.0.
  game.receive(31003, { cdrate: 250 });
  expect(openSkill(game, 9).coolLab.text).toBe('Cooldown: 12(-3.0)s');
});

test('skills that are learnt in the fight show one after the other, for three seconds each', async () => {
  const game = await startGame({ startAs: { level: 1 } });
  const shown = () => (findPart(game.stage, 'nameLab') as Label | undefined)?.text;
  role.change(game.player, { grade: 5 });
  // The new level alone teaches nothing; the kill makes the world catch up with it.
  deed(game.player, Deed.KILL);
  expect(await game.until(shown, 'a new skill')).toBe('Ember Fan');
  await game.advance(2800);
  expect(shown()).toBe('Ember Fan');
  // That makes 3200 ms in all, just past the three seconds of the first popup.
  await game.advance(400);
  expect(await game.until(shown, 'the next one')).toBe('Frost Needles');
  await game.advance(3200);
  expect(shown()).toBe(undefined);
});
