import { SLOTS } from './slots.ts';

type Grades = Record<string, number>;

const beginnings = (): Grades => Object.fromEntries(SLOTS.map((slot) => [slot, 0]));

/** What the server tells of the forge, by the names of its message. Slots are kinds of gear, 2001 to 2010. */
export class ForgeRecord {
  /** Grades by slot: strengthening, stars, evolution. */
  intensifyInfo = beginnings();
  upstarInfo = beginnings();
  evoInfo: Grades = {};
  /** Casting grades by slot, and the points gathered so far under `gp_` and the slot's number (1 to 10). */
  soulInfo: Grades = {};
  /** Soul items used, by soul 1 to 3. */
  soulItem: Grades = {};
  /** Casting grades of the god suit, by colour slot, 2011 to 2020. */
  godSuitCast: Grades = {};

  // The phases of the masters
  intensifyBlessingphase = 0;
  intensifyMasterPhase = 0;
  gemBlessphase = 0;
  gemMasterphase = 0;
  upstarMasterphase = 0;
  legendForgephase = 0;
  superChainphase = 0;
  suitMasterphase = 0;
  godSuitCastMasterphase = 0;
  soulYearMasterphase = 0;
  godwillMasterphase = 0;
  storeEvoPhase = 0;

  // The fighting power that each way adds
  intensifyCap = 0;
  gemCap = 0;
  upstarCap = 0;
  soulCap = 0;
  soulUpCap = 0;
  evoCap = 0;

  /** The golden piece that was made last. */
  storeUpTid = 0;
}

/** What masters look at beside the forge's own record. */
export interface ForgeStanding extends ForgeRecord {
  /** The grades of all gems in the ten slots together. */
  readonly gemGrades: number;
  /** The steps of the ten pieces of the god suit, 0 for what is missing. */
  readonly suitSteps: readonly number[];
  /** The years of all souls together. */
  readonly soulYears: number;
}
