import { BelongView } from '#scene/dungeon/BelongView';
import { DarkWorldBossPopUI, DarkWorldEnemyPopUI } from './popups.ts';

/** Whose the floor's boss is. Until somebody takes it, the last owner stays on show. */
export class DarkWorldPvpLeftUI extends BelongView {
  protected override readonly bossPopup = DarkWorldBossPopUI;
  protected override readonly enemyPopup = DarkWorldEnemyPopUI;

  protected override emptyBelong(): void {
    if (this.curBelongId || !this.ownerItem.data) super.emptyBelong();
  }
}
