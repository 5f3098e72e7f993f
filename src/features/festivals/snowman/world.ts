import { Outgoing } from '#core/tables/messages';
import { joinWorlds } from '#server/core/joinWorlds';
import { defineWorld } from '#server/defineWorld';
import { feastWorld, lookAtLamps } from './feastWorld.ts';
import { lookAtSnow, snowWorld } from './snowWorld.ts';

export default defineWorld({
  ...joinWorlds(snowWorld, feastWorld),
  joins: {
    [Outgoing.FunnyMsgProxy.sendFunnyData]: (player, types) => {
      const asked = Array.isArray(types) ? types : [];
      lookAtSnow(player, asked);
      lookAtLamps(player, asked);
    },
  },
});
