import { getUrlParameter } from '#boot/tavrel';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { openSdk } from '#platform/game/openSdk';
import type { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';

type Key = 'snKey' | 'zoneKey';

/** The key becomes a part of an address that the platform opens, and anybody can write it into that of the page. */
const SAFE = /^[\w-]+$/;

/** A picture for the channel that the page's address names; none for a key that no channel has. */
export function followPicture(start: 'bg_' | 'code_' | 'attention_', key: Key): string | null {
  const name = getUrlParameter(key);
  return SAFE.test(name) ? IconManager.getAttentionIcon(start + name) : null;
}

/** What leads to the game's account: its code, or on one platform a whole poster. */
export const followCode = (): string | null =>
  App.tavrelSDK.isQQGame() ? followPicture('bg_', 'snKey') : followPicture('code_', 'zoneKey');

/** The player has been told how to follow the game. */
export function followSeen(): void {
  App.privilege.attentionTime = 0;
  DispatcherManager.dispatch(GEvent.ATTENTION_REWARD_UPDATE);
}

/** Where players can follow the game, and don't yet. */
export function mayFollow(): boolean {
  const sdk = openSdk();
  return (
    !sdk.getIsFocus() && (sdk.isOpenShowFocus() || !!followCode() || SAFE.test(getUrlParameter('snKey')))
  );
}

/** What asks the player to follow the game goes as soon as he does. The reward is in his mail by then. */
export function closeWhenFollowed(view: BaseUI): void {
  view.listen(GEvent.PRIVILEGE_REWARD_UPDATE, () => {
    if (openSdk().getIsFocus()) GObj.disposeObject(view);
  });
}

/** Some platforms show a code of their own. Where there is none, the player reads at least what following brings. */
export function openFollow(): void {
  if (openSdk().isOpenShowFocus()) void App.ui.popupByName(null, 'AttentionRewardXMPopUi');
  else if (followCode()) App.ui.openMain('AttentionRewardFrame');
  else void App.ui.popupByName(null, 'AttentionRewardSyPopUi');
}
