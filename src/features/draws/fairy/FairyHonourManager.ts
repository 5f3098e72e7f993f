import { TemplateManager } from '#core/data/TemplateManager';
import { hasBit } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DateUtil } from '#core/text/DateUtil';
import { DAY_SECONDS } from '#core/time/dayStart';

/** Goods that were won. */
export interface Won {
  tid: number;
  count: number;
}

const DAYS = 7;

/** What the server last told of the player's honour. */
class FairyHonourVo {
  /** The boxes that were claimed, as a mask. */
  step = 0;
  /** Of today, and of the whole time. */
  score = 0;
  tscore = 0;
  /** All that the player has won. */
  record: Won[] = [];
}

/** The mirror of the fairies, in the first days of a server. */
export class FairyHonourManager {
  readonly fairyHonourInfo = new FairyHonourVo();
  /** What the last draw has brought. */
  fairyHonourAwardList: Won[] = [];

  /** The server second at which the mirror is carried away. */
  funnyEndTime(): number {
    const days = Math.trunc(Number(TemplateManager.getConfigValue(ConfigConst.WANXIAN_OPENDAY))) || DAYS;
    return Math.floor(DateUtil.getOpenServerZeroClock() / 1000) + days * DAY_SECONDS;
  }

  getIsGot(box: number): boolean {
    return hasBit(this.fairyHonourInfo.step, box);
  }
}
