import { TemplateManager } from '#core/data/TemplateManager';
import { templateOf } from '#core/growth/attributes';
import { HijackingConst } from '#core/tables/HijackingConst';
import type { BossTemp, UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { ClockManager } from '#core/time/ClockManager';
import { HIJACKING_SKILLS, hijackingSkills, type Outlaw, skillLimit } from './growth.ts';
import { bossMaps, levelAndStage, MOST_HAULS, STAGES } from './rules.ts';

/** A place where players fight over bosses. */
export interface BossMap {
  tid: number;
  /** The combined progress that opens it. */
  conval: number;
  /** From 1 on; the first one costs a key. */
  layerCount: number;
  templateInfo: BossTemp;
}

/** Each grade has so many levels. */
const GRADE = 10;

/** How far the player has come among the robbers, and whose their bosses are. */
export class HijackingManager implements Outlaw {
  /** The server's last word on it, whole. */
  hijackingData: object | null = null;
  /** All stages climbed so far. Whatever else asks for a hijacking level is written in these. */
  serverLv = 0;
  curHjLevel = 1;
  curIndexLevel = 0;
  curBlessingNum = 0;
  isFirstPurchaseToday = false;
  /** Bosses whose spoils the player can still carry off today. Without any, a boss brings a few coins. */
  haulsLeft = MOST_HAULS;
  skills: Record<number, number> = {};
  /** Players by the bosses that belong to them. */
  readonly curBelong: Record<string, number> = {};
  readonly firstPlayer: { data?: unknown } = {};
  /** For each boss map whether a boss is up, and the second at which one comes back: "0_1700000000". */
  boss_hp: readonly string[] | null = null;
  /** The second of the player's fall; 0 once he stands again. */
  deadTieme = 0;
  enterMapTime = 0;
  curMapTempId = 0;
  mapIndex = 0;

  get gradeName(): string[] {
    return [Language.getString('hj_41'), Language.getString('hj_40'), Language.getString('hj_39')];
  }

  getLevelAndIndex(progress: number): [level: number, stage: number] {
    return levelAndStage(progress);
  }

  getGradeIndex(level: number): [grade: number, step: number] {
    return level > 0 ? [Math.ceil(level / GRADE) - 1, ((level - 1) % GRADE) + 1] : [0, 0];
  }

  /** The level that the next challenge aims at. */
  get target(): number {
    return this.curHjLevel + (this.curIndexLevel === STAGES ? 1 : 0);
  }

  get isAtTop(): boolean {
    return this.target > HijackingConst.C_MAX_HJ_LEVEL;
  }

  getSkillLevel(skill: number): number {
    return this.skills[skill] ?? 0;
  }

  getSkillTemp(skill: number, level = 1): UpgradeTemp | undefined {
    return templateOf(hijackingSkills, skill, level) ?? templateOf(hijackingSkills, skill);
  }

  getAllSkillLevel(): number[] {
    return HIJACKING_SKILLS.map((skill) => this.getSkillLevel(skill));
  }

  getSkillmMaxLevel(): number[] {
    return HIJACKING_SKILLS.map((skill) => skillLimit(this.serverLv, skill));
  }

  getEnemyListDates(): BossMap[] {
    return bossMaps().map((templateInfo, index) => {
      const { tid, conval = 0 } = templateInfo;
      return { tid, conval, layerCount: index + 1, templateInfo };
    });
  }

  /** The last hideout that is open, by its place in the list. Its bosses leave the most. */
  get bestMap(): number {
    return this.getEnemyListDates().findLastIndex(({ conval }) => conval <= this.serverLv);
  }

  getMapPreview(map: number): string {
    const { pre = '' } = bossMaps().find(({ tid }) => tid === map) ?? {};
    return TemplateManager.getPreviewByKey(String(pre)) ?? '';
  }

  /** Whether a boss of a map is up, and the second at which one comes back. */
  bossState(index: number): { isUp: boolean; backAt: number } | null {
    const text = this.boss_hp?.[index];
    if (text === undefined) return null;
    const [isUp, backAt = 0] = text.split('_').map(Number);
    return { isUp: isUp === 1 || (backAt > 0 && ClockManager.instance.hasCome(backAt)), backAt };
  }
}
