/*
 * Shows a discount sale one group at a time, with a tab for each single offer and a button for the
 * bundle. The state is the sale, the index of the group and the selected tab; group and bag are
 * derived from these on each access, so they can't fall behind a replaced sale. showGroup draws
 * what belongs to the group and ends in showOffer, which draws the chosen tab. Updates of the
 * player's records redraw, while updates of the activities first fetch the sale anew.
 */
import { buyBag, isOnSale } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { words } from '#activities/words';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { passes } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { closeAsOver } from '#widgets/dialogs/closeAsOver';
import { showPart } from '#widgets/dialogs/showPart';
import { figureOfGoods } from '#widgets/figure/ItemAvatarView';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { discountGift, type Group, groupsOf, isAllOffered, isOpen, limitsOf } from './activity.ts';
import { DiscountGifTipsPopUI } from './DiscountGifTipsPopUI.ts';
import { moneyOf } from './moneyOf.ts';

/** A sale of three offers, and of all three together. Other groups follow. */
export class DiscountGifView extends PopUI {
  declare titleLab: Label;
  declare timeLab: TimeLabel;
  declare tog_1: ToggleButton;
  declare tog_2: ToggleButton;
  declare tog_3: ToggleButton;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare goodsList: PreviewList;
  declare fightView: PowerView;
  declare descLab: DisplayObject;
  declare limitLab: Label;
  declare buyBtn: Button;
  declare boughtImg: DisplayObject;
  declare allBtn: Button;
  declare allBoughtImg: DisplayObject;

  /**
   * Its selected index is also the index into the group's singles.
   */
  private readonly toggles = new ToggleButtonGroup();
  private sale: FunnyVo | null = null;
  /** The group on show. */
  private _type = 0;

  protected override draw(sale?: FunnyVo): void {
    if (!sale) return;
    this.sale = sale;
    // Opens at the first group that still has a single offer to buy. If the first group is bought
    // out and the second is not, this gives 1; if everything is bought, findIndex gives -1 and the
    // first group is shown.
    this._type = Math.max(
      groupsOf(sale).findIndex(({ singles }) => singles.some(({ status }) => status !== BagStatus.DONE)),
      0,
    );
    this.showGroup();
  }

  override initView(): void {
    // The order of adding matters: tog_1 must get index 0 to stand for the first single.
    for (const toggle of [this.tog_1, this.tog_2, this.tog_3]) this.toggles.addToggleButton(toggle);
    this.toggles.selectedIndex = 0;
  }

