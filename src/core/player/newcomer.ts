import { Events } from '#engine';
import { neighbour } from '../neighbours.ts';
import { UIManager } from '../screens/UIManager.ts';
import { giveWayToBoss, Invited, onFreeRoad } from './onFreeRoad.ts';
import type { PlayerManager } from './PlayerManager.ts';

const POPUP = 'NewComerGetVipPopui';
const FIRST_MOUNT = 1;
const FIRST_GIFT = 0;

const platform = neighbour('tavrelSDK', { isHideInIos: false });
const timeLimit = neighbour('timeLimit', { isShow: false });
const indulge = neighbour('indulge', { isOpenAuthen: false });
const vip = neighbour('vip', { isVipReward: (_grade: number) => false });

/** Offers the first VIP gift to a player without a mount, as soon as he stands on his road: before anybody fights there. */
export function welcomeNewcomer(player: PlayerManager): void {
  if (player.mountInfo[FIRST_MOUNT] || platform.isHideInIos || !UIManager.instance.hasPopup(POPUP)) return;
  onFreeRoad((over) => void welcome(player).finally(over), undefined, Invited.FIRST);
}

/** The fight waits while the popup is open, and already while it loads. */
async function welcome(player: PlayerManager): Promise<void> {
  if (timeLimit.isShow || indulge.isOpenAuthen || vip.isVipReward(FIRST_GIFT)) return;
  player.isNewFirst = true;
  const popup = await UIManager.instance.popupByName(null, POPUP);
  player.isNewFirst = !!popup;
  if (!popup) return;
  popup.once(Events.REMOVED_FROM_STAGE, () => {
    player.isNewFirst = false;
  });
  giveWayToBoss(popup, () => welcomeNewcomer(player));
}
