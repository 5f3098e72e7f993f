import { clock } from '#engine';

/** The wall clock, scaled by a multiplier from its first reading on. @protocol */
export class SpeedupManager {
  private readonly multiplier = 1;
  private real = 0;
  private scaled = 0;

  /** Bound to its object, since callers pass it on as a plain function. */
  readonly sunow = (): number => {
    const real = clock.date();
    this.scaled = this.scaled > 0 ? this.scaled + (real - this.real) * this.multiplier : real;
    this.real = real;
    return this.scaled;
  };
}
