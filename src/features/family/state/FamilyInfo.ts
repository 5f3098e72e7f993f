import type { UpgradeTemp } from '#core/tables/templates';
import type { BlueInfo } from '#platform/game/QQHallSDKManager';
import { type CardWish, type LogEntry, type Member, Office } from './protocol.ts';
import { gradeTemplate, priceOf } from './rules.ts';

/** The player's family. All times are seconds of the server. */
export class FamilyInfo {
  isJoin = false;
  /** Empty for whoever has none. */
  familyId: number | string = '';
  name = '';
  /** 0 without a family. */
  grade = 0;
  /** The emblem in use, and those that the family owns. */
  useBadge = 0;
  badges: Record<number, number | boolean> = {};
  /** Set while the emblem can't be changed again. */
  tcbc: number | boolean = 0;
  notice = '';
  logs: LogEntry[] = [];
  memberList: Member[] = [];
  membersNum = 0;
  /** The player's office, one of `Office`. */
  jobType = 0;
  managerNum = 0;
  /** Players who wait for an answer. */
  joinMsgNum = 0;
  /** The power that it takes to join, and whether nobody has to be asked. */
  limitCap = 0;
  autoPermit = 0;

  bossUid: number | string = 0;
  bossName = '';
  bossSex = 0;
  bossHead = 0;
  bossHF = 0;
  bossVip = 0;
  blueInfo?: BlueInfo;

  /** Recruiting messages of today. */
  trc = 0;
  /** When the player last left a family, and how often today. */
  exitTime = 0;
  dayExitCount = 0;
  /** The last new name, and the last new notice. */
  ltcTime = 0;
  lcnTime = 0;

  /** Today's welfare: the goods, between how many and how many, whether it is claimed, and how many that brought. */
  frgi = 0;
  frgr = { min: 0, max: 0 };
  frgs = 0;
  frgc = 0;

  /** Points of the offerings, and how many there were. */
  tribute = 0;
  tributeCount = 0;
  familyhunt_theme = 0;
  /** The player's rides of today. */
  familyhunt_rides = 0;
  /** The second at which the player's ride on the hunting ground is over. */
  familyhunt_end = 0;
  needRedBagmemberList: CardWish[] = [];

  /** What the treasury holds, and how often today the player has made each gift. */
  funds = 0;
  gifts: number[] = [];

  get curTemp(): UpgradeTemp | undefined {
    return this.grade ? gradeTemplate(this.grade) : undefined;
  }

  get memberLimit(): number {
    return Number(this.curTemp?.p1 ?? 0);
  }

  get leaderMaxCount(): number {
    return Number(this.curTemp?.p2 ?? 0);
  }

  /** The highest level of the family skills. */
  get skillLimit(): number {
    return Number(this.curTemp?.p3 ?? 0);
  }

  get larAdd(): number {
    return Number(this.curTemp?.p4 ?? 0);
  }

  get leaderInfo(): Member | undefined {
    return this.memberList.find(({ jobType }) => jobType === Office.LEADER);
  }

  /** What the next grade takes from the treasury; 0 at the highest one. */
  get gradePrice(): number {
    return gradeTemplate(this.grade + 1) ? priceOf(this.curTemp) : 0;
  }

  /** The player has left. What the next record of the server tells in any case stays until then. */
  clearInfo(): void {
    const nothing = { grade: 0, useBadge: 0, membersNum: 0, joinMsgNum: 0, jobType: 0, managerNum: 0 };
    const noLeader = { bossName: '', bossVip: 0, bossHead: 0, bossHF: 0 };
    Object.assign(this, nothing, noLeader, { limitCap: 0, autoPermit: 0, trc: 0 });
    Object.assign(this, { memberList: [], name: '', familyId: '', notice: '' });
  }
}
