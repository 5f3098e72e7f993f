/*
 * Sets up the scene of a hijacking map: the text of the exit alert, the remembered place, and the
 * panel at the right. The left panel comes from createBelongView, which HijackingPveObiter
 * overrides.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import type { BelongView } from '#scene/dungeon/BelongView';
import { ContestObiter } from '#scene/observers/ContestObiter';
import { HijackingBelongRightView } from './HijackingBelongRightView.ts';
import { HijackingPvpLeftView } from './HijackingPvpLeftView.ts';

/** Runs the maps on which players take robbers from each other. */
export class HijackingPvpObiter extends ContestObiter {
  protected rightView: HijackingBelongRightView | null = null;

  protected override init(): void {
    super.init();
    this._exitBar?.changeAlertTxt(Language.getString('hj_48'));
    // This has to come before the panel, which reads curMapTempId for its preview and mapIndex for
    // the price.
    this.recallPlace();
    if (!App.scene.watched) return;
    this.rightView = new HijackingBelongRightView();
    // The dictionary is shared, not copied, so the panel counts whoever comes and goes.
    this.rightView.playerInfo = this._roleDict;
    this.rightView.show();
  }

  /** After a reload nobody else knows where the player has gone. */
  private recallPlace(): void {
    const { hijacking, scene } = App;
    const place = hijacking
      .getEnemyListDates()
      .find(({ templateInfo }) => templateInfo.mapid === scene.mapId);
    // A map that is not on the list leaves the remembered place untouched.
    if (place) Object.assign(hijacking, { curMapTempId: place.tid, mapIndex: place.layerCount });
  }

  protected override createBelongView(): BelongView {
    return new HijackingPvpLeftView();
  }

  override dispose(): void {
    GObj.disposeObject(this.rightView);
    this.rightView = null;
    super.dispose();
  }
}
