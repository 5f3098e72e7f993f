/*
 * Draws one offer as an icon with its name; a tap opens the popup that sells it.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { words } from '#activities/words';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { usable } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { DirectBuyPopUi } from './DirectBuyPopUi.ts';

/** The way to one of the offers. */
export class DirectBtn extends BaseItemRenderer<FunnyVo | undefined> {
  declare iconBtn: Button;
  declare funnyIcon: ImageIcon;
  declare nameLab: Label;

  override initEvent(): void {
    this.iconBtn.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  override dataChanged(): void {
    const { data: offer, initFinish } = this;
    // Data may arrive before the parts of the skin are there, and drawing needs both.
    if (!initFinish || !offer) return;
    const { backicon, type, describe } = offer;
    // Without a usable icon of its own, an offer gets the one for its type number.
    this.funnyIcon.source = IconManager.getFunnyIconByType(usable(backicon) ? backicon : String(type));
    this.nameLab.text = words(describe);
  }

  private __tapHandler(): void {
    App.ui.popup(null, DirectBuyPopUi, null, this.data);
    // `DirectBtnPopUi` disposes itself on this event, so the panel goes once an offer is chosen.
    DispatcherManager.dispatch(GEvent.CLOSE_DIRECT);
  }
}
