import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { vip } from '#core/gates/gates';
import { gate } from '#core/gates/passes';
import { grownAttributes, templateOf } from '#core/growth/attributes';
import { type Argument, type Growth, thePart, theTimes } from '#core/growth/Growth';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import {
  activationCost,
  branchStages,
  firstBranch,
  lastStage,
  mainExperience,
  type PracticeRecord,
} from './MagicPracticeManager.ts';
import { gradeScale } from './scale.ts';

const { MagicPracticeMsgProxy: Ask } = Outgoing;
const {
  MAGIC_PRACTICE_STAGE: STAGES,
  MAGIC_PRACTICE_LAYER: LAYERS,
  MAGIC_PRACTICE_LAYER_SKILL: LAYER_SKILLS,
  MAGIC_PRACTICE_PASSIVE_SKILL: PASSIVES,
} = MasterType;

const state = (): PracticeRecord => App.magicPractice;

/** Practice, reiki by reiki. A request takes as much of it as this. */
const reiki = { tid: StaticData.TID_GOODS_101901601, count: 1 };
const AT_ONCE = 300;

/** What has one part only. */
export const WHOLE = 1;

/** The stage that a grade of the main path belongs to. */
export const stageAt = (grade: number): number =>
  Math.min(Math.floor(grade / StaticData.MAGIC_PRACTICE_STAGE_GRADE) + 1, lastStage());

export const mainPath: Growth<PracticeRecord> = {
  master: STAGES,
  parts: [WHOLE],
  state,
  grade: ({ info }) => info.g_1,
  top: () => StaticData.MAGIC_PRACTICE_STAGE_GRADE * lastStage(),
  cost: () => reiki,
  points: { have: ({ info }) => info.gp_1, total: (_part, grade) => mainExperience(grade), gain: () => 1 },
  atOnce: AT_ONCE,
  fills: true,
  // Later grades take ever longer, and give more.
  attributes: (part, grade) =>
    grownAttributes(templateOf(mainPath, part)?.attrid, (value) => value * Math.sqrt(gradeScale(grade))),
  send: [Ask.sendUpGrade, 2, 1, 1],
  event: GEvent.MAGIC_PRACTICE_UPDATE,
  texts: { top: 'magic_practice21' },
};

/** The pill, whose goods name what one of them adds. */
const pillId = (): number =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.god_attributes_dan), 'number');

export const practicePills: Growth<PracticeRecord> = {
  master: STAGES,
  parts: [WHOLE],
  state,
  grade: ({ info }) => info.gat2_1,
  top: () => Number.POSITIVE_INFINITY,
  cost: () => ({ tid: pillId(), count: 1 }),
  atOnce: 9999,
  fills: true,
  attributes: (_part, eaten) =>
    grownAttributes(Number(TemplateManager.getGoodsTempsById(pillId())?.p1), (value) => value * eaten),
  send: [Ask.sendSwallowPill, 2, 1, theTimes],
  event: GEvent.MAGIC_PRACTICE_UPDATE,
};

/** What a separation asks for, and by how much all of them together make transmissions richer. */
export interface Separation {
  bonus: number;
  vip: number;
}
export const separations = (): Separation[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.god_partition), 'rows').map(
    ([, bonus = 0, vip = 0]) => ({ bonus, vip }),
  );

export const separating: Growth<PracticeRecord> = {
  master: STAGES,
  parts: [WHOLE],
  state,
  grade: ({ info }) => info.sepNum,
  top: () => parseNotation(TemplateManager.getConfigValue(ConfigConst.god_partition_count), 'number'),
  cost: () => undefined,
  gates: (who, _part, made) => [
    gate(
      () => stageAt(who.stateOf(separating).info.g_1) >= firstBranch(),
      'magic_practice23',
      stageName(firstBranch()),
    ),
    { ...vip(separations()[made]?.vip ?? 0), test: () => who.vip() >= (separations()[made]?.vip ?? 0) },
  ],
  // It makes gifts richer, and nobody stronger.
  attributes: () => undefined,
  send: [Ask.sendActSeparate],
  event: [GEvent.MAGIC_PRACTICE_UPDATE, GEvent.VIP_INFO_UPDATE],
};

// Branch stages and their layers

