import { clock, Events } from '#engine';
import { App } from '../App.ts';
import { neighbour } from '../neighbours.ts';
import { UIManager } from '../screens/UIManager.ts';
import { giveWayToBoss, Invited, onFreeRoad } from './onFreeRoad.ts';
import type { PlayerManager } from './PlayerManager.ts';

const POPUP = 'NewComerGetVipPopui';
const FIRST_MOUNT = 1;
const FIRST_GIFT = 0;
/** Milliseconds after which the road goes on without it. */
const LATEST = 8000;

const platform = neighbour('tavrelSDK', { isHideInIos: false });
const timeLimit = neighbour('timeLimit', { isShow: false });
const indulge = neighbour('indulge', { isOpenAuthen: false });
const vip = neighbour('vip', { isVipReward: (_grade: number) => false });

/** Whose welcome is on its way. */
const awaiting = new WeakSet<PlayerManager>();

const isNewcomer = (player: PlayerManager) =>
  !player.mountInfo[FIRST_MOUNT] && !platform.isHideInIos && UIManager.instance.hasPopup(POPUP);

/** Offers the first VIP gift to a player without a mount, as soon as he stands on his road: before anybody fights there. */
export function welcomeNewcomer(player: PlayerManager): void {
  if (!isNewcomer(player)) return;
  // Whoever comes back without having taken it is welcomed before he strikes as well. The dream goes on without it.
  if (App.playerVo.newbie) awaitWelcome(player);
  invite(player);
}

const invite = (player: PlayerManager) =>
  onFreeRoad((over) => void welcome(player).finally(over), undefined, Invited.FIRST);

/** The opening's story has ended: nobody strikes before the welcome has come, however long it loads. */
export function awaitWelcome(player: PlayerManager): void {
  if (!isNewcomer(player) || vip.isVipReward(FIRST_GIFT)) return;
  awaiting.add(player);
  player.isNewFirst = true;
  clock.setTimeout(() => {
    if (awaiting.delete(player)) player.isNewFirst = false;
  }, LATEST);
}

/** The fight waits while the popup is open, and already while it loads. */
async function welcome(player: PlayerManager): Promise<void> {
  awaiting.delete(player);
  player.isNewFirst = false;
  if (timeLimit.isShow || indulge.isOpenAuthen || vip.isVipReward(FIRST_GIFT)) return;
  player.isNewFirst = true;
  const popup = await UIManager.instance.popupByName(null, POPUP);
  player.isNewFirst = !!popup;
  if (!popup) return;
  popup.once(Events.REMOVED_FROM_STAGE, () => {
    player.isNewFirst = false;
  });
  giveWayToBoss(popup, () => invite(player));
}
