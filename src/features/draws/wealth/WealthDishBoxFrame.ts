/*
 * Lists the prizes of the levels of one pool and marks those already won. The window takes the
 * pool when it opens, reads the state of that pool from the manager and turns it into plain rows;
 * the two renderers below show a level and, within it, each prize. An update of the dish builds
 * all rows anew.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Language } from '#core/text/Language';
import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

interface LevelPrize {
  item: GoodsInfo;
  /** It was won already. */
  get: boolean;
}

interface Level {
  name: string;
  prizes: LevelPrize[];
}

/**
 * Pools count from 1, so pool 1 has the first name.
 */
const NAMES = ['dish_stars', 'dish_moons', 'dish_suns'] as const;

/** The prizes of all levels of a pool. */
export class WealthDishBoxFrame extends PopUI {
  declare levelList: List;
  private readonly levels = new ArrayCollection<Level>();
  private _type = 0;

  protected override draw(pool?: unknown): void {
    this._type = Number(pool) || 0;
    this.update();
  }

  override initView(): void {
    this.levelList.dataProvider = this.levels;
  }

  override initEvent(): void {
    this.listen(GEvent.WEALTH_DISH_UPDATE, this.update);
  }

  private update(): void {
    const { _type: pool } = this;
    const state = App.wealthDish.getWealthdishVO(pool);
    if (!state) return;
    // The list has one level less than the constant: 6 would give levels 1 to 5.
    this.levels.replaceAll(
      Array.from({ length: MaxLevel.WEALTH_DISH_LEVEL - 1 }, (_, index) => {
        const level = index + 1;
        const goods = TemplateManager.getPreviewGInfoByKey(`99_${pool}_${level}`);
        // Being on a level means that all before it are done. On layer 3 the prizes of levels 1
        // and 2 are marked as won, those of level 3 one by one, and those of level 4 not at all.
        const isTaken = (tid: number) =>
          state.layer > level || (state.layer === level && state.hasGetreward(tid));
        return {
          name: `${Language.getString(NAMES[pool - 1])} ${Language.getString('demonsuptower2', level)}`,
          prizes: goods.map((item) => ({ item, get: isTaken(item.tid) })),
        };
      }),
    );
  }
}

export class WealthDishLevelItem extends BaseItemRenderer<Level | null> {
  declare lvLab: Label;
  declare preGroup: List;

  protected override draw(data: Level): void {
    this.lvLab.text = data.name;
    this.preGroup.dataProvider = new ArrayCollection(data.prizes);
  }
}

export class WealthDishItem extends BaseItemRenderer<LevelPrize | null> {
  declare itemView: GoodsItemView;
  declare maskImg: DisplayObject;
  declare getImg: DisplayObject;

  override dataChanged(): void {
    const { data, initFinish } = this;
    // Data can arrive before the skin is ready, or be null; there is nothing to fill in then.
    if (!initFinish || !data) return;
    this.itemView.data = data.item;
    showPart(this.maskImg, data.get);
    showPart(this.getImg, data.get);
  }
}
