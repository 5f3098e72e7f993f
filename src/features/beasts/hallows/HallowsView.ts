/*
 * Shows one chosen hallow with its lights, skill, power and the means to wake or feed it. A choice
 * in the list sets _curSelectTemp, and from there updateView draws everything anew out of
 * App.hallows; the events of the feature lead to the same method. Taps open popups for a light,
 * the skill or the attributes, while the raise buttons get their growth and part at each drawing.
 * What was drawn last is kept in shown, which tells a change of level from a change of hallow.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { partsOf, templateOf } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { EffectData } from '#core/tables/EffectData';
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
  parseMarkup,
  type Scroller,
} from '#engine';
import { dress } from '#hud/base/doors';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { PowerView } from '#widgets/base/PowerView';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { HALLOW_EVENTS } from './events.ts';
import { hallowSkills, hallows, hallowsFed, lightsOf, litLights, skillOf } from './growth.ts';
import { HallowLightPopup } from './HallowLightPopup.ts';
import { HallowSkillPopup } from './HallowSkillPopup.ts';
import { HallowsAttrPopui } from './HallowsAttrPopui.ts';
import './HallowsItemRenderer.ts';
import type { HallowsItemRenderer } from './HallowsItemRenderer.ts';
import { doesCall } from './rules.ts';

const FRAME = 'HallowsFrame';
/** In the dark it is a mere shape. */
const [AWAKE, ASLEEP] = [0xffffff, 0x4a4258];
const INTERVAL = 100;
const OVER_HALLOW = -150;

/** The hallows, each among the four lights that wake it. */
export class HallowsView extends BaseUI {
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare immName: Label;
  declare lvLab: Label;
  declare fightView: PowerView;
  declare attrLab: Label;
  declare attrBtn: Button;
  declare haloImg: DisplayObject;
  declare hallowView: SubjectView;
  declare topItem: HallowsItemRenderer;
  declare bottomItem: HallowsItemRenderer;
  declare leftItem: HallowsItemRenderer;
  declare rightItem: HallowsItemRenderer;
  declare skillBtn: GrowthCell;
  declare skillNameLab: Label;
  declare skillLvLab: Label;
  declare skillInfoLabel: Label;
  declare skillDetailLab: Label;
  declare remainNum: Label;
  declare activateBtn: RaiseButton;
  declare cultivateGrop: DisplayObject;
  declare culPro: LevelBar;
  declare maxLab: Label;
  declare costLine: CostLine;
  declare singUpBtn: RaiseButton;
  declare autoUpBtn: RaiseButton;
  /**
   * Filled by initView, which has to come before initEvent: the taps are bound by going through
   * this list.
   */
  private _partList: HallowsItemRenderer[] = [];
  private _curSelectTemp: UpgradeTemp | undefined;
  /**
   * Hallow and level of the last drawing. The zeros stand for nothing drawn yet.
   */
  private shown = { hallow: 0, level: 0 };

