/*
 * Watches over a fight on a floor of the tower. On a map of type TOWER_MAP it lends its data to
 * App.society and, if the scene is watched, adds the view of the next mount; dispose takes both
 * back.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { MapBattleObiter } from '#scene/observers/MapBattleObiter';
import { DemonRankInfoView } from './DemonRankInfoView.ts';
import { TOWER_MAP } from './rules.ts';

/** A floor of the demons' tower. */
export class MapSocietyObiter extends MapBattleObiter {
  private infoView: DemonRankInfoView | null = null;

  protected override init(): void {
    super.init();
    // The way begins behind the gate.
    this._nodeIndex++;
    if (this._type !== TOWER_MAP) return;
    App.society.currentMapData = this._data;
    if (!App.scene.watched) return;
    this.infoView = new DemonRankInfoView();
    this.infoView.show();
  }

  override dispose(): void {
    super.dispose();
    GObj.disposeObject(this.infoView);
    this.infoView = null;
    App.society.currentMapData = null;
  }
}
