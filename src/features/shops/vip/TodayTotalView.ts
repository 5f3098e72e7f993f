/*
 * Shows one bag of the record at a time: its goods, the progress towards its sum, and a button
 * that claims the gift or leads to paying. The selected index of the tab list decides which bag
 * that is; the getter looks it up in the record afresh, and showBag redraws everything from it.
 * Choosing another tab and draw both end in showBag.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { claimBag, wayToPay } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { words } from '#activities/words';
import { App } from '#core/App';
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
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { Scene } from '#widgets/figure/SceneView';

/** What a day with recharges brings: a tab for each sum, and its gift. */
export class TodayTotalView extends ActivityPage {
  declare bagList: List;
  declare goodsList: List;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    super.initEvent();
    this.bagList.addEventListener(Events.CHANGE, this.showBag, this);
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
  }

  /** Opens with the first gift that is not taken. */
  override initData(): void {
    this.funnyData = App.funny.todayTotalVo;
    const { bagList = [] } = this.record ?? {};
    const open = bagList.findIndex(({ status }) => status !== BagStatus.DONE);
    // findIndex gives -1 when no bag is open or there are none, which falls back to the first tab.
    // If the first two are done and the third is not, index 2 opens.
    this.bagList.selectedIndex = Math.max(open, 0);
    // Called directly, so the first drawing doesn't depend on whether setting the index in code
    // fires CHANGE.
    this.showBag();
  }

  /** Prizes have long names, and the scene has little room beside the tabs. */
  protected override promiseOf({ describe }: FunnyVo): Scene {
    return { name: words(describe) };
  }

  protected override draw(): void {
    this.showBag();
  }

  private get bag(): FunnyBagData | undefined {
    // A negative index, as with nothing selected, counts as the first tab. Without a record the
    // result is undefined, and showBag then leaves the page as it is.
    return this.record?.bagList[Math.max(this.bagList.selectedIndex, 0)];
  }

  private showBag(): void {
    const { bag } = this;
    if (!bag) return;
    const { status, haveFinish, totalFinish } = bag;
    this.goodsList.dataProvider = new ArrayCollection(bag.getGoods());
    // Capped at the sum, so the bar ends at 100: 25 of 100 gives 25, and 150 of 100 gives 100.
    this.proBar.value = (100 * Math.min(haveFinish, totalFinish)) / totalFinish;
    const [done, need] = [Math.min(haveFinish, totalFinish), totalFinish].map(TolvaneUtil.moneyText);
    this.proLab.text = Language.getString('public022', done, need);
    const isClaimable = status === BagStatus.CLAIMABLE;
    this.getBtn.label = Language.getString(isClaimable ? '104' : 'recharge_go');
    // Two cases keep the button: a gift to claim, or an unmet sum for which there is a way to pay.
    // A bag that is done shows the picture instead.
    showPart(this.getBtn, isClaimable || (status === BagStatus.UNMET && !!wayToPay(this.record)));
    showPart(this.getImg, status === BagStatus.DONE);
    showDot(this.getBtn, isClaimable);
  }

  private __getHandler(): void {
    const { bag } = this;
    if (bag?.status === BagStatus.CLAIMABLE) claimBag(this, bag);
    else wayToPay(this.record)?.();
  }
}
