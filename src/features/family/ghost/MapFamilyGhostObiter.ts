/*
 * Adds the boss's own displays to a dungeon: the side panel from the start, and a short notice for
 * each inspiration. Both appear only if the scene is watched.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import { type Cheer, FamilyGhostInTipPopUi } from './FamilyGhostInTipPopUi.ts';
import { FamilyGhostMapView } from './FamilyGhostMapView.ts';

/** The family before its boss. */
export class MapFamilyGhostObiter extends DungeonObiter {
  private mapView: FamilyGhostMapView | null = null;
  private cheer: FamilyGhostInTipPopUi | null = null;

  protected override init(): void {
    super.init();
    if (!App.scene.watched) return;
    this.mapView = new FamilyGhostMapView();
    this.mapView.show();
  }

  protected override addEvent(): void {
    super.addEvent();
    // An update may change the number of strikers or inspirations, and with them the bonus that
    // the map passes on as hurtAdd.
    this.listen(GEvent.FAMILY_GHOST_UPDATE, this.fightersChanged);
    this.listen(GEvent.FAMILY_GHOST_INSPIRE_UPDATE, this.showCheer);
  }

  /** One takes the place of the other. */
  private showCheer(cheer: Cheer): void {
    if (!App.scene.watched) return;
    GObj.disposeObject(this.cheer);
    this.cheer = App.ui.popup(null, FamilyGhostInTipPopUi, null, cheer);
  }

  override dispose(): void {
    // Both were put on layers outside this object, so they have to be removed here when the map is
    // left.
    GObj.disposeObject(this.mapView);
    GObj.disposeObject(this.cheer);
    this.mapView = this.cheer = null;
    super.dispose();
  }
}
