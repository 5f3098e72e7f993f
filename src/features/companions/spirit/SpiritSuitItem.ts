/*
 * Maps a suit's template to the look of its cell. The grade comes from App.spirit, the dot from
 * isSuitDue, and the rest from the template itself. The row keeps no state of its own, so the
 * events it listens to are what bring a new grade or dot onto the screen.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { isSuitDue } from './pages.ts';

/** A suit in the line of them; dark until it is whole for the first time. */
export class SpiritSuitItem extends GrowthRow<UpgradeTemp> {
  override initEvent(): void {
    const { SPIRI_SUIT_ACTIVATE, SPIRI_EQUIP_ACTIVATE, GOODS_UPDATE } = GEvent;
    // Goods are heard as well as the two activations: a piece costs goods, so the dot can change
    // while no grade does.
    this.listen([SPIRI_SUIT_ACTIVATE, SPIRI_EQUIP_ACTIVATE, GOODS_UPDATE], this.dataChanged);
  }

  protected override lookOf(suit: UpgradeTemp): CellLook {
    // The dictionary is keyed by subtype, not by tid. A suit missing from it counts as grade 0,
    // which gives a locked cell with an empty grade.
    const grade = App.spirit.suitDict[UpgradeTemplate.getSubTypeByTid(suit.tid)] ?? 0;
    return {
      icon: IconManager.getSpiritIcon(suit.tid),
      quality: suit.qua,
      locked: !grade,
      grade: grade || '',
      dot: isSuitDue(suit),
      text: suit.name,
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SpiritSuitItem: SpiritSuitItem;
  }
}

registerPart('SpiritSuitItem', SpiritSuitItem);
