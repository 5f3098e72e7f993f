import { App } from '#core/App';
import { type Button, Events } from '#engine';

const RELEASES = [Events.TOUCH_END, Events.TOUCH_RELEASE_OUTSIDE, Events.TOUCH_CANCEL] as const;

/**
 * Lets a button act again and again while a finger holds it: each time after so many frames. A shorter tap acts once.
 */
export function holdButton(button: Button, act: () => void, pace = 10): void {
  let frames = 0;
  const hold = () => {
    // The screen may have gone from under the finger.
    if (!button.stage || !button.enabled) release();
    else if (++frames % pace === 0) act();
  };
  const release = () => App.enterFrame.unRegisteEnterFrame(hold);
  button.addEventListener(Events.TOUCH_BEGIN, () => {
    frames = 0;
    App.enterFrame.registeEnterFrame(hold);
  });
  for (const type of RELEASES) button.addEventListener(type, release);
  button.addEventListener(Events.TOUCH_TAP, () => {
    if (frames < pace) act();
    frames = 0;
  });
}
