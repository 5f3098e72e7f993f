import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { DAYS, isOpened, paydayChapters, RedEnvelopesInfo, whyNotToday } from './rules.ts';

/** Small envelopes with cash, for new players of a platform that has them. */
export class RedEnvelopesManager {
  readonly redEnvelopesInfo = new RedEnvelopesInfo();

  /** How many of the daily packs were bought. */
  get getReceiveCount(): number {
    const { oneYuanInfo } = App.funny;
    if (!oneYuanInfo?.isExist) return 0;
    return oneYuanInfo.bagList.slice(0, DAYS).filter(({ status }) => status !== BagStatus.UNMET).length;
  }

  /** The chapters from which on cash is paid out on the first, third and seventh day. */
  redBagGetCondArr(): number[] {
    return paydayChapters();
  }

  isQQRedBagOpen(): boolean {
    return (
      !!App.tavrelSDK.getAllStatus('redPack') &&
      this.redEnvelopesInfo.qualification === 1 &&
      !WxGameUtil.isHideInIOS() &&
      DateUtil.getDayNumber() <= StaticData.QQ_RED_BAG_DAY
    );
  }

  /** After the last envelope the way stays open for as long as they hold something. */
  isQQRedBagThere(): boolean {
    const { qualification, nesm } = this.redEnvelopesInfo;
    const holdsCash = nesm > 0 || this.isCashWaiting();
    const isHere = qualification === 1 && !!App.tavrelSDK.getAllStatus('redPack');
    return this.isQQRedBagOpen() || (isHere && holdsCash && !WxGameUtil.isHideInIOS());
  }

  /** Today's envelope is closed, or there is something to be paid out. */
  isSignInWaiting(): boolean {
    const day = DateUtil.getDayNumber2();
    const { redEnvelopesInfo: info } = this;
    if (day <= DAYS && !isOpened(info, day)) return true;
    return info.nesm > 0 && !whyNotToday(day, standing.chapter());
  }

  /** The daily pack of today. */
  get packOfToday(): FunnyBagData | undefined {
    const today = DateUtil.getDayNumber2();
    return App.funny.oneYuanInfo?.bagList.find(({ sort }) => sort === today);
  }

  /** It was bought, and lies there. */
  isPackWaiting(): boolean {
    return !!App.funny.oneYuanInfo?.isExist && this.packOfToday?.status === BagStatus.CLAIMABLE;
  }

  /** The envelope of the daily pack can be paid out. */
  isCashWaiting(): boolean {
    const { xjhbm, xjhbc } = this.redEnvelopesInfo;
    return !!App.funny.oneYuanInfo?.isExist && !!xjhbm && !xjhbc;
  }
}
