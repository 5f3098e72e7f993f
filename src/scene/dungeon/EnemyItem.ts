/*
 * Shows one enemy in two steps: `dataChanged` writes name, head, strength and family, and
 * `updateHp` writes life and the time until he returns, at once and again on each heartbeat. Both
 * read him through `record` and `isDead`, so a subclass can show other data by overriding these
 * getters. A tap sends the row's data with the contest's event, on which `EnemyPopup` closes.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type ProgressBar } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { RoleRecord } from '../battle/records.ts';
import type { RoleHandler } from '../fighters/RoleHandler.ts';
import { lifeOf } from './kin.ts';

/** An enemy in a list: how strong he is, how he stands, and a button that makes him the player's foe. */
export class EnemyItem<T = RoleHandler> extends BaseItemRenderer<T> {
  declare headImg: HeadCell;
  declare nameLab: Label;
  declare fight: Label;
  declare fam: Label;
  declare hpProgress: ProgressBar;
  declare progressLab: Label;
  declare rebirth: Label;
  declare die: Label;
  declare selectEnemy: Button;

  override initView(): void {
    this.die.text = Language.getString('moncamp19');
    this.selectEnemy.label = Language.getString('public095');
  }

  override initEvent(): void {
    this.selectEnemy.addEventListener(Events.TOUCH_TAP, () => this.data && this.choose(this.data));
    this.listen(KsEvent.HEARTBEAT, this.updateHp);
  }

  override dataChanged(): void {
    const record = this.record;
    if (!this.initFinish || !record) return;
    this.nameLab.text = record.name;
    // A head that is missing, empty or not a number becomes 1, and so does a missing sex.
    this.headImg.setHeadData(Number(record.head) || 1, 0, record.sex || 1);
    this.fight.text = Language.getString('public018', Math.trunc(record.cap));
    this.fam.text = this.familyOf(record);
    this.updateHp();
  }

  /** Life, or the seconds until he stands again. */
  updateHp(): void {
    const record = this.record;
    if (!this.initFinish || !record) return;
    // Death overrules the record: its life may still be above 0 while the row shows 0.00.
    const life = this.isDead ? 0 : lifeOf(record.attr);
    // The button gives way to the two labels of the dead, which lie at the same edge of the row.
    showPart(this.selectEnemy, !this.isDead);
    showPart(this.die, this.isDead);
    showPart(this.rebirth, this.isDead);
    this.progressLab.text = Language.getString('public096', life.toFixed(2));
    this.hpProgress.value = Math.trunc(life);
    // Without `rtime`, or once it is past, 0 is left; 500 at second 470 leaves 30.
    const left = Math.max(0, (record.rtime || 0) - App.clock.serverSecond);
    this.rebirth.text = DateUtil.formatDateBySec5(left);
  }

  /** Whom the row shows. */
  protected get record(): RoleRecord | null {
    // The cast holds for the default `T`. A subclass with another kind of data must override this
    // and `isDead`.
    return (this.data as RoleHandler | null)?.data ?? null;
  }

  protected get isDead(): boolean {
    return !!(this.data as RoleHandler | null)?.isDie;
  }

  protected familyOf({ familyid, familyname }: RoleRecord): string {
    // Not every contest counts families. Without counts or a family id only the name is shown; a
    // family missing from the counts gets 0.
    const counts = App.scene.row.contest?.families?.();
    return familyid && counts
      ? Language.getString('moncamp25', familyname, counts[familyid] ?? 0)
      : familyname;
  }

  protected choose(enemy: T): void {
    const { enemyChosen } = App.scene.row.contest ?? {};
    if (enemyChosen) DispatcherManager.dispatch(enemyChosen, enemy);
  }
}
