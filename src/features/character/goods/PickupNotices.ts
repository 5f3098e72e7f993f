import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { StageManager } from '#core/time/StageManager';
import { NewGoodsUIEffect } from '#widgets/effects/NewGoodsUIEffect';

interface Notice {
  name: string;
  quality: number;
  count: number;
}

/** Further rows would stand above the stage. */
const MOST = 12;
/** The first row stands this far below the middle: above the buttons of the task bar, and the cards at its right. */
const FIRST_ROW = 56;

/** Goods that have come since a map last showed what was picked up. */
export class PickupNotices {
  private readonly notices = new Map<number, Notice>();

  add({ tid, name, quality }: GoodsInfo, count: number): void {
    const known = this.notices.get(tid);
    if (known) known.count += count;
    else this.notices.set(tid, { name, quality, count });
    const [oldest] = this.notices.keys();
    if (this.notices.size > MOST) this.notices.delete(oldest);
  }

  clear(): void {
    this.notices.clear();
  }

  /** Shows them, each above the one before. */
  play(): void {
    const notices = [...this.notices.values()];
    this.clear();
    const first = StageManager.stageHeight / 2 + FIRST_ROW;
    for (const [row, { name, quality, count }] of notices.entries())
      GObj.create(NewGoodsUIEffect).start(name, quality, count, 0, first - row * NewGoodsUIEffect.ROW, first);
  }
}
