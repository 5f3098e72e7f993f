import { withBits } from '#core/hasBit';
import { seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { activityBook, type BagOffer } from '#server/core/activityBook';
import { role } from '#server/core/records';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { boltOf, silkOf } from '../../../character/fashion/sample/fashions.ts';
import { oneYuan, PRICE } from './activity.ts';
import { Cash, CashOp } from './QQRedBagMsgProxy.ts';
import { DAYS, inYuan, isOpened, RedEnvelopesInfo, whyNotToday } from './rules.ts';

/** Cents in an envelope, and in that of the daily pack. */
const LEAST = 3;
const MOST = 60;
const PACK = 100;

const { TID_GOODS_2, TID_HORN_ID, TID_JADE_ID, TID_MOUNT, TID_FASHION_ID, ENCHANT_STONE } = StaticData;
/** How often a pack is taken that was paid for and not claimed. */
const BOUGHT = 1;
/** The fashion that the last pack has the silk for. Players see it from the first day on. */
const ROBE = 3;

const GOODS = [
  `${TID_JADE_ID},30|${TID_GOODS_2},5`,
  `${TID_JADE_ID},30|${TID_HORN_ID},2`,
  `${TID_JADE_ID},40|${ENCHANT_STONE},1`,
  `${TID_JADE_ID},40|${TID_MOUNT},2`,
  `${TID_JADE_ID},50|${TID_FASHION_ID},2`,
  `${TID_JADE_ID},50|${ENCHANT_STONE},2`,
  `${TID_JADE_ID},60|${boltOf(ROBE)}`,
];

const cash = mirror('cashEnvelopes', Incoming.QQRedBagMsgProxy.redEnvelopesUp, () => new RedEnvelopesInfo());

/** The packs of this week, each for sale on its day. */
function packs({ day }: Player): BagOffer[] {
  const first = day - ((day - 1) % DAYS);
  return GOODS.map((goods, index) => ({
    price: PRICE,
    goods,
    kept: true,
    sort: first + index,
    allowed: (player) => player.day === first + index,
  }));
}

const book = activityBook(oneYuan, {
  name: 'one_yuan',
  runs: { days: DAYS, every: DAYS },
  describe: 'cash_pack',
  p4: silkOf(ROBE),
  bags: packs,
  taken: ({ player }) => {
    if (cash(player).qualification) cash.change(player, { xjhbm: PACK });
  },
});

function open(player: Player): void {
  const own = cash(player);
  const { day } = player;
  if (day > DAYS || isOpened(own, day)) return;
  const amount = LEAST + seededRandom(player.id + day).index(MOST);
  cash.change(player, {
    [`m_${day}`]: amount,
    sb: withBits(own.sb, [day - 1]),
    tm: own.tm + amount,
    nesm: own.nesm + amount,
  });
}

/** Nobody gets any money here, and the player reads so. */
function payOut(player: Player, kind: number): void {
  const { nesm, xjhbm, xjhbc } = cash(player);
  const refusal = whyNotToday(player.day, role(player).chapter);
  if (kind === Cash.DAYS && nesm && refusal) player.notice(...refusal);
  else if (kind === Cash.DAYS && nesm) {
    cash.change(player, { nesm: 0 });
    player.notice('cash_pretended', inYuan(nesm));
  } else if (kind === Cash.PACK && xjhbm && !xjhbc) {
    cash.change(player, { xjhbc: 1 });
    player.notice('cash_pretended', inYuan(xjhbm));
  } else player.notice('qqCou_18');
}

/** The packs that were bought and lie there. */
const waiting = (player: Player): number[] => {
  const { taken } = book.state(player);
  return GOODS.flatMap((_, place) => (taken[place] === BOUGHT ? place : []));
};

export default defineWorld({
  activities: [book],
  lapses: {
    // The next day has a pack of its own.
    pack: {
      name: 'cash_title',
      claim: (player) => {
        for (const place of waiting(player)) book.claim(player, place);
      },
    },
  },
  login: {
    counters: cash.tell,
  },

  requests: {
    [Outgoing.QQRedBagMsgProxy.senRedEnvelopesSignin]: (player, op, kind) => {
      if (!cash(player).qualification) player.notice('public035');
      else if (op === CashOp.OPEN) open(player);
      else if (op === CashOp.PAY_OUT) payOut(player, whole(kind));
    },
  },

  /** `cash:1`: the player takes part in the cash envelopes, which are only pretended. */
  starts: { cash: (player, on) => cash.change(player, { qualification: whole(Number(on), 0, 1) }) },
});
