/*
 * Draws one cell of the wheel's list from its DarkFiveVo. Colours, tint and the line below the
 * name hang on whether the grade is above 0; picture and hue come from the element's look.
 */
import { Language } from '#core/text/Language';
import { type DisplayObject, type Label, type Path, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { mix } from '#widgets/look/index';
import type { DarkFiveVo } from './DarkFiveVo.ts';
import { lookOf } from './looks.ts';

const SHADE = 0x4a4f58;

/** An element on the wheel: its thing in a disc of its colour, dark as long as it sleeps. */
export class DarkFiveItem extends BaseItemRenderer<DarkFiveVo> {
  declare discPath: Path;
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare gradeLab: Label;
  declare redPointImg: DisplayObject;

  /**
   * Cells are drawn again with other data, so each property is set in both cases and nothing of
   * the former state stays.
   */
  protected override draw({ subType, grade, temp, isRed }: DarkFiveVo): void {
    const { relic, hue } = lookOf(subType);
    this.discPath.color = mix(hue, 0x0d131b, grade ? 0.45 : 0.82);
    this.discPath.lineColor = grade ? hue : SHADE;
    this.subjectView.tint = grade ? 0xffffff : SHADE;
    this.subjectView.show({ relic });
    this.nameLab.text = temp?.name ?? '';
    this.gradeLab.text = grade ? Language.getString('public028', grade) : Language.getString('public010');
    // The element's own state isn't enough: the check for the whole feature has to agree.
    this.redPointImg.visible = isRed && RedPointUtils.checkDarkFiveRed();
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    DarkFiveItem: DarkFiveItem;
  }
}

// The name is the one the view's skin gives its list as itemRenderer. DarkFiveView imports this
// module just to have this call run.
registerPart('DarkFiveItem', DarkFiveItem);
