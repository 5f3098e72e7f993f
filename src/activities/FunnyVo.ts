import { App } from '#core/App';
import { ObjectUtil } from '#core/ObjectUtil';
import { isSold } from '#platform/game/isSold';
import { FunnyBagData } from './FunnyBagData.ts';
import { type ActData, type ActivityRecord, BagStatus } from './records.ts';

/** A timed activity: its definition, the player's state in it, and what follows from both. */
export class FunnyVo implements ActivityRecord {
  id = 0;
  type = 0;
  sort = 0;
  p1?: number | string;
  p2?: number | string;
  p3?: number | string;
  p4?: number | string;
  p5?: number | string;
  startTime = 0;
  endTime = 0;
  showStart = 0;
  showEnd = 0;
  backbanner?: string;
  backname?: string;
  backicon?: string;
  describe = '';
  detail = '';
  actData: ActData & {
    /** Bags by their day, where the days follow each other. */
    bagDict?: Record<number, FunnyBagData[]>;
    /** Something can be claimed on the tracks of a growth system. */
    red?: boolean;
  } = {};
  /** By their places. The first one is the main bag: the draw, or what has the price. */
  bagList: FunnyBagData[] = [];

  /** It is on show: entries lead to it, and what was reached can be claimed. */
  get isExist(): boolean {
    return this.isInTime && (isSold() || !App.funny.isInMoney(this) || App.funny.isRecordLit(this));
  }

  /** The same by its days alone, for rules of what waits there. */
  get isInTime(): boolean {
    const now = App.clock.serverSecond;
    return this.showStart <= now && now <= this.showEnd;
  }

  /** One can take part now. */
  get isProcessing(): boolean {
    return this.startTime <= App.clock.serverSecond && !this.isExpired;
  }

  /** Its time is over, though it may still be on show. */
  get isExpired(): boolean {
    return this.residueTime < 0;
  }

  /** The seconds until it ends. Below 0 afterwards. */
  get residueTime(): number {
    return this.endTime - App.clock.serverSecond;
  }

  /** Something can be claimed, of which the player wants to hear. */
  get hasReceiveBag(): boolean {
    // Tracks say it by `red`: rewards of their paid line count only once it is bought.
    if (this.actData.red !== undefined) return this.actData.red;
    return this.bagList.some(({ id, status }) => status === BagStatus.CLAIMABLE && !App.funny.getHook(id));
  }

  /** Follows a definition that was copied onto the record. Rows that show one of its former bags still have the same one. */
  updateData(former: readonly FunnyBagData[] = []): void {
    this.actData ??= {};
    const { id: activity, type: funnyType, bagList = [] } = this;
    this.bagList = bagList.map((fields) => {
      const bag = new FunnyBagData({ ...fields, activity, funnyType });
      const known = former.find(({ id }) => id === bag.id);
      if (!known) return bag;
      ObjectUtil.clearObjectKey(known);
      return Object.assign(known, bag);
    });
  }

  sortBagList(): void {
    this.bagList.sort((a, b) => a.sort - b.sort);
  }

  /** Whether one can still take part. */
  checkActivity(): boolean {
    return this.isExist && this.bagList.some(({ status }) => status !== BagStatus.DONE);
  }
}
