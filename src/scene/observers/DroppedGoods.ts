import { GObj } from '#core/GObj';
import { StaticData } from '#core/tables/StaticData';
import { now } from '#engine';
import { rolls } from '../battle/rolls.ts';
import { isDue } from '../isDue.ts';
import { type Drop, DropAction } from '../presentation/DropAction.ts';

/** Goods of one kind that the next kills drop. */
export interface DropEntry {
  id: number;
  count: number;
}

interface Place {
  x: number;
  y: number;
}

/** Where goods appear above a kill, and how far they scatter around it. */
const ABOVE = 80;
const WIDE = 120;
const DEEP = 100;
/** Pixels that they scatter rather towards whoever picks them up. */
const BIAS = 50;
/** Milliseconds from one to the next, and how long the last one flies. */
const NEXT = 98;
const FLIGHT = 700;

/** The goods of a map's foes: those still to be dropped, and those that lie on the ground. */
export class DroppedGoods {
  /** What the server has granted; elite monsters have a list of their own. */
  list: DropEntry[] = [];
  eliteList: DropEntry[] = [];
  private readonly views: Drop[] = [];
  private bursts = 0;
  private landed = 0;

  get lies(): boolean {
    return this.views.length > 0;
  }

  get isFlying(): boolean {
    return !isDue(this.landed);
  }

  /**
   * Scatters so many of the granted goods around a place, all of them for 0; any other number only every second time.
   * Answers the milliseconds until the last one has landed, or nothing where there is no burst.
   */
  scatter({ x, y }: Place, collector: Place, num: number, elite: boolean): number | undefined {
    const list = elite ? this.eliteList : this.list;
    if (!list.length || (num > 0 && !rolls.chance(50))) return undefined;
    const count = num > 0 ? Math.min(num, list.length) : this.split(list);
    this.drop(list.pop()!, { x, y }, { x, y });
    this.landed = now() + FLIGHT;
    if (count < 2) return undefined;
    this.bursts++;
    const bias = collector.x >= x ? BIAS : -BIAS;
    let time = FLIGHT;
    for (let place = 1; place < count; place++) {
      const goal = { x: x + around(WIDE, bias), y: y + around(DEEP) };
      this.drop(list.pop()!, { x, y }, goal, NEXT * place, this.bursts);
      time += 100 - 2 * place;
    }
    this.landed = now() + time;
    return time;
  }

  /** Lets all that lies there fly to a place. Answers whether there was anything. */
  gather(x: number, y: number): boolean {
    if (!this.lies) return false;
    for (const view of this.views.splice(0)) view.inBag(x, y);
    return true;
  }

  dispose(): void {
    this.list = [];
    this.eliteList = [];
    for (const view of this.views.splice(0)) GObj.disposeObject(view);
  }

  private drop({ id, count }: DropEntry, from: Place, to: Place, delay = 0, burst = 0): void {
    const view = DropAction.delayDo(id, count, from.x, from.y - ABOVE, to.x, to.y, delay, burst);
    if (view) this.views.push(view);
  }

  /** Cuts a list to what one kill may drop, and takes stacks apart as long as the ground has room. */
  private split(list: DropEntry[]): number {
    list.length = Math.min(list.length, StaticData.DROP_NUM_MAX);
    let room = StaticData.DROP_NUM_SPLIT - list.length - this.views.length;
    for (const entry of [...list]) {
      for (; room > 0 && entry.count > 1; room--) {
        entry.count--;
        list.push({ id: entry.id, count: 1 });
      }
    }
    return list.length;
  }
}

/** A whole number of pixels to either side. */
function around(reach: number, bias = 0): number {
  return Math.round(rolls.between(bias - reach, bias + reach));
}
