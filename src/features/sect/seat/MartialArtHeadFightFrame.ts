/*
 * Shows the ranking of the fights for the head seat, with the player's own place and wins under
 * it. Opening the popup asks for the ranking; DUTY_RAND_INFO then makes update copy
 * App.martialArt.dutyRankInfo into the rows.
 */
import { App } from '#core/App';
import { keepNew } from '#core/ranks/askRank';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import type { DutyRank } from '../state/protocol.ts';
import './parts.ts';

/** Who has won most fights for the head seat. */
export class MartialArtHeadFightFrame extends PopUI {
  declare rankList: List;
  declare myRankLab: Label;
  declare myWinsLab: Label;
  private readonly rows = new ArrayCollection<DutyRank['rank'][number]>();

  override initView(): void {
    this.rankList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.listen(GEvent.DUTY_RAND_INFO, this.update);
  }

  override initData(): void {
    MartialArtMsgProxy.factionDutyRank();
    keepNew(this, MartialArtMsgProxy.factionDutyRank);
    // Draws what an earlier answer has left. Before the first answer there is nothing, and update
    // returns early.
    this.update();
  }

  private update(): void {
    const ranking = App.martialArt.dutyRankInfo;
    if (!ranking) return;
    // A rank of 0 or none shows the text public042 in place of a number.
    this.myRankLab.text = Language.getString('rank0', ranking.myrank || Language.getString('public042'));
    this.myWinsLab.text = Language.getString('martialart64', ranking.myscore || 0);
    this.rows.replaceAll(ranking.rank);
  }
}
