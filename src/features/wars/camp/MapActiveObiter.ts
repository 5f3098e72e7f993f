/*
 * Adds the countdown of the fight to the dungeon's own scene, but only if `App.scene.watched` is
 * set; otherwise `rightView` stays null.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import { ActiveCampRightView } from './ActiveCampRightView.ts';

/** The clearing to which a called boss comes. */
export class MapActiveObiter extends DungeonObiter {
  private rightView: ActiveCampRightView | null = null;

  protected override init(): void {
    super.init();
    if (!App.scene.watched) return;
    this.rightView = new ActiveCampRightView();
    this.rightView.show();
  }

  override dispose(): void {
    // The view was made here and not by the base, so it has to be disposed of here, before the
    // scene itself.
    GObj.disposeObject(this.rightView);
    this.rightView = null;
    super.dispose();
  }
}
