import { Events } from '#engine';
import { neighbour } from '../neighbours.ts';
import { UIManager } from '../screens/UIManager.ts';
import type { PlayerManager } from './PlayerManager.ts';

const POPUP = 'NewComerGetVipPopui';
const FIRST_MOUNT = 1;

const platform = neighbour('tavrelSDK', { isHideInIos: false });
const timeLimit = neighbour('timeLimit', { isShow: false });
const indulge = neighbour('indulge', { isOpenAuthen: false });

/** Offers the VIP gift to a player without a mount. The fight waits while the popup is open. */
export async function welcomeNewcomer(player: PlayerManager): Promise<void> {
  const ui = UIManager.instance;
  if (player.mountInfo[FIRST_MOUNT] || platform.isHideInIos || !ui.hasPopup(POPUP)) return;
  if (timeLimit.isShow || indulge.isOpenAuthen) return;
  const popup = await ui.popupByName(null, POPUP);
  if (!popup) return;
  player.isNewFirst = true;
  popup.once(Events.REMOVED_FROM_STAGE, () => {
    player.isNewFirst = false;
  });
}
