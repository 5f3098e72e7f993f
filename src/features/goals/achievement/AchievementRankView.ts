import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { askRank } from '#core/ranks/askRank';
import type { RankListVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { RankPlace } from '#widgets/goals/RankRow';

const PLACES = 20;
/** Everybody behind the tenth gets the same. */
const LAST_REWARD = 11;

/** Who has gathered the most points, and what the places bring. */
export class AchievementRankView extends BaseUI {
  declare rankList: List;
  declare myRankLab: Label;
  private rank?: RankListVO;

  override initEvent(): void {
    this.listen(GEvent.ACHIEVEMENT_INFO, this.showPlaces);
    askRank(this, RankType.achievement_rank, (rank) => {
      this.rank = rank;
      this.showPlaces();
    });
  }

  private showPlaces(): void {
    this.myRankLab.text = Language.getString('rank0', this.rank?.order || '–');
    const places = Array.from({ length: PLACES }, (_, index) => this.placeOf(index + 1));
    this.rankList.dataProvider = new ArrayCollection(places);
  }

  private placeOf(place: number): RankPlace {
    const player = this.rank?.list.find(({ rank }) => rank === place);
    const { sc } = App.achievement.achievementVo;
    return {
      place,
      player,
      value: player && Language.getString('rune065', player.score),
      goods: TemplateManager.getPreviewGInfoByKey(`533_${sc}_${Math.min(place, LAST_REWARD)}`),
    };
  }
}
