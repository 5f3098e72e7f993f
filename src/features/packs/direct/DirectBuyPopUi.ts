/*
 * Sells a single bag in a popup: `draw` settles which bag it is, `showOffer` fills in the texts,
 * goods, countdown and price, and a tap buys it. Updates of the activities don't redraw it; they
 * either swap in the newer bag or close the popup.
 */
import { showPrice } from '#activities/BagRow';
import { buyBag, isOnSale, priceOf } from '#activities/bags';
import { bannerOf } from '#activities/banner';
import { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { words } from '#activities/words';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { endOf } from '../eggs/triggers.ts';

/** One pack, and the button that buys it. It opens with an activity, whose first bag it is, or with a bag. */
export class DirectBuyPopUi extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare timeLab: TimeLabel;
  declare goodsList: PreviewList;
  declare buyBtn: Button;
  private bag: FunnyBagData | undefined;

  protected override draw(offer?: FunnyVo | FunnyBagData | null): void {
    // Null or an activity without bags leaves this undefined; `showOffer` then returns early and a
    // tap does nothing.
    this.bag = offer instanceof FunnyBagData ? offer : offer?.bagList[0];
    this.showOffer();
  }

  override initEvent(): void {
    // The bag is read at the moment of the tap, so it is the one `__changeHandler` stored last.
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => this.bag && buyBag(this, this.bag));
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.__changeHandler);
  }

  private showOffer(): void {
    const { bag } = this;
    const record = bag && App.funny.findFunnyVoById(bag.activity);
    if (!bag || !record) return;
    const price = priceOf(bag);
    setScene(this, { name: words(record.describe), relic: bannerOf(record) });
    this.descLab.text = words(record.detail);
    showPart(this.descLab, !!record.detail);
    const end = endOf(record);
    // Runs once now and again when the countdown ends; by then the server's second has reached
    // `end` and the button is hidden.
    const showButton = () => showPart(this.buyBtn, isOnSale(bag) && App.clock.serverSecond < end);
    this.timeLab.countTo(end, { left: 'public050', over: 's4', onEnd: showButton });
    this.goodsList.goods = bag.getGoods();
    showButton();
    if (price) showPrice(this.buyBtn, price);
  }

  /** It goes once it is bought. */
  private __changeHandler(): void {
    const { bag } = this;
    // Found again by id, so the check sees the record's present state. If the activity or the bag
    // is gone, the popup closes as well.
    const now = bag && App.funny.findFunnyVoById(bag.activity)?.bagList.find(({ id }) => id === bag.id);
    if (!now || now.isExhausted) GObj.disposeObject(this);
    else this.bag = now;
  }
}
