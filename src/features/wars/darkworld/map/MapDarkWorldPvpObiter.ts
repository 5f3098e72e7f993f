/*
 * Runs a floor's map on top of ContestObiter: it tells the manager which floor this is, supplies
 * the left panel, and adds the right one, which it feeds with the roles and the boss and disposes
 * of at the end.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { BelongView } from '#scene/dungeon/BelongView';
import { ContestObiter } from '#scene/observers/ContestObiter';
import { markFloor } from '../entry.ts';
import { floorOfMap } from '../rules.ts';
import { DarkWorldPvpLeftUI } from './DarkWorldPvpLeftUI.ts';
import { DarkWorldPvpRightUI } from './DarkWorldPvpRightUI.ts';

/** Runs the floors of the dark world. */
export class MapDarkWorldPvpObiter extends ContestObiter {
  private rightView: DarkWorldPvpRightUI | null = null;

  protected override init(): void {
    super.init();
    markFloor(floorOfMap(App.scene.mapId));
    // An unwatched scene gets no right panel, so `rightView` may stay null and is reached by `?.`
    // later.
    if (!App.scene.watched) return;
    this.rightView = new DarkWorldPvpRightUI();
    this.rightView.saveBossAndEnemyDict(this._bossInfo, this._roleDict);
    this.rightView.show();
  }

  protected override createBelongView(): BelongView {
    return new DarkWorldPvpLeftUI();
  }

  protected override updateBossInfo(): void {
    super.updateBossInfo();
    // A floor has one boss, so the first entry is enough; while there is none, nothing is set.
    const [boss] = Object.values(this._bossInfo);
    if (boss) this.rightView?.setCurBoss(boss.id);
  }

  override dispose(): void {
    GObj.disposeObject(this.rightView);
    this.rightView = null;
    // Beyond this floor its shadow means nothing.
    App.darkWorldManager.sceneShadowValue = 0;
    super.dispose();
  }
}
