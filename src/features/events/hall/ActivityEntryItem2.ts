/*
 * Replaces the three steps of the group icon for one featured activity. The data hold its type and
 * where a tap leads; the record itself is looked up anew at each draw, so the icon follows what
 * runs now.
 */
import { words } from '#activities/words';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { ActivityEntryItem } from './ActivityEntryItem.ts';
import type { Featured } from './entryLayout.ts';
import { featuredRecord } from './featured.ts';

/** A single activity on the festival grounds. */
export class ActivityEntryItem2 extends ActivityEntryItem<Featured> {
  protected override show(): void {
    const record = featuredRecord(this.data.type ?? 0);
    // Without a record the icon keeps its last picture and name.
    if (!record) return;
    this.iconImg.source = IconManager.getActivityEntryIcon(record.type);
    this.nameLab.text = words(record.describe);
  }

  /**
   * With no record there is no dot, even if `gotype` would light one.
   */
  protected override isRed(): boolean {
    const record = featuredRecord(this.data.type ?? 0);
    return (
      !!record && (App.funny.isRecordLit(record) || RedPointUtils.checkActivityEntryPoint(this.data.gotype))
    );
  }

  protected override open(): void {
    SwitchHelps.gotoByGoodsOperateType(this.data.gotype);
  }
}
