/*
 * Runs the server side of the family ship: it takes the requests for storing, seating, raising and
 * fighting, and reacts to logins, new days and changes of family. What belongs to the family lies
 * in `shipSlice`, what belongs to one member, such as opened chests and claimed rewards, in
 * `sailor`. Handlers check first, then change these records, then tell the members online, since a
 * change reaches no client by itself. `turnWeek` has to run before the weekly claims of a member
 * are read or told, because they may still belong to an older week.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { withBits } from '#core/hasBit';
import { freeRolls } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give, pay } from '#server/core/bag';
import { sendLeft, sendMail } from '#server/core/mailBook';
import { role, tellAttributes } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { SHIELD_SEATS } from '../state/FamilyWarShipInfo.ts';
import { feltGrade, shipTemplate } from '../state/rules.ts';
import {
  contribute,
  type Family,
  familyOf,
  isKin,
  isMember,
  isOfficer,
  membersOf,
  relativesOnline,
  weekOf,
} from '../state/sample/families.ts';
import { Fight, type FightRecord, Stage, Store } from './protocol.ts';
import { activationPrice, seatCount, seatsOf, weekSteps } from './rules.ts';
import {
  attack,
  enlist,
  fightsLeft,
  gather,
  hours,
  leadsItself,
  openingFight,
  raiseShip,
  ranking,
  sail,
  sailor,
  shipSlice,
  shipWeeks,
  tellCrew,
  tellFights,
  tellReports,
  tellShip,
} from './sample/fleet.ts';
import { chestGoods, Letter, prizeOf, TIMBER, weekGoodsOf } from './sample/templates.ts';

const { FamilyMsgProxy: Ask, BattleshipMsgProxy: AskFights } = Outgoing;
const { BattleshipMsgProxy: TellFights } = Incoming;

/** The experience that a piece of timber brings, and the contribution. */
const LEARNT = 10;
const WORTH = 2;
/** Milliseconds from one fight of a made-up leader to the next, while somebody of his family is there to see it. */
const SAILS = 30 * 60_000;

const rolls = freeRolls();

/** A ship gives something to each member: its new grade changes all of them. */
function risen(player: Player): void {
  // Made-up members take their seats first, so that the crew told below includes them.
  enlist(player, familyOf(player)!);
  for (const one of relativesOnline(player)) tellAttributes(one);
  tellCrew(player);
}

/**
 * One handler for each operation of `warShipStore`; `value` means an amount of timber or the
 * number of a reward, and the other two ignore it.
 */
const stores: Record<number, (player: Player, value: number) => void> = {
  [Store.TIMBER]: (player, count) => {
    const ship = shipSlice(player);
    if (!ship.grade) player.notice('familywarship3');
    else if (count && pay(player, { tid: TIMBER, count })) {
      // 37 pieces bring the ship 370 experience and the member 74 contribution. The payment stands
      // in the condition above, so nothing is credited unless the timber was taken.
      gather(ship, count * LEARNT);
      contribute(player, count * WORTH);
      for (const one of relativesOnline(player)) tellShip(one);
    }
  },
  [Store.CHESTS]: (player) => {
    const own = sailor(player);
    // Chests are counted, not stored: with 7 won and 5 opened, 2 are left. Raising `opened` by
    // that number makes a second request find none.
    const count = shipSlice(player).won - own.opened;
    if (count <= 0) return;
    own.opened += count;
    give(player, chestGoods, { show: true, times: count });
    tellShip(player);
  },
  [Store.WEEK]: (player, reward) => {
    const own = sailor(player);
    // Rewards are numbered from 1 in the request and from 0 in the list. A number outside the list
    // gives `undefined`, which is refused like a reward already claimed.
    const step = weekSteps(shipSlice(player).week, own.claimed).steps[reward - 1];
    if (step?.state !== 'claimable') {
      player.notice('familywarship6');
      return;
    }
    own.claimed = withBits(own.claimed, [step.index]);
    give(player, weekGoodsOf(step.index), { show: true });
    tellShip(player);
  },
  [Store.ACTIVATE]: (player) => {
    const ship = shipSlice(player);
    // The payment is tried last because it takes the goods; the refusals before it cost nothing.
    if (!isOfficer(player)) player.notice('familywarship7');
    else if (ship.grade) player.notice('familywarship11');
    else if (player.day < StaticData.BATTLESHIP_DAY) player.notice('public082', StaticData.BATTLESHIP_DAY);
    else if (!pay(player, activationPrice())) player.notice('moneyType6');
    else {
      ship.grade = 1;
      risen(player);
    }
  },
};

