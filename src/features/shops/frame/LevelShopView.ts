/*
 * Shows a shop where purchases fill a bar and a full bar can be traded for a gift. The event of
 * the subclass leads to updateView, which reads the level from levelShops and redraws goods, gift,
 * bar and button. A tap on the button goes through the bag check to the subclass's claim.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { ShopManager } from '#core/shop/ShopManager';
import { GEvent } from '#core/tables/GEvent';
import type { ShopTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List, type ProgressBar } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDue } from '#widgets/base/dots';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { isLevelFull, type LevelShop, levelShops, levelTotal } from './stalls.ts';

/** A stall whose goods fill a level, and whose full levels bring a gift. */
export abstract class LevelShopView extends BaseUI {
  /**
   * Declared without a value, so that no field initializer resets the parts of the skin.
   */
  declare itemList: List;
  declare rewareIcon: GoodsItemView;
  declare nameLab: Label;
  declare gradeLab: Label;
  declare progress: ProgressBar;
  declare progressLab: Label;
  declare getBtn: Button;
  /** The level on show. */
  currGrade = 1;
  /** What there is to buy of it. */
  maxLength = 0;
  /**
   * Subclasses set type and event as fields, which happens after this constructor, so nothing
   * called from it may read them.
   */
  protected abstract readonly type: LevelShop;
  protected abstract readonly event: string;
  private readonly goods = new ArrayCollection<ShopTemp>();

  override initView(): void {
    this.itemList.dataProvider = this.goods;
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen([this.event, GEvent.SHOP_VIP], this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  updateView(): void {
    const { type } = this;
    const { bought, level, most, gift } = levelShops[type];
    const goods = [...App.shop.goodsOnSale(type)].sort(ShopManager.compareGoodsByMinVip);
    this.goods.replaceAll(goods);
    // The goods are replaced before this, so an empty shop clears its list while the other parts
    // stay as they were.
    if (!goods.length) return;
    this.maxLength = levelTotal(type);
    // Past the last level the last one stays on show. With a level of 6 and a most of 5, this is 5
    // and the button below is off.
    this.currGrade = Math.min(level(), most());
    const [reward] = goodsList(TemplateManager.getPreviewByTypeId(gift, this.currGrade));
    if (!reward) return;
    this.rewareIcon.data = reward;
    this.nameLab.text = reward.name;
    this.gradeLab.text = Language.getString('market_level', this.currGrade);
    // A percentage: 12 bought of 48 give 25. A total of 0 would divide by zero.
    this.progress.value = this.maxLength ? (100 * bought()) / this.maxLength : 0;
    this.progressLab.text = Language.getString('public022', bought() || 0, this.maxLength);
    this.getBtn.enabled = level() <= most();
    showDue(this.getBtn, isLevelFull(type));
  }

  protected abstract claim(): void;

  private __getHandler(): void {
    const { type, event } = this;
    const { bought, gift } = levelShops[type];
    if (bought() !== levelTotal(type)) {
      msgTip(Language.getString('406'));
      return;
    }
    // Checks room for the whole gift of the level on show, though the icon has only its first
    // piece.
    const goods = TemplateManager.getPreviewGInfo(gift, this.currGrade);
    withBagRoom(goods, () => void sendOnce(this, () => this.claim(), event, { isQuick: true }));
  }
}
