import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { gradeScale } from './scale.ts';

type Numbers = Record<string, number>;

/** Reiki that the scale counts as one. */
const UNIT = 20;
const GRADES = 10;

const setting = (name: string): number => parseNotation(TemplateManager.getConfigValue(name), 'number');

/** The stages of the main path; the last of them are branch stages, too. */
export const lastStage = (): number => setting(ConfigConst.god_level_limit);
export const firstBranch = (): number => setting(ConfigConst.god_branch);
export const branchStages = (): number[] =>
  Array.from({ length: Math.max(lastStage() - firstBranch() + 1, 0) }, (_, index) => firstBranch() + index);

/** All reiki that leads up to a grade of the main path. */
export const mainExperience = (grade: number): number => UNIT * gradeScale(grade);

/** What server and client keep of the main path. */
export interface MainRecord {
  /** The grade, and all experience since the first one. */
  g_1: number;
  gp_1: number;
  reiki: number;
  /** Separations made. */
  sepNum: number;
  /** Pills eaten. */
  gat2_1: number;
}

export class MagicPracticeInfo implements MainRecord {
  g_1 = 0;
  gp_1 = 0;
  reiki = 0;
  sepNum = 0;
  gat2_1 = 0;
  pillNum = 0;
  /** The power that it gives, as far as the server has told. */
  cap = 0;

  readonly getGradeScale = gradeScale;

  get totalGrade(): number {
    return this.g_1 || 0;
  }

  get maxStage(): number {
    return lastStage();
  }

  get stage(): number {
    return Math.min(Math.floor(this.totalGrade / StaticData.MAGIC_PRACTICE_STAGE_GRADE) + 1, this.maxStage);
  }

  get currGrade(): number {
    return this.totalGrade % StaticData.MAGIC_PRACTICE_STAGE_GRADE;
  }

  get maxGrade(): number {
    return GRADES * this.maxStage;
  }

  get needExp(): number {
    return mainExperience(this.totalGrade + 1) - mainExperience(this.totalGrade);
  }

  get currExp(): number {
    return this.gp_1 - mainExperience(this.totalGrade);
  }
}

/** How far a branch stage is. */
export interface StageRecord {
  /** So many layers are active, from the first one on. */
  act: number;
  /** The layer whose look the figure shows. */
  use: number;
  /** By layer its grade, and all experience since the first one. */
  g: Numbers;
  gp: Numbers;
  cap?: number;
}

/** What server and client keep of it all. */
export interface PracticeRecord {
  readonly info: MainRecord;
  readonly stageInfo: Record<string, StageRecord | undefined>;
  /** Passive skills that were learnt. */
  readonly passSkillDict: Numbers;
}

/** Reiki that friends have left behind as they practised. */
export interface TransmitInfo {
  /** Portions that wait. */
  rtn?: number;
}

/** The practice of magic: a main path, and branch stages that open along it. */
export class MagicPracticeManager implements PracticeRecord {
  readonly info = new MagicPracticeInfo();
  readonly transmitInfo: TransmitInfo = {};
  readonly stageInfo: Record<string, StageRecord | undefined> = {};
  readonly passSkillDict: Numbers = {};

  get maxGrade(): number {
    return lastStage() * MaxLevel.MAGIC_UPGRADE_MAX_LEVEL;
  }

  /** What the last news of the stages told counts with them. */
  get actStageNum(): number {
    return Object.values(this.stageInfo).filter(Boolean).length;
  }

  /** What activates a layer, as "goods,count". */
  getStageActCost(stage: number, layer: number): string | undefined {
    return activationCost(stage, layer);
  }

  /** How much the player has of what a layer takes: reiki, once it is active. */
  getStageLevelCostNum(stage: number, layer: number): number {
    const { TID_GOODS_101901601: REIKI, TID_POINT_ID, TID_JADE_ID } = StaticData;
    const tid = Number(this.getStageActCost(stage, layer)?.split(',')[0]);
    if (tid === REIKI || (this.stageInfo[stage]?.act ?? 0) >= layer) return this.info.reiki;
    if (tid === TID_POINT_ID) return App.playerVo.point;
    if (tid === TID_JADE_ID) return App.playerVo.fjade;
    return App.goods.getGoodsCountByGoodsId(tid);
  }
}

export function activationCost(stage: number, layer: number): string | undefined {
  const costs = TemplateManager.getConfigValue(
    `${ConfigConst.god_branch_activation_}${stage - firstBranch() + 1}`,
  );
  return String(costs ?? '').split('|')[layer - 1] || undefined;
}
