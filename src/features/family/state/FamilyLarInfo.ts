import type { UpgradeTemp } from '#core/tables/templates';
import { altarTemplate, priceOf } from './rules.ts';

/** The altar of the player's family, and what the player has given there. */
export class FamilyLarInfo {
  larGrade = 0;
  /** The power of all members together. */
  larForce = 0;
  weekOffer = 0;
  /** Contribution that the player can spend. */
  offer = 0;
  /** Weekly rewards that are claimed, a bit each. */
  status = 0;
  /** The grade up to which the treasury could raise the altar now. */
  numGrade = 0;
  maxGrade = 0;

  get currTemp(): UpgradeTemp | undefined {
    return altarTemplate(this.larGrade);
  }

  get isMax(): boolean {
    this.findMax();
    return this.larGrade >= this.maxGrade;
  }

  /** At the highest grade this one stays. */
  get nextTemp(): UpgradeTemp | undefined {
    return altarTemplate(this.isMax ? this.larGrade : this.larGrade + 1);
  }

  /** What the next grade takes from the treasury. */
  get price(): number {
    return this.isMax ? 0 : priceOf(this.nextTemp);
  }

  private findMax(): void {
    this.maxGrade = altarTemplate(1)?.maxgrade ?? 0;
  }
}
