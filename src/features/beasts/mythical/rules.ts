import { App } from '#core/App';
import { isopen } from '#core/gates/switches';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { strongerOnes } from '#widgets/growth/seats/seats';
import { mythicalAnimals, mythicalParts, partsOfAnimal } from './growth.ts';
import { animalSeats } from './seats.ts';

const SWITCH = 1167;

/** Somebody stronger could go along. */
export const isSeatDue = (): boolean => strongerOnes(animalSeats).length > 0;

export const mythicalRules: Partial<RedPointRules> = {
  checkMaPartRed: (part) => canRaise(mythicalParts, part),
  checkMaTopRed: (animal) =>
    canRaise(mythicalAnimals, animal) ||
    partsOfAnimal(animal).some((part) => RedPointUtils.checkMaPartRed(part)),
  checkMaEnterRed: () =>
    isopen(SWITCH) && (App.ma.animals.some((animal) => RedPointUtils.checkMaTopRed(animal)) || isSeatDue()),
};
