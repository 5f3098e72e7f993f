/** The state that belongs to the whole game and to no feature. The server's messages fill it. */
export class CommonInfo {
  /** The server has told all that a log-in brings. */
  sendOver = false;
  /** Title, text, and whether it is unread; `utime` is the game time of the last request for it. */
  readonly bulletinInfo: { t: string; c: string; f: boolean; utime?: number } = { t: '', c: '', f: false };
  /** Match three: gems by cell on the board and above it, plays bought, score, and rewards taken as bits. */
  readonly eliminateInfo: {
    map?: Record<number, number>;
    add?: Record<number, number>;
    buynum?: number;
    /** Moves that are left today. */
    moves?: number;
    score?: number;
    award?: number;
  } = {};
  readonly wbInfo: { vipLevel?: number } = {};
  /** What the server knows of red dots, by its own names. */
  readonly redPointInfo: Record<string, unknown> = {};
  readonly everyDayWelfare: Record<string, unknown> = {};
  /** The screen that a tip leads to. */
  tipsGoto = 0;
  /** Whether the player's god skills show their effects. */
  showEnc = true;
}