  override initView(): void {
    this._partList = [this.topItem, this.bottomItem, this.leftItem, this.rightItem];
    // A part without a template yields an empty array, which flatMap drops, so the list holds
    // templates only.
    const all = partsOf(hallows).flatMap((hallow) => templateOf(hallows, hallow) ?? []);
    this.itemList.dataProvider = new ArrayCollection(all);
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on, skillBtn } = this;
    new ArrowList<UpgradeTemp>({ scroller, back, on, dot: ({ tid }) => doesCall(subTypeOf(tid)) });
    this.itemList.addEventListener(Events.CHANGE, this.choose, this);
    for (const item of this._partList) {
      item.touchEnabled = true;
      // The data is read at the tap. The listener is bound once, yet opens whichever light the
      // place shows by then.
      item.addEventListener(Events.TOUCH_TAP, () =>
        App.ui.popup(FRAME, HallowLightPopup, null, subTypeOf(item.data.tid)),
      );
    }
    skillBtn.touchEnabled = true;
    // Here too the hallow is looked up at the tap, so a later choice in the list needs no new
    // listener.
    skillBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(FRAME, HallowSkillPopup, null, skillOf(this.hallow)),
    );
    dress(this.attrBtn, { art: 'icons/sign/scroll-unfurled.png' });
    this.attrBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(FRAME, HallowsAttrPopui, null, this._curSelectTemp),
    );
    // Leads to updateView and not to initData, so a message does not move the player to another
    // hallow.
    this.listen(HALLOW_EVENTS, this.updateView);
  }

  /** Opens on a hallow for which something can be done. */
  override initData(): void {
    // The list was built in the order of partsOf, which is why a position found here can serve as
    // its index. With nothing due, -1 becomes 0 and the first hallow is chosen.
    const due = partsOf(hallows).findIndex(doesCall);
    this.itemList.selectedIndex = Math.max(due, 0);
    // Called directly, so the first drawing does not depend on whether setting the index raises
    // CHANGE.
    this.choose();
  }

  private get hallow(): number {
    return subTypeOf(this._curSelectTemp?.tid ?? 0);
  }

  private choose(): void {
    this._curSelectTemp = this.itemList.selectedItem as UpgradeTemp | undefined;
    this.updateView();
  }

  private updateView(): void {
    const { hallow, _curSelectTemp: template } = this;
    // An event may arrive before the view is ready or while nothing is chosen.
    if (!this.initFinish || !template) return;
    const level = App.hallows.getSelfLevel(hallow);
    const isSame = this.shown.hallow === hallow;
    // Plays only when the hallow on show goes from level 0 to a higher one. With hallow 3 drawn at
    // 0 and now at 1 it plays; going from a sleeping hallow 2 to a waking 3 it does not, as isSame
    // is false.
    if (isSame && !this.shown.level && level)
      App.uiEffFactory.showEffect(EffectData.RETINUE_LEVEL_UP, INTERVAL, 0, OVER_HALLOW);
    this.immName.text = template.name ?? '';
    this.lvLab.text = Language.getString('ha_4', level);
    // Power and attributes include the lights and the skill, unlike the popup behind attrBtn,
    // which counts the hallow alone.
    this.fightView.update(App.hallows.powerOf(hallow));
    const given = AttributeUtil.getAttrStringArrByAttrTemp(App.hallows.attributesOf(hallow));
    this.attrLab.textFlow = parseMarkup(given.join('\n'));
    this.hallowView.show({ relic: IconManager.getHallow(template.tid) });
    this.hallowView.tint = level ? AWAKE : ASLEEP;
    this.haloImg.visible = level > 0;
    // The order of _partList decides where a light stands: the first goes on top, then bottom,
    // left and right. A place without a light is hidden and keeps its former data.
    for (const [place, item] of this._partList.entries()) {
      const light = App.hallows.getPartHallowsTemp(lightsOf(hallow)[place]);
      if (light) item.data = light;
      showPart(item, !!light);
    }
    this.updateSkillView();
    this.updateActivateView(level, isSame);
    // Has to come last, because the effect and isSame compare against the previous drawing.
    this.shown = { hallow, level };
  }

  private updateSkillView(): void {
    const skill = skillOf(this.hallow);
    const template = App.hallows.getSkillTemp(skill);
    if (!template) return;
    const level = App.hallows.getSkillLevel(skill);
    this.skillBtn.look = {
      icon: IconManager.getHallow(template.tid),
      quality: template.qua,
      locked: !level,
      grade: level || '',
      dot: RedPointUtils.checkHallowSkillRed(skill),
    };
    this.skillNameLab.text = template.name ?? '';
    this.skillLvLab.text = Language.getString('Cp118', level);
    // Describes the next level, held at the top: at level 0 it tells of level 1, at 2 of level 3.
    // At the top the effect gives way to a fixed text, but the story is still taken from here.
    const [info, detail] = App.hallows
      .getArtifactSkillDesc(template, Math.min(level + 1, hallowSkills.top(skill)), Color.DQ1_S)
      .split('|');
    const isTop = level >= hallowSkills.top(skill);
    this.skillInfoLabel.textFlow = parseMarkup(isTop ? Language.getString('ha_11') : info);
    this.skillDetailLab.textFlow = parseMarkup(detail);
  }

  /**
   * Before waking, the button and the count of burning lights are shown; afterwards the group for
   * feeding. isSame keeps the bar from being set up anew for a hallow it already follows.
   */
  private updateActivateView(level: number, isSame: boolean): void {
    const { hallow } = this;
    const { have, need } = litLights(App.hallows, hallow);
    const isAwake = App.hallows.getIsCultivate(hallow);
    showPart(this.cultivateGrop, isAwake);
    for (const part of [this.activateBtn, this.remainNum]) showPart(part, !isAwake);
    this.remainNum.text = Language.getString('hallows_lit', have, need);
    this.activateBtn.raise(hallows, hallow);
    this.singUpBtn.raise(hallows, hallow);
    // Same hallow, other growth: singUpBtn gives one of its goods per request, this one sends the
    // request for all of them.
    this.autoUpBtn.raise(hallowsFed, hallow);
    // At level 0 the growth names no cost, as a hallow is woken by its lights and not by goods.
    this.costLine.cost = costOf(hallows, hallow, level);
    // It plays what has been gained since.
    if (!isSame) this.culPro.follow(hallows, hallow);
    // At the highest level nothing more can be fed, so both buttons and the cost make way for
    // maxLab.
    const isTop = level >= App.hallows.getMaxLevel(hallow);
    for (const part of [this.singUpBtn, this.autoUpBtn, this.costLine]) showPart(part, !isTop);
    showPart(this.maxLab, isTop);
  }
}

/**
 * A const below the class works because it is called from methods and listeners, which run after
 * the module has loaded. A static field that used it would fail.
 */
const subTypeOf = (tid: number) => UpgradeTemplate.getSubTypeByTid(tid);
