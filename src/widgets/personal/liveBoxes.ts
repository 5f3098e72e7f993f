import { App } from '#core/App';
import type { Listener } from '#core/events/GDispatcher';
import { Events, type ToggleButton } from '#engine';
import { SettingsMsgProxy } from './settings/SettingsMsgProxy.ts';

/** A box that shows what is, not what was tapped: the tick comes with the server's answer. */
export interface LiveBox {
  box: ToggleButton;
  isOn(): boolean;
  /** The player wants it so. */
  choose(on: boolean): void;
}

/** Keeps boxes true after each of the events, for as long as the view lives. Answers how to do it at once. */
export function liveBoxes(view: Listener, events: readonly string[], boxes: readonly LiveBox[]): () => void {
  const update = () => {
    for (const { box, isOn } of boxes) box.selected = isOn();
  };
  for (const { box, isOn, choose } of boxes) {
    box.autoToggle = false;
    box.addEventListener(Events.TOUCH_TAP, () => {
      choose(!isOn());
      update();
    });
  }
  view.listen(events, update);
  update();
  return update;
}

/** The box for one size of the emblems on cards: 1 large, 2 small. At most one is ticked. */
export function emblemBox(box: ToggleButton, option: 1 | 2): LiveBox {
  return {
    box,
    isOn: () => App.chat.emblemStatus === option,
    choose: (on) => SettingsMsgProxy.store({ option: on ? option : 0 }),
  };
}
