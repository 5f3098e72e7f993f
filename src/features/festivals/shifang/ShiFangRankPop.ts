/*
 * Shows the ranking of the pagoda with the player's own place and score. Each opening clears the
 * list, asks the server for the ranking and shows what App.rank already knows until
 * GENERAL_RANK_UPDATE brings the answer.
 */
import { App } from '#core/App';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { GeneralRank, RankKey } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** Scores below it have no place. */
const LEAST = 100;
const TYPE = RankType.shifang_rank;

export class ShiFangRankPop extends PopUI {
  declare rankList: List;
  declare descTxt: Label;
  declare myRankLab: Label;
  declare myScoreLab: Label;
  /** The activity whose ranking it is. */
  private activity = 0;

  constructor() {
    super('ShiFangRankPop');
    this.skinName = 'ShiFangRankFrame';
  }

  /**
   * Without an argument the former activity is kept. Clearing comes first, so the rows of another
   * activity don't linger.
   */
  protected override draw(activity?: number): void {
    this.activity = activity ?? this.activity;
    this.descTxt.text = Language.getString('funny16', Number(App.funny.shiFangVo?.p2) || LEAST);
    this.showRanking(null);
    this.load();
  }

  override initEvent(): void {
    this.listen(GEvent.GENERAL_RANK_UPDATE, (type: RankKey) => {
      // The event is shared by all rankings, so other types are passed over.
      if (type === TYPE) this.showRanking(this.known);
    });
  }

  private get known(): GeneralRank | null {
    return App.rank.getGeneralRankByType(TYPE, this.activity);
  }

  private load(): void {
    // With no activity id there is nothing to ask for, and the list stays empty.
    if (!this.activity) return;
    RankMsgProxy.sendGeneralRank(TYPE);
    if (this.known) this.showRanking(this.known);
  }

  private showRanking(ranking: GeneralRank | null): void {
    const place = ranking?.myrank || Language.getString('public042');
    this.myRankLab.textFlow = Language.getFlow('rank0', place);
    // Until a ranking is known the score reads 0, whatever App.shifang holds.
    this.myScoreLab.textFlow = Language.getFlow('funny17', ranking ? App.shifang.score : 0);
    this.rankList.dataProvider = new ArrayCollection([...(ranking?.rank ?? [])]);
  }
}
