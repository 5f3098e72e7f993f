import { standing } from '#core/gates/standing';
import type { Amount } from '#core/goods/enough';
import { hasBit } from '#core/hasBit';
import { instanceOf } from '#core/services';
import { ClockManager } from '#core/time/ClockManager';
import { CheckAskFairyRedPoint } from './dots.ts';
import { meetOf, priceAt, shorterBy } from './rules.ts';

/** `App.askFairy`: whom the player meets on the way, chapter by chapter. */
export class AskFairyManager {
  /** The chapter, from 1 on. */
  lv = 0;
  /** Encounters on offer. */
  event: number[] = [];
  usedCount = 0;
  /** `max` encounters of a day, and after how many more the next chapter begins; 0 in the last one. */
  readonly open: { max?: number; left?: number } = {};
  /** The chapters whose award was claimed, as bits. */
  rev = 0;
  /** Envoys bought, by chapter. */
  readonly buy: Record<number, number | undefined> = {};
  /** The second at which the next encounter comes; 0 for none. */
  lastTime = 0;
  /** The encounter that the player is at. */
  copyAskType = 0;
  copyAskId = 0;
  /** What the last talk has brought. */
  awardList: Amount[] = [];
  /** The rival's hand, and how the game ended. */
  xpk = 0;
  result = 0;

  static get instance(): AskFairyManager {
    return instanceOf(AskFairyManager);
  }

  getPriceByCh(chapter: number): number {
    return priceAt(chapter);
  }

  getIsBuy(chapter = this.lv): boolean {
    return (this.buy[chapter] ?? 0) > 0;
  }

  getIsGot(chapter: number): boolean {
    return hasBit(this.rev, chapter);
  }

  getMaxCount(): number {
    return this.open.max ?? 0;
  }

  get left(): number {
    return Math.max(0, this.getMaxCount() - this.usedCount);
  }

  /** Somebody waits to be met, or an award. */
  get isDue(): boolean {
    // The server tells of who has come only when the player looks.
    const isSomebodyThere =
      this.event.length > 0 || (this.lastTime > 0 && ClockManager.instance.hasCome(this.lastTime));
    return (isSomebodyThere && this.left > 0) || CheckAskFairyRedPoint();
  }

  getMeetTypeById(id: number): number {
    return meetOf(id);
  }

  getReducedTimeByVipLevel(): number {
    return shorterBy(standing.vip());
  }
}
