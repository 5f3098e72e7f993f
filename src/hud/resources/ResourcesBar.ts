/*
 * Shows the player's name, level, power, experience and purse at the top of the map, and opens the
 * screens that belong to them. The view is built first, then initEvent ties events to the update
 * methods, and initData runs the same methods once for the values that exist already. The middle
 * shows either the power or the level of the hijacking, and _curDisplayView remembers which. Gains
 * in power go on to FightAddView, which announces them.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { isFrameOpen } from '#core/gates/frameCheck';
import { tierText } from '#core/gates/hijackingLevel';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { askRank } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankListVO } from '#core/ranks/records';
import { instanceOf } from '#core/services';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { MasterType } from '#core/tables/MasterType';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { StringUtil } from '#core/text/StringUtil';
import { StageManager } from '#core/time/StageManager';
import {
  type Button,
  Events,
  type Group,
  type Label,
  now,
  type ProgressBar,
  type Rectangle,
  type ToggleButton,
} from '#engine';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { dots } from '#widgets/base/dots';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { onRise } from '#widgets/base/onRise';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import type { NumberView } from '#widgets/effects/NumberView';
import { rollNumber } from '#widgets/effects/rollNumber';
import { quality } from '#widgets/look/index';
import type { PlayerHead } from '#widgets/personal/settings/PlayerHead';
import { BarView } from '../base/BarView.ts';
import { GoodsFlight } from '../claims/GoodsFlight.ts';
import { experiencePercent } from './experience.ts';
import { FightAddView } from './FightAddView.ts';
import { PosterBtn } from './PosterBtn.ts';

const HIJACKING = 1125;
/**
 * From this grade on the level stands alone, without the text of public028 around it.
 */
const LEVEL_WITHOUT_WORD = 999;
const DIGIT_GAP = -5;
/** Between the word and the digits. */
const POWER_GAP = 8;
const NAME_ROOM = 130;
const LEVEL_ROOM = 128;
const FLAME_ALPHA = 0.45;
const FLAME_Y = -16;
const FLAME_SCALE = 0.42;
/**
 * Measured from the lower edge of the stage: at a height of 1280 the button gets y 660.
 */
const POSTER_ABOVE_BOTTOM = 620;
/** The purse lies under the corner in which screens are closed: a second tap there, so soon, is not meant for it. */
const SECOND_TAP = 1000;

/**
 * A level of 0 means there is nothing to swap to, so the button for it stays away.
 */
const hijacking = neighbour('hijacking', { serverLv: 0 });
const topBar = neighbour('topToolsBar', { displayState: true as boolean });

/** The player at the top of the map: head, name, power and level, and what the purse holds. */
export class ResourcesBar extends BarView {
  declare headItem: PlayerHead;
  declare nameLab: Label;
  declare levelTxt: Label;
  declare rankLab: Label;
  declare expPro: ProgressBar;
  declare pointTxt: Label;
  declare fjadeTxt: Label;
  declare rechargeBtn: Button;
  declare rechargeBtn1: Button;
  declare vipBtn: Button & { mcDisplay: Group; vipLevelView: NumberView };
  declare swithBtn: ToggleButton;
  /** Colours the panel as the theme does that the player has chosen. */
  declare themeImg: Rectangle;
  // The fighting power, and what may stand in its place
  declare powerGroup: Group;
  declare fightImg: Label;
  declare fightingView: NumberView;
  /**
   * Made in initView and not part of the skin, hence without declare.
   */
  flameEff!: MeanEffect;
  declare hjGroup: Group;
  declare hjCapLab: Label;
  declare changeDisplayBtn: Button;

  /**
   * Stays undefined where the platform has no games to recommend, so each use has to check for it.
   */
  posterBtn: PosterBtn | undefined;
  /**
   * Either powerGroup or hjGroup. It changes in display, together with what is visible.
   */
  private _curDisplayView!: Group;
  private fightAddView!: FightAddView;
  /** When a screen has closed last. */
  private closedAt = Number.NEGATIVE_INFINITY;

  static get instance(): ResourcesBar {
    return instanceOf(ResourcesBar);
  }

  constructor() {
    super('ResourcesBar');
    Object.assign(this, { top: 0, horizontalCenter: 0 });
  }

  // Hooks

