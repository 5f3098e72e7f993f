/*
 * Runs the mirror on the server: draws, honour, boxes, record and ranking. A draw raises today's
 * honour and the total by one for each prize and earns the same in the ranking. The total opens
 * the boxes, whose claimed ones are kept as bits in `step`. The parts share NAME, under which the
 * calendar also finds the event's window.
 */
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { rewardSteps } from '#core/growth/rewardSteps';
import { withBits } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { contest } from '#server/core/contest';
import { drawBook } from '#server/core/drawBook';
import { rewardBook } from '#server/core/rewardBook';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { wholeLook } from '../../character/fashion/sample/fashions.ts';
import { HonourOp } from './FairyHonourMsgProxy.ts';
import { letter } from './notices.ts';
import { LEAST, rankPrize } from './rules.ts';
import { prizes, set } from './sample.ts';

const { fairyHonourInfo, message3005 } = Incoming.FairyHonourMsgProxy;

const NAME = 'fairyHonour';
const PLACES = 20;
const OVER = 'public035';
const UNREACHED = 'shop41';
const LACKING = 'moneyType6';

const runs = { days: Number(TemplateManager.getConfigValue(ConfigConst.WANXIAN_OPENDAY)) || 7 };
const isOn = (player: Player) => player.game.calendar.isOpen(NAME, player.opened);

/**
 * The record is not part of this state; it comes from the draw book and is sent by `tellRecord`.
 */
const honour = mirror(NAME, fairyHonourInfo, () => ({ step: 0, score: 0, tscore: 0 }));

const race = contest({
  name: NAME,
  book: { name: NAME, isRunning: isOn, options: { runs } },
  places: PLACES,
  letter,
  need: () => LEAST,
  prize: (place) => TemplateManager.getPreviewByKey(rankPrize(place)),
});

const draws = drawBook({
  name: NAME,
  prizes: () => prizes,
  // A count of exactly 10 takes the second cost, any other count the first.
  price: (_player, count) =>
    parseNotation(TemplateManager.getConfigValue(ConfigConst.WANXIAN_LOTTER_COST), 'texts')[
      count === 10 ? 1 : 0
    ],
  refusal: LACKING,
  taken: (player, { length }) => {
    const { score, tscore } = honour(player);
    honour.change(player, { score: score + length, tscore: tscore + length });
    race.earn(player, length);
  },
  // Takes the first amount of each prize, so a prize here should hold a single kind of goods.
  // Spreading the array keys the prizes by their place, the form the client reads.
  won: (player, places) => {
    const won = places.map((place) => amountsOf(prizes[place].goods)[0]);
    player.send(message3005, { ...won });
    tellRecord(player);
  },
});

const boxes = rewardBook<number>({
  claimable: (player) => {
    const { step, tscore } = honour(player);
    return rewardSteps(
      set.map(([need]) => need),
      tscore,
      step,
    ).claimable;
  },
  goods: (_player, box) => wholeLook(set[box][1]),
  // Adds the new bits to the old mask: with boxes 0 and 1 claimed, `step` is 3.
  claimed: (player, taken) => honour.change(player, { step: withBits(honour(player).step, taken) }),
  refusal: UNREACHED,
});

function tellRecord(player: Player): void {
  player.send(fairyHonourInfo, { record: draws.own(player).map(({ tid, count }) => ({ tid, count })) });
}

export default defineWorld({
  windows: () => ({ [NAME]: runs }),
  // Today's honour goes back to 0 while the total stays, since the boxes count by it. Once the
  // event is over, the boxes are settled too.
  newDay: (player) => {
    honour.change(player, { score: 0 });
    race.settle(player);
    if (!isOn(player)) boxes.settle(player);
  },
  login: {
    counters: (player) => {
      honour.tell(player);
      tellRecord(player);
      race.settle(player);
    },
  },
  requests: {
    // Box numbers arrive counted from 1 and are held to the set's four boxes. An operation that is
    // neither BOX nor TEN counts as a single draw.
    [Outgoing.FairyHonourMsgProxy.sendAutoLock]: (player, op, value) => {
      if (!isOn(player)) player.notice(OVER);
      else if (op === HonourOp.BOX) boxes.claim(player, (box) => box === whole(value, 1, set.length) - 1);
      else draws.draw(player, op === HonourOp.TEN ? 10 : 1);
    },
  },
  rankings: { [RankType.FAIRY_HONOUR_RANK]: race.ranking },
  marks: (player) => ({ senrei_top: race.top(player) }),
});
