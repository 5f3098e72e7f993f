import { App } from '#core/App';
import { familyOf } from '#core/companions/lines';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { type Filling, fillSlots } from '#core/growth/fillSlots';
import { ConfigConst } from '#core/tables/ConfigConst';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';

type Numbers = Readonly<Record<string, number>>;

const { FERE, PET, PET_EVO, PET_GOD } = ImmortalSonType;

/** The families whose companions may work, by companion type. */
export const WORKERS: Readonly<Record<number, readonly number[]>> = {
  [MasterType.PARTNER]: [FERE],
  [MasterType.PET]: [PET, PET_EVO],
};

/** What opens a pet's place at work, either of them: a VIP grade under 1, a number of god pets under 2. */
export type WorkCondition = Readonly<{ 1?: number; 2?: number }>;

/** Whoever sends companions to work: the player of this client, or any player at the server. */
export interface Employer {
  vip: number;
  godPets: number;
}

const PET_PLACES = Array.from({ length: 10 }, (_, index) => index + 1);

/** By place, what opens it: a place of a pet has a condition of its own, one of a partner a VIP grade. */
function conditionsOf(type: number): Record<string, WorkCondition | undefined> {
  if (type === MasterType.PET) {
    const setting = (place: number) =>
      TemplateManager.getConfigValue(`${ConfigConst.RETINUE_PET_VIP_LIMIT}_${place}`);
    return Object.fromEntries(
      PET_PLACES.map((place) => [place, parseNotation(setting(place), 'json') as WorkCondition | undefined]),
    );
  }
  const grades = TemplateManager.getConfigValue3<Numbers>(ConfigConst.RETINUE_HIME_VIP_LIMIT) ?? {};
  return Object.fromEntries(Object.entries(grades).map(([place, vip]) => [place, { 1: vip }]));
}

export function meets(condition: WorkCondition | undefined, { vip, godPets }: Employer): boolean {
  if (!condition) return true;
  const { 1: grade, 2: count } = condition;
  return (grade !== undefined && vip >= grade) || (count !== undefined && godPets >= count);
}

/** The places at work that are open, for pets (47) or partners (43). */
export function openPlaces(type: number, who: Employer): number[] {
  return Object.entries(conditionsOf(type)).flatMap(([place, condition]) =>
    meets(condition, who) ? Number(place) : [],
  );
}

/** The player of this client. */
const employer = (): Employer => ({ vip: standing.vip(), godPets: App.imm.getActiveImmCount(PET_GOD) });

export const workCond = (condition: WorkCondition | undefined): boolean => meets(condition, employer());

/** A place at work, as screens show it. */
export interface WorkSlot {
  cond: WorkCondition | undefined;
  /** The companion type. */
  mainType: number;
  /** Who is at work there; 0 for nobody. */
  sonType: number;
  index: number;
}

export function workSlots(type: number): WorkSlot[] {
  const now: Numbers = type === MasterType.PET ? App.imm.godPetWork : App.imm.fereWork;
  return Object.entries(conditionsOf(type)).map(([place, cond]) => ({
    cond,
    mainType: type,
    sonType: now[place] || 0,
    index: Number(place),
  }));
}

/** The strongest companions of the player for the open places. */
export function bestWorkers(type: number): Filling {
  const { imm } = App;
  const [now, powers]: Numbers[] =
    type === MasterType.PET ? [imm.godPetWork, imm.petCapDict] : [imm.fereWork, imm.fereCapDict];
  const owned = Object.entries(imm.getImmInfoByType(type)?.sgradeDict ?? {})
    .filter(([, grade]) => grade > 0)
    .map(([skin]) => Number(skin))
    .filter((skin) => WORKERS[type]?.includes(familyOf(type, skin)));
  const candidates = owned.map((id) => ({ id, power: powers[id] ?? 0 }));
  return fillSlots(openPlaces(type, employer()), candidates, now);
}

/** Who is at work, and how strong they are together. */
export const atWork = (places: Numbers): number[] => Object.values(places).filter((worker) => worker > 0);
export const powerAtWork = (places: Numbers, powers: Numbers): number =>
  atWork(places).reduce((sum, worker) => sum + (powers[worker] ?? 0), 0);
