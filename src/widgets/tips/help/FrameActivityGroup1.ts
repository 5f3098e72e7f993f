import { SwitchHelps } from '#core/gates/SwitchHelps';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, Events, type Image, type Label } from '#engine';
import { TabFrame } from '../../base/TabFrame.ts';

/** The slot of the title picture. */
const TITLE = { x: 204, width: 84 };

const purse = neighbour('playerVo', { point: 0, gold: 0, fjade: 0 });

/** A frame of events under a bar with the player's money. The bar and the foot can be taken away. */
export class FrameActivityGroup1 extends TabFrame {
  declare titleDisplay: Image;
  declare topbarBg: DisplayObject;
  declare pointBgImg: DisplayObject;
  declare goldBgImg: DisplayObject;
  declare jadeBgImg: DisplayObject;
  declare pointTxt: Label;
  declare goldTxt: Label;
  declare jadeTxt: Label;
  declare rechargeBtn: Button;
  declare rechargeBtn1: Button;
  declare footImg: DisplayObject;
  /** Which of the frames with a bar it is. */
  readonly _frameType: string = UIConst.FRAME_EFFECT;

  override init(): void {
    super.init();
    if (StaticData.HIDE_GOLD) this.rechargeBtn.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    for (const button of [this.rechargeBtn, this.rechargeBtn1])
      button.addEventListener(Events.TOUCH_TAP, SwitchHelps.openRecharge, SwitchHelps);
    this.titleDisplay.addEventListener(Events.COMPLETE, this.__resCompleteHandler, this);
    this.listen(GEvent.POINT_CHANGE, this.updateMoney);
  }

  override initData(): void {
    super.initData();
    this.updateMoney();
  }

  /** Other frames with a bar shine; this one rests. */
  addEffect(): void {}

  $topBarVisible(visible: boolean): void {
    const { topbarBg, pointBgImg, goldBgImg, jadeBgImg, pointTxt, goldTxt, jadeTxt, rechargeBtn1 } = this;
    for (const part of [topbarBg, pointBgImg, goldBgImg, jadeBgImg, pointTxt, goldTxt, jadeTxt, rechargeBtn1])
      part.visible = visible;
    this.rechargeBtn.visible = visible && !StaticData.HIDE_GOLD;
  }

  $footBarVisible(visible: boolean): void {
    this.footImg.visible = visible;
  }

  /** The title's picture is there: it stands in the middle of its slot. */
  __resCompleteHandler(): void {
    this.titleDisplay.x = TITLE.x + (TITLE.width - this.titleDisplay.width) / 2;
  }

  private updateMoney(): void {
    this.pointTxt.text = NumberUtil.getGoldString(purse.point);
    this.goldTxt.text = NumberUtil.getGoldString(purse.gold);
    this.jadeTxt.text = NumberUtil.getGoldString(purse.fjade);
  }
}
