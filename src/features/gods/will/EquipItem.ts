/*
 * Draws one piece of a god's equipment as a cell and opens the popup that makes or raises it. The
 * row's data names the piece and the god, while the level is looked up in the player's state at
 * drawing time. The part is registered by name so that skins can use it.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Events, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { pieceOf } from '../core/growth/gods.ts';
import { GodGearPopup } from './GodGearPopup.ts';

/** A piece of equipment, and the god who wears it. */
export interface WornPiece {
  currTemp: UpgradeTemp;
  subType: number;
}

/** Its place stays locked until it is made. A tap makes and raises it. */
export class EquipItem extends GrowthRow<WornPiece> {
  override initEvent(): void {
    // Reads the data at the tap, so a row that was given another piece opens the right one.
    this.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.GOD_WILL, GodGearPopup, null, pieceOf(this.data.subType, this.piece)),
    );
    // The data doesn't change with these events, but the level and the dot read in lookOf may, so
    // the row is drawn again.
    this.listen([GEvent.GOD_WILL_EQUIP_INFO, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  private get piece(): number {
    return UpgradeTemplate.getSubTypeByTid(this.data.currTemp.tid);
  }

  protected override lookOf({ currTemp, subType }: WornPiece): CellLook {
    // A god or a piece without an entry is level 0: locked, no icon, quality 1 and no grade.
    const level = App.godwill.gwEquipDic[subType]?.[this.piece] ?? 0;
    return {
      icon: level ? IconManager.getGoodsBigIconURL(Number(currTemp.cost)) : null,
      quality: level ? (currTemp.qua ?? 1) : 1,
      locked: !level,
      grade: level ? Language.getString('godwill05', level) : '',
      dot: RedPointUtils.checkGodWillEquip(subType, currTemp),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    EquipItem: EquipItem;
  }
}

registerPart('EquipItem', EquipItem);
