/*
 * Answers the requests for the two daily gifts, tells both states at login and makes the gifts
 * available again each new day.
 */
import { Outgoing } from '#core/tables/messages';
import { defineWorld } from '#server/defineWorld';
import { meals, parcels, takeMeal, takeParcel } from './parcels.ts';

export default defineWorld({
  requests: {
    [Outgoing.SentTreasureMsgProxy.sendRequest]: takeParcel,
    [Outgoing.FuLiGuanMsgProxy.sendRequest]: takeMeal,
  },

  login: {
    counters: (player) => {
      parcels.tell(player);
      meals.tell(player);
    },
  },

  newDay: (player) => {
    parcels.change(player, { get: 0 });
    meals.change(player, { get: 0 });
  },
});