  override initView(): void {
    this.fightAddView = new FightAddView();
    this._curDisplayView = this.powerGroup;
    // The digits follow the word at its measured width, which differs by language: a word of 70
    // puts them at 78.
    this.fightingView.x = this.fightImg.textWidth + POWER_GAP;
    this.flameEff = App.uiEffFactory.getUIEffect(EffectData.FIGHT_FLAME);
    this.flameEff.alpha = FLAME_ALPHA;
    // The flame can call for its place by itself, apart from updatePower.
    this.flameEff.setComputeHandler(this.spreadFlame, this);
    // Index 0 puts the flame behind the word and the digits.
    this.powerGroup.addChildAt(this.flameEff, 0);
    const shine = App.uiEffFactory.getUIEffect(EffectData.VIP_RESOURCE_BAR);
    this.vipBtn.mcDisplay.addChildAt(Object.assign(shine, { x: -14, y: -8, scaleX: 0.4, scaleY: 0.3 }), 0);
    this.initPosterBtn();
    this.swithBtn.selected = topBar.displayState;
  }

  override initEvent(): void {
    this.headItem.addEventListener(Events.TOUCH_TAP, () => App.ui.open(UIConst.SETNAME));
    this.vipBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open(UIConst.VIP));
    this.changeDisplayBtn.addEventListener(Events.TOUCH_TAP, this.__changeDisplayBtnHandler, this);
    for (const button of [this.rechargeBtn, this.rechargeBtn1]) {
      button.addEventListener(Events.TOUCH_TAP, () => {
        // With a screen closed at 5000, taps up to and including 6000 are dropped, and one at 6001
        // opens the recharge. Before any screen has closed the difference is infinite, so the
        // first tap counts.
        if (now() - this.closedAt > SECOND_TAP) SwitchHelps.openRecharge();
      });
    }
    this.listen(GEvent.CLOSE_FRAME_DESTORY, () => {
      this.closedAt = now();
    });
    this.listen(GEvent.POINT_CHANGE, this.updateView);
    this.listen([GEvent.NICK_NAME_CHANGE, GEvent.REVOLVELIFE_UPDATE], this.updateName);
    // Both the text of the level and the share of experience depend on the grade, so one event
    // renews the two.
    this.listen(GEvent.LEVEL_CHANGE, () => {
      this.updateName();
      this.__gpChangeHandler();
    });
    this.listen(GEvent.GP_CHANGE, this.__gpChangeHandler);
    this.listen(GEvent.VIP_INFO_UPDATE, this.updateVipLevel);
    this.listen(GEvent.CHAPTER_CHANGE, this.__chapterChangeHandler);
    this.listen(GEvent.SWITCH_CHANGE, this.initHijackingBtn);
    this.listen(GEvent.THEME_UPDATE, this.__themeUpdateHandler);
    this.listen(KsEvent.RESIZE, this.__resizeHandler);
    dots(this, {
      on: this.vipBtn,
      rule: hasVipReward,
      events: [GEvent.VIP_INFO_UPDATE, GEvent.VIPAWARD_GET_UPDATE],
    });
    this.listen(GEvent.TOTAL_FIGHT_CHANGE, this.updatePower);
    // The digits follow each change by the listener above; this one is for the gain alone. From
    // 1200 to 1500 it passes on 300.
    onRise(this, GEvent.TOTAL_FIGHT_CHANGE, standing.power, (power, before) =>
      this.fightAddView.add(power - before),
    );
  }

  /**
   * Events tell of changes to come, so what holds already is filled in here once.
   */
  override initData(): void {
    this.updateView();
    this.updateName();
    this.updatePower();
    this.updateVipLevel();
    this.__gpChangeHandler();
    this.__chapterChangeHandler();
    this.__themeUpdateHandler();
    this.initHijackingBtn();
    const showPlace = (rank?: RankListVO) => {
      // No record, or a place of 0, leaves the label empty.
      this.rankLab.text = rank?.order ? Language.getString('bar_rank', rank.order) : '';
    };
    askRank(this, RankType.cap, showPlace, { once: true });
    onRise(this, GEvent.CHAPTER_CHANGE, standing.chapter, () => RankMsgProxy.getRankList(RankType.cap));
  }

  // The player

  updateName(): void {
    const { name, grade } = App.playerVo;
    const rebirth = standing.rebirth();
    // While the templates are missing this is undefined, and the title falls back to an empty
    // name.
    const temp = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.REBIRTH_GRADE, 1, rebirth);
    // Without a rebirth a fixed text stands in for the name of the grade.
    const title = rebirth > 0 ? `${temp?.name ?? ''} ` : `${Language.getString('public075')}       `;
    const level = StringUtil.transfromLv(grade);
    this.levelTxt.text =
      title + (grade >= LEVEL_WITHOUT_WORD ? level : Language.getString('public028', level));
    // Has to come after the text is set, since the size depends on how long it is.
    shrinkToFit(this.levelTxt, LEVEL_ROOM);
    this.nameLab.text = name;
    shrinkToFit(this.nameLab, NAME_ROOM);
  }

  __gpChangeHandler(): void {
    this.expPro.value = experiencePercent(App.playerVo.grade, App.playerVo.gp);
  }

  private updateVipLevel(): void {
    this.vipBtn.vipLevelView.setNumber(standing.vip(), BitmapNumberType.VIP_TYPE, DIGIT_GAP);
  }

  private __themeUpdateHandler(): void {
    const { curTheme } = App.playerVo;
    const theme = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.THEME, curTheme, 1);
    this.themeImg.visible = !!theme;
    // A theme without a quality takes the colour of quality 1. If there is no theme the panel is
    // hidden and keeps its last colour.
    if (theme) this.themeImg.color = this.themeImg.lineColor = quality[theme.qua ?? 1];
  }

  // The purse

  updateView(): void {
    // What is claimed on a screen arrives here before it counts.
    const delay = App.ui.existUI ? GoodsFlight.LASTS : 0;
    // Both numbers roll after the same delay, which is 0 when no screen is open.
    rollNumber(this.pointTxt, App.playerVo.point, NumberUtil.getGoldString, delay);
    rollNumber(this.fjadeTxt, App.playerVo.fjade, NumberUtil.getGoldString, delay);
  }

  /** What can be bought depends on the platform, and what there is to see on the features. */
  __chapterChangeHandler(): void {
    // The recharge buttons hang on the VIP screen as well: it must be registered and open to the
    // player.
    const isSold = App.uiset.isRegistered(UIConst.VIP) && isFrameOpen(UIConst.VIP) && !StaticData.BANSHU;
    const isHidden = WxGameUtil.isHideInIOS() || StaticData.HIDE_GOLD;
    // HIDE_GOLD doesn't count here: with that flag alone the VIP button stays while both recharge
    // buttons go.
    this.vipBtn.visible = isSold && !WxGameUtil.isHideInIOS();
    for (const button of [this.rechargeBtn, this.rechargeBtn1]) button.visible = isSold && !isHidden;
  }

  // The power

  private updatePower(): void {
    const power = NumberUtil.grouped(standing.power());
    this.fightingView.setNumber(power, BitmapNumberType.FIGHTING_1_TYPE, DIGIT_GAP);
    // The digits have a new width now, and the flame must be stretched to it.
    this.spreadFlame();
  }

  /** The flame burns behind all of the digits. */
  private spreadFlame(): void {
    const { flameEff: flame, fightingView: digits } = this;
    flame.x = digits.x;
    flame.y = FLAME_Y;
    // Digits 150 wide at a scale of 0.8 cover 120, so a flame of 240 is scaled to 0.5. A flame
    // that has no width yet is divided by 1, which avoids an infinite scale.
    flame.scaleX = (digits.width * digits.scaleX) / (flame.width || 1);
    flame.scaleY = FLAME_SCALE;
  }

  /** Shows the way to swap the power for that of the hijacking, while there is one. */
  initHijackingBtn(): void {
    // The switches may change before the view is finished; such a call does nothing.
    if (!this.initFinish) return;
    this.changeDisplayBtn.visible = isopen(HIJACKING) && hijacking.serverLv > 0;
    // Once the button is gone the player couldn't swap back, so the power returns by itself.
    if (!this.changeDisplayBtn.visible) this.display(this.powerGroup);
    this.updateHjCapView();
  }

  __changeDisplayBtnHandler(): void {
    // The switch is asked again, because it may have closed since the button was shown.
    if (!isopen(HIJACKING)) return;
    this.display(this._curDisplayView === this.powerGroup ? this.hjGroup : this.powerGroup);
    this.updateHjCapView();
  }

  private display(view: Group): void {
    this._curDisplayView = view;
    // One of the two is visible and the other hidden, whichever was there before.
    for (const group of [this.powerGroup, this.hjGroup]) group.visible = group === view;
  }

  private updateHjCapView(): void {
    this.hjCapLab.text = tierText(hijacking.serverLv);
  }

  // Other games

  private __resizeHandler(): void {
    if (this.posterBtn) this.posterBtn.y = StageManager.stageHeight - POSTER_ABOVE_BOTTOM;
  }

  /** Only platforms that recommend some have the button. */
  private initPosterBtn(): void {
    if (!App.channeldemand.infoList.length) return;
    this.posterBtn = GObj.create(PosterBtn);
    // Needs posterBtn to be set already, or it would skip the first placing.
    this.__resizeHandler();
    this.posterBtn.right = 0;
    this.addChild(this.posterBtn);
  }
}

/** The reward of a VIP grade waits until the player takes it. */
function hasVipReward(): boolean {
  // Asks for every grade up to the player's own: at VIP 3 for 1, 2 and 3. At VIP 0 the list is
  // empty and the answer is false. One grade for which isVipReward says no is enough for the
  // point.
  return Array.from({ length: standing.vip() }, (_, index) => index + 1).some(
    (grade) => !App.vip.isVipReward(grade),
  );
}
