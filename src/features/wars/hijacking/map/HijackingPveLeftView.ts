/*
 * Fills the left panel of the common map, where the owner's place shows the leader in damage
 * instead of an owner. HijackingPveObiter passes in that fighter, who is kept here, and
 * updateBelong draws him from his current record. The parts for nearby enemies stay hidden.
 */
import { Language } from '#core/text/Language';
import { BelongView } from '#scene/dungeon/BelongView';
import { lifeOf } from '#scene/dungeon/kin';
import type { RoleHandler } from '#scene/fighters/RoleHandler';
import { showPart } from '#widgets/dialogs/showPart';
import { HijackingBossPopui } from './popups.ts';

/** The boss that all fight together, and who has taken most of its life. There are no enemies here. */
export class HijackingPveLeftView extends BelongView {
  protected override readonly bossPopup = HijackingBossPopui;
  private best: RoleHandler | null = null;

  override initView(): void {
    super.initView();
    this.ownerLab.text = Language.getString('hj_15');
    showPart(this.nearBtn, false);
  }

  updateBestPlayerHead(best: RoleHandler): void {
    this.best = best;
    this.updateBelong();
  }

  override updateBelong(): void {
    // A leader set before the skin is ready is still remembered in best, so a later call can draw
    // him.
    if (!this.initFinish) return;
    const record = this.best?.data;
    showPart(this.ownerItem, !!record);
    if (!this.best || !record) return;
    const { name, sex, head, attr } = record;
    const life = lifeOf(attr, this.best.isDie);
    const note = Language.getString('public096', life.toFixed(2));
    // A head of 0 or none falls back to 1, and the life is written with two decimals, so 57.1
    // reads 57.10.
    this.ownerItem.data = { name, sex, head: head || 1, life, note, side: 'ally' };
  }

  override updateNear(): void {
    if (this.initFinish) showPart(this.nearItem, false);
  }
}
