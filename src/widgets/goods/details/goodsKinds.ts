import { contributedTable } from '#core/contributions';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { ComConst } from '#core/tables/ComConst';

/** A text under a title of its own; the content may have markup. */
export interface Section {
  title: string;
  content: string;
}

/** Fighting power, and what the player's own progress adds to it. */
export interface Power {
  value: number;
  addition?: number;
  isPercent?: boolean;
  /** A picture that stands before it. */
  sign?: string;
}

/** A skill that comes with the goods. */
export interface SkillSign {
  icon: string;
  /** Tells more about it. */
  open?: () => void;
}

/** What goods show of themselves beside the figure that wears them. */
export interface Showcase {
  picture?: string;
  /** The folder of a skeleton, which takes the place of the picture. */
  skeleton?: string;
  skills?: readonly SkillSign[];
}

export interface GoodsKind {
  view?: (goods: GoodsInfo) => Showcase;
  sections?: (goods: GoodsInfo) => readonly (Section | undefined)[];
  /** Goods with a look or a view show the power in their template unless this tells another. */
  power?: (goods: GoodsInfo) => Power | undefined;
}

declare module '#core/contributions' {
  interface Feature {
    /**
     * What the details of some goods show. A kind has the number of its look (the first field of the template's `p7`),
     * of its goods (goods id / 100000) or of their kind (/ 100000000), or "growth" with the master type that the goods
     * raise. The first that is known counts, in this order.
     */
    goodsKinds?: Record<number | `growth${number}`, GoodsKind>;
    /** The screen where some goods are used, which their details lead to, by goods id / 100000 or / 100000000. */
    goodsHomes?: Record<number, string>;
  }
}

/** Goods that change somebody's look, or are special in another way, begin their `p7` with a number of their own. */
export function lookOf({ templateInfo }: GoodsInfo): string {
  return templateInfo?.p7?.split(ComConst.SPL1)[0] ?? '';
}

export function homeOf({ sonType, masterType }: GoodsInfo): string | undefined {
  const homes: Record<string, string | undefined> = contributedTable('goodsHomes');
  return homes[sonType] ?? homes[masterType];
}

/** Goods that nobody describes have their texts only. */
export function kindOf(goods: GoodsInfo): GoodsKind {
  const { templateInfo, sonType, masterType } = goods;
  const kinds: Record<string, GoodsKind | undefined> = contributedTable('goodsKinds');
  const growth = `growth${UpgradeTemplate.getMasterTypeByTid(templateInfo?.utid ?? 0)}`;
  return kinds[lookOf(goods)] ?? kinds[sonType] ?? kinds[masterType] ?? kinds[growth] ?? {};
}
