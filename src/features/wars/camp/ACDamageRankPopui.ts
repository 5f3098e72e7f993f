/*
 * Shows the damage ranking of one boss of the camp. draw remembers the boss and requests its list;
 * ACBOSS_DAMAGE_RANK then leads to update, which reads the figures from App.ac.
 */
import { DamageRankItem } from '#activities/called/DamageRankItem';
import { DamageRankPopup } from '#activities/called/DamageRankPopup';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { ActiveCampBossTvo } from './ActiveCampBossTvo.ts';
import { ActiveCampMsgProxy } from './ActiveCampMsgProxy.ts';

/** Who has struck a boss of the camp how hard. */
export class ACDamageRankPopui extends DamageRankPopup {
  private bossVo: ActiveCampBossTvo | null = null;

  protected override draw(boss?: ActiveCampBossTvo): void {
    // Kept even when null, so that a popup without a boss doesn't go on showing the last one.
    this.bossVo = boss ?? null;
    if (!boss) return;
    ActiveCampMsgProxy.acBossDamageRank(boss.userId);
    // Shows what App.ac already holds until the event brings an update.
    this.update();
  }

  override initEvent(): void {
    this.listen(GEvent.ACBOSS_DAMAGE_RANK, this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    // The list is found by the userId of whoever called the boss, not by the boss's id.
    if (this.initFinish && this.bossVo)
      this.showStrikers(App.ac.damageList[this.bossVo.userId], App.ac.playerDamage);
  }
}

export class ACDamageRankItem extends DamageRankItem {}
