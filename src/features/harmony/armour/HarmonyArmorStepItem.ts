/*
 * Draws one piece of the armour on either page and opens the popup that raises it. The `type` in
 * its data decides between step and grade for the number, the dot and the popup. Whether the place
 * looks vacant depends on the step alone, on both pages. It redraws itself on changes of steps,
 * grades and held goods.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Image, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** A piece of the armour, by its template. */
export interface ArmourPiece {
  temp: UpgradeTemp;
  /** Which of its two numbers is raised here. */
  type: number;
}
/**
 * The pages put these into `ArmourPiece.type`; every choice below treats whatever isn't `STEP` as
 * a grade.
 */
export const PieceType = { STEP: 1, GRADE: 2 } as const;

/** Of the pictures of places that are still vacant. */
const FIRST_PICTURE = 2000;

/** A place of the ring: the piece that is worn there, and its step or its grade. */
export class HarmonyArmorStepItem extends BaseItemRenderer<ArmourPiece | undefined> {
  declare typeIcon: Image;
  declare gradeTxt: Label;
  declare redPoint: DisplayObject;
  declare itemView: ImageIcon;

  /**
   * Draws explicitly after the assignment, so a caller needs no second call.
   */
  setData(piece: ArmourPiece): void {
    this.data = piece;
    this.dataChanged();
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.open, this);
    this.listen(
      [
        ...[GEvent.HARMONY_ARMOR_STEP_INFO, GEvent.HARMONY_ARMOR_GRADE_INFO],
        ...[GEvent.HARMONY_ARMOR_STEP_SUIT_INFO, ...HELD_EVENTS],
      ],
      this.dataChanged,
    );
  }

  override dataChanged(): void {
    if (!this.initFinish || !this.data?.temp) return;
    const { temp, type } = this.data;
    const { stepInfo, gradeInfo } = App.harmony;
    // The template's sub-type is the number of the piece, the key into both `stepInfo` and
    // `gradeInfo`. A piece without an entry counts as 0.
    const piece = UpgradeTemplate.getSubTypeByTid(temp.tid);
    const step = stepInfo[piece] ?? 0;
    const grade = type === PieceType.STEP ? step : (gradeInfo[piece] ?? 0);
    this.gradeTxt.text = Language.getString('harmony_suit_level', grade);
    // Piece 3 takes the picture numbered 2003.
    this.typeIcon.source = `harmonyarmor_json.harmonyarmor_${FIRST_PICTURE + piece}_png`;
    this.redPoint.visible =
      type === PieceType.STEP
        ? RedPointUtils.checkArmorStepByTemp(temp)
        : RedPointUtils.checkArmorGradeByTemp(temp);
    // Step 0 means that the piece isn't forged yet: the vacant picture shows and the icon is
    // emptied. At step 1 or more it is the other way round, whatever the grade.
    this.typeIcon.visible = step <= 0;
    this.itemView.source = step > 0 ? IconManager.getArmorEquipIcon(piece) : null;
  }

  /**
   * The popup gets the number of the piece, not its template, and looks up its growth by that.
   */
  private open(): void {
    if (!this.data) return;
    const { temp, type } = this.data;
    const name = type === PieceType.STEP ? 'HarmonyArmorStepPopUI' : 'HarmonyArmorGradePopUI';
    App.ui.popupByName(UIConst.GOD_WILL, name, UpgradeTemplate.getSubTypeByTid(temp.tid));
  }
}
