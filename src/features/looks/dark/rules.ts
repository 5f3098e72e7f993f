import { App } from '#core/App';
import { isopen } from '#core/gates/switches';
import { partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { strongerOnes } from '#widgets/growth/seats/seats';
import {
  darkCloths,
  darkParts,
  darkSkills,
  darkSuits,
  darkWeapons,
  darkWings,
  partsOfCloth,
} from './growth.ts';
import { darkSeats } from './seats.ts';

const SWITCH = 1158;

const isDue = <State extends object>(growth: Growth<State>, part: number) =>
  isopen(SWITCH) && RedPointUtils.checkNineCond() && canRaise(growth, part);

/** Something can be done for one of the cloths or for one of their parts. */
export const isClothDue = (): boolean =>
  partsOf(darkCloths.raise).some((cloth) => RedPointUtils.darkFashionOneRedPoint(cloth));
/** Some suit would make the line-up of the fight stronger. */
export const isSeatDue = (): boolean => isopen(SWITCH) && strongerOnes(darkSeats).length > 0;
/** A suit can rise, one of its three parts, or a skill of all of them. */
export const isSuitDue = (): boolean =>
  partsOf(darkSuits).some((suit) => isDue(darkSuits, suit)) ||
  partsOf(darkWeapons.raise).some((one) => RedPointUtils.darkWeaponRedPoint(one)) ||
  partsOf(darkWings.raise).some((one) => RedPointUtils.darkWingRedPoint(one)) ||
  partsOf(darkSkills).some((skill) => RedPointUtils.darkSkillUpRedPoint(skill));

export const darkRules: Partial<RedPointRules> = {
  darkWeaponRedPoint: (one) => isDue(darkWeapons.raise, one),
  darkWingRedPoint: (one) => isDue(darkWings.raise, one),
  darkFashionPartOneRedPoint: (part) => isDue(darkParts, part),
  darkFashionOneUpRedPoint: (cloth) => isDue(darkCloths.raise, cloth),
  darkFashionOneRedPoint: (cloth) =>
    !App.skinManager.getSkinInfo(darkCloths.master)?.stempDict[cloth]?.hide &&
    (partsOfCloth(cloth).some((part) => RedPointUtils.darkFashionPartOneRedPoint(part)) ||
      RedPointUtils.darkFashionOneUpRedPoint(cloth)),
  darkSkillUpRedPoint: (skill) => isDue(darkSkills, skill),
  darkSuitAllRedPoint: () => isSuitDue() || isSeatDue(),
};
