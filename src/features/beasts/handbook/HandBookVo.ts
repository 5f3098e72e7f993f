/*
 * Holds the state of one card, splits the server's single total into grade and awakenings, and
 * works out whether the card calls for the player.
 */
import { BindingVo } from '#core/base/BindingVo';
import { parseNotation } from '#core/data/notation';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { heldCount } from '#core/goods/held';
import type { UpgradeTemp } from '#core/tables/templates';
import { TOP_GRADE } from './growth.ts';

/** A card of the handbook. */
export class HandBookVo extends BindingVo {
  declare temp: UpgradeTemp;
  /** 0 while it is missing. Beyond the last grade it awakens. */
  declare grade: number;
  declare awaken: number;
  declare count: number;
  /** Of grades, and of awakenings. */
  declare maxgrade: number;
  declare isRed: boolean;

  protected override init(): void {
    // `temp` gets no default, so it can still be missing when the status is worked out.
    Object.assign(this, { grade: 0, awaken: 0, count: 0, maxgrade: TOP_GRADE, isRed: false });
    for (const field of ['grade', 'awaken', 'count'] as const) this.register(field);
  }

  get subType(): number {
    return UpgradeTemplate.getSubTypeByTid(this.temp.tid);
  }

  /** Takes grades and awakenings together. */
  allGrade(total: number): void {
    const { maxgrade } = this;
    // With a highest grade of 10, a total of 13 gives grade 10 and 3 awakenings.
    if (total > maxgrade) this.awaken = total - maxgrade;
    this.grade = Math.min(total, maxgrade);
  }

  protected override updateStatus(): void {
    const { temp, grade, awaken, maxgrade } = this;
    if (!temp) return;
    const [tid = 0, per = 0] = parseNotation(temp.cost, 'numbers');
    const have = heldCount(tid) || 0;
    // Below the highest grade a single card held is enough.
    if (grade < maxgrade) this.isRed = have > 0;
    else this.isRed = awaken < maxgrade && have >= (per || 1) * (awaken + 1);
  }
}
