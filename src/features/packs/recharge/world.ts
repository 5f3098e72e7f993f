/*
 * Runs the server's side of the recharge gifts, the value packs bought with jade, and the pack of
 * power with its gifts, and joins them with the recharge season. Gifts come in stages by the
 * player's day; beginStage() moves from one to the next at login and on a new day, and recharges
 * add to the stage in between. Claims and purchases share one request and end in take(), which
 * checks the state, takes the price, marks the tier and hands out the goods, in that order.
 */
import { powerAt } from '#content/powers';
import { GIFT_SWITCH } from '#core/gates/giftGears';
import { amountsOf } from '#core/goods/enough';
import { withBits } from '#core/hasBit';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { give, held, pay } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { joinWorlds } from '#server/core/joinWorlds';
import { sendLeft } from '#server/core/mailBook';
import { attributesOf } from '#server/core/records';
import { switches } from '#server/core/switches';
import { templates } from '#server/core/templates';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { powerGifts, powerPack } from './fightPurchase.ts';
import { giftTiers, type Tier, TierState, valuePacks } from './giftTiers.ts';
import { GiftOp, type GiftState } from './RechargeGiftMsgproxy.ts';
import { chargeWorld } from './sample/charge.ts';

const Out = Outgoing.RechargeGiftMsgproxy;
const { TID_JADE_ID: JADE, RECHARGEGIFT_DAY, RECHARGEGIFT_DAY1, RECHARGEGIFT_DAY2 } = StaticData;
/**
 * Must ascend, as the first day not yet passed decides. With 7, 14 and 21, day 8 would give stage
 * 2, and day 22 finds none, which makes -1 + 1 = 0.
 */
const LAST_DAYS = [RECHARGEGIFT_DAY, RECHARGEGIFT_DAY1, RECHARGEGIFT_DAY2];

/**
 * cgcp holds the gifts taken and vpcb the packs bought, as bits by index; vpcp counts those packs.
 * getCgcp is the stage and rechargeValue what was recharged in it. A new stage resets the gifts'
 * fields but leaves the packs alone.
 */
const gifts = mirror(
  'rechargeGifts',
  Incoming.RechargeGiftMsgproxy.getCgcp,
  (): Required<GiftState> => ({
    cgcp: 0,
    vpcp: 0,
    vpcb: 0,
    getCgcp: 1,
    rechargeValue: 0,
  }),
);

/** The stage of today; 0 after the last one. */
const stageOf = (player: Player) => LAST_DAYS.findIndex((day) => player.day <= day) + 1;

/**
 * Translates the message's field names into those that giftTiers() reads.
 */
function tiersOf(player: Player): Tier[] {
  const { getCgcp: rechargeGetState, cgcp: rechargeState, rechargeValue } = gifts(player);
  return giftTiers({ rechargeGetState, rechargeState, rechargeValue }, switches[GIFT_SWITCH].grade);
}

/** Another stage begins anew. What was reached in the last one and not fetched comes by mail. */
function beginStage(player: Player): void {
  const stage = stageOf(player);
  if (stage === gifts(player).getCgcp) return;
  // Judged by the old stage and its sum, so this has to come before the reset at the end.
  const left = tiersOf(player).filter(({ state }) => state === TierState.CLAIMABLE);
  if (left.length) {
    const goods = left.map(({ preview }) => templates.previewtemp?.[preview]).join('|');
    // Marks the mailed gifts as taken. After the last stage the reset below doesn't run and the
    // stored stage keeps differing from 0, so without the marks each login would send them again.
    gifts.change(player, {
      cgcp: withBits(
        gifts(player).cgcp,
        left.map(({ index }) => index),
      ),
    });
    sendLeft(player, goods, 'gift_title');
  }
  // Stage 0 is never stored: the last stage stays as it was, with its gifts marked.
  if (stage) gifts.change(player, { cgcp: 0, getCgcp: stage, rechargeValue: 0 });
}

function take(player: Player, tier: Tier | undefined, taken: (place: number) => void, price = 0): void {
  if (tier?.state === TierState.CLAIMED) player.notice('public127');
  else if (tier?.state !== TierState.CLAIMABLE || !pay(player, { tid: JADE, count: price }))
    player.notice('funny2');
  else {
    // Marks the tier before the goods are given, so the same tier can't be had twice.
    taken(tier.index);
    give(player, templates.previewtemp?.[tier.preview], { show: true });
  }
}

