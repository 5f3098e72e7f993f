import type { Master } from '#core/growth/masterGrowth';
import { Language } from '#core/text/Language';
import { showPart } from '../dialogs/showPart.ts';
import { followGrowth } from '../growth/followGrowth.ts';
import { BaseTipsPopUI } from './BaseTipsPopUI.ts';

/** A master in the popup that explains skills. What stands there says a subclass, in `updateData`. */
export abstract class MasterTips<Vo = unknown> extends BaseTipsPopUI<Vo> {
  /** The master's row, and its part there. */
  protected abstract get row(): readonly [masters: Master, master: number] | undefined;

  override updateView(): void {
    super.updateView();
    const { row } = this;
    if (!row) return;
    followGrowth(this, row[0], () => this.initData());
    const { shut, grade, limit } = this.upBtn.raise(...row);
    const isTop = shut === 'top' || grade >= limit;
    this.upBtn.labelKey = '422';
    showPart(this.costGroup, false);
    for (const part of [this.upBtn, this.nextGroup]) showPart(part, !isTop);
    this.maxLabel.won = shut === 'top';
    this.maxLabel.text = Language.getString(shut === 'top' ? 'public014' : '528');
    showPart(this.maxLabel, isTop);
  }
}
