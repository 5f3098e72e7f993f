import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Bag } from '#core/goods/bags';
import { isBoxDue, opensNow } from '#core/goods/canOpenBox';
import { BAGS } from '#core/player/bags';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { later } from '#core/time/later';
import { ArrayCollection, Events, type Group, type ItemEvent, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import { setScene } from '#widgets/figure/SceneView';
import { fightOf } from './equipment.ts';
import './BagItem.ts';

const DAY_BRINGS = 1000;

/** A page of the bag: goods of some kinds, the best first. A tap tells all about them. */
export abstract class BagView extends BaseUI {
  declare countLab: Label;
  declare emptyLab: Label;
  /** Empty cells. They lie still, and so behind a list that has no need to scroll. */
  declare cellGroup: Group;
  declare itemList: List;
  declare actionGroup: Group;
  /** The kinds of kinds that lie here. */
  protected abstract readonly masterTypes: readonly number[];
  private readonly goods = new ArrayCollection<GoodsInfo>();
  /** Where each stack lies since the page was opened. */
  private places = new Map<number, number>();

  override initView(): void {
    this.itemList.dataProvider = this.goods;
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) =>
      App.goods.showGoodsDetails(item as GoodsInfo),
    );
    // Goods come in bursts.
    this.listen(GEvent.GOODS_UPDATE, () => App.enterFrame.addDelay(this));
    this.addEventListener(Events.ADDED_TO_STAGE, this.sortAnew, this);
    // What a new day brings comes a moment later.
    this.listen([KsEvent.UPDATE_HOUR24, KsEvent.GAME_RECONNECTION], () =>
      later(this, DAY_BRINGS, () => this.sortAnew()),
    );
  }

  override initData(): void {
    const all = App.goods.getGoodsListByTypes(this.masterTypes, Bag.MAIN).sort(bestFirst);
    // What can be used right now lies on top, first that of which a dot tells.
    const rank = (goods: GoodsInfo) => (isBoxDue(goods) ? 0 : opensNow(goods) ? 1 : 2);
    const stacks = all.toSorted((a, b) => rank(a) - rank(b));
    this.goods.replaceAll(this.keepPlaces(stacks));
    this.places = new Map(this.goods.source.map(({ id }, place) => [id, place]));
    this.showBest(all[0]);
    this.emptyLab.visible = !stacks.length;
    this.cellGroup.visible = stacks.length <= this.cellGroup.numChildren;
    this.countLab.text = Language.getString('bag_cells', stacks.length, this.room);
  }

  private sortAnew(): void {
    this.places.clear();
    this.initData();
  }

  /** What the road brings meanwhile comes behind: nothing moves away from under a finger. */
  private keepPlaces(stacks: readonly GoodsInfo[]): GoodsInfo[] {
    const placeOf = ({ id }: GoodsInfo) => this.places.get(id) ?? this.places.size;
    return [...stacks].sort((a, b) => placeOf(a) - placeOf(b));
  }

  /** The scene shows the best of the goods, and the power of gear. */
  private showBest(best: GoodsInfo | undefined): void {
    const power = best ? fightOf(best) : 0;
    setScene(this, {
      name: best?.name ?? '',
      note: power > 0 ? Language.getString('power_held') : '',
      value: power > 0 ? NumberUtil.grouped(power) : '',
      relic: best ? IconManager.getGoodsBigIconURL(best.tid) : 'bag',
    });
  }

  /** The cells for these kinds. Some share theirs. */
  private get room(): number {
    const sizes = new Set(this.masterTypes.flatMap((type) => BAGS[type]?.size ?? []));
    return [...sizes].reduce((sum, size) => sum + App.player[size], 0);
  }

  $delayExecute(): void {
    if (!this.destory) this.initData();
  }
}

function bestFirst(a: GoodsInfo, b: GoodsInfo): number {
  return b.quality - a.quality || fightOf(b) - fightOf(a) || a.tid - b.tid || a.id - b.id;
}
