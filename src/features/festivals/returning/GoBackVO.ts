/** A player who came back, as the server last told of him. */
export class GoBackVO {
  /** By how long he was away, from 1 to 4. */
  level = 0;
  open: boolean | 0 | 1 = 0;
  /** The server's second at which it ends. */
  end_time = 0;
  /** Days with a log-in since then. */
  days = 0;
  /** Masks of what was claimed or bought: days, packs, amounts recharged, boxes of the tasks. */
  days_award = 0;
  buy = 0;
  directCount = 0;
  charge_award = 0;
  task_award = 0;
  /** Currency units paid since then, and tasks turned in. */
  charge = 0;
  tasks = 0;
  /** The player's friends know of it. */
  shared: 0 | 1 = 0;
  /** The gift for the return is on its way. */
  gifted: 0 | 1 = 0;
  /** How often the fox still digs, and what it dug up last. */
  digs = 0;
  found: readonly { tid: number; count: number }[] = [];
}
