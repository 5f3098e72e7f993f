import { goodsOf } from '#activities/FunnyBagData';
import type { Amount } from '#core/goods/enough';
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { parseMarkup } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { type RankPlace, RankRow } from '#widgets/goals/RankRow';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { placeOf } from './board.ts';

/** A place of the ranking. The name is empty while nobody holds it. */
export interface SortEntry extends Omit<RankVO, 'uid'> {
  uid?: RankVO['uid'];
  /** What the place brings. */
  award: readonly Amount[];
}

/** Who has come how far, and what the place brings: the best of it in the middle. */
export class ValentinesSortItem extends RankRow<SortEntry> {
  declare goodsView1: GoodsItemView;
  declare goodsView2: GoodsItemView;
  declare goodsView3: GoodsItemView;
  protected override readonly nameRoom = 142;

  protected override lookOf(entry: SortEntry): RankPlace {
    return { place: entry.rank, player: entry.name ? (entry as RankVO) : undefined };
  }

  protected override medalOf(place: number): string {
    return `widget_json.widget_icon_rank${place}_png`;
  }

  override dataChanged(): void {
    super.dataChanged();
    const { data, initFinish, valueLab } = this;
    if (!initFinish || !data) return;
    const { layer, cell } = placeOf(data.score);
    valueLab.textFlow = parseMarkup(data.name ? Language.getString('valentines10', layer, cell) : '');
    for (const [place, view] of [this.goodsView2, this.goodsView1, this.goodsView3].entries()) {
      const award = data.award[place];
      showPart(view, !!award);
      if (award) view.data = goodsOf(award.tid, award.count);
    }
  }
}
