/*
 * Shows the pack of the current day and lets the player buy it, claim it or go on to the
 * envelopes. Each draw reads pack, count and status afresh from App.redEnvelopes and App.funny and
 * keeps no copy, so the listeners set up in initEvent need only ask for a redraw. A tap looks the
 * pack up again before it hands it to buyBag or claimBag.
 */
import { buyBag, claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { figureOfGoods } from '#widgets/figure/ItemAvatarView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { PRICE } from './activity.ts';
import { DAYS } from './rules.ts';

/** The page of the envelopes that it belongs to. */
const CASH = 1;

/** The pack of the day. */
export class QQOneYuanGiftPackagePopUi extends PopUI {
  /**
   * These names are the part ids of the gift skin. A declare line creates no field at run time, so
   * it cannot reset a part to undefined.
   */
  declare figureView: SubjectView;
  declare goodsList: List;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare leftLab: Label;
  declare buyBtn: Button;
  declare getBtn: Button;
  declare getImg: DisplayObject;
  declare goBtn: Button;
  declare noteLab: Label;

  protected override draw(): void {
    const { packOfToday: pack, getReceiveCount: bought } = App.redEnvelopes;
    const status = pack?.status;
    this.goodsList.dataProvider = new ArrayCollection(pack?.getGoods() ?? []);
    // A percentage: no pack bought gives 0, DAYS bought give 100. The count looks at the first
    // DAYS packs at most, so it cannot pass 100.
    this.proBar.value = (100 * bought) / DAYS;
    this.proLab.text = Language.getString('cash_packs', bought, DAYS);
    // Without a pack for today the status is undefined: the label then gets 0, and the buy button,
    // the claim button and the taken mark all stay hidden.
    const isOpen = status === BagStatus.UNMET;
    this.leftLab.textFlow = Language.getFlow('qqCou_11', isOpen ? Color.B : Color.C, isOpen ? 1 : 0);
    const price = TolvaneUtil.tranMoney(PRICE);
    this.buyBtn.label = Language.getString('recharge21', Language.getString('recharge_price', price));
    showPart(this.buyBtn, isOpen && isSold());
    showPart(this.getBtn, status === BagStatus.CLAIMABLE);
    showDot(this.getBtn, status === BagStatus.CLAIMABLE);
    showPart(this.getImg, status === BagStatus.DONE);
    // Not everybody who may buy it gets envelopes.
    for (const part of [this.goBtn, this.noteLab]) showPart(part, App.redEnvelopes.isQQRedBagThere());
    this.figureView.show({ figure: figureOfGoods(Number.parseInt(String(App.funny.oneYuanInfo?.p4), 10)) });
  }

  override initEvent(): void {
    // The pack is looked up at the tap, not when the listener is added, so after a change of day
    // the button acts on the new pack. With no pack the tap does nothing.
    const tap = (button: Button, act: (pack: FunnyBagData) => void) =>
      button.addEventListener(Events.TOUCH_TAP, () => {
        const { packOfToday } = App.redEnvelopes;
        if (packOfToday) act(packOfToday);
      });
    tap(this.buyBtn, (pack) => buyBag(this, pack));
    tap(this.getBtn, (pack) => claimBag(this, pack));
    this.goBtn.addEventListener(Events.TOUCH_TAP, () => {
      App.ui.popupByName(null, 'QQRedEnvelopesPopUi', CASH);
      this.dispose();
    });
    const events = [GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE, GEvent.RED_ENVELOPES_UP];
    // The hour event is needed because packOfToday depends on the day number, which changes
    // without any news about packs or envelopes.
    this.listen([...events, KsEvent.UPDATE_HOUR24], this.redraw);
  }
}
