import { freeChildren, getChildAloneOpen } from './rules.ts';

/** A place in which a child trains alone. */
export class ChildAloneVo {
  startTime = 0;
  /** The server's second at which the child comes back with what it has found. */
  endTime = 0;
  checkTime = 0;
  isAuto = 0;
  /** The kind of child that trains here. */
  sonTypes: number[] = [];
  /** How often a child can still begin today. */
  count1 = 0;
  count2 = 0;

  constructor(readonly type: number) {}

  get son(): number {
    return this.sonTypes[0] ?? 0;
  }

  get isRed(): boolean {
    const isFree = !this.son && !getChildAloneOpen(this.type);
    return isFree && freeChildren().length > 0 && (this.count1 !== 0 || this.count2 !== 0);
  }
}
