/*
 * Describes the six masters of the forge, each of which has a phase in the record, a limit and a
 * test of what has been reached. The table `tiers` holds these differences by sub type, and
 * `forgeMasters` turns them into one growth by passing each question on to the master's row. The
 * client asks with `App.store` as the state, while the server's book uses the same definition with
 * a standing of its own.
 */
import { App } from '#core/App';
import { masterGrowth } from '#core/growth/masterGrowth';
import { membersAbove, type Reached, reached } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { capByRebirth } from './caps.ts';
import type { ForgeRecord, ForgeStanding } from './ForgeRecord.ts';
import { COLOUR_SLOTS, SLOTS } from './slots.ts';

/**
 * Keeps the names of the record's numeric fields and drops the rest, since `never` vanishes from a
 * union. Only the type is checked: another numeric field would compile as a phase as well.
 */
type PhaseField = {
  [Field in keyof ForgeRecord]: ForgeRecord[Field] extends number ? Field : never;
}[keyof ForgeRecord];

interface Tier {
  phase: PhaseField;
  limit: ReturnType<typeof capByRebirth>;
  /**
   * Gets both the template's threshold and the phase, because the suit master goes by the phase
   * and the others by the threshold.
   */
  reach: (forge: ForgeStanding, threshold: number, phase: number) => Reached;
}

/**
 * Ignores who asks, so these limits are the same before and after the normal rebirths, unlike
 * those of `capByRebirth`.
 */
const cap = (name: 'EQUIP_TURN_LEVEL' | 'GODCAST_MAX_LEVEL' | 'SOULYEAR_MAX_LEVEL') => () => MaxLevel[name];

/** The masters by the sub type of their templates. */
const tiers: Readonly<Record<number, Tier>> = {
  1: {
    phase: 'intensifyMasterPhase',
    limit: capByRebirth('STRENGTHEN_NORMAL', 'STRENGTHEN_MAX'),
    reach: (forge, grade) => slotsAbove(SLOTS, forge.intensifyInfo, grade),
  },
  2: {
    phase: 'gemMasterphase',
    limit: capByRebirth('GEMSTONE_NORMAL', 'GEMSTONE_MAX'),
    // Compares one sum over all gems, so a few high gems can make up for low ones.
    reach: (forge, total) => reached(forge.gemGrades, total),
  },
  3: {
    phase: 'upstarMasterphase',
    limit: capByRebirth('STAR_NORMAL', 'STAR_MAX'),
    reach: (forge, star) => slotsAbove(SLOTS, forge.upstarInfo, star),
  },
  4: {
    phase: 'suitMasterphase',
    limit: cap('EQUIP_TURN_LEVEL'),
    // The phase itself is the step wanted: phase 3 is measured against step 3, whatever threshold
    // the template names.
    reach: (forge, _threshold, step) => membersAbove(forge.suitSteps, step),
  },
  5: {
    phase: 'godSuitCastMasterphase',
    limit: cap('GODCAST_MAX_LEVEL'),
    // Grades of the god suit are kept under its own slot numbers, hence the other list of slots.
    reach: (forge, grade) => slotsAbove(COLOUR_SLOTS, forge.godSuitCast, grade),
  },
  6: {
    phase: 'soulYearMasterphase',
    limit: cap('SOULYEAR_MAX_LEVEL'),
    reach: (forge, years) => reached(forge.soulYears, years),
  },
};

/**
 * Looks up the grades in the order of the slots. A slot without an entry is passed on as
 * undefined, so the list keeps its length. `tiers` may name this function before its definition
 * because its arrows run only later.
 */
const slotsAbove = (slots: readonly number[], grades: Record<string, number>, grade: number) =>
  membersAbove(
    slots.map((slot) => grades[slot]),
    grade,
  );

/** Which field of the record has a master's phase. */
export const phaseField = (master: number): PhaseField => tiers[master].phase;

/** The masters of the forge, who reward raising all ten slots together. A part is the sub type of their templates. */
export const forgeMasters = masterGrowth<ForgeStanding>({
  master: MasterType.FORGE_MASTER,
  parts: Object.keys(tiers).map(Number),
  state: () => App.store,
  // The phase already taken, which for master 2 is `gemMasterphase`.
  grade: (forge, master) => forge[tiers[master].phase],
  limit: (who, master) => tiers[master].limit(who),
  reach: (forge, master, threshold, phase) => tiers[master].reach(forge, threshold, phase),
  behind: 'store110',
  send: Outgoing.StoreMsgProxy.updateGradeInfo,
  event: [
    GEvent.STORE_MASTER_UPDATE,
    GEvent.INTENSIFY_UPDATE,
    GEvent.UPSTAR_UPDATE,
    GEvent.GEM_UPDATE,
    GEvent.GET_GODSUITCAST_INFO,
    GEvent.COLOR_EQUIP_BAG_UPDATE,
    // One of them counts the years of the souls.
    GEvent.SOUL_INFO_UPDATE,
  ],
  texts: { top: 'store111', limit: '528' },
});
