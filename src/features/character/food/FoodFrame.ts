/*
 * Shows the foods of one table at a time, with the player's epicure rank above them. Data runs
 * down a chain: __updateInfo sorts the foods into tables, updateFoods puts the chosen table into
 * the list, and __updateView draws the rank, the buttons and the dots. Each step calls the next,
 * so an event has to enter only at the first step that it concerns. The chosen tab is shared by
 * all of this through preType, and eating a single food is left to the popup that a list item
 * opens.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { partsOf, templateOf } from '#core/growth/attributes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot, showDue } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { FoodItem, type FoodRecord } from './FoodItem.ts';
import { EAT_ALL, FoodMsgProxy } from './FoodMsgProxy.ts';
import { EPICURE, epicure, epicureReward, epicureTemplate, foods } from './food.ts';
import { eatAllVip, tabOf } from './rules.ts';

/**
 * Tabs are numbered from 1 here and in the red point checks, while the toggle group counts from 0.
 * CLOSED is such an index, so it means tab 4.
 */
const TABS = [1, 2, 3, 4];
/** Its kitchen is still cold. */
const CLOSED = 3;

/** All foods on their tables, and the rank that eating them earns. */
export class FoodFrame extends BaseUI {
  declare tabBtn1: ToggleButton;
  declare tabBtn2: ToggleButton;
  declare tabBtn3: ToggleButton;
  declare tabBtn4: ToggleButton;
  declare itemList: List;
  declare titleImg: ImageIcon;
  declare levelLab: Label;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare rewardGroup: DisplayObject;
  declare rewardItem: GoodsItemView;
  declare levelUpBtn: RaiseButton;
  declare oneKeyBtn: Button;
  /** The foods by their tabs. */
  foodTypeDict: Record<number, UpgradeTemp[]> = {};
  /** The epicure level. */
  grade = 0;
  /**
   * The index, from 0, of the tab whose foods are shown. The tables in foodTypeDict lie one
   * higher, under preType + 1.
   */
  private preType = 0;
  private readonly datas = new ArrayCollection<FoodRecord>();
  private readonly toggles = new ToggleButtonGroup();

  private get tabs(): ToggleButton[] {
    return [this.tabBtn1, this.tabBtn2, this.tabBtn3, this.tabBtn4];
  }

  override initView(): void {
    this.itemList.itemRenderer = FoodItem;
    this.itemList.dataProvider = this.datas;
    for (const button of this.tabs) this.toggles.addToggleButton(button);
  }

  override initEvent(): void {
    this.toggles.addEventListener(Events.CHANGE, this.__btnGroupChangeHaneler, this);
    this.levelUpBtn.addEventListener(Events.TOUCH_TAP, this.__levelUpHandler, this, false, 1);
    this.oneKeyBtn.addEventListener(Events.TOUCH_TAP, this.__oneKeyHandler, this);
    // New food or goods leave the order of the tables alone, so the list is only refilled. A
    // rebirth changes which foods are open and therefore the order, so it starts at the top of the
    // chain. Epicure and VIP news touch nothing in the list.
    this.listen([GEvent.EAT_FOOD_UPDATE, GEvent.GOODS_UPDATE], this.updateFoods);
    this.listen(GEvent.REVOLVELIFE_UPDATE, this.__updateInfo);
    this.listen([GEvent.EPICURE_UPDATE, GEvent.VIP_INFO_UPDATE], this.__updateView);
  }

  override initData(): void {
    // Where something can be eaten comes first.
    const served = TABS.findIndex((tab) => RedPointUtils.checkFoodCanEat(tab));
    // If nothing can be eaten, findIndex gives -1 and the first tab is taken.
    this.preType = Math.max(served, 0);
    this.toggles.selectedIndex = this.preType;
    this.__updateInfo();
  }

  /** Lays the tables: what can be eaten stands first. */
  private __updateInfo(): void {
    // Every table is made before it is filled, so a table without foods is an empty list. A food
    // whose tab is not among TABS is dropped by the optional call.
    this.foodTypeDict = Object.fromEntries(TABS.map((tab) => [tab, []]));
    for (const food of partsOf(foods)) {
      const template = templateOf(foods, food);
      if (template) this.foodTypeDict[tabOf(food)]?.push(template);
    }
    for (const list of Object.values(this.foodTypeDict)) list.sort(sortHandler);
    this.updateFoods();
  }