/** Officers place anybody. Others take or leave a seat themselves, also that of somebody weaker. */
function mayPlace(player: Player, key: number, uid: number): boolean {
  if (isOfficer(player)) return true;
  const sitting = shipSlice(player).seats[key];
  // A `uid` of 0 means leaving the seat, which is open to the one who sits there.
  if (!uid) return sitting === player.id;
  if (uid !== player.id) return false;
  // Somebody who is no longer a member counts as power 0. Equal power is not enough to take a
  // seat: 500 against 500 leaves the sitter in place.
  const powerOf = (id: number) => membersOf(player).find((one) => one.id === id)?.power ?? 0;
  return !sitting || powerOf(sitting) < powerOf(player.id);
}

function place(player: Player, key: number, uid: number): void {
  const ship = shipSlice(player);
  // A ship has a seat only once its grade has opened it, so just the first `seatCount` of the list
  // are valid.
  const isSeat = seatsOf(ship.grade)
    .slice(0, seatCount(ship.grade))
    .some((seat) => seat.key === key);
  if (!isSeat || (uid && !isKin(player, uid))) return;
  if (!mayPlace(player, key, uid)) {
    player.notice('ship_seat_taken');
    return;
  }
  // Frees the member's former seat first, so nobody sits in two places. Whoever held the new seat
  // simply loses it.
  for (const [other, who] of Object.entries(ship.seats)) if (who === uid) delete ship.seats[other];
  if (uid) ship.seats[key] = uid;
  else delete ship.seats[key];
  tellCrew(player);
}

function raise(player: Player): void {
  if (!isOfficer(player)) player.notice('familywarship7');
  else if (raiseShip(shipSlice(player))) risen(player);
  else player.notice('imm147');
}

function begin(player: Player): void {
  const ship = shipSlice(player);
  // Record keys are strings and need `Number` for the comparison. A ship whose taken seats all
  // have keys from `SHIELD_SEATS` up can't start a fight.
  const hasCrew = Object.keys(ship.seats).some((key) => Number(key) < SHIELD_SEATS);
  if (!isOfficer(player) || !hasCrew || !hours.run(player.game) || !fightsLeft(player)) {
    // Another officer may have been faster.
    player.notice(fightsLeft(player) ? 'imm147' : 'ship_no_fights');
    return;
  }
  const report = fight(player);
  // Without an opponent the search ends by itself.
  if (!report) return;
  player.send(TellFights.battleshipAtk, report);
  // The one who asked has his report already; the others get it with their list.
  for (const one of relativesOnline(player)) if (one !== player) tellReports(one);
  tellCrew(player);
}

/**
 * Counts a fight against the day only if there was one: without an opponent `attack` gives nothing
 * back and the attempt is free.
 */
function fight(player: Player): FightRecord | undefined {
  const report = attack(player, familyOf(player)!, rolls);
  if (report) shipSlice(player).fights++;
  return report;
}

/** In the hours of the fights made-up leaders send their ships out themselves. */
function sailAlone(game: GameServer): void {
  // Several members of one family may be online, but its ship sails once a round. The family is
  // noted before the checks, so the first member found decides for all.
  const seen = new Set<Family>();
  for (const player of hours.run(game) ? game.players.online() : []) {
    const family = familyOf(player);
    if (!family || seen.has(family)) continue;
    seen.add(family);
    // `fight` comes last because it really fights; the checks before it keep that from happening
    // in families that a player leads or that have no fights left.
    if (!leadsItself(player, family) || !fightsLeft(player) || !fight(player)) continue;
    relativesOnline(player).forEach(tellReports);
    tellCrew(player);
  }
}

/** The prizes of the week that has ended, and a new one. */
function turnWeek(player: Player): void {
  const own = sailor(player);
  const week = weekOf(player);
  // Makes repeated calls harmless: the prizes go out once, on the first call in a new week.
  if (own.week === week) return;
  // `own.week` still names the old week here and must be replaced only after the prizes are worked
  // out. A week without a record counts as place 0 and score 0, which brings no mail.
  const { place = 0, score = 0 } = shipWeeks.of(player, own.week) ?? {};
  const goods = weekSteps(score, own.claimed).claimable.map((step) => weekGoodsOf(step));
  sendLeft(player, goods.join('|'), 'ship_title');
  if (place)
    sendMail(player, {
      title: String(Letter.WEEK),
      text: String(Letter.WEEK_TEXT),
      params: [place],
      goods: prizeOf(place),
    });
  Object.assign(own, { week, claimed: 0 });
}

