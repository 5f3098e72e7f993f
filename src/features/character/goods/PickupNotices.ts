import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import { clock, now } from '#engine';
import { Turn } from '#widgets/announcements/Announcements';
import { NewGoodsUIEffect } from '#widgets/effects/NewGoodsUIEffect';

interface Notice {
  name: string;
  quality: number;
  count: number;
}

/** Old news are no news. */
const PATIENCE = 8000;
/** Between two times: the road brings something all the time, and the player wants to see whom he fights. */
const PAUSE = 12_000;
/** Close together, in the room of one line and a half. */
const ROW = 31;
/** They rise side by side: on a common way each would hide the others. */
const RISE = 14;

/** Goods that have come since a map last showed what was picked up. */
export class PickupNotices {
  private readonly notices = new Map<number, Notice>();
  private quietUntil = 0;
  private timer = 0;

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
    clock.clearTimeout(this.timer);
    this.timer = this.quietUntil = 0;
  }

  /** Announces them. What comes until then is shown with them. */
  play(): void {
    if (!this.notices.size || this.timer) return;
    const pause = this.quietUntil - now();
    if (pause > 0) {
      this.timer = clock.setTimeout(() => {
        this.timer = 0;
        this.play();
      }, pause);
      return;
    }
    App.announcements.add({
      turn: Turn.GOODS,
      kind: 'pickups',
      patience: PATIENCE,
      onMap: true,
      begin: (over) => this.show(over),
    });
  }

  /** The rarest by its name, at the top, and the others together. */
  private show(over: () => void): void {
    const [best, ...others] = [...this.notices.values()].sort((a, b) => b.quality - a.quality);
    this.notices.clear();
    this.quietUntil = now() + PAUSE;
    const lines = best ? [best] : [];
    if (others.length === 1) lines.push(others[0]);
    else if (others.length)
      lines.push({
        name: Language.getString('pickup_others'),
        quality: others[0].quality,
        count: others.reduce((sum, { count }) => sum + count, 0),
      });
    const top = App.announcements.line.place;
    for (const [row, { name, quality, count }] of lines.entries()) {
      const place = top + row * ROW;
      GObj.create(NewGoodsUIEffect).start(name, quality, count, 0, place, place + RISE);
    }
    clock.setTimeout(over, NewGoodsUIEffect.LASTS);
  }
}
