import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { Member } from './ApprenticeVo.ts';
import './parts.ts';

/** How the mentor's pupils grow, each a little tree. */
export class ApprenticeShipScoreView extends BaseUI {
  declare scoreList: List;
  private readonly pupils = new ArrayCollection<Member>();

  override initView(): void {
    this.scoreList.dataProvider = this.pupils;
  }

  override initEvent(): void {
    this.listen([GEvent.APPRENTICE_SHIP_INFO, GEvent.APPRENTICE_SHIP_SCORE], this.initData);
  }

  override initData(): void {
    this.pupils.replaceAll([...App.apprentice.apprenticeVo.studscorelist]);
  }
}
