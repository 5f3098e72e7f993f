import { App } from '#core/App';
import { msgTip } from '#core/globals';

/**
 * Whoever has opened a page during his fight keeps it in sight: a line tells how the fight has ended, its goods are told
 * as any others, and the road goes on behind the page. Answers whether it was told so.
 */
export function toldInPassing(title: string, next?: () => void): boolean {
  if (!App.ui.existUI && !App.layer.topLayer.isCovered) return false;
  // Nor does the page that this fight was entered from take its place.
  App.ui.forgetWayBack(App.scene.mapId);
  msgTip(title);
  next?.();
  return true;
}
