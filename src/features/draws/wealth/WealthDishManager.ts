import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { instanceOf } from '#core/services';
import { RankType } from '#core/tables/RankType';

export const POOLS = [1, 2, 3] as const;
export type Pool = (typeof POOLS)[number];

/** Somebody's prize. */
export interface DishNotice {
  name: string;
  gid?: number;
}

/** Goods that a draw has brought. */
export interface DishPrize {
  tid: number;
  count: number;
}

/** One of the three skies over the dish, as the server last told of it. */
export class WealthDishVO {
  hasInfo = false;
  hasClickOne = false;
  hasClickTen = false;
  score = 0;
  /** The server second at which points begin anew, if it has told. */
  end = 0;
  /** Claimed rewards for points: the place of the next one. */
  award = 0;
  notices: DishNotice[] = [];
  /** What the last draw has brought, until it was shown. */
  records: DishPrize[] = [];
  first = 0;
  count = 10;
  /** The present level, and which of its prizes were won. */
  layer = 1;
  ar_items: number[] = [];
  minimum = 10;
  totalneed = 100;
  /** Great prizes that the player has won here. */
  jpCount = 0;

  hasGetreward(tid: number): boolean {
    return this.ar_items.includes(tid);
  }
}

/** Seconds for which rankings and news are new. */
const AGE = 300;

/** A bronze dish that shows what the stars give away. */
export class WealthDishManager {
  /** Cards of a draw are on the screen. */
  isplayingTenEffect = false;
  lastRequestDate = 0;
  /** The player doesn't want to see them. */
  skipTenEffect = false;
  private readonly pools: Record<number, WealthDishVO | undefined> = Object.fromEntries(
    POOLS.map((pool) => [pool, new WealthDishVO()]),
  );

  static get instance(): WealthDishManager {
    return instanceOf(WealthDishManager);
  }

  getWealthdishVO(pool = 1): WealthDishVO | undefined {
    return this.pools[pool];
  }

  requestData(): void {
    const now = App.clock.serverSecond;
    if (this.lastRequestDate && this.lastRequestDate >= now - AGE) return;
    CommonMsgProxy.getUiData('CorRecord');
    for (const pool of POOLS) RankMsgProxy.getRankList(`${RankType.wealth_dish}${pool}`);
    this.lastRequestDate = now;
  }
}
