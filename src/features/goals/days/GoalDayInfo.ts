/** A place of a day's ranking. */
export interface GoalRankEntry {
  nick: string;
  /** The player's sect; 0 without one. */
  fid?: number;
  /** What counts. */
  fap: number;
  blueInfo?: { bluegrade: number; bluetype: number };
}

/** A day of the week of goals, as the server tells of it. */
export class GoalDayInfo {
  /** The day of the server, from 1. */
  dno = 0;
  /** What is raised: one of `GoalType`. */
  type = 0;
  /** In words or by the key of a text. May hold markup. */
  desc = '';
  /** The player's place; 0 without one. */
  rank = 0;
  /** What the player has of what counts. */
  arg = 0;
  /** First place first. A vacant place is empty. It comes when somebody looks. */
  data: readonly (GoalRankEntry | null)[] | null = null;
  /** Who is first. */
  fnick = '--';
  /** Days that come from the configuration ask for their ranking with it. */
  dateType?: number;
}
