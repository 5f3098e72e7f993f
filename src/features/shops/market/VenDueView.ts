/*
 * Lets the player leaf through the goods of others, narrowed by category, by quality or kind, and
 * by rebirth turn. A change of any filter asks the server for page one, and the arrows ask for the
 * neighbouring pages. Nothing is drawn from the request itself: the answer lands in the shared
 * market record, and the update event then draws the page from there.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { turnOf } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { Dropdown, DropdownChoice } from '#widgets/bodies/Dropdown';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { AuctionMsgProxy } from '../auction/AuctionMsgProxy.ts';
import { MarketOp, type Sale } from '../auction/records.ts';
import type { TradeFilter } from './TradeFilter.ts';
import { Trade } from './trade.ts';

/** A quality (1) or a kind (2) to see; a value of 0 is all of them. */
interface FilterChoice extends DropdownChoice {
  val: number;
  /**
   * Tells ask() which field of the request the value belongs to. The choice for everything and the
   * turns go without it.
   */
  type?: number;
}

const QUALITY = 1;
const KIND = 2;

const everything = (): FilterChoice => ({ val: 0, text: Language.getString('public120') });

function kindChoice(val: number): FilterChoice {
  // The cast only lets the compiler accept the text keys built below and checks nothing at run
  // time. The value 3 gives vendue16_3 and vendue17_3.
  const kind = val as 1 | 2 | 3 | 4;
  return {
    val,
    type: KIND,
    text: Language.getString(`vendue16_${kind}`),
    label: Language.getString(`vendue17_${kind}`),
  };
}

function qualityChoice(val: number): FilterChoice {
  const text = Language.getString('vendue13', val);
  return { val, type: QUALITY, text, colour: GoodsQuality.getColorByQuality(val) };
}

const gradeChoice = (val: number): FilterChoice => ({ val, text: Language.getString('vendue38', val) });

/** What players sell to one another, page by page. */
export class VenDueView extends BaseUI {
  declare tradeFilter: TradeFilter;
  /** By quality or kind, and by the rebirth turn that gear asks for. */
  declare kindFilter: Dropdown<FilterChoice>;
  declare gradeFilter: Dropdown<FilterChoice>;
  declare group: List;
  declare emptyLab: DisplayObject;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare pageTxt: Label;
  private readonly data = new ArrayCollection<Sale>();
  /**
   * The page of the last answer, not of the last request, so the arrows count from what is on
   * show.
   */
  private currPage = 1;

  override initView(): void {
    this.group.dataProvider = this.data;
    setScene(this, {
      name: Language.getString('trade_name'),
      note: Language.getString('trade_note'),
      value: '',
      relic: 'scales',
      scale: 0.9,
    });
  }

  override initEvent(): void {
    this.tradeFilter.addEventListener(Events.CHANGE, this.__categoryHandler, this);
    for (const filter of [this.kindFilter, this.gradeFilter])
      filter.addEventListener(Events.CHANGE, () => this.ask(1));
    this.leftBtn.addEventListener(Events.TOUCH_TAP, () => this.ask(this.currPage - 1));
    this.rightBtn.addEventListener(Events.TOUCH_TAP, () => this.ask(this.currPage + 1));
    this.listen(GEvent.VENDUE_UPDATE, this.showPage);
    // Somebody has bid or bought, perhaps while the connection was gone.
    const events = [GEvent.VENDUE_CODE_2, GEvent.VENDUE_BUY, KsEvent.GAME_RECONNECTION];
    // Asks for the same page again instead of changing rows here, since a sale that is gone lets
    // others move up.
    this.listen(events, () => this.ask(this.currPage));
  }

  override initData(): void {
    this.__categoryHandler();
  }

  /** The values of the first filter: kinds of fairy items, or qualities of gear. */
  getFilterConfig(): readonly number[] {
    const isFairy = this.tradeFilter.category === Trade.FAIRY_ITEMS;
    return isFairy ? StaticData.VENDUE_DEMON_CONFIG : StaticData.VENDUE_EQUIP_CONFIG;
  }

  private __categoryHandler(): void {
    const { category } = this.tradeFilter;
    const choiceOf = category === Trade.FAIRY_ITEMS ? kindChoice : qualityChoice;
    // A 0 in the list of values stands for no narrowing, so it gets the choice for everything
    // instead of a text of its own.
    this.kindFilter.choices = this.getFilterConfig().map((val) => (val ? choiceOf(val) : everything()));
    this.gradeFilter.choices = [everything(), ...turns().map(gradeChoice)];
    for (const filter of [this.kindFilter, this.gradeFilter]) filter.close();
    // Without a category there is nothing to narrow, so the first filter can't be opened.
    this.kindFilter.openBtn.enabled = category !== 0;
    showPart(this.gradeFilter, category === Trade.GEAR);
    // Has to come last, as ask() reads what is chosen in both filters. Sent earlier, it would pair
    // the new category with a choice of the old one.
    this.ask(1);
  }

  /**
   * Builds the request from the filters as they stand. The page never goes below 1, so a step back
   * from the first page asks for 1, not 0.
   */
  private ask(page: number): void {
    const { category: v } = this.tradeFilter;
    const { val = 0, type } = this.kindFilter.chosen ?? {};
    // The turn counts for gear only. In other categories the hidden filter may still hold a
    // choice, which must not go along.
    const r = v === Trade.GEAR ? (this.gradeFilter.chosen?.val ?? 0) : 0;
    // At most one of q and s is set: quality 7 gives q 7 and s 0, kind 3 gives q 0 and s 3, and
    // everything gives 0 for both.
    const filter = { v, n: Math.max(page, 1), q: type === QUALITY ? val : 0, s: type === KIND ? val : 0, r };
    AuctionMsgProxy.sendVendueData(MarketOp.LIST, 1, 1, filter);
  }

  private showPage(): void {
    // Until an answer has named the pages this counts as page 1 of 1, which turns both arrows off.
    const { auctiondict, page = 1, pages = 1 } = App.auction.vendueVo;
    this.currPage = page;
    this.data.replaceAll(Object.values(auctiondict).sort(App.auction.vendueGoodsSort));
    this.pageTxt.text = Language.getString('public022', page, pages);
    this.leftBtn.enabled = page > 1;
    this.rightBtn.enabled = page < pages;
    showPart(this.emptyLab, !this.data.length);
  }
}

/** The rebirth turns of which there is gear for sale. */
function turns(): number[] {
  const rows = Object.values(TemplateManager.vendueTempCate.getVendueTempByType(Trade.GEAR) ?? {});
  // Each row is keyed by goods ids. An id becomes its template's step and that becomes a turn;
  // goods without a template count as step 0.
  const steps = rows
    .flatMap((goods) => Object.keys(goods))
    .map((tid) => turnOf(TemplateManager.getGoodsTempsById(Number(tid))?.step ?? 0));
  // Doubles and turn 0 drop out, and the rest goes up by number: 2, 0, 1, 2 becomes 1, 2.
  return [...new Set(steps)].filter(Boolean).sort((a, b) => a - b);
}
