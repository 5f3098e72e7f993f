import { App } from '#core/App';
import { errorNull } from '#core/globals';
import { partsOf } from '#core/growth/attributes';
import {
  type BeastRecord,
  levelAndStar,
  ownerOf,
  type Shape,
  shapesOf,
  skillsOf,
  TEACHERS,
} from './beasts.ts';
import { beastPower, divineBeasts } from './growth.ts';

/** The divine beasts, which take on another shape with every level. */
export class AnimalsManager implements BeastRecord {
  readonly upgData: BeastRecord['upgData'] = {};
  readonly skillData: BeastRecord['skillData'] = {};
  private readonly _subTypeForAvater: Record<number, Shape[]> = {};

  readonly getAnimalLvAndStarByTotalLv = levelAndStar;

  getAnimalLvAndStar(beast: number): [level: number, star: number] {
    return levelAndStar(this.getUpgLv(beast));
  }

  getUpgLv(beast: number): number {
    return this.upgData[beast] ?? 0;
  }

  getUpgExp(beast: number): number {
    return this.upgData[`gp_${beast}`] ?? 0;
  }

  // Skills

  getSkillLv(skill: number): number {
    return this.skillData[skill] ?? 0;
  }

  getSkillSubTypes(beast: number): string[] {
    return skillsOf(beast).map(String);
  }

  getUpgSubTypeBySkill(skill: number): number | null {
    return ownerOf(skill) ?? null;
  }

  // Shapes

  getTotalGrade(beast: number): number {
    return this.shapes(beast).length;
  }

  /** The shape at a total; without one, that of now. */
  getAvaterIndex(beast: number, total = 0): number | null {
    const index = this.shapes(beast).findLastIndex(({ from }) => from <= (total || this.getUpgLv(beast)));
    if (index >= 0) return index;
    errorNull('无法得到所需的索引');
    return null;
  }

  getName(beast: number, index: number | null): string | null {
    return this.shapes(beast)[index ?? -1]?.name ?? null;
  }

  /** The model of a shape. */
  getAvaterKey(beast: number, index: number | null): string | null {
    return this.shapes(beast)[index ?? -1]?.key ?? null;
  }

  /** The level with which a shape begins. */
  getAvaterNeedLv(beast: number, index: number | null): number | null {
    const shape = this.shapes(beast)[index ?? -1];
    return shape ? levelAndStar(shape.from)[0] : null;
  }

  private shapes(beast: number): Shape[] {
    this._subTypeForAvater[beast] ??= shapesOf(beast);
    return this._subTypeForAvater[beast];
  }

  // What others see

  /** The stars of those who teach the skills. */
  getMultiNum(): string {
    const stars = TEACHERS.map((line) => App.imm.getTotalStarLv(line));
    return [...stars, App.player.getGoldItemTotalStep()].join('|');
  }

  /** The fighting power of a beast with its skills. */
  getCap(beast: number): number {
    return beastPower(this, beast);
  }

  /** All beasts that there are. */
  get beasts(): readonly number[] {
    return partsOf(divineBeasts);
  }
}
