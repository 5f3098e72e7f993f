import { goodsOf } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { zup } from '#core/zup';

/** How a contender looks. */
export interface KingAvatar {
  b?: number | string;
  w?: number | string;
  spirit?: number | string;
  wing?: number | string;
}

/** A place of the god-king ranking. Vacant ones have no head. */
export interface KingPlace {
  uid?: number | string;
  name?: string;
  score?: number;
  sex?: number;
  vip?: number;
  head?: number | string;
  award?: readonly { tid: number; count: number }[];
  avatar?: KingAvatar;
}

/** The contest for the throne of the god-king, as the server last told of it. */
export class GodKingRankManager {
  readonly rankData = { aid: 0, myrank: 0, myscore: 0, rank: [] as KingPlace[], rankType: '' };

  getFunnyData(): FunnyVo | undefined {
    const { godkingRank } = App.funny;
    if (!godkingRank) zup.warn('无法获得神王榜消息');
    return godkingRank ?? undefined;
  }

  /** How many places bring something. */
  getRankLength(): number {
    return this.rankData.rank.filter(({ award }) => award?.length).length;
  }

  /** Name and score of whoever holds a place, counted from 0. */
  getNameScoreByRank(index: number): string[] {
    const place = index > this.getRankLength() ? undefined : this.rankData.rank[index];
    return place?.head ? [place.name ?? '', String(place.score ?? 0)] : [];
  }

  getRewardByRank(index: number): GoodsInfo[] {
    return (this.rankData.rank[index]?.award ?? []).map(({ tid, count }) => goodsOf(tid, count));
  }

  getFirstPlayerAvatar(): KingAvatar & { sex?: number } {
    const { avatar, sex } = this.rankData.rank[0] ?? {};
    if (!avatar) return { b: '', w: '', spirit: '', wing: '' };
    const { b, w, spirit, wing } = avatar;
    return { b, w, spirit, wing, sex };
  }
}
