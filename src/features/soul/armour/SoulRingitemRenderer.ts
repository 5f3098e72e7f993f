/*
 * Draws one ring of the gallery from its number alone: name and quality come from the template,
 * the grade from App.soul, and the picture from the goods that it costs at grade 0.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { canRaise, costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { soulRings } from '../core/growth/armour.ts';

/** A ring looks like the goods that it is made of. */
export const ringPicture = (ring: number): string =>
  IconManager.getGoodsBigIconURL(costOf(soulRings, ring, 0)[0]?.tid ?? 0);

/** A ring of the souls, by its sub type. */
export class SoulRingitemRenderer extends GalleryCell<number> {
  /**
   * Goods count too, since lookOf sets the dot by canRaise, which can change without any ring
   * rising.
   */
  override initEvent(): void {
    this.listen([GEvent.SOUL_RING_ADVANCED, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override lookOf(ring: number): GalleryLook {
    const { name = '', qua } = templateOf(soulRings, ring) ?? {};
    const grade = soulRings.grade(App.soul, ring);
    return {
      name,
      quality: qua,
      grade,
      locked: !grade,
      relic: ringPicture(ring),
      dot: canRaise(soulRings, ring),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulRingitemRenderer: SoulRingitemRenderer;
  }
}

// The skin names this renderer by text, so SoulRingView imports the module for its side effect, to
// have the name registered.
registerPart('SoulRingitemRenderer', SoulRingitemRenderer);
