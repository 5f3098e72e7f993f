/*
 * Decides when the feature shows its dots. The rules build on each other: the entrance asks for
 * each animal, an animal for its parts, and they call one another through RedPointUtils.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { strongerOnes } from '#widgets/growth/seats/seats';
import { mythicalAnimals, mythicalParts, partsOfAnimal } from './growth.ts';
import { animalSeats } from './seats.ts';

/** Somebody stronger could go along. */
export const isSeatDue = (): boolean => strongerOnes(animalSeats).length > 0;

export const mythicalRules: Partial<RedPointRules> = {
  checkMaPartRed: (part) => canRaise(mythicalParts, part),
  // An animal is marked for its own next level or for one of its six parts.
  checkMaTopRed: (animal) =>
    canRaise(mythicalAnimals, animal) ||
    partsOfAnimal(animal).some((part) => RedPointUtils.checkMaPartRed(part)),
  // The gate comes first, so a closed feature shows no dot. A free or weaker place is enough for
  // one, even with nothing to raise.
  checkMaEnterRed: () =>
    SwitchHelps.openMythicalAni.isOpen() &&
    (App.ma.animals.some((animal) => RedPointUtils.checkMaTopRed(animal)) || isSeatDue()),
};
