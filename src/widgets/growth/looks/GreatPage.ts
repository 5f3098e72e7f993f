import { App } from '#core/App';
import { attributesAt } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { type AttributeLine, attributeLines } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import type { CostLine } from '../../dialogs/CostLine.ts';
import { showPart } from '../../dialogs/showPart.ts';
import type { LookButton } from './LookButton.ts';
import { LookUpFrame } from './LookUpFrame.ts';
import './GreatAttrItem.ts';
import { GreatLineView } from './GreatLineView.ts';

/**
 * A line of great looks: all of them in a row, the chosen one in large, and what can be done with it. Its skin is a
 * `GreatPageLook`.
 */
export abstract class GreatPage extends GreatLineView {
  declare attrList: List;
  /** Activates the chosen one, and leads on to raising it. */
  declare stepBtn: LookButton;
  declare costLine: CostLine;
  declare wearBtn: Button;
  private readonly attrs = new ArrayCollection<AttributeLine>([]);

  override initView(): void {
    this.attrList.dataProvider = this.attrs;
  }

  override initEvent(): void {
    this.wearBtn.addEventListener(Events.TOUCH_TAP, this.__wearClickHandler, this);
  }

  override initData(): void {
    // Nothing is to be done where nothing can be chosen.
    for (const part of [this.stepBtn, this.costLine, this.wearBtn]) showPart(part, false);
    super.initData();
  }

  override updateView(): void {
    super.updateView();
    if (!this.currTemp) return;
    const { look, subType, currGrade: grade } = this;
    this.attrs.replaceAll(attributeLines(attributesAt(look.raise, subType, Math.max(grade, 1))));
    const { is } = this.stepBtn.raise(look.raise, subType);
    this.stepBtn.label = Language.getString(grade ? 'public098' : '475');
    this.stepBtn.opens = grade && is !== 'top' ? () => this.openUpgrade() : null;
    showPart(this.stepBtn, true);
    const isWearable = this.showWear(this.wearBtn);
    showPart(this.costLine, !isWearable && is !== 'top');
    this.costLine.cost = costOf(look.raise, subType, grade);
  }

  protected openUpgrade(): void {
    App.ui.popup(this.owner, LookUpFrame, null, this.look.master, this.subType);
  }
}
