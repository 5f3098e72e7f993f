import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { Ease, type Group, type TileLayout, Tween } from '#engine';
import { BaseUI } from '../../base/BaseUI.ts';
import { RewardsGoodsItem } from './RewardsGoodsItem.ts';

/** A goods id with its count, alone in its record. */
export type BurstEntry = Record<string, number>;

const FLIGHT = 300;
const REST = 1000;
const ABOVE_BOTTOM = 100;

/** Goods that were just won: they fly in from the left, rest for a moment, and leave to the right. Plays once. */
export class RewardsGoodsView extends BaseUI {
  static readonly SHOW_MAX_NUM = 12;

  declare itemGroup: Group;
  private playing = false;
  /** For a popup that is opened by its name. */
  private playGoods: BurstEntry[] = [];

  constructor() {
    super('RewardsGoodsView');
    this.touchEnabled = this.touchChildren = false;
    this.bottom = ABOVE_BOTTOM;
  }

  override preData(goods: BurstEntry[]): void {
    this.playGoods = goods;
  }

  /** Takes what it shows out of the list; further goods stay in it. */
  show(goods = this.playGoods): void {
    if (this.playing || !goods.length) return;
    this.playing = true;
    const shown = goods.splice(0, RewardsGoodsView.SHOW_MAX_NUM);
    (this.itemGroup.layout as TileLayout).columns = Math.ceil(shown.length / 2);
    for (const entry of shown) this.itemGroup.addChild(itemOf(entry));
    this.fly();
  }

  private fly(): void {
    if (!this.parent) LayerManager.instance.addToLayer(this, LayerManager.TOP);
    this.layoutNow();
    const half = App.layer.getStageWidth() / 2;
    this.horizontalCenter = -(half + this.width);
    Tween.get(this)
      .to({ horizontalCenter: 0 }, FLIGHT, Ease.backInOut)
      .wait(REST)
      .to({ horizontalCenter: half + this.width / 2 }, FLIGHT, Ease.backInOut)
      .call(() => GObj.disposeObject(this));
  }
}

function itemOf(entry: BurstEntry): RewardsGoodsItem {
  const [[tid, count]] = Object.entries(entry);
  const goods = GObj.create(GoodsInfo);
  goods.tid = Number(tid);
  goods.count = count;
  const item = GObj.create(RewardsGoodsItem);
  item.setData(goods);
  return item;
}
