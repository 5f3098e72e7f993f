/*
 * Shows one active skill in a popup and offers its raises. The template comes in through draw,
 * which derives the sub type; level and learnt values are then looked up by that sub type at each
 * redraw, so the popup keeps no copy that could grow stale. A change of the skill or its realm
 * redraws everything, while a change of fairyism redraws only the amount, the prices and the
 * buttons.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { standing } from '#core/gates/standing';
import { int, msgTip, toChars } from '#core/globals';
import { attributesAt } from '#core/growth/attributes';
import { raiseState } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { ComConst } from '#core/tables/ComConst';
import { EffectData } from '#core/tables/EffectData';
import { FileConst } from '#core/tables/FileConst';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { MasterType } from '#core/tables/MasterType';
import { PATH } from '#core/tables/PATH';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { Events, type Group, type Label, type ProgressBar } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { onRise } from '#widgets/base/onRise';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { ActSkillInfo } from './ActSkillInfo.ts';
import { activeSkills, levelLimit } from './growth.ts';
import { guide } from './guide.ts';
import { skillLook } from './skillLook.ts';

const INTERVAL = 100;
const EFFECT_TOP = 40;

/** One active skill in full, and its raises by one and by ten levels. */
export class SealedBookItemView extends PopUI {
  declare cell: GrowthCell;
  declare bigIcon: ImageIcon;
  declare nameLab: Label;
  declare lvLab: Label;
  declare proBar: ProgressBar;
  declare coolLab: Label;
  declare rangeLab: Label;
  declare effectLab: Label;
  declare attrLab: Label;
  declare fightView: PowerView;
  declare fairyismIcon: ImageIcon;
  declare fairyismLab: Label;
  declare raiseGroup: Group;
  declare costLine1: CostLine;
  declare costLine2: CostLine;
  declare upBtn1: RaiseButton;
  declare upBtn2: RaiseButton;
  declare limitLab: Label;
  /**
   * Unset until draw has run; both redraws return early without it.
   */
  private temp: UpgradeTemp | undefined;
  /**
   * Belongs to temp and is set together with it; the key for the skill's info, its raises and its
   * attributes.
   */
  private subType = 0;

  override initView(): void {
    this.fairyismIcon.source = IconManager.getSmallIcon(StaticData.TID_FAIRYISM_ID);
  }

  override initEvent(): void {
    this.listen(GEvent.ACT_SKILLINFO_UPDATE, (changed: number[]) => {
      // The message lists the sub types that changed, so news of other skills leaves the popup
      // alone.
      if (changed.includes(this.subType)) this.updateView();
    });
    this.listen(GEvent.SKILL_REALM_UPDATE, this.updateView);
    this.listen(GEvent.FAIRYISM_CHANGE, this.updateGoodsNum);
    // The player has gone to where practice points come from.
    this.listen(GEvent.OUTPUT_CLOSE, this.__closeHandler);
  }

  protected override draw(skill: UpgradeTemp): void {
    this.temp = skill;
    // Must be set before updateView, which reads the skill's info by it.
    this.subType = UpgradeTemplate.getSubTypeByTid(skill.tid);
    this.updateView();
    // The grade is handed over as a function, so that it is read afresh when asked for; an
    // unlearnt skill counts as 0.
    onRise(
      this,
      GEvent.ACT_SKILLINFO_UPDATE,
      () => this.info?.grade ?? 0,
      () => this.playRaise(),
    );
    guide.execute(GuideConst.TYPE_SKILL_UP_FRAME_1, GuideConst.STEP_3, this.upBtn1);
  }

  private get info(): ActSkillInfo | undefined {
    // Undefined while the skill isn't learnt; callers then fall back to grade 0 or to the
    // template's values.
    return App.skill.getActSkillInfoBySonType(this.subType);
  }

