// The records of the server, as its messages carry them.

/** What a bag asks for. The sense of the numbered fields belongs to the type of its activity. */
export interface BagCondition {
  type?: number;
  value: number;
  p1?: number;
  p2?: number;
  p3?: number;
  p4?: number;
  p5?: number;
  p6?: number;
  p7?: number | string;
  p8?: number | string;
}

export interface BagReward {
  /** Names it where the player chooses among rewards. */
  id?: number;
  tempId: number;
  count: number;
}

/** 0 unmet or not bought yet, 1 claimable, 2 claimed, sold out or exhausted. */
export type BagStatus = 0 | 1 | 2;
export const BagStatus = { UNMET: 0, CLAIMABLE: 1, DONE: 2 } as const;

export interface BagRecord {
  id: number;
  /** Its place in the activity. */
  sort: number;
  status: BagStatus;
  /** Times claimed or bought, and how often that is possible. */
  haveGet: number;
  totalGet: number;
  /** The player's progress towards it, and what it needs. */
  haveFinish: number;
  totalFinish: number;
  conditionList: BagCondition[];
  rewardList: BagReward[];
  p1?: number | string;
  p2?: number | string;
  /** Its title, in words or by the key of a text. */
  p4?: number | string;
  bagTitle?: string;
}

/** The player's state in an activity. Each type gives the fields their sense; `p1` is mostly the progress. */
export interface ActData {
  p1?: number;
  p2?: number;
  p3?: number;
  p4?: number | string;
  p5?: unknown;
}

export interface ActivityRecord {
  id: number;
  type: number;
  /** Its place among others. */
  sort?: number;
  p1?: number | string;
  p2?: number | string;
  /** For many types the number of the group that it belongs to. */
  p3?: number | string;
  p4?: number | string;
  p5?: number | string;
  /** The seconds between which it runs. */
  startTime: number;
  endTime: number;
  /** The seconds between which it is on show, and what was reached can be claimed. */
  showStart: number;
  showEnd: number;
  /** Keys of its pictures; the type has others where these are empty. */
  backbanner?: string;
  backname?: string;
  backicon?: string;
  /** Its name, and what there is to know, in words or by the keys of texts. */
  describe?: string;
  detail?: string;
  actData: ActData;
  bagList: BagRecord[];
}

/** What has changed for the player, by the ids of activities and of their bags. */
export type ActivityProgress = Record<
  number,
  Partial<Omit<ActivityRecord, 'bagList'>> & { bags?: Record<number, Partial<BagRecord>> }
>;
