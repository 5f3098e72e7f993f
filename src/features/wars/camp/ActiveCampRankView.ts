import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { ActiveRankItem } from './ActiveRankItem.ts';
import { CAMP_PLACES, CAMP_RANK } from './rules.ts';

/** Who has hunted the most while the camp stands. */
export class ActiveCampRankView extends BaseUI {
  declare board: RankBoard;

  override initData(): void {
    // The wings of the first one leave the tabs free.
    setScene(this, { scale: 0.75 });
    this.board.show(CAMP_RANK, {
      places: CAMP_PLACES,
      value: (score) => Language.getString('camp_points', NumberUtil.goodsCount(score)),
    });
    this.board.rankList.itemRenderer = ActiveRankItem;
  }
}
