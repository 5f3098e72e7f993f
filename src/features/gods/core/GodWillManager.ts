import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { isFrameOpen } from '#core/gates/frameCheck';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import type { TaskVO } from '#core/tasks/TaskVO';
import { battleShare } from './battleSkill.ts';
import { callBefore } from './calls.ts';
import {
  type AttrGroup,
  type AttrGroups,
  artifactSkillLevel,
  calEuipTotal,
  calGodArtifactStepCap,
  equipAttr,
  freshGods,
  type GodRecord,
  getEquipCount,
  godArtifactAttr,
  groomAttr,
  type Numbers,
  spliceAttr,
  stepAttr,
} from './gods.ts';
import { activated } from './growth/gods.ts';

/** One god in a list. */
export interface GodEntry {
  currTemp: UpgradeTemp;
  subType: number;
}

/** The gods that the player has recruited, what they wear and own, and who fights. */
export class GodWillManager implements GodRecord {
  declare gwStepDic: Numbers;
  declare gwGradeDic: Numbers;
  declare gwGpDic: Numbers;
  declare gwEquipDic: Record<string, Numbers | undefined>;
  declare masterDic: Numbers;
  declare battleDic: Numbers;
  declare skillgrade: number;
  declare godwillCallInfo: Numbers;
  declare gwCallStateInfo: Numbers;
  declare godwillTaskInfo: Numbers;
  declare grStepDic: Numbers;
  declare grGradeDic: Numbers;
  declare grGpDic: Numbers;
  /** The fighting power of all of them, and that of the artifacts. */
  godCap = 0;
  cap = 0;
  scap = 0;

  constructor() {
    Object.assign(this, freshGods());
  }

  /** Whether the gods are open to the player. */
  checkCond(): boolean {
    return isFrameOpen(UIConst.GOD_WILL);
  }

  /** How many gods have come. */
  getGodWillActivate(): number {
    return activated(this);
  }

  // Attributes and power

  readonly spliceAttr = spliceAttr;
  readonly stepAttr = stepAttr;
  readonly equipAttr = equipAttr;

  calEuipTotal(god: number, group: AttrGroup): (AttrTemp | undefined)[] {
    return calEuipTotal(this, god, group);
  }

  groomAttr(god: number, group: AttrGroup): AttrGroups | undefined {
    return groomAttr(this, god, group);
  }

  godArtifactAttr(god: number, group: AttrGroup): AttrTemp | undefined {
    return godArtifactAttr(this, god, group);
  }

  calGodArtifactStepCap(god: number): number {
    return calGodArtifactStepCap(this, god);
  }

  /** How far the skill of a god's artifact is. */
  getGodArtifactSkillLevel({ p3 }: Pick<UpgradeTemp, 'p3'>): number {
    const artifact = Number(p3) || 0;
    return artifactSkillLevel(artifact, this.grStepDic[artifact] ?? 0);
  }

  /** How many pieces of a god are ready for a phase of his master. */
  getEquipCount(god: number, phase: number): number {
    return getEquipCount(this, god, phase);
  }

  /** Those who have come stand first, the furthest of them before the others. */
  sortByGrade(a: GodEntry, b: GodEntry): number {
    const { gwStepDic, gwGradeDic } = App.godwill;
    const rank = ({ subType }: GodEntry) => (gwStepDic[subType] ? 1 + (gwGradeDic[subType] ?? 0) : 0);
    return rank(b) - rank(a) || a.subType - b.subType;
  }

  // Battle

  /** The battle skill of a god as his step and his artifact have made it. */
  raisedSkill(god: number, skill: UpgradeTemp): UpgradeTemp {
    return { ...skill, p1: battleShare(this, god, this.gwStepDic[god] ?? 0) };
  }

  /** By place in battle, the VIP grade that opens it. */
  get battlePlaces(): Numbers {
    return TemplateManager.getConfigValue3<Numbers>(ConfigConst.GODWILL_BATTLE) ?? {};
  }

  checkGodWillUp(god: number): boolean {
    return Object.values(this.battleDic).includes(god);
  }

  /** The first vacant place, or the one after the last. */
  getNextBattlePos(): number {
    const places = Object.keys(this.battlePlaces).map(Number);
    return places.find((place) => !this.battleDic[place]) ?? places.length + 1;
  }

  getBattleCount(): number {
    return Object.values(this.battleDic).filter(Boolean).length;
  }

  // Calls, which have the numbers of the gods that they lead to

  /** The call before this one has begun. */
  getLastGodWillIsActive({ tid }: Pick<UpgradeTemp, 'tid'>): boolean {
    const before = callBefore(UpgradeTemplate.getSubTypeByTid(tid));
    return !before || this.godwillCallInfo[before] > 0;
  }

  getTaskList(call: number): TaskVO[] {
    return App.task.godwillCallTaskList.filter(({ taskTemplate }) => Number(taskTemplate.p1) === call);
  }
}
