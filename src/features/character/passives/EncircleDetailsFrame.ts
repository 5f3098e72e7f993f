/*
 * Shows one passive skill in a popup, with its attributes now and a level on, its stages, its
 * stock of goods and the button that raises it. The template handed to draw is kept in temp, and
 * level and subType are read through it afresh, so a redraw reflects the present state. News of
 * the skill redraws everything, whereas news of goods touches just the bars and the button. A
 * level that differs from the one last shown plays the raise effect.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { guide } from '../skills/guide.ts';
import './EncircleDetailsItem.ts';
import { forceAt, passiveSkills, stagesOf } from './passives.ts';
import { showStock } from './showStock.ts';

const { TYPE_PSKILL_UP_FRAME, STEP_4, STEP_5 } = GuideConst;
const INTERVAL = 100;
const EFFECT_TOP = 40;

/** One passive skill in full: what it gives now and a level on, and its raise. */
export class EncircleDetailsFrame extends PopUI {
  declare goodsItem: GoodsItemView;
  declare nameLab: Label;
  declare tagTitleLab: Label;
  declare tagLab: Label;
  declare totalBar: ProgressBar;
  declare ownBar: ProgressBar;
  declare currAttrLab: Label;
  declare arrowImg: DisplayObject;
  declare nextGroup: DisplayObject;
  declare nextAttrLab: Label;
  declare stageList: List;
  declare obtainBtn: Button;
  declare levelUpBtn: RaiseButton;
  private temp: UpgradeTemp | undefined;
  /** The level on show; none before the first time. */
  private shownLevel = -1;
  /**
   * The list stays bound to this one collection; a redraw replaces its contents and not the
   * collection.
   */
  private readonly stages = new ArrayCollection<string>();

  override initView(): void {
    this.stageList.dataProvider = this.stages;
  }

  override initEvent(): void {
    this.obtainBtn.addEventListener(Events.TOUCH_TAP, () => OutputAlert.show(StaticData.TID_GOODS_1));
    // The event carries the sub types that changed, so news of other skills causes no redraw.
    this.listen(GEvent.PAS_SKILLINFO_UPDATE, (changed: number[]) => {
      if (changed.includes(this.subType)) this.updateView();
    });
    this.listen(GEvent.GOODS_UPDATE, this.updateGoods);
  }

  protected override draw(skill: UpgradeTemp): void {
    // Has to come before updateView, which returns at once without a template.
    this.temp = skill;
    this.updateView();
    // The lesson gets the button after the drawing, when its label and state are set.
    guide.execute(TYPE_PSKILL_UP_FRAME, STEP_4, this.levelUpBtn);
  }

  override removeEvent(): void {
    guide.execute(TYPE_PSKILL_UP_FRAME, STEP_5);
  }

  private get subType(): number {
    // Without a template, tid 0 is looked up, so the getter can be read before the first draw.
    return UpgradeTemplate.getSubTypeByTid(this.temp?.tid ?? 0);
  }

  private get level(): number {
    // A skill without an entry counts as level 0, which the frame treats as not learnt.
    return App.skill.getPasSkillInfoBySonType(this.subType)?.grade ?? 0;
  }

  private updateView(): void {
    const { temp, level } = this;
    if (!temp) return;
    const { name = '', qua = 1, cost, p7 } = temp;
    this.nameLab.text = level ? `${name} +${level}` : name;
    this.nameLab.textColor = GoodsQuality.getColorByQuality(qua);
    // The skill's cost names the goods that raise it, and the item shows those goods.
    this.goodsItem.data = Object.assign(GObj.create(GoodsInfo), { tid: Number(cost) });
    this.tagTitleLab.text = p7 ? Language.getString('452') : '';
    // Both steps may come up empty, no p7 or no attribute row, and the label is then blanked so
    // that no older text remains.
    this.tagLab.text = (p7 && TemplateManager.getAttriTempsById(Number(p7))?.desc) || '';
    this.currAttrLab.text = attributeText(temp, level);
    // An unlearnt skill and one at the highest level have no next column: at level 0 or
    // PAS_MAX_LEVEL the arrow and the group are hidden, at level 1 they are shown if the maximum
    // is higher.
    const hasNext = level > 0 && level < MaxLevel.PAS_MAX_LEVEL;
    this.nextAttrLab.text = hasNext ? attributeText(temp, level + 1) : '';
    showPart(this.nextGroup, hasNext);
    showPart(this.arrowImg, hasNext);
    // Each stage travels as one string of index, stage level, attribute id and skill level. Index
    // 1, stage 10, attributes 5001 at level 7 becomes "1,10,5001,7", which EncircleDetailsItem
    // splits in the same order.
    this.stages.replaceAll(
      stagesOf(temp).map(({ level: stage, attributes }, index) => [index, stage, attributes, level].join()),
    );
    this.updateGoods();
    // The first drawing finds -1 and plays nothing. The comparison must precede the assignment
    // below, or no change would ever be noticed.
    if (this.shownLevel >= 0 && this.shownLevel !== level) this.playRaise();
    this.shownLevel = level;
  }

  private updateGoods(): void {
    if (!this.temp) return;
    showStock({ total: this.totalBar, own: this.ownBar }, this.temp, this.level);
    this.levelUpBtn.label = Language.getString(this.level ? 'public008' : 'public012');
    // The button receives the growth and the part, so it is set anew whenever goods or level
    // change.
    this.levelUpBtn.raise(passiveSkills, this.subType);
  }

  private playRaise(): void {
    msgTip(Language.getString('skill079'));
    const effect = UIEffectFactory.instance.getUIEffect(EffectData.ITEM_UPGRADE_MC, INTERVAL, 1);
    Object.assign(effect, { horizontalCenter: 0, top: EFFECT_TOP });
    // The effect plays once and is disposed of when complete, so repeated raises don't pile up
    // children.
    effect.once(Events.COMPLETE, effect.dispose, effect);
    this.addChild(effect);
  }
}

/**
 * Serves both the present and the next column, so the two differ in nothing but the level passed
 * in.
 */
function attributeText(temp: UpgradeTemp, level: number): string {
  const lines = AttributeUtil.getAttrAsStringArrByFormula(
    temp.attrid ?? 0,
    level,
    MasterType.PASSIVE_SKILL,
    false,
    false,
    0,
    temp.qua,
    temp.p7,
  );
  return `${lines}\n${Language.getString('skill039')} +${forceAt(temp, level)}`;
}
