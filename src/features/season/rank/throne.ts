import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { RankVO } from '#core/ranks/records';

/** Somebody in the ranking of a season; of the first one it tells more. */
export interface Contender extends RankVO {
  /** Fighting power. */
  cap?: number;
  /** Likes received. */
  clicklike?: number;
}

export const isLiked = ({ uid }: RankVO): boolean =>
  App.arena.crossArenaVo.click_like.some((liked) => String(liked) === String(uid));

/** Everybody may like whoever sits there, once. */
export const mayLike = (record: FunnyVo, first?: RankVO): boolean =>
  record.isExist && !!first && !isLiked(first);

/** Whoever sits there claims the prize of the first place, unless `p1` says that it is taken. */
export function mayClaimThrone(record: FunnyVo, first?: RankVO): boolean {
  const isOwn = String(first?.uid) === String(App.playerVo.uid);
  return isOwn && record.isExist && Number(record.actData.p1) !== 1;
}
