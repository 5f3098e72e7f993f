/*
 * Shows the ranking by achievement points with the goods for each place, and refreshes it whenever
 * the player's record changes.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { BaseUI } from '#widgets/base/BaseUI';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { placeKey } from './AchievementVo.ts';

const PLACES = 20;

/** Who has gathered the most points, and what the places bring. */
export class AchievementRankView extends BaseUI {
  declare board: RankBoard;

  override initEvent(): void {
    this.listen(GEvent.ACHIEVEMENT_INFO, () => this.board.update());
    this.board.show(RankType.achievement_rank, {
      places: PLACES,
      value: (score) => Language.getString('rune065', score),
      // The series is read at each call, so after a change of series the next lookup finds the
      // goods of the new one.
      goods: (place) =>
        TemplateManager.getPreviewGInfoByKey(placeKey(App.achievement.achievementVo.sc, place)),
    });
  }
}
