import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { enough } from '#core/goods/enough';
import { instanceOf } from '#core/services';
import { ALL_DRAWN, COPIES, drawPrice, EARLY, opensAt } from './rules.ts';

/** When a copy opens and ends, in seconds, and the VIP grade that need not wait. */
export interface MouseCopy {
  index: number;
  ot: number;
  et: number;
  nvip: number;
}

/** How a copy stands for the player. */
export const CopyState = { CLOSED: 0, OPEN: 1, OVER: 2 } as const;

/** Turns of the wheels are on while this is. */
export const WHEELS = 1145;

/** The five copies of the gold mouse, by their numbers from 1 on. */
export class GoldMouseManager {
  /** Stages cleared. */
  readonly goldMousePveInfo: Record<string, number | undefined> = {};
  /** The prizes drawn, as bits. */
  readonly goldLuckInfo: Record<string, number | undefined> = {};
  private copies: MouseCopy[] = [];

  static get instance(): GoldMouseManager {
    return instanceOf(GoldMouseManager);
  }

  isGoldPveOpen(): boolean {
    return !!App.funny.goldMouseVo?.isExist;
  }

  isGoldPveType(): number {
    return Number(App.funny.goldMouseVo?.p1) || 1;
  }

  allGoldMouseCopyInfo(): MouseCopy[] {
    const { startTime = 0, endTime = 0 } = App.funny.goldMouseVo ?? {};
    if (this.copies[0]?.ot !== startTime || this.copies[0].et !== endTime)
      this.copies = Array.from({ length: COPIES }, (_, place) => {
        const index = place + 1;
        return { index, ot: opensAt(startTime, index), et: endTime, nvip: EARLY[place] };
      });
    return this.copies;
  }

  isCopyOpen(copy: number): (typeof CopyState)[keyof typeof CopyState] {
    const { ot, et, nvip } = this.allGoldMouseCopyInfo()[copy - 1];
    const now = App.clock.serverSecond;
    if (now >= et) return CopyState.OVER;
    return ot <= now || (nvip && standing.vip() >= nvip) ? CopyState.OPEN : CopyState.CLOSED;
  }
}

/** A prize can be drawn in a copy. */
export function checkMousePveLuck(copy: number): boolean {
  const { goldMouse } = App;
  const isOn = goldMouse.isGoldPveOpen() && goldMouse.isCopyOpen(copy) === CopyState.OPEN;
  return (
    isOn && isopen(WHEELS, false) && goldMouse.goldLuckInfo[copy] !== ALL_DRAWN && enough(drawPrice(copy))
  );
}

export const checkAllMousePveLuck = (): boolean =>
  Array.from({ length: COPIES }, (_, place) => place + 1).some(checkMousePveLuck);