/** A layer's template has its number as its grade. */
export const layerTemplate = (stage: number, layer: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(LAYERS, stage, layer);

export const layersOf = (stage: number): number[] =>
  Object.keys(TemplateManager.upgradeTempCate?.getSubTempByMasType(LAYERS)?.[stage] ?? {}).map(Number);

export const stageName = (stage: number): string => Language.getString(`mp_stage${stage - 1}`);

/** Whether a branch stage has opened. */
export const isStageOpen = ({ info, stageInfo }: PracticeRecord, stage: number): boolean =>
  !!stageInfo[stage] || stageAt(info.g_1) >= stage;

/** Activates the layers of a branch stage, one after the other. Its grade is the number of those that are active. */
export const stageLayers: Growth<PracticeRecord> = {
  master: LAYERS,
  get parts() {
    return branchStages();
  },
  state,
  grade: ({ stageInfo }, stage) => stageInfo[stage]?.act ?? 0,
  top: (stage) => layersOf(stage).length,
  cost: (stage, active) => activationCost(stage, active + 1),
  gates: (who, stage) => [
    gate(() => isStageOpen(who.stateOf(stageLayers), stage), 'magic_practice23', stageName(stage)),
  ],
  attributes: (stage, active) => skillAttributes(layerSkill(stage, active)),
  send: [Ask.sendStageAct, thePart],
  event: [GEvent.MAGIC_PRACTICE_STAGE_UPDATE, GEvent.MAGIC_PRACTICE_UPDATE],
  texts: { sent: '486' },
};

/** A layer by one number. */
const PLACES = 100;
export const layerPart = (stage: number, layer: number): number => PLACES * stage + layer;
const stageOfPart: Argument = (part) => Math.floor(part / PLACES);
const layerOfPart: Argument = (part) => part % PLACES;
const split = (part: number) => [Math.floor(part / PLACES), part % PLACES] as const;

/** All reiki that leads a layer up to a grade. Better ones take more. */
const getMagicPracticeStageExp = (grade: number, { qua = 1 }: Pick<UpgradeTemp, 'qua'> = {}): number =>
  growthCurve('companionExperience', grade, qua);

export const layerGrades: Growth<PracticeRecord> = {
  master: LAYERS,
  get parts() {
    return branchStages().flatMap((stage) => layersOf(stage).map((layer) => layerPart(stage, layer)));
  },
  state,
  grade: ({ stageInfo }, part) => stageInfo[split(part)[0]]?.g[split(part)[1]] ?? 0,
  top: (part) => layerTemplate(...split(part))?.maxgrade ?? 0,
  cost: () => reiki,
  points: {
    have: ({ stageInfo }, part) => stageInfo[split(part)[0]]?.gp[split(part)[1]] ?? 0,
    total: (part, grade) => getMagicPracticeStageExp(grade, layerTemplate(...split(part))),
    gain: () => 1,
  },
  gates(who, part) {
    const [stage, layer] = split(part);
    return [gate(() => stageLayers.grade(who.stateOf(layerGrades), stage) >= layer, 'magic_practice24')];
  },
  atOnce: AT_ONCE,
  fills: true,
  attributes: (part, grade) =>
    grownAttributes(layerTemplate(...split(part))?.attrid, (value) => value * grade),
  send: [Ask.sendStageUpGrade, stageOfPart, layerOfPart],
  event: [GEvent.MAGIC_PRACTICE_STAGE_UPDATE, GEvent.MAGIC_PRACTICE_UPDATE],
  texts: { top: 'magic_practice21' },
};

// Skills

const skillAttributes = (skill: UpgradeTemp | undefined) =>
  TemplateManager.getAttriTempsById(skill?.attrid ?? 0);

/** The skill that a layer brings as it is activated. */
export const layerSkill = (stage: number, layer: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(
    LAYER_SKILLS,
    Number(layerTemplate(stage, layer)?.p5) || 0,
    1,
  );

/** The templates of the passive skills that a layer has to teach. */
export const passivesOf = (stage: number, layer: number): number[] =>
  parseNotation(
    TemplateManager.getConfigValue(`${ConfigConst.MAGIC_PASS_SKILL}${stage}_${layer}`),
    'numbers',
  ).filter(Boolean);

/** What a passive skill asks for: a layer of a stage, and its grade. */
export const needOf = (passive: UpgradeTemp | undefined): number[] => parseNotation(passive?.p5, 'numbers');

export const practiceSkills: Growth<PracticeRecord> = {
  master: PASSIVES,
  state,
  grade: ({ passSkillDict }, skill) => (passSkillDict[skill] ? 1 : 0),
  top: () => 1,
  cost: () => undefined,
  gates(who, skill) {
    const [stage = 0, layer = 0, need = 1] = needOf(templateOf(practiceSkills, skill));
    const record = who.stateOf(practiceSkills);
    return [
      gate(
        () => layerGrades.grade(record, layerPart(stage, layer)) >= need,
        'practice_skill_needs',
        layerTemplate(stage, layer)?.name ?? '',
        need,
      ),
    ];
  },
  attributes: (skill) => skillAttributes(templateOf(practiceSkills, skill)),
  send: [Ask.sendPassSkill, 1, thePart],
  event: [GEvent.MAGIC_PRACTICE_PASS_SKILL_UPDATE, GEvent.MAGIC_PRACTICE_STAGE_UPDATE],
};

/** The power of all that was learnt on a stage. Layers after the first one without passive skills teach nothing. */
export function getSkillCap(record: PracticeRecord, stage: number): number {
  let power = 0;
  for (const layer of layersOf(stage)) {
    const skills = passivesOf(stage, layer);
    if (!skills.length) break;
    for (const skill of skills.map(UpgradeTemplate.getSubTypeByTid))
      if (practiceSkills.grade(record, skill))
        power += Number(skillAttributes(templateOf(practiceSkills, skill))?.p1) || 0;
  }
  return power;
}
