import { personOf, townsfolk } from '#core/chat/sample/people';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { mirrorOf } from '#features/campaign/mirror/sample/image';
import { RobotVO } from '#scene/fighters/RobotVO';
import { Deed, deed } from '#server/core/deed';
import { sendMail } from '#server/core/mailBook';
import { attributesOf, tellAttributes } from '#server/core/records';
import { leaveWord } from '#server/core/word';
import type { Player } from '#server/Player';
import { scrollOf } from '../../../character/titles/sample.ts';
import { DUTIES, Seat } from '../protocol.ts';
import { LAST_CALL } from '../rules.ts';
import {
  disciple,
  fellowsOnline,
  memberOf,
  membersOf,
  refillTries,
  registry,
  sectOf,
  sectOfFolk,
  tellInfo,
} from './sects.ts';
import { Letter } from './templates.ts';

const Tell = Incoming.MartialArtMsgProxy;

/** The head seats are fought for on a whole day of each week, the first time on the day that opens them. */
const FIRST = StaticData.JIE_HUANG_DAY;
const EVERY = 7;
/** Victories of the strongest made-up player, by the end of the day. */
const BEST = 24;
const SHOWN = 10;
/** Somebody about as strong is found among so many. */
const NEAR = 6;

/** The contest of a day of the server, counted from 0, or the last one before it; -1 before the first. */
const contestOn = (day: number) => Math.floor((day - FIRST) / EVERY);
const isContest = (day: number) => day >= FIRST && (day - FIRST) % EVERY === 0;

/** How the seats stand, and until when. */
export function seatOf(player: Player): { status: number; end: number } {
  const { day } = player;
  const today = dayStart(player.game.clock.second());
  if (isContest(day)) return { status: Seat.CONTEST, end: today + DAY_SECONDS };
  const next = FIRST + (contestOn(day) + 1) * EVERY;
  return { status: day < FIRST ? Seat.VACANT : Seat.HELD, end: today + (next - day) * DAY_SECONDS };
}

/** Who has won how often, when a share of the day has passed. Among equals older roles come first. */
function rankingOf({ game, realm }: Player, sect: number, contest: number, share: number) {
  const book = registry(realm);
  const wins = book.contest === contest ? book.wins : {};
  const roles = Object.keys(wins).flatMap((id) => game.players.get(Number(id)) ?? []);
  const folk = townsfolk(realm).filter((one) => sectOfFolk(one) === sect);
  return [
    ...roles.filter((role) => sectOf(role) === sect).map(({ id }) => ({ id, score: wins[id] })),
    ...folk.map(({ id, strength }) => ({ id, score: Math.round(BEST * strength ** 2 * share) })),
  ]
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score || a.id - b.id);
}

/** From 1; 0 without one. */
const placeOf = ({ id }: Player, ranking: readonly { id: number }[]): number =>
  ranking.findIndex((one) => one.id === id) + 1;

function current(player: Player) {
  const now = player.game.clock.second();
  const share = isContest(player.day) ? (now - dayStart(now)) / DAY_SECONDS : 1;
  return rankingOf(player, sectOf(player), contestOn(player.day), share);
}

/** Fills the seats by the last contest that is over. Nobody may have been there since the one before it. */
export function decide(player: Player): void {
  const book = registry(player.realm);
  const last = contestOn(player.day) - (isContest(player.day) ? 1 : 0);
  for (const contest of [book.contest, last])
    if (contest > book.decided && contest <= last) fill(player, contest);
}

/** Seats those who have won a contest. The first three of each sect wear their titles for a week. */
function fill(player: Player, contest: number): void {
  const book = registry(player.realm);
  book.decided = contest;
  for (const sect of StaticData.MARTIALART_LIST) {
    const ranking = rankingOf(player, sect, contest, 1);
    const best = ranking.slice(0, DUTIES.length);
    book.duties[sect] = Object.fromEntries(best.map(({ id }, place) => [DUTIES[place], id]));
    const head = best[0]?.id ?? 0;
    book.elite[sect] = [];
    if (!player.game.players.get(head)) chooseAlone(player, sect, ranking);
    for (const [place, { id }] of best.entries()) {
      const title = StaticData.MARTIALT_APPELL[`${sect}_${DUTIES[place]}`];
      const role = player.game.players.get(id);
      if (role)
        sendMail(role, {
          ...Letter.seat,
          params: [place + 1],
          goods: { tid: scrollOf(title), count: 1 },
        });
    }
  }
}

