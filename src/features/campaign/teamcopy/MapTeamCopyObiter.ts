import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import type { MapResult } from '#scene/MapResult';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import { CpCopyMapPassView } from './CpCopyMapPassView.ts';
import { TeamCopyPassView } from './TeamCopyPassView.ts';

/** The copies of teams and couples: wave after wave. Their ends have screens of their own, which the server opens. */
export class MapTeamCopyObiter extends DungeonObiter {
  private passView: TeamCopyPassView | null = null;
  private passNumber: CpCopyMapPassView | null = null;

  protected override init(): void {
    super.init();
    Object.assign(App.campaign, { ymgMvpName: '', cpCopyOver: false });
    if (!App.scene.watched) return;
    this.passView = new TeamCopyPassView();
    this.passNumber = new CpCopyMapPassView();
    this.listen(GEvent.MAP_TEAM_PASS, (pass: number) => this.passNumber?.show(pass));
  }

  protected override __mapResultHandler(result: MapResult): void {
    const { ymgMvpName, cpCopyOver } = App.campaign;
    // Whoever had lost the connection has heard of no such end: that screen won't open.
    if (!result.win || !(ymgMvpName || cpCopyOver)) {
      super.__mapResultHandler(result);
      return;
    }
    this._isend = true;
    for (const { tid, count } of result.goods ?? []) App.campaign.addCampGoods(tid, count);
  }

  override dispose(): void {
    GObj.disposeObject(this.passView);
    GObj.disposeObject(this.passNumber);
    this.passView = this.passNumber = null;
    super.dispose();
  }
}
