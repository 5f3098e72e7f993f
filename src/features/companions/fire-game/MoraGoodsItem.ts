/*
 * Draws one flame game as a gallery cell. Each look is worked out afresh from the game, its
 * flame's template and the fondness held in App.imm, and FIREMORA_INFO makes the cell run
 * dataChanged again, since the game object itself stays the same when a guess changes the
 * fondness.
 */
import { companionBy } from '#core/companions/Companion';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { figureOf } from '#widgets/growth/looks/figureOf';
import { flameOf } from './flameOf.ts';
import type { FlameGame } from './games.ts';
import { feelOf } from './rules.ts';

/** A flame to be won, with how fond of the player it is. */
export class MoraGoodsItem extends GalleryCell<FlameGame> {
  override initEvent(): void {
    this.listen(GEvent.FIREMORA_INFO, this.dataChanged);
  }

  /**
   * Fondness is capped at the need, so 3 of 8 shows as it is and a surplus never shows. Without a
   * template the name is empty and no figure is drawn.
   */
  protected override lookOf(game: FlameGame): GalleryLook {
    const row = companionBy(MasterType.FIRE);
    const flame = flameOf(game);
    return {
      name: flame?.name ?? '',
      quality: flame?.qua,
      grade: Language.getString('public022', Math.min(feelOf(game.subType), game.need), game.need),
      dot: RedPointUtils.checkMoraRed1PointBySubType(game.subType),
      figure: row && flame && figureOf(row, flame),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    MoraGoodsItem: MoraGoodsItem;
  }
}

registerPart('MoraGoodsItem', MoraGoodsItem);
