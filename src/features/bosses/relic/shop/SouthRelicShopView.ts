/*
 * Shows the shop where stars buy the wares of one level at a time. The activity's record holds the
 * player's level and the last one, and the bags of a level split into wares, which have a price,
 * and a great reward, which has none. updateView derives the whole page from these after each
 * event, so taps only send requests and leave the display alone. The renderer of the great rewards
 * reads the same level to mark which are still locked and which are already had.
 */
import { claimBag } from '#activities/bags';
import { closeWhenOver } from '#activities/closeWhenOver';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyShopItem } from '#activities/FunnyShopItem';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { toChars } from '#core/globals';
import { enough } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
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
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { STAR } from '../rules.ts';
import { SouthRelicMsgProxy } from '../SouthRelicMsgProxy.ts';
import { relicShop, unlockPrice } from './activity.ts';

const isTaken = ({ status }: FunnyBagData) => status === BagStatus.DONE;
/**
 * The price is read from a bag's second condition, so a bag without one is the great reward.
 */
const isWare = (bag: FunnyBagData) => !!relicShop.price?.(bag);

/** The level that the player has come to, and the last one. */
function levels(): { level: number; top: number } {
  // Without a record or with empty values this gives level 1 of 1.
  const { p1, p2 } = App.funny.southRelicShop ?? {};
  return { level: Number(p2) || 1, top: Number(p1) || 1 };
}

const bagsAt = (level: number) => App.southRelic.getShopInfoByLevel(level);
const bigAt = (level: number) => bagsAt(level).find((bag) => !isWare(bag));

/** What the relic's stars buy, level by level: whoever has bought all of one has its great reward, and goes on. */
export class SouthRelicShopView extends PopUI {
  /**
   * A declared field has no initializer, so it can't reset what was assigned while the base class
   * was constructed.
   */
  declare haveIcon: ImageIcon;
  declare haveLab: Label;
  declare levelLab: Label;
  declare shopGroup: List;
  declare bigRewardGroup: List;
  declare itemView: GoodsItemView;
  declare proBar: ProgressBar;
  declare proLab: Label;
  /** It takes no room while there is nothing to do. */
  declare actionGroup: DisplayObject;
  declare getBtn: Button;
  declare nextGroup: DisplayObject;
  declare descLab1: Label;
  declare icon: ImageIcon;
  declare descLab2: Label;
  declare unLockBtn: Button;
  /**
   * The lists stay bound to these collections, and updateView only swaps their contents.
   */
  private readonly wares = new ArrayCollection<FunnyBagData>();
  private readonly rewards = new ArrayCollection<FunnyBagData>();

  override initView(): void {
    this.shopGroup.dataProvider = this.wares;
    this.bigRewardGroup.dataProvider = this.rewards;
    this.haveIcon.source = this.icon.source = IconManager.getSmallIcon(STAR);
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, () => {
      // Looked up at the tap rather than at setup, since the level changes while the page is open.
      const big = bigAt(levels().level);
      if (big) claimBag(this, big);
    });
    this.unLockBtn.addEventListener(Events.TOUCH_TAP, this.unlock, this);
    // Goods count too, because the stars held decide the text above and the dot on the unlock
    // button.
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE, GEvent.GOODS_UPDATE], this.updateView);
  }

  override initData(): void {
    closeWhenOver(this, relicShop);
    this.updateView();
  }

  private updateView(): void {
    // Without a running shop, levels() could fall back to 1 of 1, so the page keeps what it last
    // showed.
    if (!App.funny.southRelicShop?.isExist) return;
    const { level, top } = levels();
    const bags = bagsAt(level);
    const wares = bags.filter(isWare);
    const big = bigAt(level);
    const isLast = level >= top;
    this.haveLab.text = toChars(heldCount(STAR));
    this.wares.replaceAll(wares);
    // One reward for each level up to the top; a level whose bags aren't there is left out.
    this.rewards.replaceAll(
      Array.from({ length: top }, (_, index) => bigAt(index + 1)).filter((bag) => !!bag),
    );
    this.levelLab.text = Language.getString('southrelic6', level);
    const bought = wares.filter(isTaken).length;
    // Two of six wares bought give about 33 percent. The great reward isn't counted here.
    this.proBar.value = (100 * bought) / wares.length;
    this.proLab.text = Language.getString('relic_bought', bought, wares.length);
    this.itemView.data = big?.getGoods()[0] ?? null;
    // This takes in the great reward as well, so buying all wares isn't enough to go on.
    const isCleared = bags.every(isTaken);
    showPart(this.getBtn, big?.status === BagStatus.CLAIMABLE);
    // This reads the visibility that the line before has just set, so the two can't change places.
    showPart(this.actionGroup, isCleared || this.getBtn.visible);
    showDot(this.getBtn, RedPointUtils.checkSouthrelicShopPoint());
    showPart(this.nextGroup, isCleared);
    // At level 2 of 5 the way to level 3 costs 30; at level 5 starting again at level 1 costs 10.
    const price = unlockPrice(isLast ? 1 : level + 1);
    this.descLab1.textFlow = Language.getFlow('southrelic1', price);
    this.descLab2.text = Language.getString(isLast ? 'southrelic38' : 'southrelic37');
    this.unLockBtn.label = Language.getString(isLast ? 'southrelic40' : 'southrelic39');
    showDot(this.unLockBtn, enough({ tid: STAR, count: price }));
  }

  /**
   * The choice of the next level must agree with the server's, which refuses any other number.
   */
  private unlock(): void {
    const { level, top } = levels();
    const next = level < top ? level + 1 : 1;
    if (canPay({ tid: STAR, count: unlockPrice(next) }))
      sendOnce(this, () => SouthRelicMsgProxy.southRelicShop(next), GEvent.FUNNY_USER_UPDATE);
  }
}

/** One of the wares. */
export class SouthRelicShopItem extends FunnyShopItem {}

/** The great reward of a level. */
export class SouthRelicBigRewardItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare itemView: GoodsItemView;
  declare levelLab: Label;
  declare maskImg: DisplayObject;
  declare hasImg: DisplayObject;

  override dataChanged(): void {
    if (!this.initFinish || !this.data || !App.funny.southRelicShop) return;
    const { level, top } = levels();
    // The first condition names the level that the reward belongs to, which needn't be the
    // player's.
    const own = this.data.conditionList[0].value;
    const isCleared = bagsAt(level).every(isTaken);
    this.levelLab.text = Language.getString('southrelic3', own);
    this.itemView.data = this.data.getGoods()[0] ?? null;
    // With the player at level 3, the rewards of levels 4 and 5 are covered.
    this.maskImg.visible = own > level;
    // At the top all begins anew soon.
    this.hasImg.visible = own < level || (own === level && isCleared && level < top);
  }
}
