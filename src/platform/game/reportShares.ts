import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { request } from '#core/net/request';
import { whenConnected } from '#core/net/whenConnected';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';

/** What was shared. The platform's own cards bring everything as text. */
interface Share {
  shareUID?: number | string;
  shareType?: number | string;
  parm?: unknown;
}

const report = request<[type: number | null, uid: number, parm?: unknown]>(
  Outgoing.ShareMsgProxy.reportShare,
);

/**
 * The server hears of each share, and what it was for. A start of the game without a share card raises the event, too,
 * with nothing in it.
 */
export function reportShares(): void {
  DispatcherManager.addListener(GEvent.SHARED_SUCCESS, (share?: Share) => {
    const { shareUID, shareType, parm } = share ?? { shareUID: App.playerVo.uid };
    if (shareUID) whenConnected(() => report(Number(shareType) || null, Number(shareUID), parm));
  });
}
