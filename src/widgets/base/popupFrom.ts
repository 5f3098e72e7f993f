import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { Popup, PopupClass } from '#core/screens/Frame';
import { GEvent } from '#core/tables/GEvent';
import type { DisplayObject } from '#engine';

/** Opens a popup that closes with the view it was opened from: the panels of a fight leave none behind on the road. */
export function popupFrom<T extends Popup>(
  view: DisplayObject,
  type: PopupClass<T>,
  ...params: unknown[]
): T {
  const popup = App.ui.popup(null, type, null, ...params);
  view.once(GEvent.DISPOSE, () => GObj.disposeObject(popup));
  return popup;
}
