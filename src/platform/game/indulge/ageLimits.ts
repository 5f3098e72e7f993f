/** Where the law puts a player. */
export const AgeClass = {
  UNKNOWN: 0,
  /** Also whoever plays where no real names are asked. */
  ADULT: 1,
  YOUNGEST: 2,
  MIDDLE: 3,
  OLDEST: 4,
} as const;

/** The class of a player of so many years. */
export function ageClassOf(years: number): number {
  if (years >= 18) return AgeClass.ADULT;
  if (years >= 16) return AgeClass.OLDEST;
  return years >= 8 ? AgeClass.MIDDLE : AgeClass.YOUNGEST;
}

const UNKNOWN_STATUS = -1;

/** What a platform's answer means when it has none. */
export const isUnknown = (status: number): boolean => status === UNKNOWN_STATUS;

/** The most that one payment may have, in currency units, by age class. Whoever is missing has no limit. */
export const preRechargeConf: Readonly<Record<number, number>> = {
  [AgeClass.UNKNOWN]: 0,
  [AgeClass.YOUNGEST]: 0,
  [AgeClass.MIDDLE]: 50,
  [AgeClass.OLDEST]: 100,
};

/** The same for the payments of a month. */
export const monthRechargeConf: Readonly<Record<number, number>> = {
  [AgeClass.UNKNOWN]: 0,
  [AgeClass.YOUNGEST]: 0,
  [AgeClass.MIDDLE]: 200,
  [AgeClass.OLDEST]: 400,
};

/** From here on a player whom the server counts earns nothing until the next day. */
export const NO_INCOME_SECONDS = 5 * 3600;
