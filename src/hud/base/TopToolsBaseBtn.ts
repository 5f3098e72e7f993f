import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { type Container, type DisplayObject, Events, type Group, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { MeanEffect } from '#widgets/base/MeanEffect';
import type { TimeLabel } from '#widgets/base/TimeLabel';

type Place = readonly [x: number, y: number];

/** How far the light reaches beyond the icon. */
const HALO = 1.4;

/** The button of a feature in the bars: an icon, a red dot, and room for a caption and a countdown. */
export class TopToolsBaseBtn extends BaseUI {
  declare contentGroup: Group;
  declare iconView: ImageIcon;
  declare nameTxt: Label;
  declare timeTxt: TimeLabel;
  declare redPointImg: DisplayObject;
  /** The second until which it counts; 0 without a countdown. */
  timeVal = 0;
  /** The light around the icon, while it runs. */
  protected btn_mc: MeanEffect | null = null;
  /** 2 has a wider icon. */
  protected _ty = 1;
  private _showRedPoint = false;

  constructor(readonly btnType: string) {
    super();
    // A button may be asked for its dot before anybody has seen it.
    this.touchChildren = false;
  }

  get showRedPoint(): boolean {
    return this._showRedPoint;
  }

  /** A group that holds this type of button hears of each write. */
  set showRedPoint(lit: boolean) {
    this._showRedPoint = lit;
    if (this.redPointImg) this.redPointImg.visible = lit;
    DispatcherManager.dispatch(GEvent.UPDATE_TOPBUTTON_GROUP_REDPOINT + this.btnType, lit);
  }

  get isBtnMc(): boolean {
    return this.btn_mc !== null;
  }

  set isBtnMc(runs: boolean) {
    if (runs === this.isBtnMc) return;
    GObj.disposeObject(this.btn_mc);
    this.btn_mc = runs ? this.createEffect(this.contentGroup) : null;
  }

  override initView(): void {
    if (this._ty === 2) this.skinState = 'wide';
    this.showIcon(this.btnType);
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__clickHandler, this);
  }

  override removeEvent(): void {
    this.removeEventListener(Events.TOUCH_TAP, this.__clickHandler, this);
  }

  /** The whole state of both labels. */
  override preData(
    nameVisible: boolean,
    timeVisible: boolean,
    [nameX, nameY]: Place,
    [timeX, timeY]: Place,
    nameCaption: string,
    endSecond = 0,
  ): void {
    const { nameTxt, timeTxt } = this;
    Object.assign(nameTxt, { visible: nameVisible, x: nameX, y: nameY, text: nameCaption });
    Object.assign(timeTxt, { visible: timeVisible, x: timeX, y: timeY, text: '' });
    this.timeVal = endSecond;
    timeTxt.halt();
    if (timeVisible && endSecond) timeTxt.countTo(endSecond);
  }

  /** Runs on each tap, before the bar opens what the button leads to. */
  __clickHandler(): void {}

  /** The icon of a key: the button's type, or a variant of it. */
  protected showIcon(key: string): void {
    this.iconView.icon = IconManager.getTopToolsBtnIcon(key);
    this.iconView.loadCompleteCall(this.__iconLoaderComplete, this);
    this.updateRedInfo();
  }

  /** Shows the dot as it was last written. */
  protected updateRedInfo(): void {
    this.redPointImg.visible = this._showRedPoint;
  }

  /** Icons differ in size, and the dot sits on the corner of each. */
  protected __iconLoaderComplete(): void {
    this.updateRedInfo();
  }

  protected createEffect(group: Container): MeanEffect {
    const effect = group.addChild(GObj.create(MeanEffect));
    effect.touchEnabled = effect.touchChildren = false;
    effect.horizontalCenter = effect.verticalCenter = 0;
    effect.setComputeHandler(() => {
      effect.scaleX = effect.scaleY = (group.width * HALO) / effect.width;
    });
    effect.start(EffectData.SURROUND_MC);
    return effect;
  }
}
