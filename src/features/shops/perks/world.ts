/*
 * Plays the server's part for the platform perks in the sample world: first shares and installed
 * clients are paid through `payPerk`, subscriptions are counted, and the daily welfare screen gets
 * an empty message.
 */
import { Incoming, Outgoing } from '#core/tables/messages';
import { privileges } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import { PrivilegeManager } from '../privilege/PrivilegeManager.ts';
import { payPerk } from '../privilege/world.ts';
import { FIRST_SHARE, FIRST_SHARE_KIND, gifts } from './gifts.ts';

const { TYPE_4, PRE_REWARD_3000_1 } = PrivilegeManager;
const INSTALLED = 1;

export default defineWorld({
  perks: gifts,

  shared: (player, { type }) => {
    if (type !== FIRST_SHARE_KIND) return;
    payPerk(player, { set: 1, type: FIRST_SHARE, preview: gifts.WxFirstShareFrame.preview });
  },

  requests: {
    [Outgoing.PlayerMsgProxy.sendMicroReward]: (player, change) => {
      // Only a change equal to `INSTALLED` pays; other states of the client bring nothing.
      if (change === INSTALLED) payPerk(player, { set: 1, type: TYPE_4, preview: PRE_REWARD_3000_1 });
    },
    [Outgoing.CommonMsgProxy.uploadWxSubCount]: (player) => {
      // A record without a count starts at 0, so the first upload stores 1.
      const { wxSubCount = 0 } = privileges(player);
      privileges.change(player, { wxSubCount: wxSubCount + 1 });
    },
  },

  // The sample world's days are the same wherever the player comes from.
  screenData: {
    every_day_welfare: (player) => player.send(Incoming.CommonMsgProxy.everyDayWelfare, {}),
  },
});
