import { type DisplayObject, Shape } from '#engine';
import { later } from '../time/later.ts';
import { StageManager } from '../time/StageManager.ts';
import { LayerManager } from './LayerManager.ts';

/** How long a finger may have been on its way, in milliseconds. */
const ON_ITS_WAY = 1000;

/** Something comes or goes by itself: a finger that was on its way finds nothing else in that place. */
export function shieldPlace(object: DisplayObject): void {
  if (!object.stage) return;
  object.stage.layoutNow();
  const { x, y, width, height } = object.getBoundsIn(StageManager.stage);
  const shield = LayerManager.instance.stageTopLayer.addChild(new Shape());
  shield.fillRect(x, y, width, height, 0x000000, 0);
  later(shield, ON_ITS_WAY, () => shield.dispose());
}
