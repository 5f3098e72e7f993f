/*
 * Shows one power pack with its price, the player's power, and a track of the gifts that follow.
 * The pack comes from the page's own record, the gifts from a second activity record, and both are
 * read anew on each draw. The track is built by marks() from the gift list and is only updated
 * while that same list stays in place.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { showPrice } from '#activities/BagRow';
import { buyBag, isOnSale, priceOf } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { RewardTrack } from '#widgets/goals/RewardTrack';
import type { Track } from '#widgets/goals/Track';
import { isPackBought, powerOf } from './fightPurchase.ts';

/** What the pack brings at once, and all that follows. */
export class FightPurchaseView extends ActivityPage {
  declare nowList: PreviewList;
  /** The marks of power, and what each brings. */
  declare track: RewardTrack;
  declare powerLab: Label;
  declare buyBtn: Button;
  declare boughtImg: DisplayObject;
  private gifts: readonly FunnyBagData[] | undefined;

  override initEvent(): void {
    super.initEvent();
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => {
      // The bag is looked up at the tap and not kept from the last draw, so a purchase goes to the
      // record as it stands now.
      const bag = this.record?.bagList[0];
      if (bag) buyBag(this, bag);
    });
  }

  override initData(): void {
    this.funnyData = App.funny.findFightPurchaseFunny();
  }

  protected override draw({ bagList: [bag] }: FunnyVo): void {
    if (!bag) return;
    const price = priceOf(bag);
    const gifts = App.funny.findFightPurchaseBagFunny()?.bagList ?? [];
    this.nowList.goods = bag.getGoods();
    const power = standing.power();
    this.powerLab.text = Language.getString('power_own', NumberUtil.goodsCount(power));
    // Another delivery has other gifts.
    if (this.gifts === gifts) this.track.update();
    else this.track.show(marks(gifts));
    // Kept only after the comparison above; set earlier, the two would be equal on each draw and a
    // new list would never reach the track.
    this.gifts = gifts;
    showPart(this.buyBtn, !isPackBought() && isOnSale(bag));
    showPart(this.boughtImg, isPackBought());
    if (price) showPrice(this.buyBtn, price);
  }
}

/** The gifts along the player's power. They are claimed on the next page. */
function marks(gifts: readonly FunnyBagData[]): Track {
  return {
    length: gifts.length,
    // A count, not a place: with gifts at 100, 200 and 300 and a power of 250 it gives 2. It names
    // the last mark reached only if the gifts come in rising order of power.
    reached: () => gifts.filter((gift) => powerOf(gift) <= standing.power()).length,
    great: [gifts.length],
    // Marks count from 1 and gifts from 0, so mark 1 reads gifts[0]. The first good and the second
    // go into separate lists, and further goods are not shown.
    goods: (mark) => {
      const [first, ...others] = gifts[mark - 1].getGoods();
      return [first ? [first] : [], others.slice(0, 1)];
    },
    // A gift that could be claimed still counts as open here, since this track has no claim of its
    // own.
    state: (mark) => (gifts[mark - 1].status === BagStatus.DONE ? 'claimed' : 'open'),
    claim() {},
    writeGrade({ gradeLab }, mark) {
      gradeLab.text = NumberUtil.goodsCount(powerOf(gifts[mark - 1]));
    },
  };
}
