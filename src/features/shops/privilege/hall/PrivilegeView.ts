/*
 * Shows the supreme cards on a page inherited from CardPage and, for a silver card not yet held,
 * chooses between a free trial, a voucher and money. The choice is worked out afresh in
 * showButtons, from App.supreme, the current card and the shop, after the base class has set up
 * its own buttons. Goods and privilege updates run it again, so nothing is remembered between two
 * calls.
 */
import { App } from '#core/App';
import { costText } from '#core/goods/costText';
import { sendOnce } from '#core/net/sendOnce';
import { priceOf, ShopType } from '#core/shop/rules';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { showDot } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { CARDS, CardAction, type SupremeCard } from '../cards.ts';
import { SupremeMsgProxy } from '../SupremeMsgProxy.ts';
import { CardPage } from './CardPage.ts';

const VOUCHER = StaticData.TIPS_GOODS_340201502;

/** The silver, the gold and the point card. The silver one can be tried out. */
export class PrivilegeView extends CardPage {
  declare expBtn: Button;
  declare goBtn: Button;
  declare timeLabel: TimeLabel;
  protected override readonly rows = CARDS;

  override initEvent(): void {
    super.initEvent();
    this.expBtn.addEventListener(Events.TOUCH_TAP, this.__tryHandler, this);
    this.goBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    // A voucher gained or spent while the page is open changes goBtn, so goods updates count here
    // too.
    this.listen([GEvent.GOODS_UPDATE, GEvent.PRIVILEGE_INFO_UPDATE], this.showButtons);
  }

  override initData(): void {
    super.initData();
    App.guide.execute(GuideConst.TYPE_PRIVILEGE, GuideConst.STEP_1, this.expBtn);
  }

  protected override isRed(card: SupremeCard): boolean {
    return card.isWaiting() || (card === CARDS[0] && App.supreme.canTry);
  }

  protected override showButtons(): void {
    super.showButtons();
    const { supreme } = App;
    // False for the other cards and for a silver one already held, which hides the trial, its
    // countdown and goBtn together.
    const isSilver = this.currIndex === 0 && !this.card.isHeld();
    const canTry = isSilver && supreme.canTry;
    const isTrying = isSilver && supreme.checkExpSilver();
    const hasVoucher = !!this.card.hasVoucher?.();
    this.descLabel.text = isSilver ? invitation(hasVoucher) : Language.getString('public125');
    // On this card goBtn takes the place of buyBtn, which lies at the same spot in the skin.
    if (isSilver) showPart(this.buyBtn, false);
    this.goBtn.label = hasVoucher
      ? Language.getString('supreme_voucher')
      : TolvaneUtil.tranString(
          Language.getString('peakPrivilege2', TolvaneUtil.moneyText(this.card.price())),
        );
    showPart(this.expBtn, canTry);
    // An open trial hides goBtn even from a player with a voucher. Once it is used, a voucher is
    // enough, also where nothing is sold.
    showPart(this.goBtn, isSilver && !canTry && (hasVoucher || isSold()));
    showDot(this.expBtn, canTry);
    showDot(this.goBtn, hasVoucher);
    showPart(this.timeLabel, isTrying);
    // The time stands in its place.
    if (isTrying) showPart(this.descLabel, false);
    if (isTrying) this.timeLabel.countTo(supreme.expSilverTime, { left: 'privilege108' });
  }

  private __tryHandler(): void {
    const start = () => SupremeMsgProxy.sendActivateCard(CARDS[0].kind, CardAction.TRY);
    sendOnce(this, start, GEvent.SUPREME_CARD_UPDATE);
  }
}

/** How to come by the silver card without money. */
function invitation(hasVoucher: boolean): string {
  const { CAMPAIGN_CH } = StaticData;
  if (App.supreme.hasTrial && !App.supreme.canTry)
    return Language.getString('supreme_trial_later', CAMPAIGN_CH);
  // Nothing is found while the voucher is not on sale, and the general text then stands in.
  const voucher = App.shop.goodsOnSale(ShopType.PROPS).find(({ itemid }) => itemid === VOUCHER);
  return voucher && !hasVoucher
    ? Language.getString('supreme_voucher_sold', costText(priceOf(voucher)))
    : Language.getString('privilege100');
}
