import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { BaseUI } from '#widgets/base/BaseUI';
import type { RankBoard } from '#widgets/goals/RankBoard';

const PLACES = 20;
/** Everybody behind the tenth gets the same. */
const LAST_REWARD = 11;

/** Who has gathered the most points, and what the places bring. */
export class AchievementRankView extends BaseUI {
  declare board: RankBoard;

  override initEvent(): void {
    this.listen(GEvent.ACHIEVEMENT_INFO, () => this.board.update());
    this.board.show(RankType.achievement_rank, {
      places: PLACES,
      value: (score) => Language.getString('rune065', score),
      goods: (place) => {
        const { sc } = App.achievement.achievementVo;
        return TemplateManager.getPreviewGInfoByKey(`533_${sc}_${Math.min(place, LAST_REWARD)}`);
      },
    });
  }
}
