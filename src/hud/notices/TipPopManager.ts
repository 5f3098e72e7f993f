import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { hasBit } from '#core/hasBit';
import { LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { type DisplayObject, Events, type Image, type Label } from '#engine';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { FirstChargeBar } from '../main/FirstChargeBar.ts';
import { TopToolsBar } from '../top/TopToolsBar.ts';
import { Hint, hintOf, lacksClient, privileges, targets, textKeyOf } from './hints.ts';

const SHOWN = 20_000;
const DISTANCE = 10;
/** How far the arrow nods. */
const NOD = 10;
const MINI_CLIENT = 45;
const VIP_TIPS = 'VipTips';
const FREE_GIFT_TASK = -14030;
/** Main tasks during which the way to the first recharge comes back. */
const RECHARGE_TASKS = [60, 127, 162];

/** Chapters that come with a screen of their own. */
const COLLECTION_CHAPTERS = [10, 23];
const VIDEO_CHAPTER = 5;
const CLIENT_CHAPTERS = [3, 33, 90, 123];

/** A bubble that points at a button of the bars for a while. There is one at a time. */
export class TipPopManager extends BaseUI {
  declare msgTxt: Label;
  declare arrowImg: Image;
  /** The hint on show, 0 without one. */
  currType: number = 0;
  currBtn: DisplayObject | undefined;
  private hasoPenSpecialView = false;
  private nodding = -1;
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
    this.msgTxt.text = text ?? Language.getString(textKeyOf(type, taskId));
    button.addEventListener(Events.TOUCH_TAP, this.close, this);
    App.layer.addToLayer(this, LayerManager.UI);
    App.enterFrame.registeEnterFrame(this.updatePosition, this);
    this.stopWaiting = later(this, SHOWN, () => this.close());
    this.arrowImg.source = target?.place.below ? 'bar_json.arrow_up_png' : 'bar_json.arrow_down_png';
    this.updatePosition();
  }
}
