/*
 * Shows one boss in the hunt's list and sends the player to it. `draw` sets figure and name when
 * the item gets a record, while `updateHp` runs again on the heartbeat and reads life from that
 * same record. A tap dispatches the whole record for others to act on.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type ProgressBar } from '#engine';
import type { BossNodeRecord } from '#scene/battle/records';
import { lifeOf } from '#scene/dungeon/kin';
import { DEAD } from '#scene/observers/bossNodes';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { lifeText } from './lifeText.ts';

/** A boss of the hunt, with its life and the way to it. */
export class FamilyBossItem extends BaseItemRenderer<BossNodeRecord> {
  declare beastView: SubjectView;
  declare nameLab: Label;
  declare hpProgress: ProgressBar;
  declare progressLab: Label;
  declare gotoBtn: Button;

  override initView(): void {
    this.gotoBtn.label = Language.getString('103');
  }

  override initEvent(): void {
    this.gotoBtn.addEventListener(Events.TOUCH_TAP, () =>
      DispatcherManager.dispatch(GEvent.PALACE_BOSS_SELECTED, this.data),
    );
    this.listen(KsEvent.HEARTBEAT, this.updateHp);
  }

  protected override draw(data: BossNodeRecord): void {
    this.beastView.show({ beast: String(data.model ?? '') });
    this.nameLab.text = data.name ?? '';
    this.updateHp();
  }

  private updateHp(): void {
    // The heartbeat can come before the parts are built or a record is given.
    if (!this.initFinish || !this.data) return;
    const { attr, state } = this.data;
    const life = lifeOf(attr, state === DEAD);
    // The bar gets whole numbers, the text the exact life: at 0.4 the bar stands at 0, yet the
    // button stays, as life is above 0.
    this.hpProgress.value = Math.trunc(life);
    this.progressLab.text = lifeText(life);
    showPart(this.gotoBtn, life > 0);
  }
}
