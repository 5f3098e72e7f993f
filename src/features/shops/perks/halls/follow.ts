import { getUrlParameter } from '#boot/tavrel';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { openSdk } from '#platform/game/openSdk';
import { IconManager } from '#widgets/base/IconManager';

type Key = 'snKey' | 'zoneKey';

/** The key becomes a part of an address that the platform opens, and anybody can write it into that of the page. */
const SAFE = /^[\w-]+$/;

/** A picture for the channel that the page's address names; none for a key that no channel has. */
export function followPicture(start: 'bg_' | 'code_' | 'attention_', key: Key): string | null {
  const name = getUrlParameter(key);
  return SAFE.test(name) ? IconManager.getAttentionIcon(start + name) : null;
}

/** The player has been told how to follow the game. */
export function followSeen(): void {
  App.privilege.attentionTime = 0;
  DispatcherManager.dispatch(GEvent.ATTENTION_REWARD_UPDATE);
}

/** Where players can follow the game, and don't yet. */
export const mayFollow = (): boolean =>
  !openSdk().getIsFocus() &&
  (openSdk().isOpenShowFocus() || !!followPicture('code_', 'zoneKey') || !!followPicture('bg_', 'snKey'));

/** Some platforms show their own code. Without a zone there is none, but the reward. */
export function openFollow(): void {
  if (openSdk().isOpenShowFocus()) void App.ui.popupByName(null, 'AttentionRewardXMPopUi');
  else if (App.tavrelSDK.isQQGame() || followPicture('code_', 'zoneKey'))
    App.ui.openMain('AttentionRewardFrame');
  else void App.ui.popupByName(null, 'AttentionRewardSyPopUi');
}
