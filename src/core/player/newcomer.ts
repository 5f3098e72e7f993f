import { Events } from '#engine';
import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { neighbour } from '../neighbours.ts';
import { UIManager } from '../screens/UIManager.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { OPENING_TASK } from '../tasks/opening.ts';
import { giveWayToBoss, Invited, onFreeRoad } from './onFreeRoad.ts';
import type { PlayerManager } from './PlayerManager.ts';

const POPUP = 'NewComerGetVipPopui';
const FIRST_MOUNT = 1;
const FIRST_GIFT = 0;
/** So many seconds the road waits for the welcome, which comes once the name of the map has been read. */
const AWAITED = 6;

const platform = neighbour('tavrelSDK', { isHideInIos: false });
const timeLimit = neighbour('timeLimit', { isShow: false });
const indulge = neighbour('indulge', { isOpenAuthen: false });
const vip = neighbour('vip', { isVipReward: (_grade: number) => false });

/** Offers the first VIP gift to a player without a mount, as soon as he stands on his road: before anybody fights there. */
export function welcomeNewcomer(player: PlayerManager): void {
  if (player.mountInfo[FIRST_MOUNT] || platform.isHideInIos || !UIManager.instance.hasPopup(POPUP)) return;
  const goOn = holdRoad(player);
  const begin = (over: () => void) => {
    goOn();
    void welcome(player).finally(over);
  };
  onFreeRoad(begin, undefined, Invited.FIRST);
}

/** Nobody fights before he is welcomed, so that nothing covers the fight. Answers a function that lets the road go on. */
function holdRoad(player: PlayerManager): () => void {
  let left = AWAITED;
  const goOn = () => {
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, wait);
    player.isNewFirst = false;
  };
  const wait = () => {
    if (vip.isVipReward(FIRST_GIFT)) return goOn();
    // Behind the gate and while a story is told the road stands still anyway.
    if (!player.isShowMap() || App.task.taskVo.tid === OPENING_TASK) return;
    if (!App.layer.topLayer.isCovered) left--;
    player.isNewFirst = true;
    if (left < 0) goOn();
  };
  DispatcherManager.addListener(KsEvent.HEARTBEAT, wait);
  return goOn;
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
