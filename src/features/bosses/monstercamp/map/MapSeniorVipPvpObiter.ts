/*
 * Fits the common camp map to a senior boss: on entering it derives the shadow from the layer that
 * the map belongs to, and on leaving it takes the shadow back. The end of the fight leads to the
 * same result window as a devil's, and news of the challenges is handled as a change of the
 * fighters.
 */
import { App } from '#core/App';
import { ObjectUtil } from '#core/ObjectUtil';
import { GEvent } from '#core/tables/GEvent';
import type { BelongView } from '#scene/dungeon/BelongView';
import { shadowOf } from '../../../wars/darkworld/rules.ts';
import type { HuntResult } from '../MonsterCampMsgProxy.ts';
import { CampObiter } from './CampObiter.ts';
import type { CampPanel } from './CampPanel.ts';
import { endHunt } from './MonsterDevilResultView.ts';
import { SeniorVipBelongView, SeniorVipPvpUiView } from './seniorPanels.ts';

/** Runs the fight for a senior boss. Everybody is everybody's enemy there, and its shadow weighs on all. */
export class MapSeniorVipPvpObiter extends CampObiter {
  protected override init(): void {
    super.init();
    const { monsterCamp: camp, scene, darkWorldManager: dark } = App;
    const layer = camp.getSeniorVipList().find(({ templateInfo }) => templateInfo.mapid === scene.mapId);
    // A map that belongs to no senior layer counts as layer 0.
    dark.sceneShadowValue = shadowOf(layer?.layerCount ?? 0);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.SENIOR_VIP_BOSS_END, this.__closeHandler);
    this.listen(GEvent.SENIOR_VIP_BOSS_TIMES, this.fightersChanged);
  }

  protected override createPanel(): CampPanel {
    return new SeniorVipPvpUiView();
  }

  protected override createBelongView(): BelongView {
    return new SeniorVipBelongView();
  }

  private __closeHandler(result: HuntResult): void {
    this._isend = true;
    endHunt(result);
  }

  override dispose(): void {
    // The value lives in the manager and outlasts this map, so it has to be reset here.
    App.darkWorldManager.sceneShadowValue = 0;
    ObjectUtil.clearObjectKey(App.monsterCamp.bossBelongDic);
    super.dispose();
  }
}
