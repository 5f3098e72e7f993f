/*
 * Draws one gallery cell from a template, both in the list of hallows and in the four places
 * around the chosen one. The id of the template leads to a part number, and that to the level, the
 * lock and the dot, which are read anew from App.hallows and the rules each time.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { UpgradeTemp } from '#core/tables/templates';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { HALLOW_EVENTS } from './events.ts';
import { hallowLights } from './growth.ts';
import { doesCall } from './rules.ts';

/** A hallow, or one of its lights. */
export class HallowsItemRenderer extends GalleryCell<UpgradeTemp> {
  override initEvent(): void {
    // A level can change while the cell keeps the same template, so these events have to set off
    // the drawing.
    this.listen(HALLOW_EVENTS, this.dataChanged);
  }

  protected override lookOf({ tid, name = '', qua }: UpgradeTemp): GalleryLook {
    const part = UpgradeTemplate.getSubTypeByTid(tid);
    // Both kinds share one template type, so the master type decides which record holds the level
    // and which rule sets the dot.
    const isLight = UpgradeTemplate.getMasterTypeByTid(tid) === hallowLights.master;
    const level = isLight ? App.hallows.getSubPartLevel(part) : App.hallows.getSelfLevel(part);
    return {
      name,
      quality: qua,
      relic: IconManager.getHallow(tid),
      grade: level,
      locked: !level,
      dot: isLight ? RedPointUtils.checkHallowSmallRed(part) : doesCall(part),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    HallowsItemRenderer: HallowsItemRenderer;
  }
}

registerPart('HallowsItemRenderer', HallowsItemRenderer);
