import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';

const { ImmortalMsgProxy: Ask } = Outgoing;

/** The requests for pills, by companion type. */
export const PILL_REQUESTS: Readonly<Record<number, number | undefined>> = {
  [MasterType.WEAPON]: Ask.usePill,
  [MasterType.WINGS]: Ask.usePill2,
  [MasterType.PET]: Ask.usePill3,
  [MasterType.PARTNER]: Ask.usePill4,
  [MasterType.FIRE]: Ask.usePill5,
  [MasterType.ZEDLING]: Ask.usePill6,
  [MasterType.SPIRIT]: Ask.usePill7,
};
/** Which pills are eaten: ordinary ones, or those that strengthen in percent. */
export const PillOp = { ORDINARY: 5, PERCENT: 6 } as const;
export type PillOp = (typeof PillOp)[keyof typeof PillOp];

/** What a request about the study of partners who fight by themselves is for: with 3 it names a task by its key. */
export const StudyOp = { BEGIN: 1, ASK: 2, TASK: 3 } as const;
export type StudyOp = (typeof StudyOp)[keyof typeof StudyOp];
/** What a request about those partners is for: a piece, the master of a group, or the places at work. */
export const BattleOp = { EQUIP: 1, MASTER: 2, AID: 4 } as const;
export type BattleOp = (typeof BattleOp)[keyof typeof BattleOp];
/** What a request about god pets raises beside their equipment. */
export const GodPetOp = { MASTER: 1, SKILL: 2 } as const;
export type GodPetOp = (typeof GodPetOp)[keyof typeof GodPetOp];
/** Whose skin is renamed, by its companion type or the master type of children. */
export const RENAMED: Readonly<Record<number, number | undefined>> = {
  1: MasterType.PET,
  2: MasterType.PARTNER,
  3: MasterType.FIRE,
  4: MasterType.CHILD,
  5: MasterType.ZEDLING,
};
