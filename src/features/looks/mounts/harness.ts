import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Bag } from '#core/goods/bags';

/** The kind of goods that a place takes, by places from 1 on. */
export const PIECES = [13_001, 13_002, 13_003, 13_004, 13_005, 13_006] as const;
const PLACES = 10;

const powerOf = (piece: GoodsInfo | undefined) => Number(piece?.templateInfo?.p2) || 0;

/** What a mount wears, by place. Each piece says of itself whose it is. */
export function harnessOf(mount: number): Record<number, GoodsInfo> {
  const worn = App.goods.getGoodsListByBagType(Bag.TEN_MOUNTS);
  return Object.fromEntries(
    worn.flatMap((piece) => {
      const place = Number(piece.p1) || 0;
      return Math.floor(place / PLACES) === mount ? [[place % PLACES, piece]] : [];
    }),
  );
}

/** The best free piece of a kind, if it beats the one that is worn. */
export function betterPiece(kind: number, worn?: GoodsInfo): GoodsInfo | undefined {
  const [best] = App.goods
    .getGoodsListByBagAndType(Bag.MAIN, kind)
    .sort((one, other) => powerOf(other) - powerOf(one));
  return powerOf(best) > powerOf(worn) ? best : undefined;
}

/** All pieces in the bag that would make a mount stronger. */
export function betterHarness(mount: number): GoodsInfo[] {
  const worn = harnessOf(mount);
  return PIECES.flatMap((kind, index) => betterPiece(kind, worn[index + 1]) ?? []);
}
