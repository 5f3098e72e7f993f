/*
 * Gives the hijacking maps their own popups for enemies and bosses. The boss popup serves both
 * kinds of map and settles which one it is on when it is built.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { BossPopup } from '#scene/dungeon/BossPopup';
import { EnemyPopup } from '#scene/dungeon/EnemyPopup';
import { PVE_MAP } from '../rules.ts';

export class HijackingEnemyPopui extends EnemyPopup {}

export class HijackingBossPopui extends BossPopup {
  protected override readonly isCommon = App.scene.sceneType === PVE_MAP;

  override initView(): void {
    super.initView();
    this.titleLab.text = Language.getString('hj_20');
  }
}
