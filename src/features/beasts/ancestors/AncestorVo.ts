import { BindingVo } from '#core/base/BindingVo';
import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import type { UpgradeTemp } from '#core/tables/templates';
import { stagesOfAll } from './rules.ts';

/** What the server tells of an ancestor. */
export interface AncestorInfo {
  /** Above 0 once it is awake. */
  grade: number;
  isBuy: boolean;
  /** A trial waits, or the daily sweep. */
  isAtc: boolean;
  /** Trials passed. */
  custom: number;
}

/** An ancestor as its cell shows it. */
export class AncestorVo extends BindingVo implements AncestorInfo {
  declare temp: UpgradeTemp;
  declare sonType: number;
  declare grade: number;
  /** Paid for, or come by another way. */
  declare isBuy: boolean;
  /** How many stars the player's masks of the same group have. */
  declare othergrade: number;
  declare isAtc: boolean;
  declare custom: number;
  declare isAct: boolean;
  declare isRed: boolean;
  /** The power that it gives. */
  declare cap: number;
  /** Hears of each change: the cell that shows it, if any does. */
  declare Fun: (() => void) | null;

  protected override init(): void {
    Object.assign(this, { grade: 0, isBuy: false, othergrade: 0, isAtc: false, custom: 0 });
    Object.assign(this, { isAct: false, isRed: false, cap: 0, Fun: null });
    for (const field of ['grade', 'isBuy', 'othergrade', 'isAtc', 'custom'] as const) this.register(field);
  }

  /** Enough stars shine on it. */
  get isCanAct(): boolean {
    return this.othergrade >= (Number(this.temp.p2) || 0);
  }

  /** All trials are passed. */
  get isTas(): boolean {
    return this.custom >= stagesOfAll();
  }

  /** It can be swept today. */
  get isMop(): boolean {
    return this.isAtc && this.isTas;
  }

  /** Secret ones show once the player has them. */
  get hide(): boolean {
    return !!this.temp.hide && !this.isAct && !this.isBuy;
  }

  override updateStatus(): void {
    const { temp } = this;
    if (!temp) return;
    if (!this.isBuy && heldCount(Number(temp.cost)) > 0) {
      // Works all of this out once more.
      this.isBuy = true;
      return;
    }
    this.isAct = this.grade > 0;
    this.isRed = this.isAct ? this.isAtc || !this.isTas : this.isBuy && this.isCanAct;
    if (this.isAct) this.cap ||= Number(TemplateManager.getAttriTempsById(temp.attrid ?? 0)?.p1) || 0;
    this.Fun?.();
  }
}
