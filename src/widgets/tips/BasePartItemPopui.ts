/*
 * Draws the level of one part, its attributes now and at the next level, and the price of raising
 * it, from a record of two type numbers and two functions. `draw` copies the record into fields,
 * `initParam` looks up the template they point to, and `updateView` then refreshes the sections in
 * a fixed order. The sections depend on `_curLv`, which stays 0 unless a subclass sets it in
 * `updateLv`. The price label and the check on a tap read the same `cost` getter, so they can't
 * disagree about what is enough.
 */
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { errorNull, int, msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { Color } from '#core/tables/Color';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Group, type Label, parseMarkup } from '#engine';
import { IconManager } from '../base/IconManager.ts';
import type { ImageIcon } from '../base/ImageIcon.ts';
import { PopUI } from '../base/PopUI.ts';
import type { PowerView } from '../base/PowerView.ts';
import { showPart } from '../dialogs/showPart.ts';
import type { GoodsItemView } from '../goods/GoodsItemView.ts';
import { type AttributeFormula, attributesAt } from './BaseAttrPopui.ts';

/**
 * Both type numbers must be nonzero, since `initParam` takes 0 for a missing one. The two
 * functions are called again on each refresh, so they should answer from the level alone.
 */
export interface BasePartItemVo {
  masType: number;
  subType: number;
  attrFunc: AttributeFormula;
  /** From a level to the amount of goods that it costs. */
  costFunc: (level: number) => number;
  /** The text pattern of attribute lines. */
  lang?: string;
}

const bags = neighbour('goods', {
  getGoodsCountByGoodsId: (_tid: number): number => 0,
  showGoodsDetails: (_goods: GoodsInfo, _fromBag: boolean): void => {},
});

/**
 * One part of a growth that is activated and then raised with goods. A subclass tells its level in `updateLv`, its power
 * in `updateFightView`, and sends its request when `__upgradeHandler` answers true.
 */
export class BasePartItemPopui extends PopUI {
  declare goodsItem: GoodsItemView;
  declare nameLab: Label;
  declare fightView: PowerView;
  declare arrow: DisplayObject;
  declare curGroup: Group;
  declare currDescLab: Label;
  declare currAttrLab: Label;
  declare nextGroup: Group;
  declare nextAttrLab: Label;
  declare upgradeGroup: Group;
  declare costIcon: ImageIcon;
  declare needLab: Label;
  declare upgradeBtn: Button;
  declare maxGradeLab: Label;
  declare activeGroup: Group;
  declare itemView: GoodsItemView;
  declare consumeDescLab: Label;
  declare activeCost: Label;
  declare activeBtn: Button;

  protected _masType = 0;
  protected _subType = 0;
  protected _attrFunc: AttributeFormula | undefined;
  protected _costFunc: BasePartItemVo['costFunc'] = () => 0;
  protected _language = 'attrType3';
  protected _upgTemp: UpgradeTemp | undefined;
  protected _attrId = 0;
  protected _costId = 0;
  protected _curLv = 0;
  /** Where the skin puts the attributes that the part has now. */
  private _hori: number | undefined;

  protected override draw(record?: unknown): void {
    if (!record) return;
    const { masType, subType, attrFunc, costFunc, lang } = record as BasePartItemVo;
    this._masType = masType;
    this._subType = subType;
    this._attrFunc = attrFunc;
    this._costFunc = costFunc;
    // A record without `lang` keeps the pattern already in use, which is 'attrType3' at first.
    this._language = lang ?? this._language;
    this.initParam();
    this.updateView();
  }

  override initView(): void {
    // Has to be read before `showNext` first runs, because that overwrites `horizontalCenter` with
    // 0 whenever the next level is hidden.
    this._hori = this.curGroup.horizontalCenter;
  }

  override initEvent(): void {
    // The arrow functions look the handlers up at the tap, so an override in a subclass is reached
    // and `this` stays the popup. The answer of `__upgradeHandler` is dropped here; it serves an
    // override that calls it through `super`.
    this.activeBtn.addEventListener(Events.TOUCH_TAP, () => this.__activeHandler());
    this.upgradeBtn.addEventListener(Events.TOUCH_TAP, () => this.__upgradeHandler());
    this.costIcon.touchEnabled = true;
    this.costIcon.addEventListener(Events.TOUCH_TAP, () => bags.showGoodsDetails(this.costGoods, false));
  }

  override initData(): void {
    // `updateActiveView` is empty here, so a subclass that has something to activate must show
    // this group itself.
    showPart(this.activeGroup, false);
  }

