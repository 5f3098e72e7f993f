/*
 * Lists each rewarded place of a ranking with its holder, and below it the player's own name,
 * place and score. Two things are needed, the activity record with its bags and the ranking, and
 * they may come in either order: draw waits for the ranking, and the ranking's arrival draws again
 * if the record is there. A subclass changes only the key in rank.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { askRank } from '#core/ranks/askRank';
import type { RankKey, RankListVO } from '#core/ranks/records';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { isSold } from '#platform/game/isSold';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { Standing } from './BigShotRankItem.ts';

/** The last hour before the end is for counting. */
const COUNTING = 3600;

/** The ranking of the week, whose leader stands beside the cannon. */
export class BigShotWeekView extends ActivityPage {
  declare rankList: List;
  declare nameLab: Label;
  declare myRankLab: Label;
  declare myScoreLab: Label;
  declare hintLab: Label;
  protected readonly rank: RankKey = RankType.MASTER_WEEK_RANK;
  protected override readonly time = {
    ...({ until: 'endTime', left: 'bigshot1', over: 'bigshot16' } as const),
    early: COUNTING + 1,
  };
  private readonly places = new ArrayCollection<Standing>();
  /**
   * Undefined until the first answer, and draw leaves the page as it is until then.
   */
  private standing?: RankListVO;

  override initView(): void {
    super.initView();
    this.rankList.dataProvider = this.places;
    if (!isSold()) this.hintLab.text = Language.getString('bigshot_climb');
  }

  override initEvent(): void {
    super.initEvent();
    const take = (standing?: RankListVO) => {
      this.standing = standing;
      if (this.record) this.draw(this.record);
    };
    askRank(this, this.rank, take, { age: 0 });
  }

  protected override draw({ bagList }: FunnyVo): void {
    const { standing } = this;
    if (!standing || !this.initFinish) return;
    const { list, order, score = 0 } = standing;
    // Holders are matched by rank and not by their position in the list. With ranks 1 and 3 told,
    // the second row stays vacant and the third still gets its holder.
    const holderOf = (place: number) => list.find(({ rank }) => rank === place);
    this.places.replaceAll(
      bagList.map((bagVo, index) => ({ bagVo, rankVo: holderOf(index + 1), place: index + 1 })),
    );
    this.nameLab.text = App.playerVo.name;
    // An order of 0 means no place, so a text stands there instead of the number.
    this.myRankLab.text = Language.getString('bigshot15', order || Language.getString('public042'));
    this.myScoreLab.text = Language.getString('bigshot5_1', score);
    const [first] = list;
    // With an empty ranking the scene is left as it was.
    if (first) setScene(this, { name: first.name, figure: figureOfPlayer(first) });
  }
}
