import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { clock } from '#engine';
import { Turn } from '#widgets/announcements/Announcements';
import { NewGoodsUIEffect } from '#widgets/effects/NewGoodsUIEffect';

interface Notice {
  name: string;
  quality: number;
  count: number;
}

/** So many find room above the fighters, and nobody reads more at once. */
const MOST = 2;
/** Old news are no news. */
const PATIENCE = 8000;
/** Close together, in the room of one line and a half. */
const ROW = 31;
/** They rise side by side: on a common way each would hide the others. */
const RISE = 14;

/** Goods that have come since a map last showed what was picked up. */
export class PickupNotices {
  private readonly notices = new Map<number, Notice>();

  add({ tid, name, quality }: GoodsInfo, count: number): void {
    const known = this.notices.get(tid);
    if (known) known.count += count;
    else this.notices.set(tid, { name, quality, count });
  }

  /** A window has shown them already. */
  forget(goods: readonly Pick<GoodsInfo, 'tid'>[]): void {
    for (const { tid } of goods) this.notices.delete(tid);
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

  /** The rarest come first, the best of them at the top; the others follow in their turn. */
  private show(over: () => void): void {
    const notices = [...this.notices].sort(([, a], [, b]) => b.quality - a.quality).slice(0, MOST);
    const top = App.announcements.line.place;
    for (const [row, [tid, { name, quality, count }]] of notices.entries()) {
      this.notices.delete(tid);
      const place = top + row * ROW;
      GObj.create(NewGoodsUIEffect).start(name, quality, count, 0, place, place + RISE);
    }
    clock.setTimeout(() => {
      this.play();
      over();
    }, NewGoodsUIEffect.LASTS);
  }
}
