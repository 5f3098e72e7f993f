import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { isPlayerThere } from '#core/player/onFreeRoad';
import { TaskBar } from '#hud/task/TaskBar';
import { SceneType } from '#scene/SceneType';

const ROAD: readonly number[] = [SceneType.CHAPTER, SceneType.CHAPTER_BOSS];
/** Milliseconds between two looks at whether the player still reads. */
const LOOK = 300;

/**
 * Whoever reads a page while he fights his way along the road keeps it in sight, and is shown how the fight with the boss
 * has ended once he closes it. When the road goes on by itself, or he doesn't come back, a line tells it instead.
 */
export function afterReading({ title, next }: { title: string; next: () => void }, show: () => void): void {
  const look = () => {
    const isReading = App.ui.existUI || App.layer.topLayer.isCovered;
    if (!isReading || !ROAD.includes(App.scene.sceneType)) return show();
    if (isPlayerThere() && !TaskBar.instance.autoTaskSelected) {
      App.scene.later(LOOK, look);
      return;
    }
    msgTip(title);
    next();
  };
  look();
}
