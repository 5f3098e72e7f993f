import type { GoodsInfo } from '#core/data/GoodsInfo';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';

interface Notice {
  name: string;
  count: number;
}

/** Further rows would stand above the stage. */
const MOST = 12;

/** Goods that have come since a map last showed what was picked up. */
export class PickupNotices {
  private readonly notices = new Map<number, Notice>();

  add({ tid, name }: GoodsInfo, count: number): void {
    const known = this.notices.get(tid);
    if (known) known.count += count;
    else this.notices.set(tid, { name, count });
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
    for (const { name, count } of notices) msgTip(Language.getString('23', name, count));
  }
}
