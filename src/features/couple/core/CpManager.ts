import { App } from '#core/App';
import { CpRingVO } from '#core/player/CpRingVO';
import { DAY_SECONDS } from '#core/time/dayStart';
import { CpTokenInfo } from '../tokens/CpTokenInfo.ts';
import { CpSuitInfo } from './CpSuitInfo.ts';
import type { WallEntry } from './protocol.ts';

/**
 * The player's marriage, and whatever a couple shares. After a divorce the partner's fields still tell who it was:
 * whoever means the present partner asks `isMarried` first.
 */
export class CpManager {
  /** 1 while the player is married. */
  isWed = 0;
  /** Fighting power that comes of the marriage. */
  cap = 0;
  /** The second of the wedding. */
  ct = 0;
  /** 1 for whoever proposed, 2 for whoever was asked. */
  wooer = 0;
  body: string | number = '';
  partner: number | string = 0;
  partnerName = '';
  partnerBody: string | number = '';
  partnerSex = 0;
  /** How the two found each other. */
  mType = 0;
  /** 1 while the partner is there. */
  ol = 0;

  /** The player's own ring, and the grades of its skills by their positions. */
  readonly ringInfo = new CpRingVO();
  readonly skillInfo: Record<number, number | undefined> = {};
  doubleRepairGrade = 0;

  readonly cpSuitInfo = new CpSuitInfo();
  readonly cpTokenInfo = new CpTokenInfo();

  /** The page of the wall that was shown last. */
  readonly cpCrossWallInfo: WallEntry[] = [];
  crossPageNum = 0;
  crossPageSize = 0;
  crossTotalPage = 0;
  crossTotalSize = 0;
  /** Which wall the page belongs to, one of `Wall`. */
  crossState = 0;
  /** 1 while the wall of all servers is open. */
  activity = 0;
  /** Who has asked for the player's hand and waits for an answer. */
  proposals: readonly WallEntry[] = [];

  /** The configuration values that tell how much luck a divorce costs whoever proposed, and whoever was asked. */
  readonly self_fate = 'self_fate';
  readonly be_self_fate = 'be_self_fate';

  private readonly otherRings = new Map<string, CpRingVO>();

  get isMarried(): boolean {
    return this.isWed === 1;
  }

  /** Full days since the wedding. */
  get currentCpDay(): number {
    return this.isMarried ? Math.max(0, Math.floor((App.clock.serverSecond - this.ct) / DAY_SECONDS)) : 0;
  }

  checkCpTokenIsActive(): boolean {
    return this.cpTokenInfo.active === 1;
  }

  getMyCpTokenStar(kind: number): number {
    return this.cpTokenInfo.own[kind] ?? 0;
  }

  getMyLoveCpTokenStar(kind: number): number {
    return this.cpTokenInfo.love[kind] ?? 0;
  }

  addOtherRingInfo(uid: number | string, ring: CpRingVO): void {
    this.otherRings.set(String(uid), ring);
  }

  getOtherRingInfo(uid: number | string): CpRingVO | undefined {
    return this.otherRings.get(String(uid));
  }
}
