import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { SceneType } from '#scene/SceneType';

const ROAD: readonly number[] = [SceneType.CHAPTER, SceneType.CHAPTER_BOSS];

/**
 * Whoever reads a page while he fights his way along the road keeps it in sight: a line tells how the fight with the boss
 * has ended, its goods are told as any others, and the road goes on behind the page. Answers whether it was told so.
 */
export function toldInPassing(title: string, next?: () => void): boolean {
  const isReading = App.ui.existUI || App.layer.topLayer.isCovered;
  if (!isReading || !ROAD.includes(App.scene.sceneType)) return false;
  msgTip(title);
  next?.();
  return true;
}
