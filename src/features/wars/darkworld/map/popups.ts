/*
 * Fits the shared boss and enemy popups to the dark world, and registers the boss row under the
 * name by which the list in the popup's skin asks for it.
 */
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { BossItem } from '#scene/dungeon/BossItem';
import { BossPopup } from '#scene/dungeon/BossPopup';
import { EnemyPopup } from '#scene/dungeon/EnemyPopup';
import { DEAD } from '#scene/observers/bossNodes';

export class DarkWorldEnemyPopUI extends EnemyPopup {}

/** The one boss of a floor, in large. */
export class DarkWorldBossPopUI extends BossPopup {
  override initView(): void {
    super.initView();
    this.titleLab.text = Language.getString('pboss9');
  }
}

export class DarkWorldPvpLuckyBossItem extends BossItem {
  declare mainBossStatus: Label;

  override updateHp(): void {
    super.updateHp();
    // The label may not be ready yet, or the row may have no boss.
    if (!this.initFinish || !this.data) return;
    // The empty text clears the word when the boss lives again.
    this.mainBossStatus.text = this.data.boss.state === DEAD ? Language.getString('dw_4') : '';
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    DarkWorldPvpLuckyBossItem: DarkWorldPvpLuckyBossItem;
  }
}

registerPart('DarkWorldPvpLuckyBossItem', DarkWorldPvpLuckyBossItem);
