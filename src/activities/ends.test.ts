/*
 * Starts a game, opens an activity's frame and a popup, then lets the activity end while the frame
 * is open. With `pauseCheck` set, frame and alert stay as they were; once it is cleared, both
 * frame and popup are disposed and the alert tells that the event has ended.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { runActivity } from '#test/runActivity';
import { startGame } from '#test/startGame';
import type { BaseUI } from '#widgets/base/BaseUI';
import { Alert } from '#widgets/dialogs/Alert';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { celebrity } from '../features/events/celebrity/activities.ts';
import { willow } from '../features/festivals/yoka/activities.ts';

/** A frame of its own, and one with a tab for each activity. */
it.each([
  [UIConst.CELEBRITY, celebrity],
  ['YokaFrame', willow],
])('%s says that its event is over, once a draw is seen, and leads to the letters', async (screen, row) => {
  const game = await startGame();
  await runActivity(game, row, { bagList: [{ status: 0 }] });
  const frame = await game.open<BaseUI>(screen);
  await game.advance(100);
  // Popups of a page may belong to no frame.
  const popup = App.ui.popup(null, CelebrityPopup, 'Rules', 'Be kind.');
  App.specialTips.pauseCheck = true;
  // Both `endTime` and `showEnd` lie one second back, so the record is no longer on show either,
  // not just closed for draws.
  const over = App.clock.serverSecond - 1;
  await runActivity(game, row, { endTime: over, showEnd: over });
  await game.advance(1000);
  expect([frame.disposed, !!Alert.instance.parent]).toEqual([false, false]);
  App.specialTips.pauseCheck = false;
  await game.advance(1000);
  expect([frame.disposed, popup.disposed]).toEqual([true, true]);
  expect(Alert.instance.contextLab.text).toContain('This event has ended');
});
