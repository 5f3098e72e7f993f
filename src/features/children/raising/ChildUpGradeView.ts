/*
 * Shows how far one child's look has come and offers the next card for it. The first card takes
 * the look from grade 0 to 1, which is what makes a child count as activated, and each later one
 * adds a grade. showChild fills the page for the current subType and lets the state and grade
 * returned by the raise button decide the texts, the cost and which parts are visible.
 */
import { App } from '#core/App';
import { costOf } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Image, type Label } from '#engine';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { ChildPage } from './ChildPage.ts';
import { childLooks } from './growth.ts';
import { childLines } from './lines.ts';

/** Their cards bring children to the player, and then make them finer. */
export class ChildUpGradeView extends ChildPage {
  declare letterImg: Image;
  declare titleLab: Label;
  declare descLab: Label;
  declare renameBtn: Button & { artImg: Image };
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare upBtn: RaiseButton;
  protected override readonly line = childLines.look;

  override initEvent(): void {
    super.initEvent();
    this.renameBtn.artImg.source = 'icons/sign/quill-ink.png';
    this.renameBtn.addEventListener(Events.TOUCH_TAP, this.__renameHandler, this);
    // Handed over as a function, so the subType is read when the text is asked for and fits
    // whichever child is chosen by then.
    this.upBtn.shortText = () => textOfMissing(this.subType);
  }

  protected override showChild(child: UpgradeTemp): void {
    const { subType } = this;
    this.letterImg.source = App.child.childImg(child);
    const { is, grade } = this.upBtn.raise(childLooks, subType);
    this.titleLab.text = child.desc ?? '';
    const dress = is === 'top' ? 'children_finest' : 'children_finer';
    // Grade 0 outranks the state: such a child gets children_waits even if dress has another key.
    // With a top of 5, grade 3 reads children_finer and grade 5 children_finest.
    this.descLab.text = Language.getString(grade ? dress : 'children_waits');
    this.upBtn.label = Language.getString(grade ? 'public098' : 'child02');
    this.nowNext.follow(childLooks, subType);
    this.costLine.cost = costOf(childLooks, subType, grade);
    showPart(this.costLine, is !== 'top');
    showPart(this.renameBtn, grade > 0);
  }

  private __renameHandler(): void {
    void App.ui.popupByName(UIConst.CHILD_AGE, 'ImmRenameView', MasterType.CHILD, this.subType);
  }
}

/** Says that something is missing: the child itself, before anything else. */
export function textOfMissing(kind: number): string {
  // childage13 is also the key with which the gates in growth.ts turn away a child that isn't
  // activated.
  return Language.getString(App.child.childIsActivation(kind) ? 'public015' : 'childage13');
}
