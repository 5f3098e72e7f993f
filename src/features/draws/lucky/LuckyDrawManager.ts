/** Who has won what. */
export interface LuckyWin {
  name: string;
  gid: number;
  count: number;
}

/** A prize: one goods with its count. */
export type LuckyPrize = Record<string, number>;

/** The mimic's game: what was won, by whom, and until when it plays. */
export class LuckyDrawManager {
  crossRecord: LuckyWin[] = [];
  personalRecord: LuckyPrize[] = [];
  /** The prizes of the last draw, until they were shown. */
  levels: LuckyPrize[] = [];
  /** The server second at which the game ends. */
  endTime = 0;
  /** `GApp.timer` when the prizes of others were last asked for. */
  crossTime = 0;

  takeLevels(): LuckyPrize[] {
    const { levels } = this;
    this.levels = [];
    return levels;
  }
}
