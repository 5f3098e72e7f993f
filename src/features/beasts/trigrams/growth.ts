import { App } from '#core/App';
import { type Curve, growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import { partsOf, templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import {
  feedingExperience,
  type PartCollection,
  type PartRecord,
  partCollection,
} from '../partCollection.ts';

const { getPartUpg, getPartStar, getGroupUpg } = Outgoing.EightTrigramsMsgProxy;
const { EIGHT_TRIGRAMS_PART_LEVEL, EIGHT_TRIGRAMS_PART_STAR, EIGHT_TRIGRAMS_GROUP } = MasterType;

const getEightTrigramsGradeExp = feedingExperience(15);
const getEightTrigramsAttr = (value: number, level: number): number => growthCurve('attribute', level, value);

/** Every 25 levels add to all attributes. */
const toAll: Curve = (level, value) => value * Math.floor(level / 25);
const getEightTrigramsAttr2 = (value: number, level: number): number => growthCurve(toAll, level, value);

/** Old paintings, each in eight pieces. Their pieces are found once, and painted over level by level. */
export const eightTrigrams: PartCollection = partCollection({
  state: () => App.eightTrigramsManager,
  masters: [EIGHT_TRIGRAMS_PART_LEVEL, EIGHT_TRIGRAMS_PART_STAR, EIGHT_TRIGRAMS_GROUP],
  send: [getPartUpg, getPartStar, getGroupUpg],
  events: [GEvent.ET_PART_UPGRADE, GEvent.ET_PART_STAR, GEvent.ET_GROUP_UPGRADE],
  experience: getEightTrigramsGradeExp,
  attribute: getEightTrigramsAttr,
  attributes: () => undefined,
  texts: { starred: '486', behind: 'paintings_behind' },
});

const { levels, stars, groups } = eightTrigrams;
const bonusIn = (growth: typeof levels, part: number) =>
  Number(TemplateManager.getAttriTempsById(templateOf(growth, part)?.attrid ?? 0)?.p2) || 0;

/** What a piece adds to all attributes: by being there, and by its level. */
export const foundBonus = (part: number): number => bonusIn(stars, part);
export const levelBonus = (part: number, level: number): number =>
  getEightTrigramsAttr2(bonusIn(levels, part), level);

const PIECES = 8;

/** A painting is complete once all its pieces together have the levels of eight at the top. */
export function isComplete({ partUpgData }: Pick<PartRecord, 'partUpgData'>, group: number): boolean {
  const parts = groups.members(group % 100);
  const sum = parts.reduce((all, part) => all + (partUpgData[part] ?? 0), 0);
  return parts.length > 0 && sum >= PIECES * levels.top(parts[0]);
}

/** Whether a piece is back, or its scrap held. Each is needed once. */
export function isFound(
  { partStarData }: Pick<PartRecord, 'partStarData'>,
  scrap: number,
  held: (tid: number) => number,
): boolean {
  const part = partsOf(stars).find((one) => Number(templateOf(stars, one)?.cost) === scrap);
  return !!part && (!!partStarData[part] || held(scrap) > 0);
}

/** Why a painting is still covered. */
export const coveredText = (group: number): string =>
  Language.getString(
    'paintings_covered',
    templateOf(groups, group - 1)?.name ?? '',
    levels.top(groups.members(group - 1)[0]),
  );

/** The first one is never covered, the others until the one before is complete. */
export const isUncovered = (record: Pick<PartRecord, 'partUpgData'>, group: number): boolean =>
  group <= 1 || isComplete(record, group - 1);
