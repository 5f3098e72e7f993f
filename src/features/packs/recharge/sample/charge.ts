/*
 * Keeps the server's side of the recharge season, its days with a recharge, and the fight draw.
 * Recharges arrive as deeds and raise the sums; claims and draws arrive through one request and
 * are told apart by its id. Reads and changes go through current(), which first closes a season
 * that has ended, so nothing is ever added to or claimed from an old one. After a change the
 * client is sent the activity concerned, at login and on a new day all three.
 */
import { InsideChargeType } from '#core/tables/InsideChargeType';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { InsideChargeTemp } from '#core/tables/templates';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { sendLeft } from '#server/core/mailBook';
import { attributesOf } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import { SEASONS } from '../charges.ts';
import { DRAWN } from '../FightDrawManager.ts';
import { chargeLevels, type InsideCharge, SEASON_DAYS } from '../InsideChargeManager.ts';

const { FIGHT_DRAW, LEI_CHONG_TYPE: SEASON, LIAN_CHONG_TPYE: DAYS } = InsideChargeType;

/**
 * Money, days and lastDay belong to the season and are reset together. The turn outlives it, and
 * so do the draw's entries in taken.
 */
const charges = slice('insideCharge', () => ({
  /** The running season, what was recharged in it, on how many days, and the last of these. */
  season: 0,
  money: 0,
  days: 0,
  lastDay: 0,
  /** The fight draw's turn. */
  turn: 1,
  /** Gifts and prizes that were had, by their templates. */
  taken: {} as Record<string, 1>,
}));

/**
 * The season's gifts ask for money, those of the other kind for days. A row without p2 asks for no
 * money and is reached at once.
 */
const isReached = (
  { money, days }: { money: number; days: number },
  { insid, p2 = 0, p4 }: InsideChargeTemp,
) => (insid === SEASON ? money >= p2 : days >= p4);

/** The gifts of a season: those for what was recharged in it, and those for days with a recharge. */
const giftsOf = (season: number) => [...chargeLevels(SEASON, (season % SEASONS) + 1), ...chargeLevels(DAYS)];
/**
 * A row names its goods itself or points to a preview by its numbers: p1 = 2 and p2 = 30 lead to
 * 627_2_30.
 */
const goodsOf = ({ p1, p2, p5 }: InsideChargeTemp) => p5 || templates.previewtemp?.[`627_${p1}_${p2}`];

/** Another season begins anew. What was reached in the last one and not fetched comes by mail. */
function current(player: Player) {
  const state = charges(player);
  // Days count from 1. With seasons of 7 days, days 1 to 7 would give season 0 and day 8 season 1.
  const season = Math.floor((player.day - 1) / SEASON_DAYS);
  if (state.season !== season) {
    // Has to run before the reset below, since it judges the old season's gifts by the old sums.
    const left = giftsOf(state.season).filter(
      (row) => !state.taken[Number(row.tid)] && isReached(state, row),
    );
    sendLeft(player, left.map(goodsOf).join('|'), 'rebate_title');
    Object.assign(state, { season, money: 0, days: 0, lastDay: 0 });
    // Forgets gifts of these two kinds alone. Clearing the whole record would also bring back
    // prizes already drawn in the running turn.
    for (const { tid } of [...chargeLevels(SEASON), ...chargeLevels(DAYS)]) delete state.taken[Number(tid)];
  }
  return state;
}

function entry(player: Player, id: number): InsideCharge {
  const { season, money, days, turn, taken } = current(player);
  // Seasons take turns through their groups, from 1 to SEASONS, then from 1 again. For the draw
  // the group is its turn.
  const group = { [SEASON]: (season % SEASONS) + 1, [DAYS]: 1, [FIGHT_DRAW]: turn }[id] ?? 0;
  const levelList = chargeLevels(id, group).map(({ tid }) => ({
    id: Number(tid),
    status: taken[Number(tid)] ? DRAWN : 0,
  }));
  // The client reads p2 differently by activity: the turn here, the money or days reached
  // otherwise.
  if (id === FIGHT_DRAW) return { id, p2: turn, levelList };
  return { id, p1: group, p2: id === SEASON ? money : days, levelList };
}

const tell = (player: Player, id: number) =>
  player.send(Incoming.InsideChargeMsgProxy.message1168, { all: [entry(player, id)] });
const tellAll = (player: Player) =>
  player.send(Incoming.InsideChargeMsgProxy.message1167, {
    all: [SEASON, DAYS, FIGHT_DRAW].map((id) => entry(player, id)),
  });

/** The great prize of a turn, which has its first level, is drawn last. */
function draw(player: Player): void {
  const state = current(player);
  const prizes = chargeLevels(FIGHT_DRAW, state.turn);
  const left = prizes.filter(({ tid }) => !state.taken[Number(tid)]);
  // Power opens prizes by number, not by place: with 4 opened and 3 drawn one draw is left, with 3
  // opened none. A finished turn is refused here too, so below this point at least one prize is
  // left.
  const opened = prizes.filter(({ p4 }) => p4 <= attributesOf(player).cap).length;
  if (opened <= prizes.length - left.length) {
    player.notice('funny2');
    return;
  }
  const others = left.filter(({ level }) => level > 1);
  // Once the great prize is the last, others is empty, the lookup gives undefined and left[0] is
  // that prize.
  const won = others[Math.floor(Math.random() * others.length)] ?? left[0];
  state.taken[Number(won.tid)] = 1;
  // left was counted before this draw, so 1 means that the turn is now empty. Without a further
  // turn the number stays, and later draws are refused.
  if (left.length === 1 && chargeLevels(FIGHT_DRAW, state.turn + 1).length) state.turn++;
  give(player, won.p5);
  tell(player, FIGHT_DRAW);
}

function claim(player: Player, tid: number): void {
  const state = current(player);
  const { season, taken } = state;
  // Searches the gifts of the running season alone, so the id of a gift from another group is
  // rejected.
  const row = giftsOf(season).find((one) => Number(one.tid) === tid);
  if (!row) throw new BadRequest('there is no such gift');
  if (taken[tid] || !isReached(state, row)) {
    player.notice(taken[tid] ? 'public127' : 'funny2');
    return;
  }
  taken[tid] = 1;
  give(player, goodsOf(row), { show: true });
  tell(player, row.insid);
}

export const chargeWorld = defineWorld({
  login: { counters: tellAll },
  newDay: tellAll,
  requests: {
    // The last argument is either the draw's activity id or the template id of a gift.
    [Outgoing.InsideChargeMsgProxy.requestGetReward]: (player, _zero, id) => {
      if (id === FIGHT_DRAW) draw(player);
      else claim(player, whole(id));
    },
  },
  deeds: (player, kind, count) => {
    if (kind !== Deed.CHARGE) return;
    const state = current(player);
    state.money += count;
    tell(player, SEASON);
    // Money counts with every recharge, the day once: 30 and 18 on the same day make 48 and one
    // day.
    if (state.lastDay === player.day) return;
    state.days++;
    state.lastDay = player.day;
    tell(player, DAYS);
  },
});
