import { App } from '#core/App';
import { EffectData } from '#core/tables/EffectData';
import { AvatarHelp } from '#widgets/figure/AvatarHelp';
import { SkillAction } from '../SkillAction.ts';

/** Maps whose bosses are caught. */
const SCENES: ReadonlySet<number> = new Set([2, 7, 12, 18, 19, 20]);

/** The gourd that drinks a beaten boss. */
export class LianyaohuEffect {
  /** From the player to the boss. */
  static show(fromX: number, fromY: number, toX: number, toY: number): void {
    if (!SCENES.has(App.scene.sceneType)) return;
    const direction = AvatarHelp.getDirection8(fromX, fromY, toX, toY);
    SkillAction.do(EffectData.lianyaohu_Effect, direction, toX, toY);
  }
}
