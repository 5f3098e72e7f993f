/*
 * Shows the invitation ranking with the player's own place and score. It asks for the ranking when
 * its events are set up, hands the same request to `keepNew`, and redraws from `App.rank` when the
 * answer is announced.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { keepNew } from '#core/ranks/askRank';
import type { RankKey } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { PrivilegeManager } from '../../shops/privilege/PrivilegeManager.ts';
import { askInviteRank } from './askInviteRank.ts';
import { type InviteEntry, InviteRankItemRender } from './InviteRankItemRender.ts';

/** Who has invited the most friends. */
export class InviteRankPopUi extends PopUI {
  declare rankList: List;
  declare myRankLab: Label;
  declare myScoreLab: Label;
  private readonly places = new ArrayCollection<InviteEntry>();

  override initView(): void {
    this.rankList.itemRenderer = InviteRankItemRender;
    this.rankList.dataProvider = this.places;
  }

  override initEvent(): void {
    this.listen(GEvent.GENERAL_RANK_UPDATE, (type: RankKey) => {
      // The event carries the type of ranking, and those of other types are passed over.
      if (type === RankType.share_invite) this.initData();
    });
    askInviteRank();
    keepNew(this, askInviteRank);
  }

  override initData(): void {
    const ranking = App.rank.getGeneralRankByType(RankType.share_invite);
    // Until a ranking has arrived there is nothing to draw; the event calls this again.
    if (!ranking) return;
    const { rank, myrank, myscore = 0 } = ranking;
    const awards = TemplateManager.getPreviewByKey(PrivilegeManager.PRE_REWARD_9)?.split('|') ?? [];
    this.myRankLab.text = Language.getString('share39', myrank || '–');
    this.myScoreLab.text = Language.getString('share40', myscore);
    // The text joins the position in the list, from 0, and the award for the rank, from 1. The
    // entry at position 1 with rank 2 gets `1|` and `awards[1]`; a rank beyond the awards has
    // nothing after the bar.
    this.places.replaceAll(
      rank.map((entry, place) => ({ ...entry, awardInfo: `${place}|${awards[entry.rank - 1] ?? ''}` })),
    );
  }
}
