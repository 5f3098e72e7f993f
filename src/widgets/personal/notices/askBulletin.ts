import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { now } from '#engine';

/** Milliseconds for which a bulletin is not asked for again. */
const FRESH = 300_000;

/** Asks for the bulletin when there is none at hand, as after a lost answer, or an old one. */
export function askBulletin(): void {
  const { bulletinInfo } = App.common;
  const { t, utime } = bulletinInfo;
  if (t && utime !== undefined && now() - utime <= FRESH) return;
  bulletinInfo.utime = now();
  CommonMsgProxy.sendBulletinInfo();
}
