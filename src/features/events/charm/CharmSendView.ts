/*
 * Shows the ranking of givers and the player's own place and score below it. Drawing the page may
 * ask the server for a newer ranking, but shows the one at hand at once. The answer comes back as
 * GENERAL_RANK_UPDATE, which fills the same collection again.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { askIfOlder } from '#core/net/askIfOlder';
import { keepNew } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankKey } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { CharmSendRankItem } from './CharmSendRankItem.ts';
import { type CharmEntry, NEW_RANKING, SENDING_RANK } from './records.ts';

/** Who has given the most roses, and what that brings. */
export class CharmSendView extends ActivityPage {
  declare rankList: List;
  declare myRankLab: Label;
  declare myScoreLab: Label;
  private readonly places = new ArrayCollection<CharmEntry>();

  override initView(): void {
    super.initView();
    this.rankList.itemRenderer = CharmSendRankItem;
    this.rankList.dataProvider = this.places;
  }

  override initEvent(): void {
    super.initEvent();
    // A redraw goes through draw, which also decides whether to ask again; before a record has
    // come there is nothing to redraw.
    keepNew(this, () => this.record && this.draw(this.record));
    // The event is shared by all rankings, so other types are passed over.
    this.listen(GEvent.GENERAL_RANK_UPDATE, (type: RankKey) => type === SENDING_RANK && this.showRanking());
  }

  protected override draw({ isExist }: FunnyVo): void {
    const known = App.rank.getGeneralRankByType(SENDING_RANK);
    if (isExist) askIfOlder(known?.rtime, () => RankMsgProxy.sendGeneralRank(SENDING_RANK), NEW_RANKING);
    this.showRanking();
  }

  private showRanking(): void {
    const { rank = [], myrank = 0, myscore = 0 } = App.rank.getGeneralRankByType(SENDING_RANK) ?? {};
    this.places.replaceAll(rank);
    // A rank of 0 means no place, hence || and not ??, so that words stand in for the number.
    this.myRankLab.text = Language.getString('godKingRank_3', myrank || Language.getString('public042'));
    this.myScoreLab.text = Language.getString('511', myscore);
  }
}
