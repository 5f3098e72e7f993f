import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { colouredName } from '#core/text/colouredName';
import type { SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import type { ActSkillInfo } from './ActSkillInfo.ts';
import { levelLimit } from './growth.ts';
import { PILL_RULE, pillLimit } from './pillLimit.ts';
import { CLOSED, SLOT_LEVELS, SLOT_VIPS } from './slots.ts';

type Grades = Record<string, number>;
type Skills = Record<string, SkillAttackVO>;

/** How far the skills of a phase go. */
export interface SkillPhase {
  st: number;
  lv: number;
  tlv: number;
}

const FLASH = 951;
/** Skills with buttons of their own, by the kind that the buttons have. */
const BUTTONS: readonly (readonly [kind: number, test: (skill: SkillAttackVO) => boolean])[] = [
  [7, (skill) => skill.isWarShipSkill],
  [8, (skill) => skill.isGodWillSkill],
  [451, (skill) => skill.isCpTokenSkill],
  [996, (skill) => skill.id === 996],
];

const family = neighbour('family', { shipInfo: { grade: 0 } });

/** The player's skills: active, passive and big ones, their realm, and the tendons. Only messages change them. */
export class SkillManager {
  /** By sub type. Big skills stand here, too. */
  _actSkillInfos: Record<string, ActSkillInfo> = {};
  _pasSkillInfos: Record<string, ActSkillInfo> = {};
  /** The sub types in the slots, −1 for a closed and 0 for an empty one. */
  skillInalyInfo: number[] = SLOT_LEVELS.map(() => CLOSED);
  /** Active skills that can be learnt at once, by sub type. */
  skillActiveStatue: Grades = {};
  /** The skill learnt last. */
  currentActivateInfo: ActSkillInfo | null = null;
  /** Where the tutorial has got to. */
  activateSkillIndex = 0;
  readonly openGradeArr = SLOT_LEVELS;
  readonly openVipArr = SLOT_VIPS;

  realmGrade = 0;
  realmGp = 0;

  /** The big skills that fight on maps, by sub type. */
  _skillmapActive: Grades = {};
  /** What the server says of big skills: by sub type whether they are active, and their fighting power as `cap`. */
  bigSkillDic: Grades = {};
  bigSkillCultivateDic: Grades = {};
  /** All points gathered by cultivating, by sub type. */
  bigSkillCultivateGp: Grades = {};
  bigSkillStarDic: Grades = {};
  bigSkillPillDic: Grades = {};
  bigSkillballDic: Grades = {};
  bgSkillType = 0;
  currentSkillXCS = 0;

  tendonsGradeDict: Grades = {};
  wildTendonsGradeDict: Grades = {};

  /** The fighting power of active skills, passive skills and tendons. */
  totalCap = 0;
  pasCap = 0;
  tendonsCap = 0;

  private _skillLevelArr?: SkillPhase[];

  /** The war ship of the player's family is there. */
  get isWarShipScene(): boolean {
    return App.scene.row.warShip ?? false;
  }

  // Learnt skills

  get actSkillInfos(): Record<string, ActSkillInfo> {
    return this._actSkillInfos;
  }

  getActSkillInfoBySonType(subType: string | number): ActSkillInfo | undefined {
    return this._actSkillInfos[subType];
  }

  getPasSkillInfoBySonType(subType: string | number): ActSkillInfo | undefined {
    return this._pasSkillInfos[subType];
  }

  addActSkillinfo(info: ActSkillInfo): void {
    this._actSkillInfos[info.subType] = info;
  }

  addPasSkillinfo(info: ActSkillInfo): void {
    this._pasSkillInfos[info.subType] = info;
  }

  /** The learnt active skills that lie in no slot. */
  getCanWithActSkillList(): number[] {
    return Object.values(this._actSkillInfos)
      .filter(({ masType, grade }) => masType === MasterType.ACTIVE_SKILL && grade > 0)
      .map(({ subType }) => subType)
      .filter((subType) => !this.skillInalyInfo.includes(subType));
  }

  // How far they go

  /** The highest level of an active skill at a rebirth grade. */
  getSkillMaxLimit(rebirth: number): number {
    return levelLimit(rebirth);
  }

  getLimit(rebirth: number): number {
    return levelLimit(rebirth);
  }

  /** The goods that a passive skill takes at a level; at 0 they activate it. */
  getEncircleNeedCount(level: number): number {
    return growthCurve('cost', level);
  }

  /** Those that are behind come first. */
  encircleSortByLevel(a: number, b: number): number {
    const level = (subType: number) => this.getPasSkillInfoBySonType(subType)?.grade ?? 0;
    const sort = (subType: number) => passiveTemplate(subType)?.sort ?? 0;
    return level(a) - level(b) || sort(a) - sort(b);
  }

  get skillLevelArr(): SkillPhase[] {
    this._skillLevelArr ??= parseNotation(
      TemplateManager.getConfigValue(ConfigConst.SKILL_PHASE_BREAK),
      'rows',
    )
      .filter((fields) => fields.length >= 3)
      .map(([st, lv, tlv]) => ({ st: Math.trunc(st), lv: Math.trunc(lv), tlv: Math.trunc(tlv) }))
      .sort(this.skillLevelSoft);
    return this._skillLevelArr;
  }

  skillLevelSoft(a: SkillPhase, b: SkillPhase): number {
    return a.lv - b.lv;
  }

  getColorAtt(key: string, text = ''): string {
    return colouredName(key, text);
  }

  // Big skills

  /** 0 not active, 1 active, 2 fighting. */
  getStauasBySubType(subType: number | string): 0 | 1 | 2 {
    if (!this.bigSkillDic[subType]) return 0;
    return this._skillmapActive[subType] ? 2 : 1;
  }

  /** The big skill that fights now. */
  getCurrentGoFightTemp(): UpgradeTemp | undefined {
    const fighting = Object.keys(this._skillmapActive).find(
      (subType) => this.getStauasBySubType(subType) === 2,
    );
    return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.BIG_SKILL, fighting ?? '', 1);
  }

  getBigSkillTotalStar(): number {
    return Object.values(this.bigSkillStarDic).reduce((sum, stars) => sum + stars, 0);
  }

  /** How many common pills the big skills take. */
  getBigSkillPillMaxNum(): number {
    return pillLimit(this.getBigSkillTotalStar());
  }

  /** Of the rule for aptitude pills: 0 the stars per step, 1 the pills that a step adds, 2 the most pills. */
  getBigSkillAptitudePillInfo(index: 0 | 1 | 2): number {
    const { step, add, most } = PILL_RULE;
    return [step, add, most][index];
  }

  // Skills that other features give

  /** Those with a button of their own, by the button's kind. */
  getSkillVo(): Skills {
    const skills = Object.values(PlayerSKillAI.instance.skillDict);
    const found = BUTTONS.map(([kind, test]) => [kind, skills.find(test)] as const);
    return Object.fromEntries(found.filter((entry): entry is [number, SkillAttackVO] => !!entry[1]));
  }

  getFlashSkillVo(): Skills {
    const [skill] = Object.values(PlayerSKillAI.instance.flashSkillDict);
    return skill ? { [FLASH]: skill } : {};
  }

  /** The sub type of the skill that the family's war ship has at its grade; 0 before there is one. */
  getWarShipKillSubType(): number {
    const { grade } = family.shipInfo;
    const template = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.WAR_SHIP_SKILL, 1, grade);
    return Number(template?.p1) || 0;
  }
}

function passiveTemplate(subType: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.PASSIVE_SKILL, subType, 1);
}
