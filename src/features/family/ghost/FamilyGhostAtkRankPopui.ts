/*
 * Lists the strikers in a fixed number of places, along with the player's own place. On opening it
 * asks the server and at once draws what App.rank holds already; the answer comes back as an
 * event, which fills the rows again.
 */
import { App } from '#core/App';
import { keepNew } from '#core/ranks/askRank';
import type { RankedPlayer, RankKey } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { FamilyGhostMsgProxy } from './FamilyGhostMsgProxy.ts';
import { ATTACK_PLACES, GhostRank } from './scene.ts';

/** Who of the family has struck the boss how hard. */
export class FamilyGhostAtkRankPopui extends PopUI {
  declare myRankLab: Label;
  declare rankList: List;
  private readonly rows = new ArrayCollection<{ rankinfo?: RankedPlayer }>();

  override initView(): void {
    this.rankList.dataProvider = this.rows;
  }

  override initEvent(): void {
    // The event names the ranking that has changed; others are ignored.
    this.listen(GEvent.GENERAL_RANK_UPDATE, (changed: RankKey) => {
      if (changed === GhostRank.MEMBERS) this.update();
    });
  }

  override initData(): void {
    const ask = () => FamilyGhostMsgProxy.sendOneRank(GhostRank.MEMBERS);
    ask();
    keepNew(this, ask);
    this.update();
  }

  private update(): void {
    const { rank = [], myrank } = App.rank.getGeneralRankByType(GhostRank.MEMBERS) ?? {};
    // With 3 records, the rows from the fourth on get no rankinfo; records beyond the last place
    // are dropped.
    this.rows.replaceAll(Array.from({ length: ATTACK_PLACES }, (_, index) => ({ rankinfo: rank[index] })));
    // A place of 0 counts as none, like a missing one, and gives the text instead.
    this.myRankLab.text = Language.getString('rank0', myrank || Language.getString('public042'));
  }
}
