import { App } from '#core/App';
import { type Button, Events } from '#engine';

const RELEASES = [Events.TOUCH_END, Events.TOUCH_RELEASE_OUTSIDE, Events.TOUCH_CANCEL] as const;

/**
 * Lets a button act again and again while a finger holds it: each time after so many sixtieths of a second. A shorter
 * tap acts once. Who answers false is not asked again before the next touch.
 */
export function holdButton(button: Button, act: (again: boolean) => unknown, pace = 10): void {
  let held = 0;
  let times = 0;
  const hold = () => {
    held += App.enterFrame.steps;
    const isDue = held >= pace * (times + 1);
    // The screen may have gone from under the finger.
    const isGone = !button.stage || !button.enabled;
    if (isGone || (isDue && act(times++ > 0) === false)) release();
  };
  const release = () => App.enterFrame.unRegisteEnterFrame(hold);
  button.addEventListener(Events.TOUCH_BEGIN, () => {
    held = 0;
    times = 0;
    App.enterFrame.registeEnterFrame(hold);
  });
  for (const type of RELEASES) button.addEventListener(type, release);
  button.addEventListener(Events.TOUCH_TAP, () => {
    if (!times) act(false);
    times = 0;
  });
}
