import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { membersAbove } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { SoundIds } from '#core/tables/SoundIds';
import { StaticData } from '#core/tables/StaticData';
import type { SuperSuitRecord } from '../core/SuperSuitRecord.ts';

const { SuperSuitMsgProxy: Ask } = Outgoing;

export const IMMORTAL_PARTS: readonly number[] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
/** Masters keep their grade under this key. */
const MASTER = 1;
/** What a request for a part raises. */
const [STEP, MERGE] = [0, 1];

/** What both ways have in common. */
const suit: Omit<Growth<SuperSuitRecord>, 'master' | 'grade' | 'send' | 'top' | 'cost'> = {
  parts: IMMORTAL_PARTS,
  state: () => App.superSuit,
  gates: (who) => [
    gate(() => who.chapter() >= StaticData.IMMORTAL_SUIT, 'public044', StaticData.IMMORTAL_SUIT),
  ],
  evenly: true,
  event: GEvent.IMMOR_STEP_EVENT,
  sound: SoundIds.STORE,
  texts: { top: 'store009' },
};

const priceOf = (row: Growth<SuperSuitRecord>, part: number, grade: number) => ({
  tid: Number(templateOf(row, part)?.cost) || 0,
  count: growthCurve('cost', grade + 1, 2),
});

/** The parts of the immortal suit are merged with cloud silk. */
export const immortalMerge: Growth<SuperSuitRecord> = {
  ...suit,
  master: MasterType.IMMORTAL_SUIT_MERGE,
  grade: ({ immorGradeinfo }, part) => immorGradeinfo[part] ?? 0,
  top: (part) => templateOf(immortalMerge, part)?.maxgrade ?? 0,
  cost: (part, grade) => priceOf(immortalMerge, part, grade),
  send: [Ask.sendImmorStep, MERGE, thePart],
};

/** Each part has steps besides, once its screen has opened with the climb. */
export const immortalSteps: Growth<SuperSuitRecord> = {
  ...suit,
  master: MasterType.IMMORTAL_SUIT_STEP,
  grade: ({ immorStepGradeInfo }, part) => immorStepGradeInfo[part] ?? 0,
  top: (part) => templateOf(immortalSteps, part)?.maxgrade ?? 0,
  cost: (part, grade) => priceOf(immortalSteps, part, grade),
  send: [Ask.sendImmorStep, STEP, thePart],
  texts: { ...suit.texts, sent: (step) => (step ? '485' : '486') },
};

/** Rewards ten parts that have come to its next step. */
export const immortalStepMaster: Growth<SuperSuitRecord> = {
  master: MasterType.IMMORTAL_SUIT_STEP_MASTER,
  parts: [MASTER],
  state: () => App.superSuit,
  grade: ({ immorStepMasterGrade }) => immorStepMasterGrade[MASTER] ?? 0,
  top: () => templateOf(immortalStepMaster, MASTER)?.maxgrade ?? 0,
  cost: () => undefined,
  gates: (who, _part, grade) => {
    const { immorStepGradeInfo } = who.stateOf(immortalStepMaster);
    const steps = IMMORTAL_PARTS.map((part) => immorStepGradeInfo[part]);
    return [gate(() => membersAbove(steps, grade + 1).all, 'ssuit40', grade + 1)];
  },
  attributes: (_part, grade) =>
    TemplateManager.getAttriTempsById((templateOf(immortalStepMaster, MASTER)?.attrid ?? 0) + grade),
  send: [Ask.sendImmorStepMaster, MASTER],
  event: [GEvent.IMMOR_STEP_MASTER_EVENT, GEvent.IMMOR_STEP_EVENT],
  sound: SoundIds.STORE,
  texts: { top: 'ssuit41' },
};

/** The highest grade of the merging's master, who follows the part that is furthest behind. */
export const mergeMasterTop = (): number =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.IMMORTAL_SUIT_MERGE_MASTER, MASTER, 1)
    ?.maxgrade ?? 0;
