import { App } from '#core/App';
import { SceneType } from '#scene/SceneType';

/**
 * On the map there is something to look at: the great skill's picture lies over whatever is pointed at there, and nobody is
 * taught during a fight with a boss. Only the first run has lessons for that, and what is said of the great skill.
 */
export function isShowTime(): boolean {
  const { isHeld, isFighting } = App.announcements;
  const isTaught = App.scene.sceneType === SceneType.FIRST_RUN || App.guide.currNovice?.isOfFights;
  return (isHeld || (isFighting && !isTaught)) && !App.ui.existUI;
}
