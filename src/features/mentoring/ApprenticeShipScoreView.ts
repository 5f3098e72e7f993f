/*
 * Lists the mentor's pupils and fills the remaining unlocked places with vacant entries. The list
 * is rebuilt whenever the relation or the scores change.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { Vacant } from './ApprenticeShipScoreItem.ts';
import type { Member } from './ApprenticeVo.ts';
import './parts.ts';

/** How the mentor's pupils grow, each a little tree. */
export class ApprenticeShipScoreView extends BaseUI {
  declare scoreList: List;
  private readonly pupils = new ArrayCollection<Member | Vacant>();

  override initView(): void {
    this.scoreList.dataProvider = this.pupils;
  }

  override initEvent(): void {
    this.listen([GEvent.APPRENTICE_SHIP_INFO, GEvent.APPRENTICE_SHIP_SCORE], this.initData);
  }

  override initData(): void {
    const { unlock, apprenticeVo } = App.apprentice;
    const pupils = apprenticeVo.studscorelist;
    // With 4 places unlocked and 3 pupils, one vacant place follows. With more pupils than places
    // the difference is held at 0, and all pupils are still listed.
    const free = Math.max(unlock - pupils.length, 0);
    this.pupils.replaceAll([...pupils, ...Array.from({ length: free }, (): Vacant => ({ vacant: true }))]);
  }
}
