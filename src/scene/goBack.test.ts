/*
 * Presses "Back" in turn on open screens, on a notice and in a fight, and checks what closes and
 * whether the page is let go. `left` counts the calls of `letGo`, which is replaced so that
 * nothing really leaves.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { arenaMap } from '#content/maps';
import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { UIConst } from '#core/tables/UIConst';
import { backButton } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';
import { goBack } from './goBack.ts';
import type { MapData } from './MapData.ts';
import { SceneType } from './SceneType.ts';

let game: TestGame;
let left: number;

beforeEach(async () => {
  game = await startGame({ startAs: { chapter: 30 } });
  left = 0;
  vi.spyOn(backButton, 'letGo').mockImplementation(() => void left++);
});

test('"Back" closes what lies on top, one after the other, and only then leaves the page', async () => {
  await game.open(UIConst.SETNAME);
  // Its handler does nothing, so the popup stays. "Back" must still stop there and leave the
  // screen below it open.
  class Asking extends PopUI {
    override __closeHandler(): void {}
  }
  const popup = App.ui.popup(null, Asking);
  goBack();
  expect(popup.parent).toBeTruthy();
  popup.dispose();
  Alert.show('?');
  goBack();
  expect([Alert.instance.parent, App.ui.existUI]).toEqual([null, true]);
  // The alert took the press before this one, so only now does the screen below close.
  goBack();
  expect([App.ui.existUI, left]).toEqual([false, 0]);

  // What stops the game has nothing to close, and keeps nobody here.
  const notice = new PopUI();
  LayerManager.instance.addToLayer(notice, LayerManager.NOTICE, LayerManager.BLCAK_BLOCKGOUND);
  goBack();
  expect([!!notice.parent, left]).toEqual([true, 1]);
  notice.dispose();
  goBack();
  expect(left).toBe(2);
});

test.each([
  ['has a way out', true, 'home'],
  ['has none', undefined, 'page'],
] as const)('"Back" asks before it leaves a fight that %s', async (_, exit, goal) => {
  // Going home is only counted, so the fight stays the current scene.
  const home = vi.spyOn(App.scene, 'enterChapter').mockImplementation(() => {});
  App.scene.$enter({ data: { ...arenaMap(9001, SceneType.ACTIVITY_TEAM), exit } as MapData });
  // The first press asks and the second closes the question, which counts as no answer. The second
  // round shows that a dismissed question comes again.
  for (let times = 0; times < 2; times++) {
    goBack();
    expect([!!Alert.instance.parent, home.mock.calls.length, left]).toEqual([true, 0, 0]);
    goBack();
    expect(Alert.instance.parent).toBeNull();
  }
  // The words of a story cover all that lies below them.
  if (!exit) App.story.playStory('exbattle');
  goBack();
  // The tap has to reach the button even while a story is playing, which is why the question then
  // goes to a higher layer.
  game.tap(Alert.instance.yesBtn);
  expect([home.mock.calls.length, left]).toEqual(goal === 'home' ? [1, 0] : [0, 1]);
});