  initParam(): void {
    if (!this._masType || !this._subType) {
      errorNull('没有在preData传入养成模板大类型与子类型');
      return;
    }
    // This one row supplies the name, the top grade, the attribute id and the goods for whatever
    // level the part has; what changes by level comes from the two functions.
    this._upgTemp = TemplateManager.upgradeTempCate?.getTempByParams(this._masType, this._subType, 1);
    this._attrId = this._upgTemp?.attrid ?? 0;
    // Takes the leading digits of the text: '1203,5' gives 1203. A missing or unreadable cost
    // gives NaN, which becomes 0.
    this._costId = Number.parseInt(this._upgTemp?.cost ?? '', 10) || 0;
  }

  updateView(): void {
    // Comes first because the name, the attributes and the price below are all worked out from
    // `_curLv`.
    this.updateLv();
    this.updateInfoView();
    this.updateAttrView();
    this.updateActiveView();
    this.updateUpgView();
    this.updateFightView();
    this.updateRedPoint();
  }

  updateLv(): void {}

  updateInfoView(): void {
    this.goodsItem.data = this.costGoods;
    this.nameLab.text = Language.getString('soul63', this._upgTemp?.name ?? '', this._curLv);
  }

  updateAttrView(): void {
    // Level 0 is tested before the top grade, so a part that isn't activated never counts as
    // finished, even when a missing template makes the top grade 0.
    if (this._curLv === 0) this.displayZeroGrade();
    else if (this._curLv >= (this._upgTemp?.maxgrade ?? 0)) this.displayMaxGrade();
    else this.displayBetween();
    const { _attrFunc: formula } = this;
    if (!formula) {
      errorNull('没有注册属性公式,请于preData方法中注册');
      return;
    }
    const linesAt = (level: number) =>
      parseMarkup(attributesAt(this._attrId, formula, level, this._language));
    // Level 0 borrows the attributes of level 1, so both labels then hold the same text and
    // `displayZeroGrade` has hidden the second. At level 3 the labels hold levels 3 and 4. At the
    // top grade the second is still filled, but its group is hidden.
    this.currAttrLab.textFlow = linesAt(this._curLv || 1);
    this.nextAttrLab.textFlow = linesAt(this._curLv + 1);
  }

  updateActiveView(): void {}

  updateUpgView(): void {
    const { have, need } = this.cost;
    this.costIcon.source = IconManager.getSmallIcon(this._costId);
    this.needLab.text = Language.getString('112', have, need);
    // Holding exactly the needed amount counts as enough, as it does in `__upgradeHandler`: 5 of 5
    // gets the second colour, 4 of 5 the first.
    this.needLab.textColor = need > have ? Color.C : Color.x2bff21;
    this.upgradeBtn.label = Language.getString(this._curLv === 0 ? '475' : 'public098');
  }

  updateFightView(): void {}

  updateRedPoint(): void {}

  __activeHandler(): void {}

  /** Whether the bag holds what the next level costs; if not, the player is told. */
  __upgradeHandler(): boolean {
    const { have, need } = this.cost;
    if (need > have) msgTip(Language.getString('imm22'));
    return need <= have;
  }

  /** Not activated: the attributes of the first level stand alone. */
  displayZeroGrade(): void {
    this.showNext(false);
    showPart(this.maxGradeLab, false);
    this.currDescLab.text = Language.getString('ssuit2');
  }

  displayMaxGrade(): void {
    this.showNext(false);
    showPart(this.maxGradeLab, true);
    showPart(this.upgradeGroup, false);
    showPart(this.activeGroup, false);
  }

  private displayBetween(): void {
    this.showNext(true);
    showPart(this.maxGradeLab, false);
    this.currDescLab.text = Language.getString('450');
  }

  /**
   * With nothing beside it the current group moves to the middle; otherwise it returns to the
   * place that `initView` remembered.
   */
  private showNext(shown: boolean): void {
    this.nextGroup.visible = this.arrow.visible = shown;
    this.curGroup.horizontalCenter = shown ? this._hori : 0;
  }

  private get costGoods(): GoodsInfo {
    // Wraps the bare id for the callers that want a `GoodsInfo`. It is read at the time of use, so
    // a tap on the icon shows the goods of the latest record.
    return Object.assign(GObj.create(GoodsInfo), { tid: this._costId });
  }

  private get cost(): { have: number; need: number } {
    // Priced for the level to be reached: at level 4 the function is asked for 5, and at level 0
    // for 1, the price of the first level.
    return { have: bags.getGoodsCountByGoodsId(this._costId), need: int(this._costFunc(this._curLv + 1)) };
  }
}