/** The chests and the rewards of the week that waited for a member are still his. */
function sendWaiting(player: Player, former: string): void {
  // He may not have been here since another week.
  turnWeek(player);
  const own = sailor(player);
  // He has left already, so the ship has to be asked for by the id of his former family.
  const { won, week } = shipSlice(player, former);
  const { claimable } = weekSteps(week, own.claimed);
  // Marks the rewards as claimed in his own record, which goes with him, so that a new family
  // can't pay them a second time this week.
  own.claimed = withBits(own.claimed, claimable);
  const goods = claimable.flatMap((step) => amountsOf(weekGoodsOf(step)));
  sendLeft(player, [...amountsOf(chestGoods, won - own.opened), ...goods], 'ship_title');
}

function comeAboard(player: Player): void {
  // Stands first so that the messages after it already include whatever it changes.
  openingFight(player);
  tellShip(player);
  tellFights(player);
  tellReports(player);
}

export default defineWorld({
  windows: hours.windows,
  // One clock serves all families; outside the hours of the fights a round does nothing.
  setup: (game) => game.clock.every(SAILS, () => sailAlone(game)),
  powers: { battleship: ({ game }, hour) => hours.open(game, hour) },

  requests: {
    [Ask.warShipStore]: (player, op, value) => {
      // Requests of players without a family are dropped without a notice, here and in the two
      // handlers below.
      if (isMember(player)) stores[whole(op, 1, 4)]?.(player, whole(value));
    },
    [Ask.warShipStage]: (player, op, a, b) => {
      if (!isMember(player)) return;
      if (whole(op, 1, 2) === Stage.RAISE) raise(player);
      else place(player, whole(a), whole(b));
    },
    [AskFights.sendBattleshipAtk]: (player, op) => {
      if (!isMember(player)) return;
      if (whole(op, 1, 2) === Fight.START) begin(player);
      else tellReports(player);
    },
  },

  rankings: { [RankType.FAMILY_WAR_RANK_CUR]: ranking },
  drops: [{ goods: [TIMBER], from: 12, boss: 50, count: 3 }],

  attributes: (player) => {
    const felt = feltGrade(role(player).chapter);
    // A member gains from the ship only as far as his own progress allows: with a ship of grade 8
    // and a felt grade of 3 he gets the values of grade 3. Without a family it is grade 0.
    const grade = isMember(player) ? Math.min(shipSlice(player).grade, felt) : 0;
    const given = TemplateManager.getAttriTempsById(shipTemplate(grade)?.attrid ?? 0);
    if (!given) return {};
    // `tid` is just the key of the template and must not end up among the attributes; `p1` is
    // passed on as `cap`.
    const { tid, p1, ...gives } = given;
    return { ...(gives as Record<string, number>), cap: Number(p1 ?? 0) };
  },

  login: {
    player: sail,
    counters: (player) => {
      hours.tell(player);
      // The week turns before the ship is told, or the client would see the claims of the old
      // week.
      turnWeek(player);
      comeAboard(player);
    },
  },
  newDay: (player) => {
    sail(player);
    turnWeek(player);
    // A made-up leader has sent the ship out.
    tellReports(player);
    tellCrew(player);
  },
  familied: (player, former) => {
    if (former) {
      // Must come before `opened` is set anew below, as it works out the waiting chests from the
      // old number.
      sendWaiting(player, former);
      // His seat is vacant to those who stay.
      for (const one of player.game.players.online(player.realm.id))
        if (familyOf(one)?.id === former) tellShip(one);
    }
    // What was won before somebody came is not his.
    Object.assign(sailor(player), { opened: isMember(player) ? shipSlice(player).won : 0 });
    // With 5 chests won before he came, `opened` starts at 5, and after 2 more he finds 2.
    comeAboard(player);
  },

  grown: (player) => {
    sail(player);
    give(player, { tid: TIMBER, count: 12 });
  },
});
