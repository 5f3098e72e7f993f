/*
 * The server's side of the lucky draw. A request passes the calendar, then the draw book takes the
 * price and draws, and the places it hands to won go to the player as prizes. The same book
 * answers for the records, and bosses leave the buttons that pay for it.
 */
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { bossFinds } from '#server/core/bossFinds';
import { drawBook, type Win } from '#server/core/drawBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { prizes } from './sample.ts';

const { luckydrawUpdate, luckydrawUpdate2, message606 } = Incoming.LuckyDrawMsgProxy;

const GAME = 'mimic';
const BUTTON = StaticData.TID_CLOCK_29;
/** Of so many bosses one leaves a button while the mimic plays. */
const BOSSES = 2;
const ENDED = 's4';

/**
 * Makes the id the key: { tid: 7, count: 3 } becomes { 7: 3 }, the shape that goodsOf reads.
 */
const prizeOf = ({ tid, count }: Pick<Win, 'tid' | 'count'>) => ({ [tid]: count });

const book = drawBook({
  name: GAME,
  prizes: () => prizes,
  price: (_player, count) => `${BUTTON},${count}`,
  // Places are indices into prizes. A place drawn twice gives two entries, so ten draws show ten
  // prizes.
  won: (player, places) => {
    const levels = places.map((place) => prizeOf(amountsOf(prizes[place].goods)[0]));
    player.send(message606, { levels });
  },
});

const isOn = (player: Player) => player.game.calendar.isOpen(GAME, player.opened);

function begin(player: Player): void {
  if (isOn(player)) player.send(message606, { endTime: player.game.calendar.run(GAME, player.opened).end });
}

export default defineWorld({
  // Three days in every seven, from day 4: 4 to 6, then 11 to 13.
  windows: () => ({ [GAME]: { days: 3, every: 7, first: 4 } }),
  powers: { [GAME]: ({ game }) => game.calendar.openNow(GAME) },
  newDay: begin,
  login: { counters: begin },
  requests: {
    [Outgoing.LuckyDrawMsgProxy.luckDrawRequest]: (player, _none, count) => {
      // Anything but 10 counts as one draw, so a request for 7 draws once.
      if (isOn(player)) book.draw(player, whole(count) === 10 ? 10 : 1);
      else player.notice(ENDED);
    },
  },
  screenData: {
    reqPersonalRecord: (player) => player.send(luckydrawUpdate, book.own(player).map(prizeOf)),
    reqCrossRecord: (player) =>
      player.send(
        luckydrawUpdate2,
        book.wins(player).map(({ name, tid, count }) => ({ name, gid: tid, count })),
      ),
  },
  deeds: bossFinds({ name: 'mimicRoad', every: BOSSES, goods: { tid: BUTTON, count: 1 }, isOn }),
});
