/*
 * Adds a search to the plain form of a command. What is typed filters the goods templates into a
 * list, and choosing a row writes its number into the first value, which the inherited button then
 * sends with the rest.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { ArrayCollection, Events, type List, type TextInput } from '#engine';
import { GMOrderGoodsItem, type GoodsChoice } from './GMOrderGoodsItem.ts';
import { GMOrderPopUi } from './GMOrderPopUi.ts';

/** A command whose first value is a piece of goods: it is found by its name, and chosen. */
export class GMOrderItemPopUi extends GMOrderPopUi {
  declare searchLab: TextInput;
  declare goodsList: List;
  private readonly choices = new ArrayCollection<GoodsChoice>();

  override initView(): void {
    super.initView();
    this.goodsList.itemRenderer = GMOrderGoodsItem;
    this.goodsList.dataProvider = this.choices;
  }

  override initEvent(): void {
    super.initEvent();
    this.searchLab.addEventListener(Events.CHANGE, this.search, this);
    this.goodsList.addEventListener(Events.CHANGE, this.__chosenHandler, this);
  }

  override initData(): void {
    this.search();
  }

  private search(): void {
    // An empty search finds all goods, as every name includes the empty text. A number has to
    // match whole: "12" finds tid 12 but not 123, unless the name holds it.
    const wanted = this.searchLab.text.trim().toLowerCase();
    const goods = Object.values(TemplateManager.allTemplateData?.itemtemp ?? {});
    this.choices.replaceAll(
      goods.filter(({ name, tid }) => name.toLowerCase().includes(wanted) || String(tid) === wanted),
    );
    // The old index would point at other goods in the new list.
    this.goodsList.selectedIndex = -1;
  }

  private __chosenHandler(): void {
    const { selectedItem } = this.goodsList;
    const input = this.inputs.getItemAt(0);
    if (!selectedItem || !input) return;
    // The input is the object that the form reads when it is filled. Its row has to be told, or
    // the field would go on showing the old text.
    input.key = String((selectedItem as GoodsChoice).tid);
    this.inputs.itemUpdated(input);
  }
}
