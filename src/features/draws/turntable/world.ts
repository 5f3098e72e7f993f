/*
 * Runs the server side of the wheel. One turntable holds the spins, the draws and the news for the
 * player, and a second activity for video players leads to the same one under its own ids. Boss
 * deeds earn further spins. Tea cards don't go into the bag: their purse writes down the second of
 * each win, and the codes are computed from that whenever the records are asked for.
 */
import { hash } from '#core/reserve';
import { seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { dateOf } from '#core/time/dayStart';
import { ActivityBook, activityBook } from '#server/core/activityBook';
import { isBossDeed } from '#server/core/deed';
import type { Prize } from '#server/core/drawBook';
import { joinWorlds } from '#server/core/joinWorlds';
import { turntable } from '#server/core/turntable';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { skyWheel, videoWheel } from './activities.ts';
import { TEA_CARD } from './goods.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

const prizes: Prize[] = [
  { goods: `${TID_STAR_1},5`, weight: 2, great: true },
  { goods: `${TID_GOODS_2},15`, weight: 14 },
  { goods: `${Known.IMM_43},2`, weight: 12 },
  { goods: `${TID_GOLD_ID},15000`, weight: 14 },
  { goods: `${ENCHANT_STONE},2`, weight: 8 },
  { goods: `${Known.TID_MOUNT},4`, weight: 12 },
  { goods: `${TEA_CARD},1`, weight: 3, great: true },
  { goods: `${TID_GOODS_1},8`, weight: 14 },
  { goods: `${Known.IMM_47},2`, weight: 12 },
  { goods: `${TID_JADE_ID},60`, weight: 8 },
  { goods: `${Known.TID_FASHION_ID},4`, weight: 12 },
  { goods: `${EUQIP_EVO},1`, weight: 4 },
];

/** When the player has won a card. */
const cards = slice('teaCards', () => ({ days: [] as number[], bosses: 0 }));
const BOSSES = 20;

/** The teahouse knows its own cards: nothing of them is kept here. Each keeps its code, whatever is won after it. */
function recordsOf(player: Player) {
  const { days } = cards(player);
  return days.map((second, index) => {
    // The list starts with the newest card, so length minus index is the number of the card in
    // order of winning. The oldest of three has 3 - 2 = 1, and after a fourth win 4 - 3 = 1: the
    // seed and the code stay. Two cards of the same second differ in this number.
    const rolls = seededRandom(hash(`${player.id} ${second} ${days.length - index}`));
    // Four digits, from 1000 to 9999. The calls draw from one sequence, so their order decides
    // which number becomes the account.
    const code = () => rolls.index(9000) + 1000;
    return {
      tempId: TEA_CARD,
      name: '',
      time: dateOf(second),
      account: `TEA-${code()}`,
      pswd: `${code()}-${code()}`,
    };
  });
}

const look = {
  // Whoever has won a card on the last day can still read its code.
  runs: { days: 5, every: 14, first: 8, shown: 2 },
  describe: 'skywheel_title',
  detail: 'skywheel_rules',
  backbanner: 'cloud-ring',
} as const;
const wheel = turntable(skyWheel, {
  ...look,
  name: 'skywheel',
  prizes,
  welcome: 2,
  daily: 1,
  records: recordsOf,
  handed: [TEA_CARD],
  message: Incoming.FunnyMsgProxy.superTurnInfo,
});
/** Players of a video platform know the same wheel by another name. */
const video = activityBook(videoWheel, { ...look, name: 'videowheel', bags: wheel.book.options.bags });
/**
 * Both activities are accepted in requests, and either one leads to the same wheel.
 */
const books = [wheel.book, video];

const { sendSuperTurn, sendSuperTurnRecord, sendSharevideoRecord } = Outgoing.FunnyMsgProxy;

export default joinWorlds(
  wheel.world,
  defineWorld({
    activities: [video],
    purses: {
      [TEA_CARD]: {
        // Cards are kept as records and never count as held.
        held: () => 0,
        add: (player, amount) => {
          const now = player.game.clock.second();
          // Two cards at once become two entries with the same second; an amount of 0 or less
          // changes nothing.
          if (amount > 0) cards(player).days.unshift(...Array.from({ length: amount }, () => now));
        },
      },
    },
    requests: {
      [sendSuperTurnRecord]: (player, activity) => {
        if (books.some(({ id }) => id === whole(activity))) wheel.tell(player);
      },
      [sendSharevideoRecord]: (player) =>
        player.send(Incoming.FunnyMsgProxy.superTurnInfo, { records: recordsOf(player) }),
      [sendSuperTurn]: (player, bag) => {
        if (ActivityBook.of(books, whole(bag))) wheel.spin(player);
        else player.notice('superturn08');
      },
    },
    deeds: (player, kind, count) => {
      if (!isBossDeed(kind)) return;
      const own = cards(player);
      own.bosses += count;
      // With 15 bosses on the count, 27 more make 42: two spins, and 2 are left over for the next
      // time.
      const spins = Math.floor(own.bosses / BOSSES);
      own.bosses %= BOSSES;
      if (spins) wheel.grant(player, spins);
    },
  }),
);
