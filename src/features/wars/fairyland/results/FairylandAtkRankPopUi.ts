import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { StandingVO } from '../rules.ts';

/** How everybody does in the match that goes on. */
export class FairylandAtkRankPopUi extends PopUI {
  declare rankList: List;
  private readonly rows = new ArrayCollection<StandingVO>();

  override initView(): void {
    this.rankList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.listen(GEvent.FAIRYLAND_BATTLE_INFO_UPDATE, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { userMsgList, rankSort } = App.fairyland;
    // Places are told with the numbers that have changed: here all of them count.
    this.rows.replaceAll([...userMsgList].sort(rankSort).map((one, index) => ({ ...one, rank: index + 1 })));
  }
}
