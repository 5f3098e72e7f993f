import { SwitchHelps } from '#core/gates/SwitchHelps';
import { Language } from '#core/text/Language';
import type { Button, DisplayObject, Label } from '#engine';
import type { ButtonKind } from '#engine/ui/Button';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { showDot } from '#widgets/base/dots';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import type { Price } from './Activity.ts';
import { amountIn, buyBag, calls, claimBag, isOnSale, priceOf, wayTo, worthOf } from './bags.ts';
import type { FunnyBagData } from './FunnyBagData.ts';
import { BagStatus } from './records.ts';
import { words } from './words.ts';

/** From here on a bag has no limit. */
const UNLIMITED = 9999;

/** A bag of an activity: what it gives, how far the player is, and the button that claims or buys it. */
export class BagRow extends ClaimRow<FunnyBagData | undefined> {
  /** What it costs in goods and money of the game. */
  declare costLine: CostLine;
  /** A tag with what is in it, in looks that have one. */
  declare rateImg: DisplayObject | undefined;
  declare rateLab: Label;

  override get canUpgrade(): boolean {
    return this.data?.status === BagStatus.CLAIMABLE;
  }

  protected override get goal(): Goal | undefined {
    const { data: bag } = this;
    if (!bag) return undefined;
    const { status, haveGet, haveFinish, totalFinish } = bag;
    const price = priceOf(bag);
    return {
      title: titleOf(bag),
      progress: price ? haveGet : Math.min(haveFinish, totalFinish),
      target: price ? limitOf(bag) : totalFinish,
      claimed: status === BagStatus.DONE,
      goods: bag.getGoods(),
      claim: () => (price ? buyBag(this, bag) : claimBag(this, bag)),
      go: this.wayOf(bag, price),
      written: amountIn(bag),
    };
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const price = priceOf(this.data);
    const { target = 0, progress = 0 } = this.goal ?? {};
    // Rows of a kind of their own may have a way to go before anything can be bought.
    const isLimit = !!price && !!target && target === limitOf(this.data);
    showPart(this.proBar, !!target && !isLimit && !this.needLab);
    if (isLimit) this.proLab.text = Language.getString('shop57', target - progress);
    const isDone = this.data.status === BagStatus.DONE;
    const goods = price && 'goods' in price && !isDone ? price.goods : undefined;
    this.actionBtn.skinState = undefined;
    if (price) {
      showPrice(this.actionBtn, price, 'smallPrimary');
      showDot(this.actionBtn, this.canUpgrade || calls(this.data));
    }
    // After `showPrice`: the cost line finds the button that pays by its kind, and greys it where goods lack.
    showPart(this.costLine, !!goods);
    if (goods) this.costLine.price = goods;
    if (!this.rateImg) return;
    const worth = worthOf(this.data);
    showPart(this.rateImg, worth > 0 && !isDone);
    this.rateLab.text = Language.getString('activity_worth', worth);
  }

  /** What the button does while nothing can be claimed. */
  private wayOf(bag: FunnyBagData, price: Price | undefined): (() => void) | undefined {
    if (price) return isOnSale(bag) ? () => buyBag(this, bag) : undefined;
    const way = wayTo(bag);
    return way ? () => SwitchHelps.gotoByGoodsOperateType(way) : undefined;
  }
}

/** How often a bag can be bought; 0 where that is once, or has no end. */
const limitOf = ({ totalGet }: FunnyBagData): number => (totalGet > 1 && totalGet < UNLIMITED ? totalGet : 0);

/** What a button says that buys, and how it looks: gold pays, jade is for what is free. */
export function showPrice(button: Button, price: Price, free: ButtonKind = 'primary'): void {
  const isFree = 'money' in price && !(TolvaneUtil.tranMoney(price.money) > 0);
  button.kind = isFree ? free : 'gold';
  if (isFree) button.label = Language.getString('104');
  else if ('goods' in price) button.label = Language.getString('shop6');
  else button.label = Language.getString('recharge21', moneyText(price.money));
}

/** Real money, with its sign. */
export const { moneyText } = TolvaneUtil;

/** What a bag is for. Its words can have a place for the number that is asked for, as in "Beat {} {boss|bosses}". */
export function titleOf(bag: FunnyBagData): string {
  const title = words(bag.p4) || words(bag.bagTitle) || (bag.getGoods()[0]?.name ?? '');
  return Language.fill(title, [bag.totalFinish]).text;
}
