/*
 * Fills one row of the boss list in two steps: `draw` sets what belongs to the boss itself (model,
 * name, owner), then calls `updateHp` for what changes with time. The heartbeat calls `updateHp`
 * again, and it reads the record anew, so life changed in place shows without new data. A tap goes
 * out as the event that the map's contest names; `BossPopup` listens for the same one and closes.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type ProgressBar } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { BossNodeRecord, RoleRecord } from '../battle/records.ts';
import { DEAD } from '../observers/bossNodes.ts';
import { lifeOf } from './kin.ts';

/** A boss, and whose it is. */
export interface OwnedBoss {
  boss: BossNodeRecord;
  belong?: RoleRecord;
  /** All fight it together, and nobody owns it. */
  isCommon?: boolean;
}

/** One boss of a map, with its owner, its life or the time until it returns, and the way to it. */
export class BossItem extends BaseItemRenderer<OwnedBoss> {
  declare beastView: SubjectView;
  declare nameLab: Label;
  declare ownerLab: Label;
  declare hpProgress: ProgressBar;
  declare progressLab: Label;
  declare gotoBtn: Button;

  override initView(): void {
    this.gotoBtn.label = Language.getString('103');
  }

  override initEvent(): void {
    this.gotoBtn.addEventListener(Events.TOUCH_TAP, this.choose, this);
    this.listen(KsEvent.HEARTBEAT, this.updateHp);
  }

  protected override draw({ boss, belong, isCommon }: OwnedBoss): void {
    this.beastView.show({ beast: String(boss.model ?? '') });
    this.nameLab.text = boss.name ?? '';
    showPart(this.ownerLab, !isCommon);
    this.ownerLab.text = belong
      ? Language.getString('moncamp17', belong.name)
      : Language.getString('moncamp20');
    this.updateHp();
  }

  updateHp(): void {
    // The heartbeat doesn't wait for the row to have its skin or a boss.
    if (!this.initFinish || !this.data) return;
    const { attr, state, rtime = 0 } = this.data.boss;
    const isDead = state === DEAD;
    const life = lifeOf(attr, isDead);
    // The bar gets whole percents, the label two decimals: 333 of 1000 gives 33 and 33.30.
    this.hpProgress.value = Math.trunc(life);
    // With `rtime` 1000, second 940 leaves 60; from 1000 on it stays 0 until `state` changes.
    this.progressLab.text = isDead
      ? DateUtil.formatDateBySec5(Math.max(0, rtime - App.clock.serverSecond))
      : Language.getString('public096', life.toFixed(2));
    showPart(this.gotoBtn, !isDead);
  }

  private choose(): void {
    const { bossChosen } = App.scene.row.contest ?? {};
    if (bossChosen && this.data) DispatcherManager.dispatch(bossChosen, this.data.boss);
  }
}
