import { GEvent } from '#core/tables/GEvent';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { PageArea } from '#widgets/base/PageArea';
import { HarmonyArmorGradeView } from './HarmonyArmorGradeView.ts';
import { HarmonyArmorStepView } from './HarmonyArmorStepView.ts';

const events = [
  ...[GEvent.GOODS_UPDATE, GEvent.HARMONY_ARMOR_STEP_INFO, GEvent.HARMONY_ARMOR_GRADE_INFO],
  ...[GEvent.HARMONY_ARMOR_STEP_SUIT_INFO, GEvent.HARMONY_ARMOR_GRADE_SUIT_INFO],
];

/** The armour of harmony: a page for the steps of its pieces, and one for their grades. */
export class HarmonyArmorView extends PageArea {
  protected override readonly pages = [
    { view: HarmonyArmorStepView, rule: () => RedPointUtils.checkArmorStepRed(), events },
    { view: HarmonyArmorGradeView, rule: () => RedPointUtils.checkArmorGradeRed(), events },
  ];
}
