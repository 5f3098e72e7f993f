/*
 * Fills a popup with the details of one goods record and hides the parts that have nothing to say
 * about it. `draw` keeps the record and sets what stays the same while the popup is open; `kindOf`
 * supplies the showcase, power and sections that differ by kind. What depends on the bag goes
 * through `updateCounts`, which runs at the end of `draw` and again after each `GOODS_UPDATE`, so
 * a sale refreshes the counts without a new `draw`.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GObj } from '#core/GObj';
import { standing, turnOf } from '#core/gates/standing';
import { Bag } from '#core/goods/bags';
import { neighbour } from '#core/neighbours';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type Container,
  Events,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { PopUI } from '../../base/PopUI.ts';
import { shrinkToFit } from '../../base/shrinkToFit.ts';
import type { TimeLabel } from '../../base/TimeLabel.ts';
import { showPart } from '../../dialogs/showPart.ts';
import type { ItemAvatarView } from '../../figure/ItemAvatarView.ts';
import type { BaseItemView } from '../BaseItemView.ts';
import type { GoodsPowerView } from './GoodsPowerView.ts';
import { homeOf, kindOf, lookOf } from './goodsKinds.ts';
import type { SellView } from './SellView.ts';
import type { ShowcaseView } from './ShowcaseView.ts';

/** Between the ornament and the close button, which are as far from the middle. */
const TITLE_ROOM = 250;

const bags = neighbour('goods', {
  getGoodsCount: (_tid: number): number => 0,
  getGoodsEndTime: (_id: number): number => 0,
  getGoodsInfoByGoodsId: (_id: number): GoodsInfo | undefined => undefined,
});

/** All there is to know about goods. What was tapped in the bag can be sold here. */
export class GoodsDetailsFrame extends PopUI {
  declare titleLab: Label;
  declare goodsItem: BaseItemView;
  declare ownedLab: Label;
  /** Why a piece can't be worn yet. */
  declare needLab: Label;
  declare timeLab: TimeLabel;
  declare descLab: Label;
  declare lookGroup: Container;
  declare avatarFig: ItemAvatarView;
  declare showcase: ShowcaseView;
  declare powerView: GoodsPowerView;
  declare attrScroller: Scroller;
  declare sectionList: List;
  /** The way to the screen where they are used. */
  declare homeBtn: Button;
  declare sellView: SellView;

  /**
   * Null until the first `draw`; handlers that run earlier do nothing.
   */
  private _goodsData: GoodsInfo | null = null;
  /**
   * Besides the home button and the sale, this decides whether the popup closes itself once the
   * goods are gone.
   */
  private showButtons = true;

  protected override draw(goods: GoodsInfo, showButtons = true): void {
    this._goodsData = goods;
    this.showButtons = showButtons;
    this.titleLab.text = goods.name;
    this.titleLab.textColor = GoodsQuality.getColorByQuality(goods.quality);
    // Needs the text in place, for it fits what the label holds now.
    shrinkToFit(this.titleLab, TITLE_ROOM);
    this.goodsItem.data = goods;
    this.descLab.text = goods.desc;
    const need = goods.canWear ? unmetNeed(goods) : '';
    this.needLab.text = need;
    showPart(this.needLab, need !== '');
    this.showTime(bags.getGoodsEndTime(goods.id));
    this.showKind(goods);
    showPart(this.homeBtn, showButtons && !!homeOf(goods));
    this.updateCounts(goods);
  }

  override initView(): void {
    this.timeLab.textColor = Color.B;
  }

  override initEvent(): void {
    this.homeBtn.addEventListener(Events.TOUCH_TAP, () => {
      const home = this._goodsData && homeOf(this._goodsData);
      // The details close only if the other screen did open; otherwise the player stays here.
      if (home && App.ui.open(home)) this.__closeHandler();
    });
    this.listen(GEvent.GOODS_UPDATE, this.__goodsUpdateHandler);
  }

  /**
   * An end of 0 means no time limit and hides the label.
   */
  private showTime(end: number): void {
    showPart(this.timeLab, end > 0);
    if (end > 0) this.timeLab.countTo(end, { left: 'cashCoupon_2', over: 'paytask19', loses: true });
  }

  private showKind(goods: GoodsInfo): void {
    const { view, power, sections } = kindOf(goods);
    // Only looks that are a key of `AVATAR_DIC` get a figure.
    const hasLook = lookOf(goods) in GoodsSonList.AVATAR_DIC;
    showPart(this.lookGroup, hasLook);
    if (hasLook) this.avatarFig.updateItem(goods.tid);

    showPart(this.showcase, view !== undefined);
    if (view) this.showcase.data = view(goods);

    // A missing or unreadable `p2` becomes 0, which counts as no power.
    const value = Number(goods.templateInfo?.p2) || 0;
    // The kind's own power comes first. Without one, `p2` serves, but only for goods with a figure
    // or a showcase: a `p2` of 1200 gives { value: 1200 }, while 0 hides the view.
    const worth = power?.(goods) ?? ((hasLook || view) && value ? { value } : undefined);
    showPart(this.powerView, worth !== undefined);
    if (worth) this.powerView.power = worth;

    // A kind may leave gaps for sections that don't apply to these goods; they must not become
    // rows.
    const texts = (sections?.(goods) ?? []).filter((section) => section !== undefined);
    this.sectionList.dataProvider = new ArrayCollection(texts);
    showPart(this.attrScroller, texts.length > 0);
  }

  private updateCounts(goods: GoodsInfo): void {
    this.goodsItem.updateNumTxt();
    this.ownedLab.text = Language.getString('414', bags.getGoodsCount(goods.tid));
    // Three things must hold for a sale: the popup was opened with buttons, the goods lie in the
    // main bag, and they bring some gold.
    const isOnSale = this.showButtons && goods.btype === Bag.MAIN && !!goods.templateInfo?.revGold;
    showPart(this.sellView, isOnSale);
    // It gets the same record after each update, by which `SellView` recognises a stack that has
    // shrunk.
    if (isOnSale) this.sellView.goods = goods;
  }

  /** Goods that are gone take their details with them. */
  private __goodsUpdateHandler(): void {
    const goods = this._goodsData;
    if (!goods) return;
    // Goods with an id of 0 are not looked up in the bag, so their details stay open.
    if (this.showButtons && goods.id && !bags.getGoodsInfoByGoodsId(goods.id)) GObj.disposeObject(this);
    else this.updateCounts(goods);
  }
}

/**
 * The level goes before the rebirth. With a `needgrade` of 50, a player of level 40 reads the
 * level; at level 50 the test 50 > 50 fails, and the text names the turn of `step`.
 */
function unmetNeed({ templateInfo }: GoodsInfo): string {
  const { needgrade = 0, step = 0 } = templateInfo ?? {};
  return needgrade > standing.level()
    ? Language.getString('goods_needs_level', needgrade)
    : Language.getString('goods_needs_rebirth', turnOf(step));
}
