/*
 * Shows the contest from App.godKing, which holds both the ranking and the way to the activity's
 * record. Either of two events runs initData, which redraws the countdown, the description, the
 * leader, the rows and the player's own line in one go.
 */
import { words } from '#activities/words';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import type { FirstPlace } from '#widgets/goals/FirstPlace';
import { GodKingRankItemRenderer, type KingRow } from './GodKingRankItemRenderer.ts';

/** Who sits on the throne, who is after it, and what each place brings. */
export class GodKingRankView extends BaseUI {
  declare firstPlace: FirstPlace;
  declare timeLab: TimeLabel;
  declare descLab: Label;
  declare rankList: List;
  declare myRankLab: Label;
  declare myScoreLab: Label;
  private readonly places = new ArrayCollection<KingRow>();

  override initView(): void {
    this.rankList.itemRenderer = GodKingRankItemRenderer;
    this.rankList.dataProvider = this.places;
  }

  override initEvent(): void {
    // The ranking and the activity arrive separately, and initData reads both.
    this.listen([GEvent.GOD_KING_RANK, GEvent.FUNNY_TEMP_UPDATE], this.initData);
  }

  override initData(): void {
    const { godKing } = App;
    const { myrank, myscore } = godKing.rankData;
    const { endTime = 0, detail = '' } = godKing.getFunnyData() ?? {};
    this.timeLab.countTo(endTime, { left: 'public050', over: 'public035' });
    this.descLab.text = words(detail);
    this.showKing();
    // Rows are made for the indexes from 0 up to the number of places with an award, so those
    // places are expected at the front of the ranking.
    this.places.replaceAll(
      Array.from({ length: godKing.getRankLength() }, (_, rank): KingRow => {
        // A vacant place gives an empty array: the name is then undefined and the score 0.
        const [name, score] = godKing.getNameScoreByRank(rank);
        return { rank, name, score: Number(score ?? 0), rewardVec: godKing.getRewardByRank(rank) };
      }),
    );
    // A rank of 0 is replaced by the text for not being ranked.
    this.myRankLab.text = Language.getString('godKingRank_3', myrank || Language.getString('public042'));
    this.myScoreLab.text = Language.getString('godKingRank_1', myscore);
  }

  private showKing(): void {
    const { godKing } = App;
    // The score is text here, so a leader with '0' still gets a value line.
    const [name, score] = godKing.getNameScoreByRank(0);
    const { uid, vip } = godKing.rankData.rank[0] ?? {};
    this.firstPlace.show({
      player: name ? { ...godKing.getFirstPlayerAvatar(), uid, vip, name } : undefined,
      value: score && Language.getString('godKingRank_1', Number(score)),
    });
  }
}
