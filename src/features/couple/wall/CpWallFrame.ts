import { TabFrame } from '#widgets/base/TabFrame';
import { lookAtWall } from '../core/callToWall.ts';

const THIS_SERVER = 1;

/** The wall on which people look for a partner. */
export class CpWallFrame extends TabFrame {
  override initData(): void {
    this.showTab(THIS_SERVER);
    lookAtWall();
  }

  override preData(index?: unknown, ...params: unknown[]): void {
    if (index !== undefined) super.preData(Math.trunc(Number(index)) || 0, ...params);
  }
}
