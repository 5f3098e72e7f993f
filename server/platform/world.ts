/*
 * Sells jade for real money and gives some for watched videos. A purchase starts as a request,
 * which is checked here and passed to `answerOrder`; the `sales` entry then names the price and
 * hands over the jade. Videos are counted for each player in a slice, and `tellVideos` sends the
 * count at login, after a counted video and on a new day.
 */
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { CHARGES } from '#platform/game/charges';
import { give } from '../core/bag.ts';
import { templates } from '../core/templates.ts';
import { defineWorld, slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { record, whole } from '../values.ts';
import { answerOrder } from './orders.ts';
import { countShare } from './shares.ts';

const { PlayerMsgProxy: Own, Other } = Outgoing;

const RECHARGE = 1;
const JADE_OF_A_VIDEO = 10;

const videos = slice('videos', () => ({ today: 0 }));

export default defineWorld({
  sales: {
    [RECHARGE]: {
      name: 'Jade',
      // The id is the price itself: with a row 6 in `CHARGES`, id 6 costs 6 units, and the order
      // must name 600 as its fee.
      price: (_player, id) => (CHARGES[id] ? Number(id) : undefined),
      deliver: (player, id) => give(player, [{ tid: StaticData.TID_JADE_ID, count: CHARGES[id].jade }]),
    },
  },

  requests: {
    [Own.sendCreatCharge]: (player, order) => {
      const { total_fee, subject, levelId = 0 } = record(order);
      // A text is cut to 100 characters, as the id is stored with the order. Anything else must be
      // a whole number, or `whole` throws.
      const id = typeof levelId === 'string' ? levelId.slice(0, 100) : whole(levelId);
      answerOrder(player, whole(subject), id, whole(total_fee, 1));
    },
    [Outgoing.ShareMsgProxy.reportShare]: countShare,
    /** News for the player's friends at a platform: the sample world has none. */
    [Other.message140]: () => {},
    [Other.message808]: (player) => {
      const watched = videos(player);
      // At the limit nothing is given and nothing is sent.
      if (watched.today >= mostVideos()) return;
      watched.today++;
      give(player, [{ tid: StaticData.TID_JADE_ID, count: JADE_OF_A_VIDEO }], { show: true });
      tellVideos(player);
    },
  },

  login: { counters: tellVideos },

  newDay: (player) => {
    videos(player).today = 0;
    tellVideos(player);
  },
});

function tellVideos(player: Player): void {
  player.send(Incoming.PlayerMsgProxy.exorcismUpdate, { todayPlayNum: videos(player).today });
}

function mostVideos(): number {
  return Number.parseInt(String(templates.configtemp?.[ConfigConst.VIDEO_AD]?.value), 10);
}
