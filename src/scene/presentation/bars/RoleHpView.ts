/*
 * Shows name, head and life of one opponent at a time. show binds a record and draws it; progress
 * then redraws from that same object after a change, and ignores records of others. Records are
 * compared by identity, so a copy with equal values counts as another player.
 */
import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { marked } from '#core/text/marked';
import type { Image, Label, ProgressBar } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { FighterRecord, RoleRecord } from '../../battle/records.ts';

const BOTTOM = 180;

type HpRecord = Pick<FighterRecord, 'name' | 'attr'> & Partial<Pick<RoleRecord, 'sex' | 'head'>>;

/** The life of another player whom this one fights. Some maps put it at the top. */
export class RoleHpView extends BaseUI {
  declare nameLab: Label;
  declare headImg: Image;
  declare proLab: Label;
  declare proBar: ProgressBar;
  private record: HpRecord | null = null;
  private _progress = 100;

  constructor() {
    super('RoleHpView');
    this.horizontalCenter = 0;
    this.bottom = BOTTOM;
    this.touchEnabled = this.touchChildren = this.visible = false;
  }

  show(record: HpRecord): void {
    if (!App.scene.watched) return;
    if (record !== this.record) {
      this.record = record;
      this.nameLab.text = record.name ?? '';
      this.headImg.source = IconManager.getgameIcon(record.sex || 1, record.head || 1);
      // Starts from full, since progress returns early for a record without attr and the life of
      // the former player would stay. It must follow the binding of the record, which progress
      // checks.
      this.draw(100);
      this.progress(record);
    }
    if (this.visible) return;
    this.visible = true;
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  /** After each hit, for the role on show. */
  progress(record: HpRecord): void {
    if (record !== this.record || !record.attr) return;
    const { lefthp = 0, maxhp } = record.attr;
    // Keeps the share within 0 and 100: 150 of 100 gives 100, -20 gives 0. A maximum of 0 gives 0
    // instead of a division by zero.
    const percent = maxhp > 0 ? Math.min(100, Math.max(0, (lefthp / maxhp) * 100)) : 0;
    if (percent !== this._progress) this.draw(percent);
  }

  /** Of one role only, if it is named. */
  hide(record: HpRecord | null = this.record): void {
    // Called without a record, it compares the current one with itself and so hides whatever is on
    // show.
    if (record !== this.record) return;
    this.record = null;
    this.visible = false;
  }

  private draw(percent: number): void {
    this._progress = percent;
    this.proLab.text = marked(`${percent.toFixed(2)}%`);
    // The bar gets whole percents while the text keeps two decimals: 33.33% sets it to 33.
    this.proBar.value = Math.trunc(percent);
  }
}
