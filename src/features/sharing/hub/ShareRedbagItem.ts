/*
 * Draws one red bag with the friend's server, name and payment, and the rebate for it. A tap on
 * the row asks first, and only the confirmed alert sends the request to take the bag.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import type { ShareRedbag } from './records.ts';
import { ShareMsgProxy } from './ShareMsgProxy.ts';

/** What a friend has paid, and the player's part of it. A tap anywhere takes that. */
export class ShareRedbagItem extends BaseItemRenderer<ShareRedbag | undefined> {
  declare serverLab: Label;
  declare nameLab: Label;
  declare moneyLab: Label;
  declare pointLab: Label;
  declare vipLab: Label;
  declare openBtn: Button;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    showDot(this.openBtn, true);
  }

  protected override draw({ s, n, m = 0 }: ShareRedbag): void {
    // Rebates are found by the exact amount. Without one both labels are emptied, so that no text
    // from an earlier bag stays in the row.
    const rebate = App.share.getRebateByMoney(m);
    this.serverLab.text = s;
    this.nameLab.text = n;
    this.moneyLab.text = Language.getString('share15', m);
    this.pointLab.text = rebate ? `+${rebate.p}` : '';
    this.vipLab.text = rebate ? Language.getString('share16', rebate.e) : '';
  }

  private __tapHandler(): void {
    const { id = 0 } = this.data ?? {};
    // The id is fixed at the tap, so confirming takes the bag that was tapped even if the row has
    // been given other data since.
    const take = () => ShareMsgProxy.receiveShareRedbag(2, id);
    Alert.show2({
      text: Language.getString('share18'),
      // A row without data has id 0, and confirming then sends nothing.
      confirmCall: () => id > 0 && sendOnce(this, take, GEvent.SHARE_REDBAG_UPDATE),
    });
  }
}
