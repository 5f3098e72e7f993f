/*
 * Shows one kind of evolution as a row with its icon, quality, level and dot. The item's data is
 * the bare number of the kind, so the level is read afresh from App.imm whenever IMM_INFO_UPDATE
 * redraws the row.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { spiritEvolution } from './growth.ts';

/** A kind of evolution in the line of them; dark before its first level. */
export class SpiritUpItem extends GrowthRow<number> {
  override initEvent(): void {
    this.listen(GEvent.IMM_INFO_UPDATE, this.dataChanged);
  }

  protected override lookOf(kind: number): CellLook {
    // Level 0 borrows the icon of level 1, since the pictures are numbered from 1, and it shows no
    // level text.
    const level = App.imm.getSpiritEvoLv(kind);
    return {
      icon: IconManager.getSpiritEvoIcon(kind, level || 1),
      quality: templateOf(spiritEvolution, kind)?.qua,
      locked: !level,
      dot: RedPointUtils.checkSpiritUpOneRedPoint(kind),
      text: level ? Language.getString('465', level) : '',
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SpiritUpItem: SpiritUpItem;
  }
}

registerPart('SpiritUpItem', SpiritUpItem);
