/*
 * Shows the newDiamond gift in the common gift frame and adds two buttons that both call
 * buyBlueDiamond.
 */
import { App } from '#core/App';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { type Button, Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { GiftFrame } from '#widgets/gifts/GiftFrame';
import { newDiamond } from './gifts.ts';

/** The gift of a new blue diamond, and where to get one. */
export class NewPlayerGiftView extends GiftFrame {
  declare buyBlueYearBtn: Button;
  declare buyBlueNormalBtn: Button;
  override readonly gift = newDiamond;
  readonly isShort = true;

  override initEvent(): void {
    super.initEvent();
    for (const button of [this.buyBlueYearBtn, this.buyBlueNormalBtn]) {
      // Without an address for blue diamonds neither button is shown, though buying itself goes
      // through the SDK.
      showPart(button, !!OpenUrlConst.BLUE_DIAMOND_URL);
      button.addEventListener(Events.TOUCH_TAP, () => App.tavrelSDK.qqhallSDK.buyBlueDiamond());
    }
  }
}
