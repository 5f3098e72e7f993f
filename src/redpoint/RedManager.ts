/*
 * Keeps numbered rules with the targets registered for each, and sets those targets whenever their
 * rule is asked. Registration shows the current answer at once; later, goods and exclusive-info
 * events reach `updateRed`, which asks rule 1 again. `init` empties the registrations, and
 * `initEvent` has to run before the events are heard.
 */
import { DescriptorUtil } from '#core/events/DescriptorUtil';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { RedPointUtils } from './RedPointUtils.ts';

interface Check {
  fun?: (...values: never[]) => boolean;
  thisobj: unknown;
  param?: never[];
  /** The last answer. */
  isRed?: boolean;
}

/** A button that wears the dot as its icon, or a function that is told. */
type Target = { icon: unknown } | ((isRed: boolean) => void);

interface Registration {
  btn: Target;
  thisobj: unknown;
  type: number;
}

const ICON = 1;
const CALLBACK = 2;
const EXCLUSIVE = 1;

/** Rules by number, each with those who show its dot: all of them change together. */
export class RedManager {
  checkBtn: Record<number, Registration[]> = {};
  private checks?: Record<number, Check>;

  static get instance(): RedManager {
    return instanceOf(RedManager);
  }

  init(): void {
    this.checkBtn = {};
  }

  initEvent(): void {
    DispatcherManager.addListener(GEvent.GOODS_UPDATE, this.updateRed, this);
    DispatcherManager.addListener(GEvent.EXCLUSIVE_INFO_UPDATE, this.updateRed, this);
  }

  get checkDic(): Record<number, Check> {
    this.checks ??= { [EXCLUSIVE]: { fun: RedPointUtils.checkExclusiveRed, thisobj: RedPointUtils } };
    return this.checks;
  }

  updateRed(): void {
    this.check(EXCLUSIVE);
  }

  /** Asks a rule and shows its answer; `cached` takes the last answer where there is one. */
  check(id: number, cached = false): boolean {
    const check = this.checkDic[id];
    const targets = this.checkBtn[id];
    // A rule that nobody registered for is not asked at all and answers false.
    if (!check?.fun || !targets?.length) return false;
    // A last answer of false counts as known, since `??` passes over only null and undefined.
    const known = cached ? check.isRed : undefined;
    const isRed = known ?? check.fun.apply(check.thisobj, check.param ?? []);
    check.isRed = isRed;
    for (const target of targets) show(target, isRed);
    return isRed;
  }

  register(btn: Target, id: number, type = ICON, thisobj?: unknown): void {
    this.checkBtn[id] ??= [];
    this.checkBtn[id].push({ btn, thisobj, type });
    this.check(id);
  }

  clear(btn: Target, id: number): void {
    const targets = this.checkBtn[id] ?? [];
    // Takes out the oldest match alone: a button registered twice keeps its second entry. Its icon
    // stays as it was.
    const index = targets.findIndex((target) => target.btn === btn);
    if (index >= 0) targets.splice(index, 1);
  }
}

// Replaced on the prototype before `initEvent` can hand the method to the dispatcher, which would
// otherwise hold the undelayed one.
RedManager.prototype.updateRed = DescriptorUtil.delayRedPoint(RedManager, 'updateRed');

function show({ btn, thisobj, type }: Registration, isRed: boolean): void {
  if (type === ICON) (btn as { icon: unknown }).icon = isRed ? StaticData.RED_POINT_PNG : null;
  if (type === CALLBACK) (btn as (isRed: boolean) => void).call(thisobj, isRed);
}
