import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { hasBit } from '#core/hasBit';
import { neighbour } from '#core/neighbours';
import { onFreeRoad } from '#core/player/onFreeRoad';
import { LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { StageManager } from '#core/time/StageManager';
import { type DisplayObject, Events, type Image, type Label, Tween } from '#engine';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { FirstChargeBar } from '../main/FirstChargeBar.ts';
import { TopRightBar } from '../top/TopRightBar.ts';
import { TopToolsBar } from '../top/TopToolsBar.ts';
import { Hint, hintOf, lacksClient, privileges, targets, textKeyOf } from './hints.ts';
import { TopBulletinBar } from './TopBulletinBar.ts';

const SHOWN = 20_000;
/** Room for the arrow between bubble and button. */
const DISTANCE = 32;
const MARGIN = 6;
/** How far the arrow nods. */
const NOD = 8;
const NOD_TIME = 330;
const MINI_CLIENT = 45;
const VIP_TIPS = 'VipTips';
const FREE_GIFT_TASK = -14030;
/** Main tasks during which the way to the first recharge comes back. */
const RECHARGE_TASKS = [60, 127, 162];

/** Chapters that come with a screen of their own. */
const COLLECTION_CHAPTERS = [10, 23];
const VIDEO_CHAPTER = 5;
const CLIENT_CHAPTERS = [3, 33, 90, 123];

/** Where the bubble stands: beside a column, towards the map, it covers none of its other buttons. */
type Side = 'above' | 'below' | 'right' | 'left';
const ARROWS = { above: 'down', below: 'up', right: 'left', left: 'right' } as const;

const guide = neighbour('guide', { isPointing: false as boolean });

/** A bubble that points at a button of the bars for a while. There is one at a time. */
export class TipPopManager extends BaseUI {
  declare msgTxt: Label;
  declare arrowImg: Image;
  /** The hint on show, 0 without one. */
  currType = 0;
  currBtn: DisplayObject | undefined;
  private hasoPenSpecialView = false;
  private isAbove = false;
  private side: Side = 'below';
  private stopWaiting: (() => void) | undefined;

  static get instance(): TipPopManager {
    return instanceOf(TipPopManager);
  }

  constructor() {
    super('TipPopManager');
    this.touchEnabled = this.touchChildren = false;
  }

  override initEvent(): void {
    this.listen(GEvent.COMPLETE_TASK, this.__taskCompleteHandler);
    this.listen(GEvent.GET_NEW_TASK, this.__newTaskGotHandler);
    this.listen(GEvent.CHAPTER_CHANGE, this.__chapterChangeHandler);
  }

  /** The game itself ends. */
  end(): void {
    this.close();
    this.dispose();
  }

  /** Points at the button of a hint, with the text of the hint or of the task that led to it. */
  showPopByType(type = 0, text?: string, taskId = 0): void {
    if (type <= 0) return;
    this.close();
    const target = targets[type];
    const button = target?.when() ? target.button() : undefined;
    if (!button) return;
    if (type === Hint.FIRST_CHARGE) {
      offerFirstCharge();
      return;
    }
    this.currType = type;
    this.currBtn = button;
    this.isAbove = target?.above ?? false;
    this.msgTxt.text = text ?? Language.getString(textKeyOf(type, taskId));
    button.addEventListener(Events.TOUCH_TAP, this.close, this);
    App.layer.addToLayer(this, LayerManager.UI);
    App.enterFrame.registeEnterFrame(this.updatePosition, this);
    this.stopWaiting = later(this, SHOWN, () => this.close());
    this.placeArrow(this.sideOf(button));
    this.updatePosition();
  }

  /** It says something at the top of the map, where others pass. */
  get isTelling(): boolean {
    return this.parent !== null && this.visible && !this.isAbove;
  }

  private close(): void {
    this.currBtn?.removeEventListener(Events.TOUCH_TAP, this.close, this);
    this.currBtn = undefined;
    this.currType = 0;
    this.stopWaiting?.();
    App.enterFrame.unRegisteEnterFrame(this.updatePosition, this);
    Tween.removeTweens(this.arrowImg);
    this.removeFromParent();
  }

  private sideOf(button: DisplayObject): Side {
    if (this.isAbove) return 'above';
    if (TopRightBar.instance.contains(button)) return 'left';
    return TopToolsBar.instance.columnGroup?.contains(button) ? 'right' : 'below';
  }

  private placeArrow(side: Side): void {
    const { arrowImg } = this;
    this.side = side;
    const [place, from, by] = {
      above: ['y', this.height, NOD],
      below: ['y', -arrowImg.height, -NOD],
      right: ['x', -arrowImg.width, -NOD],
      left: ['x', this.width, NOD],
    }[side] as ['x' | 'y', number, number];
    Object.assign(arrowImg, {
      y: (this.height - arrowImg.height) / 2,
      [place]: from,
      source: `bar_json.arrow_${ARROWS[side]}_png`,
    });
    Tween.removeTweens(arrowImg);
    Tween.get(arrowImg, { loop: true })
      .to({ [place]: from + by }, NOD_TIME)
      .to({ [place]: from }, NOD_TIME);
  }

  /** Bars slide and fold, and their buttons move with them. The arrow meets the middle of the button. */
  private updatePosition(): void {
    const { currBtn: button, arrowImg } = this;
    if (!button || !this.parent) return;
    // One voice at a time: a lesson's hand comes first, and what is celebrated.
    this.visible = button.isVisible && !guide.isPointing && !App.announcements.isCentral;
    if (this.isTelling) TopBulletinBar.instance.giveWay();
    const side = this.sideOf(button);
    if (side !== this.side) this.placeArrow(side);
    const top = button.localToGlobal(button.width / 2, 0);
    if (side === 'right' || side === 'left') {
      const away = button.width / 2 + DISTANCE;
      this.x = side === 'right' ? top.x + away : top.x - away - this.width;
      this.y = top.y + (button.height - this.height) / 2;
      return;
    }
    const most = StageManager.stageWidth - this.width - MARGIN;
    this.x = Math.min(Math.max(top.x - this.width / 2, MARGIN), most);
    this.y = this.isAbove ? top.y - this.height - DISTANCE : top.y + button.height + DISTANCE;
    arrowImg.x = top.x - this.x - arrowImg.width / 2;
  }

  // Occasions

  private __taskCompleteHandler(task: number): void {
    if (task <= 0) return;
    if (StaticData.MINI_CLIENT_TID.includes(task) && lacksClient() && isopen(MINI_CLIENT)) {
      if (privileges.isOpenDownLoadMicro) openOnce(UIConst.MINI_CLIENT, SwitchHelps.openMiniClient);
      return;
    }
    this.showPopByType(hintOf(task), undefined, task);
  }

  private __newTaskGotHandler(task: number): void {
    if (task !== FREE_GIFT_TASK) {
      this.showPopByType(hintOf(task), undefined, task);
      return;
    }
    if (WxGameUtil.isHideInIOS() || this.hasoPenSpecialView) return;
    this.hasoPenSpecialView = openOnce(UIConst.PACKS, SwitchHelps.openFreeGift);
  }

  /** Some chapters come with an offer of the platform. */
  private __chapterChangeHandler(): void {
    // A log-in only tells where the player is.
    if (!App.playerVo._init) return;
    const chapter = standing.chapter();
    const { tavrelSDK: platform } = App;
    if (platform.isWanba()) {
      const isCollecting =
        !platform.isXinYue() && platform.isMandatoryPopup() && !hasBit(privileges.rewardState, 0);
      if (isCollecting && COLLECTION_CHAPTERS.includes(chapter)) {
        openOnce(UIConst.WANBACOLLECTION, SwitchHelps.openCollection);
      }
      if (platform.wanbaSDK.isTxVideo() && chapter === VIDEO_CHAPTER) {
        openOnce(UIConst.TXAWARD, SwitchHelps.openTxAward);
      }
    }
    if (CLIENT_CHAPTERS.includes(chapter) && TopToolsBar.instance.checkMiniClient()) {
      openOnce(UIConst.MINI_CLIENT, SwitchHelps.openMiniClient);
    }
  }
}

/** Opens a screen that exists and isn't open yet, once the road is free: a second call would close it. */
function openOnce(screen: ScreenId, open: () => void): boolean {
  if (!App.uiset.isRegistered(screen) || App.ui.hasUI(screen)) return false;
  onFreeRoad((over) => {
    if (!App.ui.hasUI(screen)) open();
    over();
  });
  return true;
}

/** The first recharge has a larger popup instead of the bubble. */
function offerFirstCharge(): void {
  const { tid, taskOver } = App.task.taskVo;
  if (taskOver && RECHARGE_TASKS.includes(tid) && !WxGameUtil.isHideInIOS()) {
    FirstChargeBar.instance.visible = true;
  }
  if (App.ui.hasPopup(VIP_TIPS)) onFreeRoad((over) => void App.ui.popupByName(null, VIP_TIPS).finally(over));
}
