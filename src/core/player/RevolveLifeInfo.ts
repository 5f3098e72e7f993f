import { turnOf } from '../gates/standing.ts';
import { MaxLevel } from '../tables/MaxLevel.ts';

/** The rebirths. Each grade asks for up to four conditions; the grades beyond the normal ladder are the peak. */
export class RevolveLifeInfo {
  grade = 0;
  /** The fighting power that they give. */
  cap = 0;
  /** How far the conditions of the next grade are. */
  cond_prog_1 = 0;
  cond_prog_2 = 0;
  cond_prog_3 = 0;
  cond_prog_4 = 0;
  /** The server has told of them. */
  inited = false;

  /** How often the player was reborn. */
  get turnupNum(): number {
    return turnOf(this.grade);
  }

  get isPeak(): boolean {
    return this.grade > MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL;
  }

  get isMax(): boolean {
    return this.grade >= MaxLevel.REVOLVE_LIFE_MAX_LEVEL;
  }
}
