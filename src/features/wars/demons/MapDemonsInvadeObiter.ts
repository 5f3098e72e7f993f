/*
 * Follows a siege on its map: opens the panels, announces boss waves and closes with the results.
 * Events drive it, and App.scene.watched decides whether anything is put on the screen at all.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import { DemonsInvadeMapBossTipsPopUi } from './DemonsInvadeMapBossTipsPopUi.ts';
import { DemonsInvadeMapLeftView } from './DemonsInvadeMapLeftView.ts';
import { DemonsInvadeMapRightView } from './DemonsInvadeMapRightView.ts';
import { DemonsInvadeMapTopView } from './DemonsInvadeMapTopView.ts';
import { DemonsInvadeOverPopUi } from './DemonsInvadeOverPopUi.ts';
import { isBossWave } from './rules.ts';

/** The ark: wave after wave, until the hour is over. */
export class MapDemonsInvadeObiter extends DungeonObiter {
  private panels: (DemonsInvadeMapLeftView | DemonsInvadeMapTopView | DemonsInvadeMapRightView)[] = [];
  /**
   * The last wave seen, so that a boss is announced once and not with every update.
   */
  private wave = 0;

  protected override init(): void {
    super.init();
    // Unwatched, panels stays empty, and the loops over it do nothing.
    if (!App.scene.watched) return;
    this.panels = [
      new DemonsInvadeMapLeftView(),
      new DemonsInvadeMapTopView(),
      new DemonsInvadeMapRightView(),
    ];
    for (const panel of this.panels) panel.show();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.DEMONS_INVADE_PVE_UPDATE, this.waveChanged);
    this.listen(GEvent.DEMONS_INVADE_PVE_OVER, this.over);
  }

  private waveChanged(): void {
    // Comes before the comparison because the fighters may change within the same wave.
    this.fightersChanged();
    const { curLevel } = App.demonsInvade.pveInfo;
    if (curLevel === this.wave) return;
    this.wave = curLevel;
    if (isBossWave(curLevel) && App.scene.watched) App.ui.popup(null, DemonsInvadeMapBossTipsPopUi);
  }

  /**
   * Unwatched, there is no popup from which to leave, so the scene goes straight to its results.
   */
  private over(): void {
    this._isend = true;
    if (App.scene.watched) App.ui.popup(null, DemonsInvadeOverPopUi);
    else App.scene.resultsReturn();
  }

  override dispose(): void {
    for (const panel of this.panels) GObj.disposeObject(panel);
    this.panels = [];
    super.dispose();
  }
}
