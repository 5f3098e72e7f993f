/*
 * Shows the evolution page: a list of parts, the chosen part with its condition or cost, and the
 * suit. The list selection is the only state kept here; grades and powers are read from App.soul
 * at every redraw. A new selection redraws just the part, while game events run initData, which
 * redraws part and suit together.
 */
import { App } from '#core/App';
import { partsOf, templateOf } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List, parseMarkup } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { armourEvolution } from '../core/growth/armour.ts';
import { evolvers, suitMembers } from '../core/souls.ts';
import { bodyAt, gradeStyle, needAt, skillPicture, suitAt, suitEffect } from './armour.ts';
import type { ArmourPart } from './SoulArmourItemView.ts';
import './SoulArmourItemView.ts';
import { SoulArmourSuitPopui } from './SoulArmourSuitPopui.ts';

const { SOUL_ARMOU_ADVANCED, SOUL_ARMOU_SUITUPGRADE, GOODS_UPDATE } = GEvent;

/** The parts evolve one by one. The suit that they make up rises behind them, and fights by itself. */
export class SoulArmourPartView extends BaseUI {
  declare itemGroup: List;
  declare nowNext: NowNext;
  declare conditionLab: Label;
  declare costLine: CostLine;
  declare evolutionBtn: RaiseButton;
  declare suitCell: GrowthCell;
  declare suitNameLab: Label;
  declare descLab: Label;
  declare brilTxt: Label;
  declare masterBtn: Button;

  /**
   * Yields 0 while nothing is selected; updatePart then stops if no template has that number.
   */
  private get part(): number {
    return (this.itemGroup.selectedItem as ArmourPart | undefined)?.part ?? 0;
  }

  override initView(): void {
    const parts = partsOf(armourEvolution).map((part): ArmourPart => ({ part, way: 'evolve' }));
    this.itemGroup.dataProvider = new ArrayCollection(parts);
  }

  override initEvent(): void {
    // Choosing another part leaves the suit as it is, so only updatePart runs.
    this.itemGroup.addEventListener(Events.CHANGE, this.updatePart, this);
    for (const way of [this.masterBtn, this.suitCell])
      way.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(UIConst.SOUL, SoulArmourSuitPopui, null));
    this.listen([SOUL_ARMOU_ADVANCED, GOODS_UPDATE], this.initData);
    this.listen(SOUL_ARMOU_SUITUPGRADE, this.initData);
    const events = [SOUL_ARMOU_ADVANCED, SOUL_ARMOU_SUITUPGRADE];
    dots(this, { on: this.masterBtn, rule: () => RedPointUtils.checkSoulSuitAdvanceRedPoint(), events });
  }

  /**
   * Both halves write to controls of the skin, so a call that comes before initFinish is dropped.
   */
  override initData(): void {
    if (!this.initFinish) return;
    this.updatePart();
    this.updateSuit();
  }

  private updatePart(): void {
    const { part } = this;
    const template = templateOf(armourEvolution, part);
    if (!template) return;
    const grade = armourEvolution.grade(App.soul, part);
    const body = bodyAt(part, grade);
    // beast is added only when bodyAt gives something, as spreading undefined adds no key. The
    // value does not depend on the chosen part.
    setScene(this, {
      name: template.name,
      note: Language.getString('power_held'),
      value: App.soul.soulArwourInfo.evolveAllCap,
      ...(body && { beast: body }),
    });
    this.nowNext.follow(armourEvolution, part, gradeStyle);
    const { is } = this.evolutionBtn.raise(armourEvolution, part);
    const { have, need, all } = evolvers(App.soul, grade, part);
    const isTop = is === 'top';
    this.conditionLab.text = Language.getString('soularmour13', needAt(part, grade), have, need);
    this.costLine.cost = costOf(armourEvolution, part, grade);
    // Below the top the button stands with exactly one of the two: the condition while evolvers
    // finds some parts wanting, the cost once all is true. At the top all three go.
    showPart(this.conditionLab, !isTop && !all);
    showPart(this.costLine, !isTop && all);
    showPart(this.evolutionBtn, !isTop);
  }

  private updateSuit(): void {
    const { suitGrade: grade } = App.soul.soulArwourInfo;
    const suit = suitAt(grade);
    if (!suit) return;
    const { name = '', p1, qua } = suit;
    // Grade 0 becomes an empty text, so the cell gets no number before the suit has risen.
    this.suitCell.look = { icon: skillPicture(Number(p1)), quality: qua, grade: grade || '' };
    this.suitNameLab.text = name;
    const { have, need, all } = suitMembers(App.soul, grade);
    // The label shows at grade 0 only, so the grade named in it is 0 + 1 = 1 whenever it can be
    // read. Text and colour are set at every grade all the same.
    this.descLab.text = Language.getString('soularmour14', grade + 1, name, have, need);
    this.descLab.textColor = all ? Color.B : Color.C;
    showPart(this.descLab, grade === 0);
    this.brilTxt.textFlow = parseMarkup(suitEffect(grade));
  }
}
