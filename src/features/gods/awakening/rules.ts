/*
 * Decides where a red point shows. The first rules ask canRaise about a single form, part, talent
 * or lesson. The rules for whole pages go through the forms or numbers and ask those same rules by
 * way of RedPointUtils, so a page calls exactly when something on it does.
 */
import { enough } from '#core/goods/enough';
import { costToNext } from '#core/growth/pointsProgress';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { awakeningParts, pageOfTalent, subTypesOf } from '../core/forms.ts';
import {
  awakened,
  awakenings,
  TRAINING,
  talents,
  training,
  trainingAll,
  trainingSkills,
} from '../core/growth/awakening.ts';
import { listedForms } from '../core/lineup.ts';

const { FLASH_TALENT_SKILL, FLASH_TRAINING_SKILL } = MasterType;

export const awakeningRules: Partial<RedPointRules> = {
  checkAwakeRedPoint: (form) => canRaise(awakened, form),
  checkGodItemRedPoint: (part) => canRaise(awakenings, part),
  // The page has to match too: a talent that could be raised gives no dot to another
  // constellation.
  checkFlashTalOneSkill: (talent, page) => pageOfTalent(talent) === page && canRaise(talents, talent),
  checkFlashTraOneSkill: (skill) => canRaise(trainingSkills, skill),
  /** A little sand more is no news; a whole level is. */
  checkFlashTraUpRedPoint: () => canRaise(trainingAll, TRAINING) && enough(costToNext(training, TRAINING)),

  // Pages

  checkAllAwakeBtn: () => listedForms().some(({ subType }) => RedPointUtils.checkAwakeRedPoint(subType)),
  // partsCall is defined further down, which works because it is first needed when the rule is
  // asked, not while this object is built.
  checkAwakeAllPart: () => listedForms().some(({ subType }) => partsCall(subType)),
  checkFlashTalAllSkill: () =>
    subTypesOf(FLASH_TALENT_SKILL).some((talent) =>
      RedPointUtils.checkFlashTalOneSkill(talent, pageOfTalent(talent)),
    ),
  checkFlashTraAllSkill: () =>
    subTypesOf(FLASH_TRAINING_SKILL).some((skill) => RedPointUtils.checkFlashTraOneSkill(skill)),
};

/** One of the parts of a form can be raised. */
export const partsCall = (form: number): boolean =>
  awakeningParts(form).some((part) => RedPointUtils.checkGodItemRedPoint(part));
