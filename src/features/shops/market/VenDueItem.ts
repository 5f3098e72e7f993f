/*
 * Draws a market row that SaleRow fills and opens the bid dialog with that row's sale when its
 * button is tapped. Each new sale is compared with the player's uid to settle what the row says
 * and offers.
 */
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { SaleRow } from './SaleRow.ts';

/** Goods that somebody sells. */
export class VenDueItem extends SaleRow {
  declare bidBtn: Button;
  /** Says in its place that the goods are the player's own, or that nobody has bid more. */
  declare stateLab: Label;

  override initEvent(): void {
    super.initEvent();
    this.bidBtn.addEventListener(Events.TOUCH_TAP, () => {
      void App.ui.popupByName(UIConst.AUCTION, 'VenDueBidPopUi', this.data);
    });
  }

  override dataChanged(): void {
    super.dataChanged();
    const { data: sale, initFinish } = this;
    if (!initFinish || !sale) return;
    // Uids come as numbers or as text, so both sides become text first: 7 and '7' are the same
    // player.
    const isPlayer = (uid?: number | string) => String(uid) === String(App.playerVo.uid);
    const isOwn = isPlayer(sale.selleruid);
    const leads = isPlayer(sale.curruser);
    this.stateLab.text = isOwn || leads ? Language.getString(isOwn ? 'trade_own' : 'trade_leading') : '';
    // Only the seller loses the button. Whoever leads keeps it, since he may still buy at the
    // fixed price.
    showPart(this.bidBtn, !isOwn);
  }
}
