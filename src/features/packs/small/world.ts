/*
 * Sets up the server's side of these packs: when each activity runs, what its bags hold and cost,
 * and the made-up players who join in. Who sits at the table and who is in a team is kept per
 * player in act.p5 of the activity's state. No guest arrives by himself: how many there are is
 * worked out from the time that has passed whenever somebody asks. The callbacks refer to
 * functions and constants further down, which works because they run only after the module has
 * loaded.
 */
import { company, speakerOf } from '#core/chat/sample/people';
import { freeRolls } from '#core/seededRandom';
import { StaticData as Known } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { heads, role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import * as rows from './activities.ts';

const { TID_JADE_ID, TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = Known;
const { IMM_41, IMM_43, IMM_45, IMM_47 } = Known;
const FORTNIGHT = 14;

/** A bag for money, of which so many times its price is in it. */
const offer = (price: number, worth: number, times: number, goods: string, p4?: TextKey) => ({
  price,
  times,
  goods,
  p4,
  conditions: [{ value: price, p3: worth }],
});

/**
 * Two days out of every fourteen, beginning on day 15: days 15 and 16, then 29 and 30. The teams
 * start one day later, so the two runs overlap for a day.
 */
const runs = { days: 2, every: FORTNIGHT, first: 15 };

/**
 * The numbers of an offer are price, worth and times, in this order: offer(30, 4, 2, …) has price
 * 30, p3 4 and times 2.
 */
const fair = activityBook(rows.workFunny, {
  name: 'tinkers',
  runs,
  describe: 'work',
  detail: 'work_desc',
  backbanner: 'hammer',
  bags: [
    offer(0, 0, 1, `${TID_GOODS_2},8|${TID_GOODS_1},4`, 'work_free'),
    offer(6, 3, 3, `${TID_JADE_ID},60|${IMM_43},4`, 'work_small'),
    offer(30, 4, 2, `${TID_JADE_ID},300|${ENCHANT_STONE},3|${IMM_47},4`, 'work_large'),
    offer(98, 5, 1, `${TID_JADE_ID},980|${TID_STAR_1},6|${EUQIP_EVO},2`, 'work_cart'),
  ],
});

/**
 * These bags have no text of their own. Their titles come as one list in p4 and are picked by
 * sort, which therefore has to count from 1 without gaps.
 */
const bench = activityBook(rows.workshop, {
  name: 'workbench',
  runs,
  describe: 'workshop',
  detail: 'workshop_desc',
  backbanner: 'anvil',
  p4: 'workshop_titles',
  bags: [
    offer(0, 0, 1, `${ENCHANT_STONE},1`),
    offer(12, 3, 2, `${ENCHANT_STONE},4|${TID_GOODS_1},15`),
    offer(68, 4, 1, `${EUQIP_EVO},4|${TID_STAR_1},4|500100004,1`),
  ].map((bag, place) => ({ ...bag, sort: place + 1 })),
});

// Others come, too

const luck = freeRolls();

/**
 * Copies just these three fields, so that nothing else a speaker carries ends up in the saved
 * state.
 */
const asGuest = ({ head = 1, sex = 1, vip }: Partial<rows.Guest>): rows.Guest => ({ head, sex, vip });
const ownSeat = (player: Player) =>
  asGuest({ head: heads(player).currentHead, sex: player.sex, vip: role(player).vipGrade });

/** The player, and so many made-up ones. */
function partyOf(player: Player, size: number): rows.Guest[] {
  // A copy, because the next step removes whoever is drawn; this way nobody is drawn twice and the
  // company itself stays whole. It must have at least size - 1 people, or the draw comes up empty.
  const free = [...company(player.realm)];
  const others = Array.from({ length: size - 1 }, () => free.splice(luck.index(free.length), 1)[0]);
  return [ownSeat(player), ...others.map((one) => asGuest(speakerOf(one) as Partial<rows.Guest>))];
}

/** Every few hours somebody sits down. One is there already. */
const SITS = 3 * 3600;

const table: ActivityBook = activityBook(rows.specialOffer, {
  name: 'table',
  runs,
  describe: 'offer',
  detail: 'offer_desc',
  backbanner: 'dumplings',
  asked: (player) => seat(player),
  bags: [
    [2, 1, `${TID_JADE_ID},20|${IMM_41},2`, 'offer_soup'] as const,
    [3, 18, `${TID_JADE_ID},200|${IMM_45},5|${IMM_43},5`, 'offer_fish'] as const,
    [4, 45, `${TID_JADE_ID},500|${TID_STAR_1},4|500100003,2`, 'offer_feast'] as const,
  ].map(([seats, price, goods, p4]) => ({
    price,
    goods,
    p4,
    conditions: [{ value: price, p1: seats }],
    // Counts the guests already written to the state, so seat has to run first for a new arrival
    // to matter.
    allowed: (player: Player) => guestsAt(player).length >= seats,
  })),
});

const guestsAt = (player: Player) => (table.state(player).act.p5 as rows.Guest[] | undefined) ?? [];

function seat(player: Player): void {
  if (!table.isShown(player)) return;
  const { start } = table.state(player);
  // Two sit there at the start, the player and one guest. After three hours it is 2 + 1 = 3, which
  // opens the second bag, after six hours 4, and never more than SEATS.
  const count = Math.min(2 + Math.floor((player.game.clock.second() - start) / SITS), rows.SEATS);
  const guests = guestsAt(player);
  if (guests.length >= count) return;
  table.change(player, ({ act }) => {
    // Those already seated keep their places, and only the missing ones are cut from the new
    // party: with 2 seated and a count of 3, slice(2, 3) adds one. The player is at index 0 of a
    // party and so comes in only when the table is still empty.
    act.p5 = [...guests, ...partyOf(player, rows.SEATS).slice(guests.length, count)];
  });
}

// Teams

const NEVER = 99_999;
/**
 * Price in jade, goods of the pack, bonus for the full team, and the key of its text.
 */
const PACKS = [
  [60, `${TID_GOODS_2},10|${IMM_41},3`, `${IMM_43},2|${TID_GOODS_1},5`, 'team_boat'],
  [180, `${IMM_43},6|${IMM_47},6`, `${ENCHANT_STONE},2|${TID_GOODS_2},20`, 'team_raft'],
  [480, `${TID_STAR_1},4|${ENCHANT_STONE},4`, `${EUQIP_EVO},2|${TID_STAR_1},2`, 'team_ship'],
] as const;

const teams: ActivityBook = activityBook(rows.teamBuy, {
  name: 'teams',
  runs: { days: 2, every: FORTNIGHT, first: 16 },
  describe: 'team',
  detail: 'team_desc',
  backbanner: 'kite-swallow',
  // A function, since the bonus depends on the player's team. Packs land on the even places 0, 2
  // and 4, each with its bonus right behind it; hence 2 * index finds the team that taken has
  // stored under the place of the pack. Once that team is full, need falls from NEVER to 0.
  bags: (player) =>
    PACKS.flatMap(([price, goods, bonus, p4], index) => [
      { goods, p4, cost: { tid: TID_JADE_ID, count: price } },
      {
        goods: bonus,
        need: isFull(player, 2 * index) ? 0 : NEVER,
        isOwed: true,
        conditions: [{ value: 0 }],
      },
    ]),
  // A team fills up also when the time is over.
  ripens: true,
  taken: ({ player, place }) => {
    // A bonus founds no team; only a pack does.
    if (rows.isBonus({ sort: place })) return;
    teams.change(player, ({ act }) => {
      const team = { since: player.game.clock.second(), guests: partyOf(player, rows.TEAM) };
      act.p5 = { ...(act.p5 as rows.Teams | undefined), [place]: team };
    });
    // The player counts as the first member, so TEAM - 1 intervals of JOINS seconds remain, here
    // in milliseconds. The timer only spreads the news: whether a team is full is always reckoned
    // from since.
    player.game.clock.after(1000 * (rows.TEAM - 1) * rows.JOINS, () => tell(player));
  },
});

function isFull(player: Player, place: number): boolean {
  const team = (teams.state(player).act.p5 as rows.Teams | undefined)?.[place];
  return !!team && rows.membersAt(team, player.game.clock.second()).length >= rows.TEAM;
}

/** Whose team is full by now hears of it. */
function tell(player: Player): void {
  // The callback is empty because a team fills by the clock and there is nothing to write.
  if (teams.isShown(player)) teams.change(player, () => {});
}

// For a day

const ten = activityBook(rows.tenTimes, {
  name: 'ten',
  runs: { days: 1, every: FORTNIGHT, first: 16 },
  describe: 'ten',
  detail: 'ten_desc',
  backbanner: 'rolling-dices',
  bags: [
    offer(0, 0, 1, `${TID_GOODS_2},10`, 'ten_free'),
    offer(1, 10, 1, `${TID_JADE_ID},100`, 'ten_one'),
    offer(6, 10, 1, `${TID_JADE_ID},600`, 'ten_six'),
  ],
});

export default defineWorld({
  activities: [fair, bench, table, teams, ten],
  login: { counters: seat },
  newDay: seat,
  screenData: { activity_type: tell },
});
