import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { player } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { spiritEquip } from './growth.ts';

const KINDS = 10;

/** What kind of piece it is, by the last digit of its sub type: 2001 to 2010. */
export const kindOf = (piece: number): number => 2000 + (piece % KINDS || KINDS);

/** A place for a piece that a spirit wears: the piece, or the sign of its kind. */
export class SpiritEquipItem extends GrowthRow<UpgradeTemp> {
  override initEvent(): void {
    this.listen([GEvent.SPIRI_EQUIP_ACTIVATE, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override lookOf({ tid, cost, qua }: UpgradeTemp): CellLook {
    const piece = UpgradeTemplate.getSubTypeByTid(tid);
    const grade = spiritEquip.grade(player.stateOf(spiritEquip), piece);
    const dot = RedPointUtils.checkSpiritEquipRedpoint(piece);
    if (!grade) return { icon: `frame_json.equip_${kindOf(piece)}_png`, dot };
    return {
      icon: IconManager.getGoodsBigIconURL(cost),
      quality: qua,
      grade: Language.getString('public028', grade),
      dot,
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SpiritEquipItem: SpiritEquipItem;
  }
}

registerPart('SpiritEquipItem', SpiritEquipItem);
