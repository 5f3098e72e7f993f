import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { isopen } from '#core/gates/switches';
import { instanceOf } from '#core/services';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { BarrageRecord } from '../../social/comments/protocol.ts';
import { type Hours, hoursOf, isWithin, stretchAt } from './hours.ts';
import { COMMENTS, USUAL_HOURS } from './rules.ts';

/** How far the player is with the questions about a safe account. */
export interface SecureInfo {
  /** The questions were begun. */
  know?: boolean;
  /** 0 not answered, 1 answered, 2 the reward is taken. */
  status?: 0 | 1 | 2;
  /** The row of the reward: 2 for a player who knew everything. */
  right?: number;
}

const OPEN = 87;
const FROM_LEVEL = 6017;
const LEVEL = 500;

/** `App.leisure`: the peach garden, where players rest, talk, and answer questions. */
export class LeisureManager {
  readonly chatMaxCount = 20;
  /** What was said there, the oldest first. */
  readonly chatInfo: BarrageRecord[] = [];
  secureInfo: SecureInfo | null = null;

  static get instance(): LeisureManager {
    return instanceOf(LeisureManager);
  }

  init(): void {
    DispatcherManager.addListener(GEvent.BARRAGE_UPDATE, this.__barrageHandler, this);
  }

  /** Questions are asked now. */
  get isInAnswerTime(): boolean {
    const hours = TemplateManager.getConfigValue(ConfigConst.PEACH_ANSWER_TIME) || USUAL_HOURS;
    return isWithin(hoursOf(hours, DateUtil.curDateZeroClock()), App.clock.serverTime);
  }

  /** The stretch in which the garden pays twice, while it lasts. */
  doubleProfitTime(): Hours | undefined {
    const hours = TemplateManager.getConfigValue(ConfigConst.PEACH_DOUBLE_INCOME_TIME) ?? '';
    return stretchAt(hours, DateUtil.curDateZeroClock(), App.clock.serverTime);
  }

  /** Why the garden is closed; nothing while it is open. */
  get leisureIsOpenStr(): string | undefined {
    if (isopen(OPEN, true)) return undefined;
    return isopen(FROM_LEVEL, false) ? Language.getString('9', LEVEL) : Language.getString('public066');
  }

  private __barrageHandler(record: BarrageRecord): void {
    if (Math.trunc(record.type / 1000) !== COMMENTS) return;
    if (this.chatInfo.length >= this.chatMaxCount) this.chatInfo.shift();
    this.chatInfo.push(record);
    DispatcherManager.dispatch(GEvent.LEISURE_BARRAGE_UPDATE);
  }
}
