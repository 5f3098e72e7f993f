import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { later } from '#core/time/later';
import { ArrayCollection, type List, type Scroller } from '#engine';
import { Turn } from '../../announcements/Announcements.ts';
import { BaseUI } from '../../base/BaseUI.ts';
import { QuickRewardItem, RewardsGoodsPopItem } from './RewardsGoodsPopItem.ts';

/** Between two steps. Each goods takes two, the first one of a batch only one. */
const STEP = 300;
/** Nobody waits longer for a batch, however many there are: its steps are shorter. */
const LONGEST = 4000;
/** How long the last goods of a batch stay to be seen. */
const REST = 2000;

const WIDTH = 500;
const CELL = 90;
const COLUMNS = 3;
const MOST_ROWS = 3;
/** When there are more than fit into those. */
const ROWS_OF_MANY = 5;
const HEAD = 58;
const FOOT = 12;

/** Goods that were won, one after the other in bursts of light. Whatever is won meanwhile follows. */
export class RewardsGoodsPopUi extends BaseUI {
  declare itemList: List;
  declare scroller: Scroller;
  /** Batches that wait. */
  itemArr: GoodsInfo[][] = [];
  /** What is left of the batch on show. */
  private currArr: GoodsInfo[] | null = null;
  private readonly shown = new ArrayCollection<GoodsInfo>();
  private timeNum = 0;
  private step = STEP;

  constructor() {
    super('RewardsGoodsPopUi');
    this.horizontalCenter = this.verticalCenter = 0;
    this.touchEnabled = this.touchChildren = false;
  }

  override initView(): void {
    this.itemList.dataProvider = this.shown;
  }

  override preData(goods: GoodsInfo[] = []): void {
    if (goods.length) this.itemArr.push(goods);
    else if (!this.parent) GObj.disposeObject(this);
    this.initData();
  }

  override initData(): void {
    if (!this.parent || this.currArr || !this.itemArr.length) return;
    const batch = [...this.itemArr.shift()!];
    this.currArr = batch;
    this.step = Math.min(STEP, LONGEST / 2 / batch.length);
    this.shown.removeAll();
    const isMany = batch.length > COLUMNS * MOST_ROWS;
    this.itemList.itemRenderer = isMany ? QuickRewardItem : RewardsGoodsPopItem;
    this.scroller.x = (WIDTH - CELL * Math.min(batch.length, COLUMNS)) / 2;
    this.scroller.height =
      CELL * Math.min(Math.ceil(batch.length / COLUMNS), isMany ? ROWS_OF_MANY : MOST_ROWS);
    this.height = HEAD + this.scroller.height + FOOT;
    this.timeNum = App.clock.serverTime;
    App.enterFrame.registeEnterFrame(this.__enterFrameHandler, this);
  }

  /** One popup shows it all: one that opens over another hands its goods on. */
  show(): void {
    const open = App.layer.topLayer.children.find((view) => view instanceof RewardsGoodsPopUi);
    if (!open) App.announcements.add({ turn: Turn.GOODS, begin: (over) => this.begin(over) });
    else if (open !== this) {
      const waiting = this.currArr ? [this.currArr, ...this.itemArr] : this.itemArr;
      for (const batch of waiting) open.preData(batch);
      GObj.disposeObject(this);
    }
  }

  private begin(over: () => void): void {
    if (this.destory) {
      over();
      return;
    }
    this.once(GEvent.DISPOSE, over);
    LayerManager.instance.addToLayer(this, LayerManager.TOP);
    this.initData();
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame(this.__enterFrameHandler, this);
  }

  private __enterFrameHandler(): void {
    const { serverTime } = App.clock;
    if (!this.currArr || serverTime < this.timeNum + this.step) return;
    this.timeNum = serverTime + this.step;
    const goods = this.currArr.shift();
    if (goods) this.reveal(goods);
    if (this.currArr.length) return;
    this.removeEvent();
    later(this, REST, () => this.endBatch());
  }

  private reveal(goods: GoodsInfo): void {
    // A record of its own: the bag may change the other one.
    this.shown.addItem(Object.assign(GObj.create(GoodsInfo), goods));
    this.layoutNow();
    this.scroller.scrollV = this.scroller.maxScrollV;
  }

  private endBatch(): void {
    this.currArr = null;
    if (this.itemArr.length) this.initData();
    else GObj.disposeObject(this);
  }
}
