/*
 * Fits the common camp map to players who fight side by side. The team gets the roles of the map
 * before the common setup, which already shows the panel, and gives them up on leaving. News of
 * the team is handled as a change of the fighters.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import type { BelongView } from '#scene/dungeon/BelongView';
import { TenMountToolBar } from '../../../looks/mounts/TenMountToolBar.ts';
import { CampObiter } from './CampObiter.ts';
import type { CampPanel } from './CampPanel.ts';
import { MonsterCampBossesView } from './MonsterCampBelongView.ts';
import { MonsterCampPveUiView } from './panels.ts';

/** Runs the maps on which all fight the bosses of the mountains together. */
export class MapMonsterPveObiter extends CampObiter {
  private riders: TenMountToolBar | null = null;

  protected override init(): void {
    App.team.setRoleDict(this._roleDict);
    super.init();
    // The same test in super.init ends that method alone, so it is needed here again to keep the
    // bar off a scene that nobody watches.
    if (!App.scene.watched || !App.skinManager.getTenMountCount()) return;
    this.riders = new TenMountToolBar();
    this.riders.show();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.MY_TEAM_UPDATE, this.fightersChanged);
  }

  protected override createPanel(): CampPanel {
    return new MonsterCampPveUiView();
  }

  protected override createBelongView(): BelongView {
    return new MonsterCampBossesView();
  }

  override dispose(): void {
    App.team.setRoleDict();
    GObj.disposeObject(this.riders);
    this.riders = null;
    super.dispose();
  }
}
