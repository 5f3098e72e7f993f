import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { heldCount } from '#core/goods/held';
import { attributesAt } from '#core/growth/attributes';
import type { Master } from '#core/growth/masterGrowth';
import type { StarCards } from '#core/growth/starCards';
import { EffectData } from '#core/tables/EffectData';
import type { UpgradeTemp } from '#core/tables/templates';
import type { TextNames } from '#engine/ui/Label';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import {
  type CardGroup,
  collLevels,
  collStars,
  diffLevels,
  diffStars,
  groupOf,
  type KnightRecord,
} from './growth.ts';

/** A collection as its page shows it. */
export interface Collection extends StarCards<KnightRecord> {
  /** By group what its tab reads, the light behind the chosen card, and whether the tab calls. */
  tabs: readonly (keyof TextNames)[];
  lights: readonly string[];
  calls: (group: CardGroup) => boolean;
  /** The power of a card, and that of a group. */
  cap: (card: number) => number;
  totalCap: (group: CardGroup) => number;
}

export const masks: Collection = {
  levels: collLevels,
  stars: collStars,
  tabs: ['knight026', 'knight027'],
  lights: [EffectData.UP_GOD_1, EffectData.GOST_GOD_1],
  calls: (group) => RedPointUtils.checkCollKnightOneRedPoint(group, collLevels.master),
  cap: (mask) => App.knight.singleCap[mask] ?? 0,
  totalCap: (group) => App.knight.getTotalCap(group),
};

export const shadows: Collection = {
  levels: diffLevels,
  stars: diffStars,
  tabs: ['knight41', 'knight42'],
  lights: [EffectData.UP_DIFF_BIG_1, EffectData.UP_DIFF_BIG_2],
  calls: (group) =>
    group === 1 ? RedPointUtils.checkDiffFirstTogRed() : RedPointUtils.checkDiffSecondTogRed(),
  cap: (shadow) => App.knight.getDiffCap(shadow),
  totalCap: (group) => App.knight.getDiffTotalCap(group),
};

const { getSubTypeByTid } = UpgradeTemplate;

const starTemp = ({ stars }: Collection, card: number, star: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(stars.master, card, star);

/** What a card will give that nobody has yet. */
export const promisedBy = (collection: Collection, card: number): number =>
  Number(starTemp(collection, card, 1)?.p1) || 0;

/** Secret ones are listed once the player has them, or their goods. */
export function listedCards(collection: Collection, group: CardGroup): number[] {
  const { levels } = collection;
  const isListed = ({ tid, hide }: UpgradeTemp): boolean => {
    const card = getSubTypeByTid(tid);
    const goods = Number.parseInt(String(starTemp(collection, card, 1)?.cost), 10);
    return !hide || levels.grade(App.knight, card) > 0 || heldCount(goods) > 0;
  };
  return groupOf(levels, group)
    .filter(isListed)
    .sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0))
    .map(({ tid }) => getSubTypeByTid(tid));
}

/** How many cards of a group the player has, of all there are. */
export function gathered({ levels }: Collection, group: CardGroup): string {
  const cards = groupOf(levels, group).map(({ tid }) => levels.grade(App.knight, getSubTypeByTid(tid)));
  return `${cards.filter((level) => level > 0).length}/${cards.length}`;
}

/** The highest levels that the stars of a card allow, and what it gives there. */
export function stagesOf(collection: Collection): Master<KnightRecord> {
  const { levels, stars } = collection;
  const needOf = (card: number, star: number) => starTemp(collection, card, star)?.maxgrade ?? 0;
  const stages = (card: number) => Array.from({ length: stars.top(card) }, (_, index) => index + 1);
  return {
    ...levels,
    top: stars.top,
    grade: (record, card) =>
      stages(card).filter((stage) => levels.grade(record, card) >= needOf(card, stage)).length,
    attributes: (card, stage) => attributesAt(levels, card, needOf(card, stage)),
    threshold: needOf,
    progress: () => undefined,
  };
}
