import { App } from '#core/App';
import { Tween } from '#engine';
import type { AvatarView } from '../AvatarView.ts';

const TIME = 400;

/** Nobody is there from one moment to the next: whoever comes onto the map steps out of the haze. */
export function comeIn(view: AvatarView): void {
  view.show();
  if (!App.scene.watched) return;
  Tween.removeTweens(view);
  view.alpha = 0;
  Tween.get(view).to({ alpha: 1 }, TIME);
}