  private __btnGroupChangeHaneler(): void {
    if (this.toggles.selectedIndex === CLOSED) {
      msgTip(Language.getString('teamcopy11'));
      // Goes back to the tab that is still on display, since the list was not touched.
      this.toggles.selectedIndex = this.preType;
      return;
    }
    this.preType = this.toggles.selectedIndex;
    this.updateFoods();
  }

  private updateFoods(): void {
    const shown = this.foodTypeDict[this.preType + 1] ?? [];
    this.datas.replaceAll(shown.map((info, index) => ({ info, index })));
    // A tap serves a food; none stays chosen.
    this.itemList.selectedIndex = -1;
    this.__updateView();
  }

  private __updateView(): void {
    const { food } = App;
    this.grade = food.epicureInfos[EPICURE] || 0;
    const [current, next] = [this.grade, this.grade + 1].map(epicureTemplate);
    setScene(this, {
      name: current?.name ?? Language.getString('food_newcomer'),
      note: Language.getString('power_held'),
      value: food.epicureInfos.cap || 0,
    });
    this.levelLab.text = Language.getString('food06', this.grade);
    this.titleImg.source = IconManager.getFoodAppellIcon(next ? this.grade + 1 : this.grade);
    // The bar covers only the way from the present rank to the next. If this rank needed 100
    // points and the next needs 250, a total of 160 gives have 60 and need 150, so the bar stands
    // at 40. Rank 0 starts from 0 points.
    const base = this.grade ? (current?.needgp ?? 0) : 0;
    const have = food.getTotalGp() - base;
    const need = (next?.needgp ?? 0) - base;
    // Without a next rank need is meaningless, so the bar is simply full and the text changes too.
    // The cap at 100 covers points gathered beyond the next rank before rising.
    this.proBar.value = next ? Math.min((have / need) * 100, 100) : 100;
    this.proLab.text = next ? Language.getString('public022', have, need) : Language.getString('public014');
    const reward = epicureReward(this.grade);
    showPart(this.rewardGroup, !!next && !!reward);
    // The list is built from one "tid,count" pair, and its only entry goes straight into the item.
    if (reward) [this.rewardItem.data] = goodsList(`${reward},1`);
    const { is } = this.levelUpBtn.raise(epicure, EPICURE);
    // The two buttons take turns: eating all gives way as soon as the rank can rise.
    showPart(this.levelUpBtn, is === 'ready');
    showPart(this.oneKeyBtn, is !== 'ready');
    for (const [index, button] of this.tabs.entries())
      showDot(button, RedPointUtils.checkFoodCanEat(index + 1));
    showDue(this.oneKeyBtn, RedPointUtils.checkFoodAuto());
  }

  private __levelUpHandler(): void {
    msgTip(Language.getString('food16'));
  }

  /**
   * The checks go from the plainest obstacle on: nothing to eat, then a VIP level that is too low.
   * The request is sent only when both are passed.
   */
  private __oneKeyHandler(): void {
    const need = eatAllVip();
    if (!RedPointUtils.checkFoodCanEat()) msgTip(Language.getString('imm22'));
    else if (standing.vip() < need) msgTip(Language.getString('public087', need));
    else sendOnce(this, () => FoodMsgProxy.sendAutoEat(EAT_ALL), GEvent.EAT_FOOD_UPDATE);
  }
}

/** Foods that the player may eat come first, by their weight; of the others those that open soonest. */
function sortHandler(one: UpgradeTemp, other: UpgradeTemp): number {
  // The comparison asks whether both foods lie on the same side of the player's rebirth; if so,
  // sort decides. Otherwise the lower needgrade is the open one and goes first: at rebirth 5,
  // needs of 3 and 8 give 3 - 8 = -5.
  const rebirth = standing.rebirth();
  const [a, b] = [one.needgrade ?? 0, other.needgrade ?? 0];
  return rebirth >= a === rebirth >= b ? (one.sort ?? 0) - (other.sort ?? 0) : a - b;
}
