import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Events, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { DarkClothEquipUpPopUI, partIcon } from './popups.ts';

/** A part of a dark cloth, and its place from 1 on. */
interface ClothPart {
  temp: UpgradeTemp;
  index: number;
}

/** A part of a cloth: its goods once it is made, and until then the sign of its place. A tap raises it. */
export class DarkClothEquipItem extends GrowthRow<ClothPart> {
  override initEvent(): void {
    this.listen([GEvent.DARK_EQUIP_RETURN, ...HELD_EVENTS], this.dataChanged);
    this.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.NINE_IMMORTAL, DarkClothEquipUpPopUI, null, this.part),
    );
  }

  private get part(): number {
    return UpgradeTemplate.getSubTypeByTid(this.data.temp.tid);
  }

  protected override lookOf({ temp, index }: ClothPart): CellLook {
    const level = App.darkSeries.getDarkFashionPartLevel(this.part);
    return {
      icon: level ? partIcon(this.part) : `frame_json.equip_${2000 + index}_png`,
      quality: temp.qua,
      grade: Language.getString('public028', level),
      dot: RedPointUtils.darkFashionPartOneRedPoint(this.part),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    DarkClothEquipItem: DarkClothEquipItem;
  }
}

registerPart('DarkClothEquipItem', DarkClothEquipItem);
