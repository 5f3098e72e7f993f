import { contributedTable } from '../contributions.ts';

declare module '#core/contributions' {
  interface Feature {
    /** Tests that let the player pass a gate whatever it asks for, as members of `App.compatible`. */
    waivers?: Partial<Record<Waiver, () => boolean>>;
  }
}

/** What each test answers while no feature brings it. */
const answers = {
  geFairylandAct: false,
  getArtAct: false,
  getDemonSupTowerLevel: false,
  getFairySuitCam: false,
  getFightGirlAct: false,
  getFireFistsAct: false,
  getGodUpg: false,
  getHandbookAct: false,
  getImmSuitAct: false,
  getImmfereAct: false,
  getImmortalAct: false,
  getMethodAct: false,
  getMonsterCampAct: false,
  getSpouseFightAct: false,
  getTuTengUpg: false,
  getWingAct: false,
  checkDragonEnter: false,
  checkMount: false,
  /** Not a waiver but a condition of its own. */
  getTeachAct: true,
};

export type Waiver = keyof typeof answers;

/** Who already has something may pass a gate that came later, or closes again. */
export const waivers = Object.fromEntries(
  Object.entries(answers).map(([name, answer]) => [
    name,
    () => contributedTable('waivers')[name as Waiver]?.() ?? answer,
  ]),
) as Record<Waiver, () => boolean>;
