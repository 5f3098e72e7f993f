/*
 * Lists how many sit at the cannons and at the shields and what they add up to, all read from the
 * family's ship state. The same update serves the opening and each FAMILY_WAR_SHIP_INFO, so the
 * numbers follow a change of seats while the popup is open.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { DisplayObject, Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { shipTemplate } from '../state/rules.ts';

/** The crew in numbers. */
export class FamilyWarShipAttrPop extends PopUI {
  declare battleLab: Label;
  declare valLab: Label;
  declare shieldLab: Label;
  declare hdLab: Label;
  /** Says that better ships have more seats. */
  declare descImg: DisplayObject;

  override initEvent(): void {
    this.listen(GEvent.FAMILY_WAR_SHIP_INFO, this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const { battleSeats, shieldSeats, val, hd, grade } = App.family.shipInfo;
    this.battleLab.text = Language.getString('familywarship14', battleSeats);
    this.valLab.text = Language.getString('familywarship15', NumberUtil.goodsCount(val));
    this.shieldLab.text = Language.getString('familywarship16', shieldSeats);
    this.hdLab.text = Language.getString('familywarship17', NumberUtil.goodsCount(hd));
    const template = shipTemplate(grade);
    // With a maxgrade of 3 the picture shows at grade 2 and goes at grade 3. A missing maxgrade
    // counts as 0 and hides it; a missing template leaves it untouched.
    if (template) showPart(this.descImg, grade < (template.maxgrade ?? 0));
  }
}
