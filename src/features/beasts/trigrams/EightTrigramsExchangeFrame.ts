/*
 * Leads through the pages of the exchange. The shop's pages are filtered to those already
 * uncovered, one of them is chosen, and its number goes to the view with the goods, while the
 * scene shows how much of the page's currency is held. The chosen page is remembered, so later
 * changes of goods count the right currency.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import './EightTrigramsExchangeBtn.ts';
import type { EightTrigramsExchangeView } from './EightTrigramsExchangeView.ts';
import './EightTrigramsExchangeView.ts';
import { coveredText, isUncovered } from './growth.ts';

/** The restorer trades paper for scraps of paintings. Each painting that is complete opens his next page. */
export class EightTrigramsExchangeFrame extends BaseUI {
  declare pageList: List;
  declare exchangeView: EightTrigramsExchangeView;
  private defaultId = 1;
  private readonly itemData = new ArrayCollection<number>([]);

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  /**
   * A missing page, or one that is no number, becomes page 1.
   */
  override preData(page?: unknown): void {
    this.defaultId = Number(page) || 1;
    this.showPages();
  }

  override initView(): void {
    this.pageList.dataProvider = this.itemData;
  }

  override initEvent(): void {
    this.pageList.addEventListener(Events.CHANGE, this.showPage, this);
    this.listen(GEvent.GOODS_UPDATE, this.showMoney);
  }

  override initData(): void {
    this.showPages();
  }

  private showPages(): void {
    // A page can be asked for before the screen is built. It is remembered then, and initData
    // shows it.
    if (!this.initFinish) return;
    const pages = Object.keys(App.shop.eightTrigramsGoods).map(Number);
    this.itemData.replaceAll(pages.filter((page) => isUncovered(App.eightTrigramsManager, page)));
    const place = this.itemData.source.indexOf(this.defaultId);
    // Only a page that exists but is still covered is explained. In either case the first open
    // page is shown.
    if (place < 0 && pages.includes(this.defaultId)) msgTip(coveredText(this.defaultId));
    this.pageList.selectedIndex = Math.max(place, 0);
    this.showPage();
  }

  private showPage(): void {
    const page = this.itemData.source[this.pageList.selectedIndex];
    // With no page open the list is empty and there is nothing to choose.
    if (!page) return;
    this.defaultId = page;
    this.exchangeView.preData(page);
    this.showMoney();
  }

  private showMoney(): void {
    // The first ware speaks for the page: its currency is the one counted.
    const [first] = App.shop.eightTrigramsGoods[this.defaultId] ?? [];
    if (!first) return;
    const { name } = TemplateManager.getGoodsTempsById(first.moneytype) ?? {};
    setScene(this, { note: name, value: heldCount(first.moneytype) });
  }
}
