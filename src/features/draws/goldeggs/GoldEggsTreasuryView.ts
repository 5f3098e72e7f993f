/*
 * Shows the treasury floor on which the player stands, with its goods, its great prize and the
 * floors above, and buys from it for shells. What is left and which floor it is come from floorOf
 * and leftOf, which read App.funny.goldeggsvo. Both the great prize and the goods are asked for
 * through take. Nothing is counted down here: the amounts change when the server's answer has been
 * stored and GOLD_EGGS_INFO is heard by the page and its items.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type Path,
} from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { shelfInks } from '#widgets/look/index';
import { floorOf, floorsAhead, leftOf, shellsFor } from './activities.ts';
import { GoldEggsMsgProxy } from './GoldEggsMsgProxy.ts';

/** Of a storey, and how much less each has than the one below it. */
const [BROAD, NARROWER] = [420, 36];

/**
 * Asks for one piece, with the same message that smashes eggs; the bag id tells them apart. The
 * room in the player's bag is looked after first, and sent runs only if sendOnce reports that the
 * request went out.
 */
const take = (view: ActivityPage | GoldEggsTreasuryItem, bag: FunnyBagData, sent?: () => void) =>
  withBagRoom(bag.getGoods(), () => {
    if (sendOnce(view, () => GoldEggsMsgProxy.sendSmashEgg(bag.id, 1), GEvent.GOLD_EGGS_INFO)) sent?.();
  });

/** A tower that is climbed with shells: buy out a floor, and its great prize is free. */
export class GoldEggsTreasuryView extends ActivityPage {
  declare aheadList: List;
  declare itemView: GoodsItemView;
  declare floorLab: Label;
  declare bigImg: Button;
  /** What there is to do here. */
  declare wayLab: Label;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.GOLD_EGGS_INFO, () => {
      // The record is the same object as before. What has changed is the floor and the counts
      // beside it in goldeggsvo, so it is set again.
      this.funnyData = this.record;
    });
    this.bigImg.addEventListener(Events.TOUCH_TAP, () => {
      // The floor is worked out at the tap, not kept from the last draw, so the prize is the one
      // of the present floor.
      const { big, isGet } = floorOf(this.record);
      if (!big || !isGet) return;
      take(this, big, () => msgTip(Language.getString('xiwu08')));
    });
  }

  override initData(): void {
    this.funnyData = App.funny.goldEggsTeasuryVo;
  }

  protected override bagsOf(record: FunnyVo): FunnyBagData[] {
    return floorOf(record).stall;
  }

  protected override draw(record: FunnyVo): void {
    const { big, stall, isGet } = floorOf(record);
    // Bought out means that neither the great prize nor any of the goods has a piece left while
    // the layer still points to this floor.
    const isEmpty = !!big && [big, ...stall].every((bag) => leftOf(bag) <= 0);
    const { goldEggShell, goldeggsTeasuryLayer } = App.funny.goldeggsvo;
    // The layer counts the floors behind the player, so layer 0 is shown as floor 1.
    this.floorLab.text = Language.getString('egg_floor', goldeggsTeasuryLayer + 1, goldEggShell);
    this.itemView.data = big?.getGoods()[0] ?? null;
    this.aheadList.dataProvider = new ArrayCollection(floorsAhead(record));
    this.wayLab.text = Language.getString(isEmpty ? 'egg_tower_empty' : 'egg_tower_way');
    showPart(this.bigImg, !isEmpty);
    // Until the goods are bought out the button stays in sight but can't be used; it vanishes only
    // with an empty tower.
    this.bigImg.enabled = isGet;
    showDot(this.bigImg, isGet);
  }
}

/** A roof of that breadth, whose corners are bent up, and the light on its upper edge. */
const roofOf = (broad: number) =>
  `M0 8 Q24 12 50 0 H${broad - 50} Q${broad - 24} 12 ${broad} 8 Q${broad - 14} 22 ${broad - 40} 21 H40 Q14 22 0 8 Z`;
/**
 * Runs 3 below the roof's upper edge and between the same ends: for a breadth of 348 from 50 to
 * 298.
 */
const ridgeOf = (broad: number) => `M50 3 H${broad - 50}`;

/** A floor to come. The tower is narrower the higher it goes. */
export class GoldEggsFloorItem extends BaseItemRenderer<{ floor: number; big: FunnyBagData }> {
  declare wallGroup: DisplayObject;
  declare roofPath: Path;
  declare ridgePath: Path;
  declare floorLab: Label;
  declare itemView: GoodsItemView;

  protected override draw({ floor, big }: { floor: number; big: FunnyBagData }): void {
    // Floor 2 is 420 - 72 = 348 broad, floor 5 is 240. The roof needs at least 100 for its two
    // bent ends, which holds up to floor 8 with 132.
    const broad = BROAD - NARROWER * floor;
    this.wallGroup.width = broad;
    this.roofPath.d = roofOf(broad);
    this.ridgePath.d = ridgeOf(broad);
    this.floorLab.text = Language.getString('egg_storey', floor);
    this.itemView.data = big.getGoods()[0] ?? null;
  }
}

/** Goods of a floor. */
export class GoldEggsTreasuryItem extends BaseItemRenderer<FunnyBagData | null> {
  declare itemView: GoodsItemView;
  declare nameLab: Label;
  declare priceLab: Label;
  declare countLab: Label;
  declare buyBtn: Button;

  override initEvent(): void {
    this.listen(GEvent.GOLD_EGGS_INFO, this.dataChanged);
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
  }

  override dataChanged(): void {
    const { data, initFinish, nameLab, countLab } = this;
    // The labels can't be filled before the item is set up, and the item may stand without a bag.
    if (!initFinish || !data) return;
    const [goods] = data.getGoods();
    const left = leftOf(data);
    this.itemView.data = goods;
    nameLab.text = goods.name;
    nameLab.textColor = GoodsQuality.getColorDropByQuality(goods.quality - 1);
    this.priceLab.text = NumberUtil.goodsCount(shellsFor(data));
    // The ink tells only whether the shells suffice, whatever the stock.
    this.priceLab.textColor = shelfInks[this.hasShells ? 'price' : 'short'];
    countLab.text = left > 0 ? Language.getString('shop_left', left) : Language.getString('shop_sold_out');
    this.itemView.alpha = left > 0 ? 1 : 0.45;
    // With a limit of 3 and 3 bought nothing is left: the label says sold out, the goods fade and
    // the button goes.
    showPart(this.buyBtn, left > 0);
    showDot(this.buyBtn, left > 0 && this.hasShells);
  }

  private get hasShells(): boolean {
    // An item without a price costs 0 shells and can thus be had with none.
    return !!this.data && App.funny.goldeggsvo.goldEggShell >= shellsFor(this.data);
  }

  private __buyHandler(): void {
    const { data } = this;
    if (!data) return;
    // Stock is looked at before shells, so goods that are sold out say so even to a player who
    // couldn't pay.
    if (leftOf(data) <= 0) msgTip(Language.getString('goldEggs20'));
    else if (!this.hasShells) msgTip(Language.getString('goldEggs19'));
    else {
      App.funny.goldeggsvo.goldeggsTeasuryId = data.id;
      take(this, data);
    }
  }
}
