import { Language } from '#core/text/Language';
import { BossPopup } from '#scene/dungeon/BossPopup';
import { EnemyPopup } from '#scene/dungeon/EnemyPopup';

export class HijackingEnemyPopui extends EnemyPopup {}

export class HijackingBossPopui extends BossPopup {
  override initView(): void {
    super.initView();
    this.titleLab.text = Language.getString('hj_20');
  }
}
