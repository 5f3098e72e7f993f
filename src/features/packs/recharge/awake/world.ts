/*
 * Plays the server's part: it offers the packs for new players and hands out the promises. At
 * login the whole record of taken promises is sent. A request is checked, entered in the record,
 * answered with the one changed key and then paid with a knight or with goods. The promises come
 * from the same list as the client's config, so both sides count the same places.
 */
import { powerAt } from '#content/powers';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import { whole } from '#server/values';
import { awaken } from '../../../beasts/knights/world.ts';
import { newPurchase } from './activity.ts';
import { promises } from './sample.ts';

const { TID_JADE_ID, TID_STAR_1, ENCHANT_STONE, IMM_43, IMM_47 } = Known;

/** The taken promises, as the client knows them: `a_1` is the first. */
const taken = slice('awakened', () => ({}) as Record<string, number>);

export default defineWorld({
  activities: [
    activityBook(newPurchase, {
      name: 'new_player',
      runs: { days: 4 },
      describe: 'awake_power',
      detail: 'awake_packs_desc',
      backbanner: 'present',
      bags: [
        {
          price: 6,
          goods: `${TID_JADE_ID},120|${IMM_43},5`,
          conditions: [{ value: 6, p1: 1, p3: powerAt(12) }],
        },
        { price: 18, goods: `${TID_JADE_ID},360|${IMM_47},8`, conditions: [{ value: 18, p1: 2, p4: 1 }] },
        {
          price: 30,
          goods: `${TID_JADE_ID},600|${TID_STAR_1},2|${ENCHANT_STONE},2`,
          conditions: [{ value: 30, p1: 3, p5: 3 }],
        },
      ],
    }),
  ],
  login: { counters: (player) => player.send(Incoming.NewPlayerAwakeMsgProxy.newPlayerAwake, taken(player)) },

  requests: {
    [Outgoing.NewPlayerAwakeMsgProxy.requestAwake]: (player, _zero, place) => {
      const number = whole(place, 1, promises.length);
      // The request counts from 1 and the list from 0: number 3 is `promises[2]`, the knight of
      // chapter 30.
      const [chapter, tid, awakened, count] = promises[number - 1];
      const key = `a_${number}`;
      // Both refusals end here, and the notice tells them apart; a promise already taken goes
      // before a chapter too low.
      if (taken(player)[key] || role(player).chapter < chapter) {
        player.notice(taken(player)[key] ? 'public127' : 'immpet9');
        return;
      }
      taken(player)[key] = 1;
      player.send(Incoming.NewPlayerAwakeMsgProxy.newPlayerAwake, { [key]: 1 });
      // Whom the player has already brings a standard more.
      const isNew = awakened && awaken(player, UpgradeTemplate.getSubTypeByTid(awakened));
      // With `awakened` 0, `isNew` is 0 too and the goods are given; a newly awakened knight comes
      // without them.
      if (!isNew) give(player, { tid, count }, { show: true });
    },
  },
});
