import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { StageManager } from '#core/time/StageManager';
import { clock } from '#engine';
import { Turn } from '#widgets/announcements/Announcements';
import { NewGoodsUIEffect } from '#widgets/effects/NewGoodsUIEffect';

interface Notice {
  name: string;
  quality: number;
  count: number;
}

/** Further rows would stand above the stage. */
const MOST = 12;
/** Old news are no news. */
const PATIENCE = 8000;
/** The first row stands this far below the middle: above the mail and other buttons that stand over the realm's task. */
const FIRST_ROW = 8;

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

  /** Announces them. What comes until then is shown with them. */
  play(): void {
    if (!this.notices.size) return;
    App.announcements.add({
      turn: Turn.GOODS,
      kind: 'pickups',
      patience: PATIENCE,
      onMap: true,
      begin: (over) => this.show(over),
    });
  }

  /** Each above the one before. */
  private show(over: () => void): void {
    const notices = [...this.notices.values()];
    this.clear();
    const first = StageManager.stageHeight / 2 + FIRST_ROW;
    for (const [row, { name, quality, count }] of notices.entries())
      GObj.create(NewGoodsUIEffect).start(name, quality, count, 0, first - row * NewGoodsUIEffect.ROW, first);
    clock.setTimeout(over, NewGoodsUIEffect.LASTS);
  }
}
