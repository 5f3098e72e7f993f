/*
 * Shows the grades of the step master as a list, with the current and next values and a button to
 * raise it. Everything is worked out anew in initData, which also runs on the master's event, so a
 * successful raise refreshes the list, the button and the label together.
 */
import { App } from '#core/App';
import { attributesAt } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import './EvoluSuitItem.ts';
import type { MasterGrade } from './EvoluSuitItem.ts';
import { immortalStepMaster } from './growth.ts';

/** The master of the steps with all grades, and the button that takes the next one. */
export class EvoluSuitPopUI extends PopUI {
  declare itemList: List;
  declare nowNext: NowNext;
  declare upgradeBtn: RaiseButton;
  declare maxGradeLab: Label;
  private readonly grades = new ArrayCollection<MasterGrade>();

  override initView(): void {
    this.itemList.dataProvider = this.grades;
  }

  override initEvent(): void {
    this.listen(GEvent.IMMOR_STEP_MASTER_EVENT, this.initData);
  }

  override initData(): void {
    const reached = immortalStepMaster.grade(App.superSuit, 1);
    const top = immortalStepMaster.top(1);
    // Index 0 is grade 1. With 2 grades reached, indexes 0 and 1 are bright, which are grades 1
    // and 2.
    this.grades.replaceAll(
      Array.from({ length: top }, (_, index) => ({
        grade: index + 1,
        desc: String(attributesAt(immortalStepMaster, 1, index + 1)?.desc ?? ''),
        isReached: index < reached,
      })),
    );
    this.nowNext.follow(immortalStepMaster, 1, { attack: attackMean });
    this.upgradeBtn.raise(immortalStepMaster, 1);
    this.upgradeBtn.label = Language.getString(reached ? 'child03' : 'imm11');
    // Button and top label exclude each other: below the top there is something to raise, from the
    // top on there is not.
    showPart(this.upgradeBtn, reached < top);
    showPart(this.maxGradeLab, reached >= top);
  }
}
