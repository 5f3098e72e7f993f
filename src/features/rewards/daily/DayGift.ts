/** A gift that can be taken once a day. */
export class DayGift {
  /** The server's record: `get` is 1 once today's gift is taken. */
  readonly state: { get?: number } = {};

  getTodayState(): boolean {
    return this.state.get === 0;
  }
}

/** `App.sentTreasure` */
export class SentTreasureManager extends DayGift {}

/** `App.fl` */
export class FuLiGuanManager extends DayGift {}