  private updateView(): void {
    const { temp, info } = this;
    if (!temp) return;
    const currGrade = info?.grade ?? 0;
    const limitGrade = levelLimit(standing.rebirth());
    // The cell's own grade is blanked because lvLab shows the level beside it.
    this.cell.look = { ...skillLook(temp), grade: '' };
    this.bigIcon.source = ComConst.RES_URL + PATH.skill_icon + temp.tid + FileConst.png;
    this.nameLab.text = temp.name ?? '';
    this.lvLab.text = Language.getString('public013', currGrade);
    // The colour tells a learnt skill from one that has no info yet.
    this.lvLab.textColor = info ? Color.A : Color.C;
    // The bar runs in percent of the present limit: level 20 of 80 gives 25.
    this.proBar.value = int((currGrade / limitGrade) * 100);
    // The label shows level and limit instead of the percentage. The function holds the two
    // numbers of this redraw, so it has to be set anew each time.
    this.proBar.labelFunction = () => Language.getString('public022', currGrade, limitGrade);
    // A missing or non-numeric p4 counts as 0 seconds.
    this.coolLab.text = Language.getString('skill041', cooldownText(Number(temp.p4) || 0));
    this.rangeLab.text = Language.getString('skill034', temp.p5 ?? 0);
    // A learnt skill has grown beyond its template.
    const { p1, p2 } = info ?? temp;
    // The first value is kept in tenths, so 1250 shows as 125; the second is shown at full size.
    this.effectLab.text = Language.getString('skill064', int(Number(p1) / 10), int(Number(p2)));
    this.showAttributes(temp, currGrade);
    this.updateGoodsNum();
  }

  private showAttributes({ attrid = 0 }: UpgradeTemp, currGrade: number): void {
    const hasAttributes = !!TemplateManager.getAttriTempsById(attrid);
    const lines = AttributeUtil.getAttrAsStringArrByFormula(attrid, currGrade, MasterType.ACTIVE_SKILL);
    // Without attribute templates the label is emptied, so no heading stands over nothing. Pairs
    // of spaces shrink to one to keep the lines short.
    this.attrLab.text = hasAttributes ? Language.getString('skill040', lines.replaceAll('  ', ' ')) : '';
    this.fightView.update(attributesAt(activeSkills, this.subType, currGrade)?.p1);
  }

  private updateGoodsNum(): void {
    if (!this.temp) return;
    this.fairyismLab.text = toChars(App.playerVo.fairyism ?? 0);
    // A shut raise hides both buttons with their prices and shows the limit text in their place.
    const isRaisable = !raiseState(activeSkills, this.subType).shut;
    showPart(this.raiseGroup, isRaisable);
    showPart(this.limitLab, !isRaisable);
    // Button and price line are fed by the same call, so they can't disagree about the levels to
    // be raised.
    this.costLine1.cost = this.upBtn1.raise(activeSkills, this.subType).cost;
    this.costLine2.cost = this.upBtn2.raise(activeSkills, this.subType, 10).cost;
  }

  private playRaise(): void {
    msgTip(Language.getString('skill079'));
    const effect = UIEffectFactory.instance.getUIEffect(EffectData.ITEM_UPGRADE_MC, INTERVAL, 1);
    effect.horizontalCenter = 0;
    effect.top = EFFECT_TOP;
    // The effect is removed when it has played; otherwise each raise would leave another child on
    // the popup. It is passed as the last argument so that dispose runs on the effect itself.
    effect.once(Events.COMPLETE, effect.dispose, effect);
    this.addChild(effect);
  }
}

/** The template's seconds, and how much shorter the player's attributes make them. */
function cooldownText(seconds: number): string {
  // The rate counts in thousandths: 10 seconds at a rate of 150 give 10 * 150 / 1000, shown as
  // "10(-1.5)". Without a rate above 0 the plain seconds are shown.
  const rate = App.player.playerAttrsInfo.cdrate ?? 0;
  return rate > 0 ? `${seconds}(-${((seconds * rate) / 1000).toFixed(1)})` : String(seconds);
}
