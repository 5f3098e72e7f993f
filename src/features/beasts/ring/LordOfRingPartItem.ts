/*
 * Draws one cloak in the list of its set. Its data is just the cloak's number; name, stars and the
 * rest are read from the manager whenever the look is made, and the ring's events have it made
 * again.
 */
import { App } from '#core/App';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { RING_EVENTS } from './events.ts';

/** A cloak on its hook. */
export class LordOfRingPartItem extends GalleryCell<number> {
  override initEvent(): void {
    this.listen(RING_EVENTS, this.dataChanged);
  }

  protected override lookOf(cloak: number): GalleryLook {
    // An unknown cloak falls back to an empty name. Without stars it is locked, and it can't count
    // as worn either, even if its `p5` equals what the player wears.
    const { name = '', qua, cost, p5 } = App.lordOfRingManager.getStarTemp(cloak) ?? {};
    const stars = App.lordOfRingManager.getPartLv(cloak);
    return {
      name,
      quality: qua,
      relic: IconManager.getGoodsBigIconURL(Number(cost)),
      grade: `★${stars}`,
      locked: !stars,
      worn: stars > 0 && App.playerVo.ring === p5,
      dot: RedPointUtils.lordOfItemRedPoint(cloak),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    LordOfRingPartItem: LordOfRingPartItem;
  }
}

registerPart('LordOfRingPartItem', LordOfRingPartItem);
