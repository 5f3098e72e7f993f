import { type Curve, growthCurve } from '#core/data/growthCurve';
import { gate } from '#core/gates/passes';
import { grownAttributes, templateOf } from '#core/growth/attributes';
import { fedGrowth } from '#core/growth/fedGrowth';
import { type Growth, thePart } from '#core/growth/Growth';
import { type PartGroups, partGroups } from '#core/growth/partGroups';
import type { UpgradeTemp } from '#core/tables/templates';
import type { TextKey } from '#core/text/TextTable';

type Numbers = Record<string, number>;

/** What client and server keep of a collection whose parts are found, starred and fed. */
export interface PartRecord {
  /** By part its level, by "gp_" and part all its experience, by "cap_" and part the power of its level. */
  readonly partUpgData: Numbers;
  /** Stars by part. The first one activates it. */
  readonly partStarData: Numbers;
  /** Levels by group. */
  readonly groupUpgData: Numbers;
}

export interface PartCollection {
  levels: Growth<PartRecord>;
  stars: Growth<PartRecord>;
  groups: PartGroups<PartRecord>;
}

/** For levels, stars and groups, in this order. */
type Three<T> = readonly [levels: T, stars: T, groups: T];

interface CollectionOptions extends Pick<PartGroups, 'attributes'> {
  state(): PartRecord;
  masters: Three<number>;
  send: Three<number>;
  events: Three<string>;
  /** All experience with which a level begins. */
  experience(level: number, template: UpgradeTemp | undefined): number;
  /** What an attribute has grown to at a level. */
  attribute(value: number, level: number, template: UpgradeTemp | undefined): number;
  /** The player reads them as a further star goes out, and while the parts are behind their group. */
  texts: { starred: TextKey; behind: TextKey };
}

/** How a raise of levels is meant: of one part, or of a whole group. */
export const FeedOp = { PART: 1, GROUP: 2 } as const;

/** The experience that one of the goods brings. */
const WORTH = 10;
/**
 * Experience that leads to a level: so many levels cost the same, and the next ones one more of the goods each. Dear
 * parts, as their template says in `p1`, take a multiple of it.
 */
export const feedingExperience = (step: number) => {
  const goodsUpTo: Curve = (level, price) => {
    const steps = Math.floor(level / step);
    return price * (level + (step * steps * (steps - 1)) / 2 + steps * ((level % step) + 1));
  };
  return (level: number, template: UpgradeTemp | undefined): number =>
    WORTH * growthCurve(goodsUpTo, level, Number(template?.p1) || 1);
};

/** Parts that are found, starred one by one and fed level by level, in groups that rise with their stars. */
export function partCollection({
  state,
  masters: [levelMaster, starMaster, groupMaster],
  send: [feed, star, rise],
  events: [fed, starred, risen],
  experience,
  attribute,
  attributes,
  texts,
}: CollectionOptions): PartCollection {
  const starsOf = ({ partStarData }: PartRecord, part: number) => partStarData[part] ?? 0;
  const numberIn = (growth: Growth<PartRecord>, field: 'cost' | 'maxgrade', part: number) =>
    Number(templateOf(growth, part)?.[field]) || 0;

  const stars: Growth<PartRecord> = {
    master: starMaster,
    state,
    grade: starsOf,
    top: (part) => numberIn(stars, 'maxgrade', part),
    cost: (part) => ({ tid: numberIn(stars, 'cost', part), count: 1 }),
    attributes: (part, count) => grownAttributes(templateOf(stars, part)?.attrid, (value) => value * count),
    send: [star, 1, thePart],
    event: starred,
    texts: { sent: (count) => (count ? texts.starred : 'childage27') },
  };
  const levels: Growth<PartRecord> = fedGrowth({
    master: levelMaster,
    state,
    grade: ({ partUpgData }, part) => partUpgData[part] ?? 0,
    top: (part) => numberIn(levels, 'maxgrade', part),
    goods: (part) => numberIn(levels, 'cost', part),
    worth: WORTH,
    have: ({ partUpgData }, part) => partUpgData[`gp_${part}`] ?? 0,
    total: (part, level) => experience(level, templateOf(levels, part)),
    gates: (who, part) => [gate(() => starsOf(who.stateOf(levels), part) > 0, 'fm_16')],
    attributes(part, level) {
      const template = templateOf(levels, part);
      return grownAttributes(template?.attrid, (value) => attribute(value, level, template));
    },
    send: [feed, FeedOp.PART, thePart],
    event: [fed, starred],
    texts: { sent: 'childage20' },
  });
  const groups = partGroups<PartRecord>({
    master: groupMaster,
    state,
    grade: ({ groupUpgData }, group) => groupUpgData[group] ?? 0,
    level: starsOf,
    attributes,
    behind: texts.behind,
    send: [rise, 1, thePart],
    event: [risen, starred],
  });
  return { levels, stars, groups };
}
