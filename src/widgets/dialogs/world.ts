import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { Outgoing } from '../../core/tables/messages.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Claims of reward boxes, by the type of the box. Those with a request of their own answer that one. */
    boxes?: Record<number, (player: Player, id: number) => void>;
    /** Claims along the way, by the number of their counter: kind 9 is kept in `seg_9`. */
    stageBoxes?: Record<number, (player: Player, index: number) => void>;
  }
}

export default defineWorld({
  requests: {
    [Outgoing.CommonMsgProxy.getBox]: (player, type, id) => {
      const claims = player.game.contributions('boxes').find((table) => Object.hasOwn(table, whole(type)));
      claims?.[whole(type)](player, whole(id));
    },
    [Outgoing.CommonMsgProxy.receiveStageBoxReward]: (player, kind, index = 0) => {
      const claims = player.game
        .contributions('stageBoxes')
        .find((table) => Object.hasOwn(table, whole(kind)));
      claims?.[whole(kind)](player, whole(index));
    },
  },
});
