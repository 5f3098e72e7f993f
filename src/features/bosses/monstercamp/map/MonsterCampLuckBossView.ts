/*
 * Shows a boss by figure and name, and on a tap passes it on as the chosen one before closing. The
 * boss may arrive before or after the parts of the window are ready, so both show and initData
 * call updateView, which waits until it has both.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import type { BossNodeRecord } from '#scene/battle/records';
import { PopUI } from '#widgets/base/PopUI';
import type { SubjectView } from '#widgets/figure/SubjectView';

/** A lucky boss has come. A tap leads the player to it. */
export class MonsterCampLuckBossView extends PopUI {
  declare monster: SubjectView;
  declare nameLab: Label;
  declare gotoBtn: Button;
  private boss: BossNodeRecord | null = null;

  override show(boss?: BossNodeRecord): void {
    this.boss = boss ?? null;
    super.show();
    this.updateView();
  }

  override initView(): void {
    this.gotoBtn.label = Language.getString('103');
  }

  override initEvent(): void {
    this.gotoBtn.addEventListener(Events.TOUCH_TAP, this.__gotoHandler, this);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    if (!this.initFinish || !this.boss) return;
    const { name = '', model = '' } = this.boss;
    this.monster.show({ beast: String(model) });
    this.nameLab.text = name;
  }

  private __gotoHandler(): void {
    const { bossChosen } = App.scene.row.contest ?? {};
    // The event comes from the row of the current map, which is PALACE_BOSS_SELECTED in the camps.
    // Without one the tap just closes the window.
    if (this.boss && bossChosen) DispatcherManager.dispatch(bossChosen, this.boss);
    this.__closeHandler();
  }
}
