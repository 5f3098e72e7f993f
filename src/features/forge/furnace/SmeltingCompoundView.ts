/*
 * Offers recipes on three tabs, with a count, the price for that count and a button that sends the
 * request. Every refresh rebuilds the tab dots and the recipes and then runs showRecipe, which
 * sets the picker's limit and passes on to showCost. Changing the tab picks a recipe that can be
 * made, while a change in held goods keeps the player's selection and count. The picker's count is
 * shared by the shown cost and the request.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { amountsOf, enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import type { ComposeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot, showDue } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { Alert } from '#widgets/dialogs/Alert';
import type { CostLine } from '#widgets/dialogs/CostLine';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { canPay } from '#widgets/dialogs/canPay';
import { GoodsMsgProxy } from '../../character/goods/GoodsMsgProxy.ts';
import { feeOf, materialsOf } from '../core/ComposeManager.ts';
import { canCompound, compounds, isCompoundDue, takesUseful } from './recipes.ts';

/**
 * The tabs count from 1, but the red point check counts from 0, which is why showTabs passes tab -
 * 1.
 */
const TABS = [1, 2, 3] as const;

/** Makes goods out of others, by recipes on three tabs. */
export class SmeltingCompoundView extends BaseUI {
  declare tabList: List;
  declare recipeList: List;
  declare costLine: CostLine;
  declare countPicker: CountPicker;
  declare compoundBtn: Button;
  readonly isShort = true;
  private readonly tabs = new ArrayCollection<Choice>();
  private readonly cells = new ArrayCollection<GalleryLook>();
  private recipes: ComposeTemp[] = [];
  /** The recipe whose count the picker holds. */
  private counted: ComposeTemp | undefined;

  override initView(): void {
    this.tabList.dataProvider = this.tabs;
    this.recipeList.dataProvider = this.cells;
    // The dots have to be filled in before the first lit tab is looked for. With none lit the
    // first tab opens.
    this.showTabs();
    this.tabList.selectedIndex = Math.max(
      this.tabs.source.findIndex(({ dot }) => dot),
      0,
    );
  }

  override initEvent(): void {
    this.tabList.addEventListener(Events.CHANGE, this.showTab, this);
    this.recipeList.addEventListener(Events.CHANGE, this.showRecipe, this);
    this.countPicker.addEventListener(Events.CHANGE, this.showCost, this);
    this.compoundBtn.addEventListener(Events.TOUCH_TAP, this.compound, this);
    this.listen(HELD_EVENTS, this.initData);
    // Only result 1 brings a message here. The lists themselves are redrawn by the events for held
    // goods.
    this.listen(GEvent.COMPOSE_RESULT, (result: number) => {
      if (result === 1) msgTip(Language.getString('smelting38'));
    });
  }

  override initData(): void {
    if (!this.initFinish) return;
    // The first filling picks a recipe for the player, and later ones only refresh. An empty list
    // is tried from the start again.
    if (this.recipes.length) this.refresh();
    else this.showTab();
  }

  /** Begins with what can be made. */
  private showTab(): void {
    this.refresh();
    // The first recipe that can be made is selected, or the first of all when none can.
    this.recipeList.selectedIndex = Math.max(this.recipes.findIndex(canCompound), 0);
    this.showRecipe();
  }

  private refresh(): void {
    this.showTabs();
    this.recipes = compounds(TABS[Math.max(this.tabList.selectedIndex, 0)]);
    this.cells.replaceAll(
      this.recipes.map((recipe) => {
        const count = App.compose.getCountByTemp(recipe);
        const { name = '', qua } = TemplateManager.getGoodsTempsById(recipe.nmat) ?? {};
        const relic = IconManager.getGoodsBigIconURL(recipe.nmat);
        // A count of 0 becomes an empty text, so the cell carries no number.
        return { name, quality: qua, relic, grade: count || '', dot: isCompoundDue(recipe) };
      }),
    );
    // If the selected row no longer exists, the first takes its place, so that current stays
    // defined while there are recipes.
    if (!this.recipes[this.recipeList.selectedIndex]) this.recipeList.selectedIndex = 0;
    this.showRecipe();
  }

  private get current(): ComposeTemp | undefined {
    return this.recipes[this.recipeList.selectedIndex];
  }

  private showTabs(): void {
    this.tabs.replaceAll(
      TABS.map((tab) => ({
        text: Language.getString(`vendue_btn_c_${tab}`),
        dot: RedPointUtils.CheckCompoundRedPoint(tab - 1),
      })),
    );
  }

  private showRecipe(): void {
    const { current } = this;
    if (!current) return;
    const most = App.compose.getCountByTemp(current);
    // At least 1, even when nothing can be made, so the price of one stays in view: 0 gives 1, and
    // anything above MERGE_MAX_NUM is cut to it.
    this.countPicker.maxCount = Math.min(Math.max(most, 1), MaxLevel.MERGE_MAX_NUM);
    // Goods that come meanwhile leave the player's choice alone.
    if (current !== this.counted) this.countPicker.selectedCount = 1;
    // Remembered only after the comparison above, which needs the previous recipe to tell a new
    // choice from a refresh.
    this.counted = current;
    showDue(this.compoundBtn, canCompound(current));
    showDot(this.compoundBtn, isCompoundDue(current));
    this.showCost();
  }

  private showCost(): void {
    const { current } = this;
    if (!current) return;
    const count = this.countPicker.selectedCount;
    // Materials and fee are both multiplied by the count, so the line shows the whole price: 2
    // stones apiece at a count of 5 show as 10.
    this.costLine.cost = amountsOf([...materialsOf(current), ...feeOf(current)], count);
  }

  private compound(): void {
    const { current } = this;
    const count = this.countPicker.selectedCount;
    if (!current) return;
    // This only tells the player that materials are short. It is the next line, with materials and
    // fee together, that ends the attempt.
    if (!enough(materialsOf(current), count)) msgTip(Language.getString('smelting37'));
    if (!canPay([...materialsOf(current), ...feeOf(current)], count)) return;
    // Recipe and count are fixed at the tap, so a question answered later still sends what the
    // player saw then.
    const ask = () =>
      void sendOnce(this, () => GoodsMsgProxy.sendBaseCompose(current.tid, count), GEvent.COMPOSE_RESULT);
    // Recipes that would use up something useful ask first, and the request then goes out only on
    // a yes.
    if (!takesUseful(current)) ask();
    else Alert.show2({ text: Language.getString('forge_gems_useful'), confirmCall: ask });
  }
}
