import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { RoleRecord } from '#scene/battle/records';
import { BelongView } from '#scene/dungeon/BelongView';
import type { RoleHandler } from '#scene/fighters/RoleHandler';
import { showPart } from '#widgets/dialogs/showPart';
import { MonsterCampBossPopui, MonsterCampEnemyPopui } from './popups.ts';

/** Whose the bosses of the mountains are. The panel at the right hears of the owner from here. */
export class MonsterCampBelongView extends BelongView {
  protected override readonly bossPopup = MonsterCampBossPopui;
  protected override readonly enemyPopup = MonsterCampEnemyPopui;
  /** The owner's family, or his own name when he has none. */
  oname = '';
  isBelongFamily = false;

  protected override ownerShown(owner: RoleRecord): void {
    const { name, familyid, familyname } = owner;
    this.isBelongFamily = !!familyid;
    this.oname = familyid ? familyname : name;
    this.tell(this.detailsOf(owner));
  }

  protected override emptyBelong(): void {
    super.emptyBelong();
    this.tell('');
  }

  protected detailsOf({ name, cap, familyid, familyname }: RoleRecord): string {
    const power = Math.trunc(cap);
    if (!familyid) return Language.getString('moncamp26_1', name, power);
    const here = App.monsterCamp.pvpFamilyCountDict[familyid] ?? 0;
    return Language.getString('moncamp26', name, power, familyname, here);
  }

  protected tell(details: string): void {
    const { oname: name, isBelongFamily } = this;
    const boss = this.bossList[this.curBossId];
    DispatcherManager.dispatch(GEvent.MONSTER_CAMP_BELONG_AWARD, { boss, name, isBelongFamily, details });
  }
}

/** The only boss there is a devil. Of those who have done nothing the weakest comes first. */
export class MonsterDevilLeftView extends MonsterCampBelongView {
  override initView(): void {
    super.initView();
    showPart(this.bossBtn, false);
  }

  protected override ownerShown(owner: RoleRecord): void {
    super.ownerShown(owner);
    if (owner.familyid) DispatcherManager.dispatch(GEvent.DEVIL_BELONG_FAMILY, owner.familyname);
  }

  protected override anyEnemy(enemies: readonly RoleHandler[]): RoleHandler | undefined {
    return [...enemies].sort((one, other) => (one.data?.cap ?? 0) - (other.data?.cap ?? 0))[0];
  }
}

/** Where all fight together nobody owns a boss, and nobody is an enemy. */
export class MonsterCampBossesView extends BelongView {
  protected override readonly bossPopup = MonsterCampBossPopui;

  override initView(): void {
    super.initView();
    for (const part of [this.ownerLab, this.nearBtn]) showPart(part, false);
  }

  override updateBelong(): void {
    if (this.initFinish) showPart(this.ownerItem, false);
  }

  override updateNear(): void {
    if (this.initFinish) showPart(this.nearItem, false);
  }
}
