/*
 * Asks the server who has struck a boss and lists them when the ranking arrives. initData puts up
 * an empty list, so that a ranking kept from another boss is not taken for this one.
 */
import { DamageRankItem } from '#activities/called/DamageRankItem';
import { DamageRankPopup } from '#activities/called/DamageRankPopup';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { Relic } from './relics.ts';
import { RelicOp } from './rules.ts';
import type { RelicBoss } from './SouthRelicManager.ts';

/** Who has struck a boss of the relic how hard. */
export class SouthRelicDamageRankView extends DamageRankPopup {
  protected override draw(boss?: RelicBoss, relic?: Relic): void {
    // Without a boss no request goes out.
    if (boss) relic?.send(RelicOp.RANK, null, null, boss.tid);
  }

  override initEvent(): void {
    this.listen(GEvent.SOUTH_RELIC_DAMAGE_RANK, () =>
      this.showStrikers(Object.values(App.southRelic.damageList), 0),
    );
  }

  override initData(): void {
    this.showStrikers([], 0);
  }
}

export class SouthRelicDamageRankItem extends DamageRankItem {}
