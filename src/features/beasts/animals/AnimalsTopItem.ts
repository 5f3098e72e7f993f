/*
 * Turns a beast's number into the look of its gallery cell. The name comes from the template,
 * while the model and grade follow the present total in App.animalsManager.
 */
import { App } from '#core/App';
import { HELD_EVENTS } from '#core/goods/held';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { registerPart } from '#engine';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { divineBeasts } from './growth.ts';
import { beastCalls } from './rules.ts';

/** One of the beasts, in its present shape. */
export class AnimalsTopItem extends GalleryCell<number> {
  /**
   * The VIP grade and the goods held are listened to as well, besides the two beast events, to
   * keep the dot up to date.
   */
  override initEvent(): void {
    this.listen(
      [GEvent.ANIMALS_UPGRADE, GEvent.ANIMALS_SKILL, GEvent.VIP_INFO_UPDATE, ...HELD_EVENTS],
      this.dataChanged,
    );
  }

  protected override lookOf(beast: number): GalleryLook {
    const { animalsManager } = App;
    const { name = '', qua } = templateOf(divineBeasts, beast) ?? {};
    const total = animalsManager.getUpgLv(beast);
    // A beast with a total of 0 has no star yet and is drawn as locked.
    return {
      name,
      quality: qua,
      locked: !total,
      dot: beastCalls(beast),
      beast: animalsManager.getAvaterKey(beast, animalsManager.getAvaterIndex(beast)) ?? '',
      grade: animalsManager.getAnimalLvAndStar(beast)[0],
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    AnimalsTopItem: AnimalsTopItem;
  }
}

registerPart('AnimalsTopItem', AnimalsTopItem);
