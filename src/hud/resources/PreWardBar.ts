/*
 * Keeps one button that opens the preview of rewards, with a red point and a light on it. The bar
 * starts hidden; show and hide record the wish in isShow and pass it on to showPart. The light is
 * made with the view and goes for good at the first tap.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { showPart } from '#widgets/dialogs/showPart';
import { dressPlaque } from '../base/doors.ts';
import { LIGHT_REST } from '../base/TopToolsBaseBtn.ts';

const INTERVAL = 120;

/** The way to the rewards of features to come. It stands in the column at the left, once there are any. */
export class PreWardBar extends BaseUI {
  declare prewardBtn: Button;
  /** The bar is wanted on the screen. */
  isShow = false;
  /** Draws the eye to the button, until it was tapped once. */
  private btn_mc: MeanEffect | null = null;

  static get instance(): PreWardBar {
    return instanceOf(PreWardBar);
  }

  constructor() {
    super('PreWardBar');
    // Without this the bar could be seen before anybody has called show.
    showPart(this, false);
  }

  show(): void {
    this.isShow = true;
    showPart(this, true);
  }

  hide(): void {
    this.isShow = false;
    showPart(this, false);
  }

  override initView(): void {
    dressPlaque(this.prewardBtn, { family: 'realm', icon: 'preward', label: 'bar_preview' });
    this.btn_mc = this.addChild(App.uiEffFactory.getUIEffect('plaque_light', INTERVAL));
    // The light starts a little up and left of the button, at half its size.
    Object.assign(this.btn_mc, { rest: LIGHT_REST, x: -6, y: -6, scaleX: 0.5, scaleY: 0.5 });
  }

  override initEvent(): void {
    this.prewardBtn.addEventListener(Events.TOUCH_TAP, this.__clickHandler, this);
    dots(this, {
      on: this.prewardBtn,
      // The rule takes nothing from the events; they are just the moments at which the answer may
      // have changed.
      rule: () => RedPointUtils.checkRewardRedPoint(),
      events: [
        GEvent.FUN_OPEN_GET,
        GEvent.CHAPTER_CHANGE,
        GEvent.FUNNY_TEMP_UPDATE,
        GEvent.REWARD_GET_UPDATE,
        KsEvent.UPDATE_SECOND10,
      ],
    });
  }

  private __clickHandler(): void {
    // From the second tap on the field is null already, and the tap does no more than open the
    // screen.
    GObj.disposeObject(this.btn_mc);
    this.btn_mc = null;
    App.ui.open(UIConst.PREREWARD);
  }
}
