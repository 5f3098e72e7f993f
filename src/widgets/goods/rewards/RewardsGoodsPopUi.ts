import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { sumGoods } from '#core/goods/sumGoods';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { later } from '#core/time/later';
import { ArrayCollection, type Label, type List, type Scroller, tiles } from '#engine';
import { Turn } from '../../announcements/Announcements.ts';
import { BaseUI } from '../../base/BaseUI.ts';
import { PopUI } from '../../base/PopUI.ts';
import { QuickRewardItem, RewardsGoodsPopItem } from './RewardsGoodsPopItem.ts';

/** Between two steps. Each goods takes two, the first one of a batch only one. */
const STEP = 300;
/** Nobody waits longer for a batch, however many there are: its steps are shorter. */
const LONGEST = 4000;
/** How long the last goods of a batch stay to be seen. */
const REST = 2000;

/** In the middle of a screen. When there are more than fit into its rows, it has some more of these. */
const ON_SCREEN = {
  columns: 3,
  cell: 90,
  rows: 3,
  mostRows: 5,
  width: 500,
  head: 58,
  foot: 12,
  place: { verticalCenter: 0, bottom: undefined },
};
/**
 * On the map: a small band at the feet of the fighters, above the life of their foe and between the panels at the edges. It
 * is as wide as its goods.
 */
const ON_MAP = {
  columns: 4,
  cell: 68,
  rows: 2,
  mostRows: 2,
  width: 0,
  head: 8,
  foot: 8,
  place: { verticalCenter: undefined, bottom: 384 },
};

/** The same at the foot of a screen whose view needs the room in the middle. */
const AT_FOOT = { ...ON_MAP, place: { verticalCenter: undefined, bottom: 40 } };

function isMiddleTaken(): boolean {
  const { currView } = (App.ui.getExistUIFrame() ?? {}) as { currView?: { needsMiddle?: boolean } };
  return !!currView?.needsMiddle;
}

/** Around a row that is as wide as its goods. */
const EDGE = 16;

/** Goods that were won, one after the other in bursts of light. Whatever is won meanwhile follows. */
export class RewardsGoodsPopUi extends BaseUI {
  declare itemList: List;
  declare scroller: Scroller;
  declare titleLab: Label;
  /** Batches that wait. */
  itemArr: GoodsInfo[][] = [];
  /** What is left of the batch on show. */
  private currArr: GoodsInfo[] | null = null;
  private readonly shown = new ArrayCollection<GoodsInfo>();
  private timeNum = 0;
  private step = STEP;
  private isOnMap = false;
  private callOffEnd = () => {};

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
    // Whoever claims one thing after the other shall not wait for each of them.
    const batch = sumGoods(...this.itemArr.splice(0));
    this.currArr = batch;
    this.step = Math.min(STEP, LONGEST / 2 / batch.length);
    this.shown.removeAll();
    this.isOnMap = !App.ui.existUI;
    this.arrange(batch.length);
    this.timeNum = App.clock.serverTime - (this.isOnMap ? this.step : 0);
    App.enterFrame.registeEnterFrame(this.__enterFrameHandler, this);
  }

  private arrange(count: number): void {
    const { isOnMap, itemList, scroller } = this;
    const form = isOnMap ? ON_MAP : isMiddleTaken() ? AT_FOOT : ON_SCREEN;
    const { columns, cell, rows, mostRows, width, head, foot, place } = form;
    const isMany = count > columns * rows;
    // Beside a fight nobody waits for bursts of light, and an empty band says nothing.
    itemList.itemRenderer = isMany || form !== ON_SCREEN ? QuickRewardItem : RewardsGoodsPopItem;
    itemList.layout = tiles({ columns, columnWidth: cell, rowHeight: cell });
    scroller.width = cell * columns;
    scroller.height = cell * Math.min(Math.ceil(count / columns), isMany ? mostRows : rows);
    const row = cell * Math.min(count, columns);
    const broad = Math.max(width, row + EDGE);
    scroller.x = (broad - row) / 2;
    scroller.y = head;
    this.titleLab.visible = form === ON_SCREEN;
    Object.assign(this, place, { width: broad, height: head + scroller.height + foot });
  }

  /** One popup shows it all: one that opens over another hands its goods on. */
  show(): void {
    const open = App.layer.topLayer.children.find((view) => view instanceof RewardsGoodsPopUi);
    if (!open) {
      // A screen that opens before its turn has nothing to do with what the map has brought.
      const isOfMap = !App.ui.existUI;
      App.announcements.add({
        turn: Turn.GOODS,
        mayBegin: () => !isOfMap || !App.ui.existUI,
        begin: (over) => this.begin(over),
      });
    } else if (open !== this) {
      const waiting = this.currArr ? [this.currArr, ...this.itemArr] : this.itemArr;
      for (const batch of waiting) open.preData(batch);
      GObj.disposeObject(this);
    }
  }

  private begin(over: () => void): void {
    const isTaken = () => {
      const goods = sumGoods(...this.itemArr);
      // Some fights end with a frame of their own.
      const screens = [...App.layer.topLayer.screens, App.ui.getExistUIFrame()];
      return screens.some((view) => view instanceof PopUI && view.joinGoods(goods));
    };
    if (this.destory || isTaken()) {
      GObj.disposeObject(this);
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
    // A screen that opens meanwhile has nothing to do with it.
    if (this.isOnMap && App.ui.existUI) {
      GObj.disposeObject(this);
      return;
    }
    // Without its screen it would lie over half the fight.
    if (!this.isOnMap && !App.ui.existUI) this.moveToMap();
    const { serverTime } = App.clock;
    if (!this.currArr?.length || serverTime < this.timeNum + this.step) return;
    this.timeNum = serverTime + this.step;
    const goods = this.currArr.shift();
    if (goods) this.reveal(goods);
    if (!this.currArr.length) this.callOffEnd = later(this, REST, () => this.endBatch());
  }

  /** Shows the batch once more, the way of the map. */
  private moveToMap(): void {
    this.callOffEnd();
    this.itemArr.unshift([...this.shown.source, ...(this.currArr ?? [])]);
    this.currArr = null;
    this.initData();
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
