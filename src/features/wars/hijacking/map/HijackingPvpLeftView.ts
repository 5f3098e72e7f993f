import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import type { RoleRecord } from '#scene/battle/records';
import { BelongView } from '#scene/dungeon/BelongView';
import { HijackingBossPopui, HijackingEnemyPopui } from './popups.ts';

/** Whose the bosses of robbers are. The panel at the right hears the owner's name from here. */
export class HijackingPvpLeftView extends BelongView {
  protected override readonly bossPopup = HijackingBossPopui;
  protected override readonly enemyPopup = HijackingEnemyPopui;

  protected override ownerShown({ id: ownerId, name }: RoleRecord): void {
    DispatcherManager.dispatch(GEvent.HIJACKING_BOSS_BELONG, { name, ownerId, bossId: this.curEnemyId });
  }

  protected override emptyBelong(): void {
    super.emptyBelong();
    DispatcherManager.dispatch(GEvent.HIJACKING_BOSS_BELONG, { name: '', ownerId: 0, bossId: 0 });
  }
}
