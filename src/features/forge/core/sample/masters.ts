import { grades, type Row, reserveIds } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';

/** What a master asks for a phase, what that is called, and what the first phase gives. */
interface Sample {
  name: string;
  phases: number;
  need: (phase: number) => number;
  desc: (need: number) => string;
  gives: Row;
}

const {
  STRENGTHEN_NORMAL,
  STRENGTHEN_MAX,
  INTENSIFY_NORMAL_LEVEL,
  INTENSIFY_MAX_LEVEL,
  GEMSTONE_NORMAL,
  GEMSTONE_MAX,
  STAR_NORMAL,
  STAR_MAX,
  UPSTAR_NORMAL_LEVEL,
  UPSTAR_MAX_LEVEL,
  EQUIP_TURN_LEVEL,
  GODCAST_MAX_LEVEL,
  SOULYEAR_MAX_LEVEL,
} = MaxLevel;

/**
 * Rises to one value with the last normal phase, and from there to another one with the last of all. Each phase asks for
 * more than the one before.
 */
function climb(phase: number, [normal, most]: readonly number[], [low, high]: readonly number[]): number {
  const isNormal = phase <= normal;
  const share = isNormal ? phase / normal : (phase - normal) / (most - normal);
  return Math.max(Math.round(isNormal ? low * share ** 1.5 : low + (high - low) * share), phase);
}

/** Ten slots of four gems each, at the normal top grade and at the top. */
const GEMS = [960, 1200];

const samples: Readonly<Record<number, Sample>> = {
  1: {
    name: 'Strengthen Master',
    phases: STRENGTHEN_MAX,
    need: (phase) =>
      climb(phase, [STRENGTHEN_NORMAL, STRENGTHEN_MAX], [INTENSIFY_NORMAL_LEVEL, INTENSIFY_MAX_LEVEL]),
    desc: (need) => `All ten slots at +${need}`,
    gives: { atk: 9, atkmax: 11, hp: 100, p1: 73 },
  },
  2: {
    name: 'Gem Master',
    phases: GEMSTONE_MAX,
    need: (phase) => climb(phase, [GEMSTONE_NORMAL, GEMSTONE_MAX], GEMS),
    desc: (need) => `All gems together at grade ${need}`,
    gives: { atk: 9, atkmax: 11, def: 6, p1: 85 },
  },
  3: {
    name: 'Star Master',
    phases: STAR_MAX,
    need: (phase) => climb(phase, [STAR_NORMAL, STAR_MAX], [UPSTAR_NORMAL_LEVEL, UPSTAR_MAX_LEVEL]),
    desc: (need) => `All ten slots at star ${need}`,
    gives: { atk: 5, atkmax: 6, hp: 80, crit: 4, p1: 68 },
  },
  4: {
    name: 'Suit Master',
    phases: EQUIP_TURN_LEVEL,
    need: (phase) => phase,
    desc: (need) => `All ten pieces of the god suit at step ${need}`,
    gives: { atk: 15, atkmax: 18, hp: 170, zhitdamrate: 5, p1: 150 },
  },
  5: {
    name: 'Casting Master',
    phases: GODCAST_MAX_LEVEL,
    need: (phase) => 2 * phase,
    desc: (need) => `All ten pieces of the god suit cast to ${need}`,
    gives: { atk: 12, atkmax: 15, def: 12, p1: 130 },
  },
  6: {
    name: 'Soul Year Master',
    phases: SOULYEAR_MAX_LEVEL,
    need: (phase) => 1000 * phase,
    desc: (need) => `All souls together ${need} years old`,
    gives: { hp: 220, def: 10, p1: 140 },
  },
};

const firstAttribute = reserveIds('attrtemp', 'forge masters');
const HUNDRED = 100;
/** The first phase gives as much as so many later ones add. */
const FIRST = 3;

const phasesOf = ([key, { name, phases, need, desc }]: [string, Sample]): Row[] =>
  grades([MasterType.FORGE_MASTER, Number(key)], 1, phases, (phase) => ({
    name: `${name} ${phase}`,
    desc: desc(need(phase)),
    p5: need(phase),
    attrid: firstAttribute + HUNDRED * Number(key) + phase,
  }));

const attributesOf = ([key, { phases, gives }]: [string, Sample]): Row[] =>
  Array.from({ length: phases }, (_, index) => ({
    tid: firstAttribute + HUNDRED * Number(key) + index + 1,
    ...Object.fromEntries(
      Object.entries(gives).map(([name, value]) => [name, Number(value) * (index + FIRST)]),
    ),
  }));

export const masterPhases: Row[] = Object.entries(samples).flatMap(phasesOf);
export const masterAttributes: Row[] = Object.entries(samples).flatMap(attributesOf);
