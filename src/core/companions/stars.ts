import { MasterType } from '../tables/MasterType.ts';
import { stepOf } from './lines.ts';

/** Whether a skin is one of the ordinary ones. Pets that evolve are, too. */
export function isOrdinary(type: number, skin: number): boolean {
  return stepOf(type, skin) <= (type === MasterType.PET ? 1 : 0);
}

/** The stars of all ordinary skins of a companion type together, from the grades of its skins. */
export function starsOf(type: number, grades: Readonly<Record<string, number>>): number {
  return Object.entries(grades).reduce(
    (sum, [skin, grade]) => sum + (isOrdinary(type, Number(skin)) ? grade : 0),
    0,
  );
}
