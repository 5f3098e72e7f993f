import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { eightTrigrams } from './growth.ts';

const { levels, stars, groups } = eightTrigrams;

export const paintingRules: Partial<RedPointRules> = {
  checkEightTrigramsPartUpg: (part) => canRaise(levels, part),
  checkEightTrigramsPartStar: (part) => canRaise(stars, part),
  checkEightTrigramsPart: (part) =>
    RedPointUtils.checkEightTrigramsPartStar(part) || RedPointUtils.checkEightTrigramsPartUpg(part),
  checkEightTrigramsTop: (group) =>
    canRaise(groups, group) ||
    groups.members(group).some((part) => RedPointUtils.checkEightTrigramsPart(part)),
  checkEightTrigramsToggleBtn: () =>
    partsOf(groups).some((group) => RedPointUtils.checkEightTrigramsTop(group)),
};