function answer(player: Player, op: unknown, place: unknown): void {
  // Places count from 1 on the wire and from 0 here. 32 is as many as the bits of one number hold.
  const index = whole(place, 1, 32) - 1;
  if (op === GiftOp.BUY) {
    const { vpcb, vpcp } = gifts(player);
    // The state comes from the jade the server itself holds, not from anything the client sent.
    // Packs don't depend on a stage and can be bought after the last one.
    const pack = valuePacks(held(player, JADE), vpcb)[index];
    // With the first pack bought, vpcb 0b01 and index 1 become 0b11, and the count goes from 1 to
    // 2.
    const bought = () => gifts.change(player, { vpcb: withBits(vpcb, [index]), vpcp: vpcp + 1 });
    take(player, pack, bought, pack?.value);
  } else if (!stageOf(player)) player.notice('public035');
  else {
    const taken = () => gifts.change(player, { cgcp: withBits(gifts(player).cgcp, [index]) });
    take(player, tiersOf(player)[index], taken);
  }
}

/** The pack of power, whose gifts wait for whoever has bought it and is strong enough. */
/** Whoever buys it on the last day still has two weeks to grow. */
/** The page names the days after the sale. */
const POWER_RUNS = { days: 7, every: 28, first: 3, shown: 14 };
/**
 * One mark for each gift; powerAt() turns it into the power needed. The place in this list is also
 * the place of the gift's bag.
 */
const MARKS = [15, 30, 60, 100, 160, 240];
const pack = activityBook(powerPack, {
  name: 'power_pack',
  runs: POWER_RUNS,
  describe: 'power_title',
  detail: 'power_desc',
  backbanner: 'trophy',
  bags: [{ price: 30, goods: `${JADE},600` }],
});
/**
 * Both conditions count whenever it is asked: power without the pack is worth nothing, and the
 * pack can be bought before or after the power is reached.
 */
const isStrong = (player: Player, mark: number) =>
  !!pack.state(player).taken[0] && attributesOf(player).cap >= powerAt(mark);
/**
 * The type is written out because owes refers to the constant itself, which TypeScript couldn't
 * infer. The goods grow by place: 200 jade and 1 piece for the first, 700 and 6 for the sixth.
 */
const powerBook: ActivityBook = activityBook(powerGifts, {
  name: 'power_gifts',
  runs: POWER_RUNS,
  describe: 'power_title',
  backbanner: 'crown',
  bags: MARKS.map((mark, place) => ({
    goods: `${JADE},${200 + 100 * place}|500100003,${1 + place}`,
    // Nobody reaches it by deeds.
    need: Number.MAX_SAFE_INTEGER,
    conditions: [{ value: 0, p1: powerAt(mark) }],
  })),
  // He may have grown until the last day.
  owes: (player) =>
    powerBook
      .bags(player)
      .flatMap(({ goods }, place) =>
        powerBook.state(player).taken[place] || !isStrong(player, MARKS[place]) ? [] : amountsOf(goods),
      ),
  // The usual count of deeds can't open these bags, so the claim checks the power itself. The
  // count is set to 1, whatever the claim asks for.
  claim: (claim, book) => {
    const { player, place } = claim;
    if (book.state(player).taken[place]) player.notice('turnupboss08');
    else if (!isStrong(player, MARKS[place])) player.notice('funny2');
    else book.take({ ...claim, count: 1 });
  },
});

const giftWorld = defineWorld({
  activities: [pack, powerBook],
  requests: { [Out.sendGetOrBuy]: answer, [Out.sendGetOrnWEBuy]: answer },
  login: {
    // The stage is brought up to date first, or the client would be shown the old one.
    counters: (player) => {
      beginStage(player);
      gifts.tell(player);
    },
  },
  newDay: beginStage,
  deeds: (player, kind, count) => {
    // After the last stage recharges no longer count for gifts. The season in the other world gets
    // the same deed and counts on.
    if (kind !== Deed.CHARGE || !stageOf(player)) return;
    gifts.change(player, { rechargeValue: gifts(player).rechargeValue + count });
  },
});

export default joinWorlds(giftWorld, chargeWorld);
