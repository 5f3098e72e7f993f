/*
 * Lists the gifts for the sect in a popup, shows the player's merit and leads on to the stall. The
 * rows do the giving themselves; this popup only redraws the merit when the sect's info changes.
 * Closing it also moves the guide on.
 */
import { App } from '#core/App';
import { isReduced } from '#core/gates/isReduced';
import { msgTip, toChars } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { PopUI } from '#widgets/base/PopUI';
import { GIFTS } from '../state/rules.ts';
import { MERIT_STALL } from '../state/stall.ts';
import './parts.ts';

/** What members can give their sect, and what it has brought them. */
export class MartialArtDonationFrame extends PopUI {
  declare numLab: Label;
  declare giftList: List;
  declare exchangeBtn: Button;

  override initEvent(): void {
    this.exchangeBtn.addEventListener(Events.TOUCH_TAP, this.__exchangeHandler, this);
    this.listen(GEvent.MARTIALT_INFO, this.updateMerit);
  }

  override initData(): void {
    // Rows get numbers from 1 on, not the gifts; each looks up its gift at the number minus one.
    this.giftList.dataProvider = new ArrayCollection(GIFTS.map((_, index) => index + 1));
    this.updateMerit();
  }

  override dispose(): void {
    // A second call must not run the guide step again.
    if (this.disposed) return;
    super.dispose();
    GuideManager.instance.execute(GuideConst.TYPE_MARTIALART, GuideConst.STEP_4);
  }

  private updateMerit(): void {
    this.numLab.text = toChars(App.martialArt.info.fm || 0);
  }

  private __exchangeHandler(): void {
    // Checked before closing, so that the popup stays open when the stall can't be visited.
    if (isReduced() || App.funny.hideAll()) {
      msgTip(Language.getString('teamcopy11'));
      return;
    }
    this.dispose();
    App.ui.openMain(MERIT_STALL);
  }
}
