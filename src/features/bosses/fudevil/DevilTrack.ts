import { standing } from '#core/gates/standing';
import type { BossTemp } from '#core/tables/templates';
import { powerOf, vipOf } from '../core/strength.ts';
import { UNLIMITED } from './rules.ts';

/** What the server says of a player's devils. */
export interface DevilState {
  /** Sealed so far. */
  chapter: number;
  /** Challenges of today left. */
  left: number;
  /** The second at which nothing more drops beside the usual spoils. */
  drop: number;
}

/** One row of devils, who are sealed one after the other. */
export class DevilTrack {
  constructor(
    readonly bosses: () => readonly BossTemp[],
    private readonly state: () => DevilState,
    /** The previews of what the n-th one leaves, from 1 on, and of what drops there for a while, from 0 on. */
    readonly spoils: (chapter: number) => string,
    readonly limited: (index: number) => string,
  ) {}

  /** The one to seal next. */
  get current(): BossTemp | undefined {
    return this.bosses()[this.getCheckpoint()];
  }

  getCheckpoint(): number {
    return this.state().chapter || 0;
  }

  getAllCheckPointNum(): number {
    return this.bosses().length;
  }

  getHaveChallengeNum(): number {
    return this.state().left || 0;
  }

  getLimitDropEndTime(): number {
    return this.state().drop || 0;
  }

  /** The power that the next one asks for. */
  getNowChallgeBossCapCond(): number {
    return powerOf(this.current);
  }

  /** The VIP grade that seals it from afar. */
  getNowClearBossVipCond(): number {
    return vipOf(this.current);
  }

  /** The VIP grade from which challenges aren't counted. */
  getunlimitedChallgeNum(): number {
    return UNLIMITED;
  }

  get hasTry(): boolean {
    return this.getHaveChallengeNum() > 0 || standing.vip() >= this.getunlimitedChallgeNum();
  }

  /** The player can seal one now. */
  get isDue(): boolean {
    if (!this.current) return false;
    const isFit =
      standing.power() >= this.getNowChallgeBossCapCond() || standing.vip() >= this.getNowClearBossVipCond();
    return isFit && this.hasTry;
  }
}
