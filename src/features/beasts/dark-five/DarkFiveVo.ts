/*
 * Keeps what is known of one element and derives from it whether it can be raised. Step, level and
 * templates are computed from the grade on each access, whereas goods and the three flags are
 * stored and only as fresh as the last updateStatus.
 */
import { BindingVo } from '#core/base/BindingVo';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import type { UpgradeTemp } from '#core/tables/templates';
import { isStepFull, levelOf, priceOf, stepOf, stepTemplate } from './growth.ts';

/** One of the five elements. */
export class DarkFiveVo extends BindingVo {
  declare subType: number;
  /** Over all steps; 0 while it sleeps. */
  declare grade: number;
  declare count: number;
  /** What leads on from here. */
  declare goods: GoodsInfo;
  /** There is enough for another level, or at the end of a step for the next one. */
  declare isGrade: boolean;
  declare isSteps: boolean;
  declare isRed: boolean;

  protected override init(): void {
    Object.assign(this, { subType: 0, grade: 0, count: 0, goods: GObj.create(GoodsInfo) });
    Object.assign(this, { isGrade: false, isSteps: false, isRed: false });
    // These two are written from outside, by DarkFiveManager and DarkFiveMsgProxy, with no call of
    // update afterwards.
    this.register('count');
    this.register('grade');
  }

  get steps(): number {
    return stepOf(this.grade);
  }

  get lv(): number {
    return levelOf(this.grade);
  }

  get temp(): UpgradeTemp | undefined {
    return stepTemplate(this.subType, this.steps);
  }

  get nexttemp(): UpgradeTemp | undefined {
    return stepTemplate(this.subType, this.steps + 1);
  }

  get costNum(): number {
    // Where there is no price, the count is 1, not 0.
    return priceOf(this.subType, this.grade)?.count ?? 1;
  }

  update(): void {
    this.updateStatus();
  }

  protected override updateStatus(): void {
    const { temp, subType, grade } = this;
    if (!temp) return;
    const price = priceOf(subType, grade);
    const isFull = isStepFull(subType, grade);
    // A full step isn't over, even at its highest grade: the next step can still be paid for.
    const isOver = !isFull && grade >= (temp.maxgrade ?? 0);
    // At the end the goods keep their last id.
    if (price && !isOver) this.goods.tid = price.tid;
    const isPaid = !!price && !isOver && this.goods.num >= price.count;
    // Never true together with isSteps; isRed stands for either.
    this.isGrade = isPaid && !isFull;
    this.isSteps = isPaid && isFull;
    this.isRed = isPaid;
  }
}
