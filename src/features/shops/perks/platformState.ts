import { page } from '#boot/tavrel';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { isRoadFree } from '#core/player/onFreeRoad';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { openSdk } from '#platform/game/openSdk';
import type { PlatformResult } from '#platform/game/TavrelSDKManager';
import { gifts } from './gifts.ts';

/** Chapter in which new players are asked to tell others. */
const SHARE_CHAPTER = 4;

/** Finds out what only the platform knows of the player. */
export function watchPlatform(): void {
  DispatcherManager.addListener(GEvent.SEND_OVER, () => {
    const { tavrelSDK, privilege } = App;
    privilege.isOpenDownLoadMicro = tavrelSDK.isWanba() && !!page.tavrel_config?.miniClient;
    if (!tavrelSDK.is188Wan2() && !tavrelSDK.is188JZY()) return;
    openSdk().isBindPhone(tavrelSDK.isBindPhoneCall, tavrelSDK);
    openSdk().isApp((result?: PlatformResult) => {
      privilege.isApp188 = result?.retCode === 0;
      DispatcherManager.dispatch(GEvent.APP_188_LOGIN);
    });
  });
  DispatcherManager.addListener(GEvent.MINI_CLIENT_DOWNLOAD_STATE_UPDATE, () => {
    App.privilege.clientStatus = App.privilege.downClient;
  });
  DispatcherManager.addListener(KsEvent.HEARTBEAT, askToShare);
}

/** It waits for a free moment on the road, and comes again until its gift is taken. */
function askToShare(): void {
  const { playerVo, tavrelSDK, ui } = App;
  if (!playerVo._init || !tavrelSDK.isWXShare || playerVo.chapter < SHARE_CHAPTER || !isRoadFree()) return;
  if (!gifts.WxFirstSharePopUi.isTaken()) ui.openMain('WxFirstSharePopUi');
}
