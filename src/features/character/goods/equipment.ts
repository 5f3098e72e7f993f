import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { turnOf } from '#core/gates/standing';
import { Bag, wornBag } from '#core/goods/bags';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import type { GoodsBags } from './GoodsBags.ts';

const EQUIPMENT = 2;
/** Marks in `p4` of pieces that are never smelted. */
const KEPT = [10101, 20202];

const isColor = (sonType: number) => GoodsSonList.COLOR_EQUIP_TYPE_ARRAY.includes(sonType);

/** The fighting power of a piece: its template's, and what the piece alone adds. */
export function fightOf({ templateInfo, fight }: GoodsInfo): number {
  return (Number(templateInfo?.p2) || 0) + fight;
}

/** The first of the strongest pieces above a power. */
export function strongest(pieces: readonly GoodsInfo[], above: number): GoodsInfo | undefined {
  let best: GoodsInfo | undefined;
  let most = above;
  for (const piece of pieces) {
    if (fightOf(piece) <= most) continue;
    best = piece;
    most = fightOf(piece);
  }
  return best;
}

/** Whether a piece beats the worn one of its kind. */
export function beatsWorn(bags: GoodsBags, piece: GoodsInfo): boolean {
  const [worn] = bags.getGoodsListByBagAndType(wornBag(piece.sonType), piece.sonType);
  return !worn || fightOf(worn) < fightOf(piece);
}

/** Pieces that can be taken up into a golden one: of a rebirth, a quality and, for golden ones, a star. */
export function storable(
  bags: GoodsBags,
  rebirths: number,
  quality: number,
  star: number,
  sonType?: number,
): GoodsInfo[] {
  const isTaken = ({ quality: own, templateInfo }: GoodsInfo) =>
    own === GoodsQuality.QUALITY_6 || (own === GoodsQuality.QUALITY_11 && templateInfo?.star === star);
  return bags
    .getGoodsListByTypes([EQUIPMENT], Bag.MAIN)
    .filter(
      (piece) =>
        piece.quality === quality &&
        GoodsSonList.EQUIP_TYPE_ARRAY.includes(piece.sonType) &&
        turnOf(piece.templateInfo?.step ?? 0) === rebirths &&
        (!sonType || piece.sonType === sonType) &&
        isTaken(piece),
    );
}

/** Partners wear any piece that beats theirs, also a plain one. */
const isForPartners = (bags: GoodsBags, piece: GoodsInfo) =>
  GoodsSonList.IMMORTAL_EQUIP_TYPE_ARRAY.includes(piece.sonType) && beatsWorn(bags, piece);

/** The strongest piece of a kind in the bag that the player can wear, where it beats the worn one. */
export function betterThanWorn(bags: GoodsBags, sonType: number): GoodsInfo | undefined {
  const pieces = bags.getGoodsListByBagAndType(Bag.MAIN, sonType);
  const best = strongest(
    pieces.filter((piece) => piece.templateInfo && !piece.canWear),
    0,
  );
  return best && beatsWorn(bags, best) ? best : undefined;
}

/**
 * The equipment that may be smelted: all below quality 6, and of the better ones all but the strongest of each kind,
 * which goes, too, when the worn piece is as good. What partners could wear instead of theirs counts as better, whatever
 * its quality. Gear of the golden steps stays, whatever it is, and so does what the player should put on.
 */
export function surplus(bags: GoodsBags): GoodsInfo[] {
  return expendable(bags).filter((piece) => betterThanWorn(bags, piece.sonType) !== piece);
}

function expendable(bags: GoodsBags): GoodsInfo[] {
  const goldenStep =
    Number.parseInt(TemplateManager.getConfigValue(ConfigConst.GOLDEN_STAR_REINCARNATION), 10) || 1;
  const best = new Map<number, GoodsInfo>();
  const taken: GoodsInfo[] = [];
  for (const piece of bags.getGoodsListByTypes([EQUIPMENT], Bag.MAIN)) {
    const { sonType, templateInfo } = piece;
    if (KEPT.includes(Number(templateInfo?.p4)) || (templateInfo?.step ?? 0) >= goldenStep) continue;
    const rival = best.get(sonType);
    const isGood = piece.quality >= GoodsQuality.QUALITY_6 || isForPartners(bags, piece);
    if (!isGood || (rival && fightOf(piece) <= fightOf(rival))) {
      taken.push(piece);
      continue;
    }
    best.set(sonType, piece);
    // A god-suit piece that is beaten may still serve another one.
    if (rival && !isColor(sonType)) taken.push(rival);
  }
  // God suits and companions wear theirs elsewhere, and so keep the strongest.
  for (const [sonType, piece] of best) {
    const [worn] = bags.getGoodsListByBagAndType(Bag.EQUIPMENT, sonType);
    if (worn && fightOf(worn) >= fightOf(piece)) taken.push(piece);
  }
  return taken;
}
