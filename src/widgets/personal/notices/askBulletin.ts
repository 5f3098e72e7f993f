import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { now } from '#engine';

/** Milliseconds for which a bulletin is not asked for again. */
const FRESH = 300_000;

/** Asks for the bulletin when the one at hand is old. */
export function askBulletin(): void {
  const { bulletinInfo } = App.common;
  const { utime } = bulletinInfo;
  if (utime !== undefined && now() - utime <= FRESH) return;
  bulletinInfo.utime = now();
  CommonMsgProxy.sendBulletinInfo();
}
