/*
 * Plays the choice of gems in a running test game: rewards are tapped on and off their places, and
 * the message that goes out is compared. Every test starts from the same record, with the popup
 * opened on place 2 and so on the first tier.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import { OptionalGemPopUi } from './OptionalGemPopUi.ts';

const GEMS = 20169;
const SEND = Outgoing.FunnyMsgProxy.sendOptionalGemSel;

let game: TestGame;
let popup: OptionalGemPopUi;

/** The sample configuration has two places on each of three tiers. */
beforeEach(async () => {
  game = await startGame();
  const rewardList = [41, 42, 43, 44].map((id) => ({ id, tempId: 300100000 + id - 40, count: 1 }));
  const record = await runActivity(
    game,
    { type: GEMS },
    {
      bagList: [{ rewardList }, { rewardList }, { rewardList }],
      actData: { p5: [{ pos_: 42, pos_state_: 1 }, { pos_: 0 }, { pos_: 41 }, { pos_: 43 }] },
    },
  );
  popup = App.ui.popup(null, OptionalGemPopUi, null, record, 2);
  await game.advance(300);
  // Tier 1 has 42 and a free place, tier 2 has 41 and 43, and the places of tier 3 are missing
  // from `p5`, which counts as free.
  expect([1, 2, 3].map((tier) => RedPointUtils.checkOptionalGemSelRed(record, tier))).toEqual([
    true,
    false,
    true,
  ]);
});

const press = (index: number) => game.press(`itemList.${index}`);

it('takes rewards to free places and off again, but for those that are locked', async () => {
  // Place 2 is still free, so nothing may be sent yet.
  await game.press('receiveBtn');
  expect(game.sent).toEqual([]);
  // From 42 and a free place: 42 is locked and stays, 44 takes the free place, 43 finds none, 44
  // leaves again, and 41 takes its place.
  await press(1);
  await press(3);
  await press(2);
  await press(3);
  await press(0);
  await game.press('receiveBtn');
  expect(game.sent).toEqual([[SEND, 4700, { 1: 42, 2: 41 }]]);
});

it('opens on the tier of the place, and shows what stands there', async () => {
  expect(popup.tierList.selectedIndex).toBe(0);
  // Place 3 is the first of tier 2, whose index in the list is 1.
  popup.preData(null, 3);
  expect([popup.tierList.selectedIndex, popup.countLab.text]).toEqual([1, '2/2']);
});
