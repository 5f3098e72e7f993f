/*
 * Base for the pages of the pass, showing either a button that leads to it or a label for its
 * owner. Both depend on the record of the pass and not on the one that is drawn, so they also
 * follow the update events.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { isOwner, passOnSale } from './activities.ts';

/** A page with the way to the pass, until the player has it. */
export abstract class PassPage extends ActivityPage {
  declare gotoBtn: Button;
  declare ownedLab: DisplayObject;

  override initEvent(): void {
    super.initEvent();
    this.gotoBtn.addEventListener(Events.TOUCH_TAP, openPass);
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.showWay);
  }

  protected override draw(_record: FunnyVo): void {
    this.showWay();
  }

  private showWay(): void {
    // Both parts are hidden when the pass can't be bought and isn't owned, for instance once its
    // activity is over.
    showPart(this.gotoBtn, !!passOnSale());
    showPart(this.ownedLab, isOwner());
  }
}

export function openPass(): void {
  if (passOnSale()) void App.ui.popupByName(null, 'PrivilegeBuyPopui');
  else msgTip(Language.getString('s4'));
}
