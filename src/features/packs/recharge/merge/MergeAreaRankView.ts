/*
 * Shows the ranking of the merge days by handing the rank board its key and the rules for its
 * rows. The scene gets the description of the activity and a note, while the rows themselves are
 * the board's affair.
 */
import { words } from '#activities/words';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { MERGE_RANK, PLACES, PRIZE_PREVIEW } from './activities.ts';

/** Who beats most bosses in these days. */
export class MergeAreaRankView extends BaseUI {
  declare board: RankBoard;

  override initData(): void {
    setScene(this, {
      name: words(App.funny.mergeAreaVo?.describe),
      note: Language.getString('merge_rank_note'),
    });
    this.board.show(MERGE_RANK, {
      general: true,
      places: PLACES,
      value: (score) => Language.getString('soaring1', score),
      // Place 3 reads the preview merge_rank_3, so the prefix and the numbering from 1 must match
      // the sample previews.
      goods: (place) => TemplateManager.getPreviewGInfoByKey(PRIZE_PREVIEW + place),
    });
  }
}
