import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { later } from '#core/time/later';
import { ArrayCollection, type List, type Scroller } from '#engine';
import { BaseUI } from '../../base/BaseUI.ts';

/** Between two steps. Each goods takes two, the first one of a batch only one. */
const STEP = 300;
/** How long the last goods of a batch stay to be seen. */
const REST = 2000;

const WIDTH = 500;
const CELL = 90;
const COLUMNS = 3;
const MOST_ROWS = 3;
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
    this.initData();
  }

  override initData(): void {
    if (!this.initFinish || this.currArr || !this.itemArr.length) return;
    const batch = [...this.itemArr.shift()!];
    this.currArr = batch;
    this.shown.removeAll();
    this.scroller.x = (WIDTH - CELL * Math.min(batch.length, COLUMNS)) / 2;
    this.scroller.height = CELL * Math.min(Math.ceil(batch.length / COLUMNS), MOST_ROWS);
    this.height = HEAD + this.scroller.height + FOOT;
    this.timeNum = App.clock.serverTime;
    App.enterFrame.registeEnterFrame(this.__enterFrameHandler, this);
  }

  /** One popup shows it all: one that opens over another hands its goods on. */
  show(): void {
    const open = App.layer.topLayer.children.find((view) => view instanceof RewardsGoodsPopUi);
    if (!open) LayerManager.instance.addToLayer(this, LayerManager.TOP);
    else if (open !== this) {
      const waiting = this.currArr ? [this.currArr, ...this.itemArr] : this.itemArr;
      for (const batch of waiting) open.preData(batch);
      GObj.disposeObject(this);
    }
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame(this.__enterFrameHandler, this);
  }

  private __enterFrameHandler(): void {
    const { serverTime } = App.clock;
    if (!this.currArr || serverTime < this.timeNum + STEP) return;
    this.timeNum = serverTime + STEP;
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
