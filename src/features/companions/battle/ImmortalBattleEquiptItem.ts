/*
 * Draws one piece of equipment as a cell and opens its popup on a tap. The number of the piece is
 * the row's data, and picks the template, the grade and the dot.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Events, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { battleEquip } from '../core/growth/battle.ts';
import { ImmortalBattleEquipView } from './ImmortalBattleEquipView.ts';

/** A piece of the equipment of a partner who fights by herself: a dark sign until it is made, and then the piece itself. */
export class ImmortalBattleEquiptItem extends GrowthRow<number> {
  override initEvent(): void {
    // The data is read at the tap, so the popup opens for the piece that the row holds at that
    // moment.
    this.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.IMM_FERE, ImmortalBattleEquipView, null, this.data),
    );
    // Goods count as well as equipment, because new materials can change the dot.
    this.listen([GEvent.IMMORTAL_BATTLE_EQUIP_INFO, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override lookOf(piece: number): CellLook {
    const template = templateOf(battleEquip, piece);
    if (!template) return {};
    // Grade 0 gives a locked cell without text. From grade 1 on, the icon is that of the goods in
    // cost.
    const grade = battleEquip.grade(App.imm.immBattleInfo, piece);
    return {
      icon: grade
        ? IconManager.getGoodsBigIconURL(Number(template.cost))
        : IconManager.getImmBattleIcon(UpgradeTemplate.getIconIdByTid(template.tid)),
      quality: template.qua,
      locked: !grade,
      text: grade ? Language.getString('465', grade) : '',
      dot: RedPointUtils.checkSingleImmbattleEquipPoint(piece),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmortalBattleEquiptItem: ImmortalBattleEquiptItem;
  }
}

registerPart('ImmortalBattleEquiptItem', ImmortalBattleEquiptItem);
