import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { hasBit } from '#core/hasBit';
import { StaticData } from '#core/tables/StaticData';
import { TavrelSDKManager } from '#platform/game/TavrelSDKManager';

const JUMP_REWARD = 21;

/** The doorway to the platform's other games is there until its reward is taken and the player has got on. */
export function checkQQMiniJump(): boolean {
  const { tavrelSDK, privilege } = App;
  const isHere = tavrelSDK.wanbaSDK.isWanbaJH() || tavrelSDK.isQQGame();
  const isOver = standing.chapter() >= StaticData.QQ_MINI_JUMP && hasBit(privilege.rewardState, JUMP_REWARD);
  return isopen(1187) && isHere && !TavrelSDKManager.isIos() && !isOver;
}
