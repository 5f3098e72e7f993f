import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { GiftFrame } from '#widgets/gifts/GiftFrame';
import { gifts } from './gifts.ts';

/** A gift for sharing, or for waiting: when the seconds are over it is claimed in any case. */
export class WxFirstSharePopUi extends GiftFrame {
  declare closeBtn: Button;
  override readonly gift = gifts.WxFirstSharePopUi;
  private times = 10;
  private isShared = false;

  override initEvent(): void {
    super.initEvent();
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
  }

  override initData(): void {
    super.initData();
    this.showTimes();
  }

  protected override __getHandler(): void {
    App.tavrelSDK.shareMessage(() => {
      this.isShared = true;
      this.showTimes();
      this.claimOnce();
    });
  }

  private __heartbeatHandler(): void {
    if (this.isShared) return;
    if (this.times > 0) {
      this.times--;
      this.showTimes();
    } else {
      this.claimOnce();
      GObj.disposeObject(this);
    }
  }

  /** Nothing closes the popup by itself once it no longer counts. */
  private showTimes(): void {
    if (this.disposed) return;
    const text = Language.getString('xinyue1');
    this.getBtn.label = this.isShared ? text : `${text} (${this.times})`;
    showPart(this.closeBtn, this.isShared);
  }
}