  override initEvent(): void {
    this.toggles.addEventListener(Events.CHANGE, this.showOffer, this);
    this.leftBtn.addEventListener(Events.TOUCH_TAP, () => this.turn(-1));
    this.rightBtn.addEventListener(Events.TOUCH_TAP, () => this.turn(1));
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    // The bundle is looked up at the tap, so the button follows the group on show.
    this.allBtn.addEventListener(Events.TOUCH_TAP, () => this.group?.all && buyBag(this, this.group.all));
    // A purchase redraws the group but keeps the group and the tab that the player chose.
    this.listen(GEvent.FUNNY_USER_UPDATE, this.showGroup);
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.__deliveryHandler);
  }

  override dispose(): void {
    // The group of toggles is created by this view, so it is released here along with it.
    this.toggles.dispose();
    super.dispose();
  }

  private get group(): Group | undefined {
    // Undefined before a sale is set or when the index lies outside its groups; the methods that
    // draw and buy return early then.
    return this.sale ? groupsOf(this.sale)[this._type] : undefined;
  }

  private get _bagData(): FunnyBagData | undefined {
    return this.group?.singles[this.toggles.selectedIndex];
  }

  /**
   * Has no bounds of its own and relies on showGroup, which hides the arrow at either end. The tab
   * goes back to the first before the new group is drawn.
   */
  private turn(by: number): void {
    this._type += by;
    this.toggles.selectedIndex = 0;
    this.showGroup();
  }

  private showGroup(): void {
    const { sale, group } = this;
    if (!sale || !group) return;
    this.titleLab.text = words(sale.describe);
    this.timeLab.countTo(sale.endTime, { left: 'public050', over: 's4' });
    showPart(this.leftBtn, this._type > 0);
    showPart(this.rightBtn, this._type < groupsOf(sale).length - 1);
    // Three toggles are enough, since groupsOf makes groups from four bags, three singles and the
    // bundle, and drops an incomplete rest.
    for (const [place, bag] of group.singles.entries())
      [this.tog_1, this.tog_2, this.tog_3][place].label = moneyOf(bag);
    const isAllBought = group.all?.status === BagStatus.DONE;
    showPart(this.allBoughtImg, isAllBought);
    // Once a single is bought the bundle is no longer offered, so unless the bundle itself is
    // done, neither its button nor its laurels show.
    showPart(this.allBtn, isAllOffered(group) && this.isSold(group.all));
    if (group.all) this.allBtn.label = Language.getString('discount_all', moneyOf(group.all));
    this.showOffer();
  }

  private showOffer(): void {
    const { group, _bagData: bag } = this;
    if (!group || !bag) return;
    const isBought = bag.status === BagStatus.DONE;
    // An offer with p2 of 2 and one single bought is not open: the button is hidden and descLab
    // stands in its place.
    const mayBuy = !isBought && isOpen(group, bag) && this.isSold(bag);
    // Of the limits not reached only the first is named, VIP grade before power before server day.
    // The button stays beside it, and a tap is then stopped by the gates.
    const [limit] = mayBuy ? limitsOf(bag) : [];
    this.goodsList.goods = bag.getGoods();
    this.buyBtn.label = Language.getString('recharge21', moneyOf(bag));
    this.limitLab.text = limit ? Language.getString(limit.text, limit.need) : '';
    showPart(this.buyBtn, mayBuy);
    showPart(this.limitLab, !!limit);
    showPart(this.boughtImg, isBought);
    showPart(this.descLab, !isBought && !isOpen(group, bag));
    this.showSubject(bag);
  }

  /** What the first of its goods looks like, and the power that it gives. */
  private showSubject(bag: FunnyBagData): void {
    const [first] = bag.getGoods();
    const figure = first && figureOfGoods(first.tid);
    // Goods without a figure are replaced by the sale's banner as a relic, or by the gift if that
    // is empty.
    setScene(this, figure ? { figure } : { relic: this.sale?.backbanner || 'gift' });
    const { utid } = TemplateManager.getGoodsTempsById(first?.tid) ?? {};
    const grade = utid ? TemplateManager.upgradeTempCate.getGradeTempByTId(Number(utid)) : undefined;
    // The power is read from the attribute entry one after the grade's own. A missing entry gives
    // NaN, which hides the power view just as 0 does.
    const power = grade && Number(TemplateManager.getAttriTempsById(Number(grade.attrid) + 1)?.p1);
    showPart(this.fightView, !!power);
    if (power) this.fightView.update(power);
  }

  /** One channel sells nothing for a single unit. */
  private isSold(bag: FunnyBagData | undefined): boolean {
    if (!bag || !isOnSale(bag)) return false;
    // A bag without a price gives NaN, which is not 1, so this rule does not hide it.
    return Number(bag.conditionList[0]?.value) !== 1 || !App.tavrelSDK.isFyBuyHide();
  }

  /**
   * While the bundle can still be had, the tap leads to the popup that offers both, and that popup
   * checks the gates. Otherwise the gates are checked here and the bag is bought directly.
   */
  private __buyHandler(): void {
    const { group, _bagData: bag } = this;
    if (!group || !bag) return;
    if (group.all && isAllOffered(group)) App.ui.popup(null, DiscountGifTipsPopUI, bag, group.all);
    else if (passes(...(discountGift.gates?.(bag) ?? []))) buyBag(this, bag);
  }

  private __deliveryHandler(): void {
    // The update may have brought new objects, so the sale is found again by its id. If it is gone
    // the view closes; if not, the fresh one replaces the old before drawing.
    const sale = App.funny.findFunnyVoById(this.sale?.id ?? 0);
    if (!sale) closeAsOver(this);
    else {
      this.sale = sale;
      this.showGroup();
    }
  }
}
