import { Incoming, Outgoing } from '#core/tables/messages';
import type { TextKey } from '#core/text/TextTable';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { give, payBack } from '#server/core/bag';
import { sendMail } from '#server/core/mailBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { Letter } from './sample.ts';
import {
  canTake,
  Line,
  type Tier,
  TreasureOp,
  tierAt,
  tiersOf,
  treasureOrder,
  treasurePrice,
} from './tiers.ts';

/** Days of a round: then the track begins anew. */
const DAYS = 28;

const rounds = slice('harmonyTreasure', () => ({ round: 0, record: {} as Record<string, number> }));

const roundOf = (player: Player) => Math.floor((player.day - 1) / DAYS) + 1;

function tell(player: Player): void {
  const daysLeft = DAYS - ((player.day - 1) % DAYS);
  const endTime = dayStart(player.game.clock.second()) + daysLeft * DAY_SECONDS;
  player.send(Incoming.HarmonyMsgProxy.harmonyTreasureInfo, { ...rounds(player).record, endTime });
}

/** Every reward that waits, with its line. */
const waiting = (record: Record<string, number>): [tier: Tier, line: number][] =>
  tiersOf(Line.FREE).flatMap((tier) =>
    [Line.FREE, Line.PAID].flatMap((line): [Tier, number][] =>
      canTake(tier, line, record) ? [[tier, line]] : [],
    ),
  );

function take(player: Player, rewards: readonly [tier: Tier, line: number][]): string {
  const { record } = rounds(player);
  for (const [{ threshold }, line] of rewards) record[`${threshold}_${line}`] = 1;
  return rewards.map(([{ tier }, line]) => tierAt(tier, line).goods).join('|');
}

/** A new round: what waited in the old one comes by mail. */
function begin(player: Player): void {
  const state = rounds(player);
  const round = roundOf(player);
  if (state.round === round) return;
  const goods = take(player, waiting(state.record));
  if (goods) sendMail(player, { title: String(Letter.TITLE), text: String(Letter.TEXT), goods });
  // The client keeps what it isn't told: all that was taken is open again.
  const taken = Object.keys(state.record).map((key) => [key, 0]);
  Object.assign(state, { round, record: { ...Object.fromEntries(taken), gp: 0, on: 0 } });
}

/** Points of a draw. */
export function earnTreasure(player: Player, points: number): void {
  begin(player);
  const { record } = rounds(player);
  record.gp = (record.gp ?? 0) + points;
  tell(player);
}

function claim(
  player: Player,
  rewards: readonly [tier: Tier, line: number][],
  refusal: TextKey = 'public127',
): void {
  if (rewards.length) give(player, take(player, rewards), { show: true });
  else player.notice(refusal);
  tell(player);
}

export default defineWorld({
  login: {
    player(player) {
      begin(player);
      tell(player);
    },
  },
  newDay(player) {
    begin(player);
    tell(player);
  },
  requests: {
    [Outgoing.HarmonyMsgProxy.sendGetGiftBag]: (player, op, points, line) => {
      const threshold = whole(points);
      const isIt = ([tier, own]: [Tier, number]) => tier.threshold === threshold && own === whole(line, 0, 1);
      if (op === TreasureOp.ONE) claim(player, waiting(rounds(player).record).filter(isIt));
    },
    [Outgoing.HarmonyMsgProxy.sendGetAllGiftBag]: (player) =>
      claim(player, waiting(rounds(player).record), 'achievement7'),
  },
  sales: {
    [ChargeSubject.OFFER]: {
      name: 'Harmony treasure',
      sells: (id) => id === treasureOrder(),
      price: (player) => (rounds(player).record.on ? undefined : treasurePrice()),
      deliver: (player, _id, price) => {
        // Whoever pays after the end of a round buys the line of the next one.
        begin(player);
        const { record } = rounds(player);
        // Two orders may have been open at once: nobody pays for nothing.
        if (record.on) payBack(player, price);
        record.on = 1;
        tell(player);
      },
    },
  },
});
