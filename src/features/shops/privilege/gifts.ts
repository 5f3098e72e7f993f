import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { StaticData } from '#core/tables/StaticData';
import type { Gift } from '#widgets/gifts/Gift';
import { PrivilegeManager } from './PrivilegeManager.ts';

const { TYPE_29, PRE_REWARD_29 } = PrivilegeManager;

/** For a secured account. */
export const secureGift: Gift = {
  preview: StaticData.SECURE_PREKEY,
  isTaken: () => !!App.privilege.secure,
  claim: FunnyMsgProxy.sendGetcureReward,
  events: [GEvent.PRIVILEGE_REWARD_UPDATE],
};

/** From the platform, on its day of singles. */
export const singleDayGift: Gift = {
  preview: PRE_REWARD_29,
  isTaken: () => App.privilege.isTaken(TYPE_29),
  claim: () => PlayerMsgProxy.sendPrivilegeReward(TYPE_29),
  events: [GEvent.PRIVILEGE_REWARD_UPDATE],
  texts: { taken: 'sin2', thanks: 'platform2' },
  more: { label: 'sin1', go: () => App.tavrelSDK.openURL(OpenUrlConst.SINGLE_DAY_URL) },
};
