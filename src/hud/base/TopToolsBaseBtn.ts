import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { type Container, type DisplayObject, Events, type Group, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { MeanEffect } from '#widgets/base/MeanEffect';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import type { FamilyName } from '#widgets/look/index';
import { familyOf, type PlaqueForm, plaqueIcon } from './families.ts';
import { timeLeft } from './timeLeft.ts';

/** The light along the edge, and how far it reaches beyond it. */
const LIGHT = 'plaque_light';
/** It runs along the edge once, and leaves the eye to the fight for so long. */
export const LIGHT_REST = 4000;
const LIGHT_REACH = 8;

/**
 * The plaque of a feature in the bars: enamel in the colour of its family with a sign, a red dot, and room for a caption
 * and a countdown.
 */
export class TopToolsBaseBtn extends BaseUI {
  declare contentGroup: Group;
  declare groundView: ImageIcon;
  declare iconView: ImageIcon;
  declare nameTxt: Label;
  declare timeTxt: TimeLabel;
  declare redPointImg: DisplayObject;
  /** The second until which it counts; 0 without a countdown. */
  timeVal = 0;
  /** The light along the edge, while it runs. */
  protected btn_mc: MeanEffect | null = null;
  private _showRedPoint = false;

  constructor(readonly btnType: string) {
    super();
    // A button may be asked for its dot before anybody has seen it.
    this.touchChildren = false;
  }

  get family(): FamilyName {
    return familyOf(this.btnType) ?? 'realm';
  }

  get showRedPoint(): boolean {
    return this._showRedPoint;
  }

  /** A group that holds this type of button hears of each change. */
  set showRedPoint(lit: boolean) {
    if (lit === this._showRedPoint) return;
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
    this.showIcon(this.btnType);
    this.preData(false, false, '');
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__clickHandler, this);
  }

  override removeEvent(): void {
    this.removeEventListener(Events.TOUCH_TAP, this.__clickHandler, this);
  }

  /** The whole state of both labels. Where they stand is up to the look. */
  override preData(nameVisible: boolean, timeVisible: boolean, nameCaption: string, endSecond = 0): void {
    const { nameTxt, timeTxt } = this;
    nameTxt.text = nameCaption;
    showPart(nameTxt, nameVisible && nameCaption !== '');
    this.timeVal = endSecond;
    timeTxt.halt();
    timeTxt.text = '';
    const counts = timeVisible && endSecond > 0;
    showPart(timeTxt, counts);
    if (counts) timeTxt.countTo(endSecond, { format: timeLeft, onEnd: () => this.endTime() });
    this.showPlaque(counts ? 'timed' : 'entry');
  }

  /** Runs on each tap, before the bar opens what the button leads to. */
  __clickHandler(): void {}

  protected showPlaque(form: PlaqueForm): void {
    this.skinState = form;
    this.groundView.icon = plaqueIcon(this.family, form);
  }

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

  protected __iconLoaderComplete(): void {
    this.updateRedInfo();
  }

  protected createEffect(group: Container): MeanEffect {
    const effect = group.addChild(GObj.create(MeanEffect));
    effect.touchEnabled = effect.touchChildren = false;
    effect.horizontalCenter = effect.verticalCenter = 0;
    effect.setComputeHandler(() => {
      effect.scaleX = (group.width + 2 * LIGHT_REACH) / effect.width;
      effect.scaleY = (group.height + 2 * LIGHT_REACH) / effect.height;
    });
    effect.rest = LIGHT_REST;
    effect.start(LIGHT);
    return effect;
  }

  /** The time it counted down to has come. */
  protected endTime(): void {
    this.preData(this.nameTxt.visible, false, this.nameTxt.text);
  }
}
