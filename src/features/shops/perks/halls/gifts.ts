import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { askServer, type Gift } from '#widgets/gifts/Gift';
import { PrivilegeManager } from '../../privilege/PrivilegeManager.ts';
import { perk } from '../../privilege/perk.ts';
import { isMember } from './rules.ts';

const { TYPE_16, TYPE_17, PRE_REWARD_14, PRE_REWARD_15, PRE_REWARD_16 } = PrivilegeManager;

/** Of the hall: for whoever comes there first, and on each day. */
export const hallGifts = {
  register: perk(TYPE_16, { preview: PRE_REWARD_14, texts: { claim: 'xinyue1' } }),
  active: perk(TYPE_17, { preview: PRE_REWARD_15, texts: { claim: 'xinyue1' } }),
};

/** For a new blue diamond. The server refuses everybody else. */
export const newDiamond: Gift = {
  preview: PRE_REWARD_16,
  isTaken: () => App.tavrelSDK.qqhallSDK.rvBit !== 0,
  isOpen: isMember,
  through: askServer,
  claim: () => App.tavrelSDK.qqhallSDK.getBlueDiamondAward(1),
  events: [GEvent.BLUE_DIAMOND_AWARD, GEvent.BLUE_DIAMOND_INFO],
  texts: { claim: 'funny4', taken: 'platform1' },
};
