/*
 * Supplies the shared raising popup with the growth rules of the pieces and with the picture, name
 * and power to show for one of them.
 */
import { getGragonArtifactFighting } from '#core/data/fightingPower';
import { templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import type { Scene } from '#widgets/figure/SceneView';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { artifactItems } from './growth.ts';

/** Fits a piece of an artifact in, and mends it. */
export class DragonPiecePopUi extends RaisePopup {
  protected override readonly growth = artifactItems;

  /**
   * At level 0 the power is a preview reckoned for level 1; from level 1 on it is the power held.
   */
  protected override sceneOf(piece: number, level: number): Scene {
    const template = templateOf(artifactItems, piece);
    return {
      name: template?.name,
      note: Language.getString(level ? 'power_held' : 'power_preview'),
      value: getGragonArtifactFighting(template, Math.max(level, 1), artifactItems.master),
      relic: `icons/dragonitem/${piece}.png`,
    };
  }
}
