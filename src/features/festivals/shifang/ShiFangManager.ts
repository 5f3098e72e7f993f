import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { instanceOf } from '#core/services';
import { FLOORS } from './activities.ts';

/** What lies behind the doors, by floor. */
const POOL = 635;

/** How far the player is in the pagoda. */
export class ShiFangManager {
  /** The prize that the player has chosen for this floor; 0 for none. */
  bigReward = 0;
  currLv: number | undefined;
  /** What was behind the doors that are open, by their numbers. */
  gotGoods: Record<number, number | undefined> = {};
  score = 0;
  /** How many prizes were found. */
  gotBig = 0;
  /** The prizes chosen, by floor. */
  selGoods: Record<number, number | undefined> = {};
  private allReward: (readonly GoodsInfo[])[] | undefined;

  static get instance(): ShiFangManager {
    return instanceOf(ShiFangManager);
  }

  getIconType(): number {
    return Number(App.funny.shiFangVo?.p1) || 1;
  }

  getReward(floor: number): readonly GoodsInfo[] | undefined {
    this.allReward ??= Array.from({ length: FLOORS }, (_, index) =>
      TemplateManager.getPreviewGInfo(POOL, index + 1),
    );
    return this.allReward[floor - 1];
  }

  getLv(): number {
    return this.currLv || 1;
  }

  getSelGoodsByLv(floor: number): number | undefined {
    return this.selGoods[floor];
  }

  getRewardByIndex(door: number): number {
    return this.gotGoods[door] ?? 0;
  }

  /** A door of this floor is open: now the prize stays. */
  isCanChange(): boolean {
    return Object.values(this.gotGoods).some((goods = 0) => goods > 0);
  }
}