/** A made-up head chooses at once: those who came next in the contest, whoever they are. */
function chooseAlone(player: Player, sect: number, [head, ...others]: readonly { id: number }[]): void {
  const chosen = others.slice(0, 3).map(({ id }) => id);
  registry(player.realm).elite[sect] = chosen;
  for (const id of chosen) {
    const role = player.game.players.get(id);
    if (!role) continue;
    tellAttributes(role);
    leaveWord(role, 'sect_chosen', personOf(player, head.id)?.name ?? '');
  }
}

export function tellRanking(player: Player): void {
  const all = current(player);
  const myrank = placeOf(player, all);
  player.send(Tell.dutyRandInfo, {
    myrank,
    myscore: all[myrank - 1]?.score ?? 0,
    rank: all.slice(0, SHOWN).map(({ id, score }) => ({ name: personOf(player, id)?.name ?? '', score })),
  });
}

/** The whole sect, as its members see it. */
export function tellSect(player: Player): void {
  const sect = sectOf(player);
  if (!sect) return;
  decide(player);
  const { duties, elite, winner, boxes, given } = registry(player.realm);
  const { status, end } = seatOf(player);
  const members = membersOf(player).map((person) => memberOf(person, player));
  player.send(Tell.martialtList, {
    fid: sect,
    mids: Object.fromEntries(members.map((member) => [member.uid, member])),
    dumap: duties[sect] ?? {},
    status,
    dutytime: end,
    myrank: placeOf(player, current(player)),
    elite: elite[sect] ?? [],
    win: winner,
    assetc: boxes[sect] ?? 0,
    assetu: given[sect] ?? {},
  });
}

export const tellFellows = (player: Player): void => fellowsOnline(player).forEach(tellSect);

/** Somebody of the sect who is about as strong. */
export function findRival(player: Player): void {
  refillTries(player);
  const { status, end } = seatOf(player);
  const own = disciple(player);
  const now = player.game.clock.second();
  const power = attributesOf(player).cap;
  const near = membersOf(player)
    .filter(({ id }) => id !== player.id)
    .sort((a, b) => Math.abs(a.power - power) - Math.abs(b.power - power))
    .slice(0, NEAR);
  const rival = near[Math.floor(Math.random() * near.length)];
  if (status !== Seat.CONTEST || end - now <= LAST_CALL || own.seatTries <= 0 || !rival) {
    player.notice(own.seatTries > 0 ? 'martialart83' : 'arena9');
    return;
  }
  own.fight = { uid: rival.id, kind: RobotVO.martialart_head, from: now, lv: 0 };
  own.seatTries--;
  tellInfo(player);
  player.send(Tell.message31054, { copy: mirrorOf(rival, player), kind: RobotVO.martialart_head });
}

export function winSeatFight(player: Player): void {
  deed(player, Deed.SEAT);
  // A fight that outlasts the day counts for no contest.
  if (!isContest(player.day)) return;
  decide(player);
  const book = registry(player.realm);
  const contest = contestOn(player.day);
  if (book.contest !== contest) Object.assign(book, { contest, wins: {} });
  const before = placeOf(player, current(player));
  book.wins[player.id] = (book.wins[player.id] ?? 0) + 1;
  tellSect(player);
  tellOvertaken(player, before);
}

/** Whoever waits at his page for his next fight sees that he has lost his place. */
function tellOvertaken(player: Player, before: number): void {
  const all = current(player);
  const behind = all.slice(placeOf(player, all), before || all.length);
  for (const { id } of behind) {
    const one = player.game.players.get(id);
    if (one?.session) one.send(Tell.martialtList, { myrank: placeOf(one, all) });
  }
}
