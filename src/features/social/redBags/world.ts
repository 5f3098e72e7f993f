/*
 * Connects red bags to the server: requests, screens, login, the new day, used goods and the clock
 * all lead to the chat bags or the flying bags. Request values are checked here before they are
 * passed on. Both kinds of bag are tended together, realm by realm, at login and on a timer.
 */
import { Outgoing } from '#core/tables/messages';
import { defineWorld } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Realm } from '#server/Realm';
import { BadRequest, text, whole } from '#server/values';
import { isMember, kin } from '../../family/state/sample/families.ts';
import { Giver } from './flying/FlyRedBagInfo.ts';
import { CATCH, LONGEST_WISH } from './protocol.ts';
import { counts, mayHear, openBag, sendBag, tellAll, tellBigRecords, tendBags } from './sample/chatBags.ts';
import { catchBag, handOut, tellFlying, tendFlying } from './sample/flyingBags.ts';

const { CelebrityMsgProxy, ChatMsgProxy, MarryRedBagMsgProxy } = Outgoing;

/** Milliseconds between two looks at the bags. */
const TEND_EVERY = 10_000;
const RED_BAG = 5014;
/** Red bags for the people of one family. */
const FAMILY = 4;

export default defineWorld({
  requests: {
    [ChatMsgProxy.sendOpenRedBag]: (player, id) => openBag(player, whole(Number(id), 1)),
    [ChatMsgProxy.sendRedBag]: (player, points, words) =>
      sendBag(player, whole(points, 1), text(words ?? '', LONGEST_WISH).trim()),
    [CelebrityMsgProxy.sendRedbag]: (player, op, _1, _2, id) => {
      if (op !== CATCH) throw new BadRequest('a flying red bag can only be caught');
      catchBag(player, Giver.CELEBRITY, text(id, 20));
    },
    [MarryRedBagMsgProxy.getRedBag]: (player, _1, _2, _3, id) =>
      catchBag(player, Giver.NEWLYWEDS, text(id, 20)),
  },

  screenData: { RedBagListFrame: tellAll, red_packet_big_record: tellBigRecords },

  login: {
    // Tending comes first, so that the lists sent next already show new bags and no longer those
    // whose time is over.
    counters: (player) => {
      if (mayHear(player)) tend(player.realm);
      tellAll(player);
      tellFlying(player);
    },
  },

  // Only the counts held against daily limits go back to zero; the totals won stay.
  newDay: (player) => counts.change(player, { redosrpn: 0, apn: 0 }),

  uses: {
    [RED_BAG]: (player, { template, count }) => {
      const isForKin = Number(template.p1) === FAMILY;
      if (isForKin && !isMember(player)) return false;
      const { family } = kin(player);
      // Goods used together make one bag: with p3 at 50 and a count of 3, a single bag of 150
      // flies. An empty family opens it to all.
      handOut(player, Number(template.p3) * count, Number(template.tid), isForKin ? family : '');
      return true;
    },
  },

  setup: (game) => {
    game.clock.everySeen(TEND_EVERY, () => {
      for (const realm of realmsWithPlayers(game)) tend(realm);
    });
  },
});

/**
 * The set holds a realm once however many players it has, so made-up people don't get extra rolls
 * in a round.
 */
function realmsWithPlayers(game: GameServer): Set<Realm> {
  return new Set(
    game.players
      .online()
      .filter(mayHear)
      .map(({ realm }) => realm),
  );
}

function tend(realm: Realm): void {
  tendBags(realm);
  tendFlying(realm);
}
