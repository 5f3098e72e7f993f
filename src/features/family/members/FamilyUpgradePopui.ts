/*
 * Sets the family's present grade against the next one, shows how much of the price the treasury
 * holds, and lets the leader raise the grade. Everything is rebuilt from App.family.info on
 * opening and after each FAMILY_INFO_UPDATE, so a successful raise shows without further steps. A
 * gradePrice of 0 stands for the highest grade: bar and button go, and the laurels appear.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { Office } from '../state/protocol.ts';
import { gradeTemplate } from '../state/rules.ts';
import type { Benefit } from './FamilyBenefitItem.ts';
import './parts.ts';

/** What the family can hold now, and with its next grade, which the treasury pays for. */
export class FamilyUpgradePopui extends PopUI {
  declare gradeLab: Label;
  declare benefitList: List;
  declare fundsBar: ProgressBar;
  declare upBtn: Button;
  declare maxLab: DisplayObject;
  private readonly benefits = new ArrayCollection<Benefit>([]);

  override initView(): void {
    this.benefitList.dataProvider = this.benefits;
  }

  override initEvent(): void {
    this.upBtn.addEventListener(Events.TOUCH_TAP, this.__upHandler, this);
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { grade, gradePrice, funds, jobType } = App.family.info;
    // If the second lookup finds nothing, next stays undefined in each row, and FamilyBenefitItem
    // draws neither a second value nor the arrow.
    const [now, next] = [gradeTemplate(grade), gradeTemplate(grade + 1)];
    // A missing template and a missing field differ: without a next template the value stays
    // undefined, while a template lacking the field counts as 0. The present value falls back to 0
    // in both cases.
    const row = (
      label: 'family_places' | 'family_deputies' | 'family_lessons' | 'family_bonus',
      field: 'p1' | 'p2' | 'p3' | 'p4',
    ) => ({
      label: Language.getString(label),
      now: Number(now?.[field] ?? 0),
      next: next && Number(next[field] ?? 0),
    });
    this.gradeLab.text = Language.getString('famSel1', grade);
    this.benefits.replaceAll([
      row('family_places', 'p1'),
      row('family_deputies', 'p2'),
      row('family_lessons', 'p3'),
      row('family_bonus', 'p4'),
    ]);
    // Shortened for the text alone; the bar below reckons with the raw numbers.
    const [held, needed] = [funds, gradePrice].map((value) => NumberUtil.goodsCount(value));
    this.fundsBar.labelFunction = () => Language.getString('public022', held, needed);
    // Funds of 300 for a price of 1200 give 25; 1500 would give 125 and are held at 100. Testing
    // the price first avoids a division by 0.
    this.fundsBar.value = gradePrice ? Math.min(100, (100 * funds) / gradePrice) : 100;
    showPart(this.fundsBar, gradePrice > 0);
    // Other members see the bar and the price, but no button.
    showPart(this.upBtn, gradePrice > 0 && jobType === Office.LEADER);
    showPart(this.maxLab, !gradePrice);
    showDot(this.upBtn, RedPointUtils.checkFamilyUpgrade());
  }

  private __upHandler(): void {
    // Read again at the tap, as the funds may have moved since the view was drawn. Funds equal to
    // the price are enough.
    const { funds, gradePrice } = App.family.info;
    if (passes(gate(() => funds >= gradePrice, 'family_funds_short')))
      sendOnce(this, FamilyMsgProxy.sendRaiseFamily, GEvent.FAMILY_INFO_UPDATE);
  }
}
