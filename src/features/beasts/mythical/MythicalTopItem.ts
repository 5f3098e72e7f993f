/*
 * Draws one animal as a gallery cell and redraws it when levels, parts or goods change. The class
 * is registered under its name, by which the skin asks for it as an item renderer.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { mythicalAnimals } from './growth.ts';

/** One of the animals. */
export class MythicalTopItem extends GalleryCell<number> {
  override initEvent(): void {
    this.listen([GEvent.MYTHICAL_UPG, GEvent.MYTHICAL_PART_UPG, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override lookOf(animal: number): GalleryLook {
    // A missing template leaves the name and the beast empty instead of throwing.
    const { name = '', qua, p5 } = templateOf(mythicalAnimals, animal) ?? {};
    const level = App.ma.getAniLv(animal);
    return {
      name,
      quality: qua,
      beast: String(p5 ?? ''),
      grade: level,
      locked: !level,
      worn: App.ma.getGoStatus(animal),
      dot: RedPointUtils.checkMaTopRed(animal),
    };
  }
}

/**
 * Makes the name known to the type checker; registerPart below supplies the class at run time.
 */
declare module '#engine/ui/parts' {
  interface PartKinds {
    MythicalTopItem: MythicalTopItem;
  }
}

registerPart('MythicalTopItem', MythicalTopItem);
