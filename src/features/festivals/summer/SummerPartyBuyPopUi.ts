/*
 * Shows the one pack of the party with its goods and price, and starts the purchase. The pack is
 * read from the running activity each time it is needed, for drawing as well as for the tap. After
 * the purchase the updates of the activity draw the popup again, with a mark in place of the
 * button.
 */
import { buyBag, isOnSale } from '#activities/bags';
import { BagStatus } from '#activities/records';
import { words } from '#activities/words';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';

/** The pack of the summer party. */
export class SummerPartyBuyPopUi extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare goodsList: List;
  declare buyBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => this.bag && buyBag(this, this.bag));
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.initData);
  }

  override initData(): void {
    // Without the activity or its bag the popup stays as it was last drawn.
    const { bag } = this;
    const record = App.funny.summerHolidyDirectVo;
    if (!record || !bag) return;
    const price = TolvaneUtil.tranMoney(bag.totalFinish);
    const isBought = bag.status === BagStatus.DONE;
    // The heading of the record is preferred; its description steps in when that is empty.
    this.titleLab.text = words(record.backname) || words(record.describe);
    // The price goes into the `{}` of the text, so it must already be in its final wording here.
    this.descLab.text = TolvaneUtil.tranString(StringUtil.getString(words(record.p4), price));
    this.goodsList.dataProvider = new ArrayCollection(bag.getGoods());
    this.buyBtn.label = Language.getString('recharge21', Language.getString('recharge_price', price));
    // Button and mark exclude each other, but both can be hidden: a pack that isn't bought and
    // isn't on sale shows neither.
    showPart(this.buyBtn, !isBought && isOnSale(bag));
    showPart(this.getImg, isBought);
  }

  private get bag() {
    return App.funny.summerHolidyDirectVo?.bagList[0];
  }
}
