import { App } from '#core/App';
import { ObjectUtil } from '#core/ObjectUtil';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { RoleRecord } from '#scene/battle/records';
import type { BelongView } from '#scene/dungeon/BelongView';
import { shadowOf } from '../../../wars/darkworld/rules.ts';
import type { HuntResult } from '../MonsterCampMsgProxy.ts';
import { INSPIRED } from '../senior/rules.ts';
import { SeniorVipInspireView } from '../senior/SeniorVipInspireView.ts';
import { CampObiter } from './CampObiter.ts';
import { CampPanel } from './CampPanel.ts';
import { MonsterCampBelongView } from './MonsterCampBelongView.ts';
import { endHunt } from './MonsterDevilResultView.ts';

/** Runs the fight for a senior boss. Everybody is everybody's enemy there, and its shadow weighs on all. */
export class MapSeniorVipPvpObiter extends CampObiter {
  protected override init(): void {
    super.init();
    const { monsterCamp: camp, scene, darkWorldManager: dark } = App;
    const layer = camp.getSeniorVipList().find(({ templateInfo }) => templateInfo.mapid === scene.mapId);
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
    App.darkWorldManager.sceneShadowValue = 0;
    ObjectUtil.clearObjectKey(App.monsterCamp.bossBelongDic);
    super.dispose();
  }
}

/** Families mean nothing here. */
export class SeniorVipBelongView extends MonsterCampBelongView {
  override initView(): void {
    super.initView();
    this.bossBtn.label = Language.getString('moncamp87');
  }

  protected override ownerShown(owner: RoleRecord): void {
    super.ownerShown({ ...owner, familyid: 0, familyname: '' } as RoleRecord);
  }

  protected override detailsOf({ name, cap }: RoleRecord): string {
    return Language.getString('moncamp88', name, Math.trunc(cap));
  }
}

/** Before a senior boss: how inspired the player is, and where he can be more so. */
export class SeniorVipPvpUiView extends CampPanel {
  protected override readonly events = [GEvent.MONSTER_MEMBER_COUNT, GEvent.SENIOR_VIP_BOSS_TIMES];

  protected override lines(): string[] {
    const { memberCount, senior_vip_hurt: inspired } = App.monsterCamp;
    return [
      Language.getString('moncamp45', memberCount),
      Language.getString('senior_inspired', INSPIRED * inspired),
    ];
  }

  protected override more() {
    return { label: Language.getString('senior_inspire'), popup: SeniorVipInspireView };
  }
}
