import { TemplateManager } from '#core/data/TemplateManager';
import type { UpgradeTemp } from '#core/tables/templates';

/** What the server tells of an active skill; more may come. */
export interface SkillEntry {
  lv: number;
  /** The share of the caster's attack, in thousandths, and what is added to it. */
  p1?: number;
  p2?: number;
  /** Chance and damage of critical hits. */
  scr?: number;
  scd?: number;
  /** Defence that the skill ignores. */
  igdef?: number;
  hig?: number;
}

/** What the record works out itself: such a field of a message would end the copying of all others. */
const DERIVED = new Set(['grade', 'sonType', 'upgradeTemp', '__proto__']);

/** A learnt skill: an active one, a passive one or a big one. */
export class ActSkillInfo implements SkillEntry {
  /** The growth system that the skill belongs to. */
  masType = 0;
  /** Names the skill within it. */
  subType = 0;
  lv = 0;
  // A passive skill has no more than its level.
  p1?: number;
  p2?: number;
  scr?: number;
  scd?: number;
  igdef?: number;
  hig?: number;

  get grade(): number {
    return this.lv;
  }

  get sonType(): number {
    return 1000 * this.masType + this.subType;
  }

  /** The template that stands for the skill at any level. */
  get upgradeTemp(): UpgradeTemp | undefined {
    return TemplateManager.upgradeTempCate?.getTempByParams(this.masType, this.subType, 1);
  }

  /** Takes the fields of a message. */
  take(entry: object): void {
    for (const [name, value] of Object.entries(entry)) {
      if (!DERIVED.has(name)) (this as unknown as Record<string, unknown>)[name] = value;
    }
  }
}
