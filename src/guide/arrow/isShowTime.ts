import { App } from '#core/App';
import { SceneType } from '#scene/SceneType';

/**
 * On the map there is something to look at: the great skill's picture lies over whatever is pointed at there, and nobody is
 * taught during a fight with a boss. Only the first run has lessons for that.
 */
export function isShowTime(): boolean {
  const { isHeld, isFighting } = App.announcements;
  return (isHeld || (isFighting && App.scene.sceneType !== SceneType.FIRST_RUN)) && !App.ui.existUI;
}
