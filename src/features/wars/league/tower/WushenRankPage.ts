/*
 * Asks for one ranking and fills a list of fixed length with it, while subclasses supply the
 * ranking's type, its prizes and the wording of the own place. The rows collection is bound once
 * in initView, and each answer replaces its contents.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { askRank } from '#core/ranks/askRank';
import type { RankListVO, RankVO } from '#core/ranks/records';
import { ArrayCollection, type Label, type List, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';
import { PLACES } from '../rules.ts';

/** A place of the tower, which somebody may hold. */
export type TowerPlace = Partial<RankVO>;

/** A ranking of the tower: twenty places, what the first one brings, and the own place. */
export abstract class WushenRankPage extends BaseUI {
  declare rankScroller: Scroller;
  declare rankList: List;
  declare descTxt: Label;
  declare goodsItem: GoodsItemRenderer;
  declare myRankTxt: Label;
  declare myScoreTxt: Label;
  protected abstract readonly type: string;
  /** What its places bring. */
  protected abstract readonly preview: number;
  private readonly rows = new ArrayCollection<TowerPlace>();

  override initView(): void {
    this.rankList.dataProvider = this.rows;
  }

  override initData(): void {
    // Asks for the prizes of place 1 and shows the first; with none, the cell is left alone.
    const [prize] = TemplateManager.getPreviewGInfo(this.preview, 1);
    if (prize) this.goodsItem.data = prize;
    askRank(this, this.type, (rank) => this.update(rank));
  }

  protected abstract ownTexts(place: number, score: number): readonly [place: string, score: string];

  private update({ list = [], order = 0, score = 0 }: Partial<RankListVO> = {}): void {
    this.rankScroller.stopAnimation();
    // Gaps are filled with empty objects and surplus entries dropped, so three entries still give
    // PLACES rows, all but three of them empty.
    this.rows.replaceAll(Array.from({ length: PLACES }, (_, index) => list[index] ?? {}));
    [this.myRankTxt.text, this.myScoreTxt.text] = this.ownTexts(order, score);
  }
}
