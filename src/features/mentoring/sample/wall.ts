import { company, findPeople, type Person, personOf } from '#core/chat/sample/people';
import { isBlocked } from '#core/chat/world';
import { Incoming } from '#core/tables/messages';
import { inTongueOf } from '#server/core/tongue';
import { staysAway } from '#server/core/visit';
import { leaveWord } from '#server/core/word';
import type { Player } from '#server/Player';
import type { WallEntry, WallPage } from '../protocol.ts';
import {
  askingOf,
  join,
  mayLearn,
  mayTeach,
  mentorship,
  type Notice,
  obstacle,
  pairOf,
  self,
  tellMentorship,
  today,
} from './school.ts';

const Tell = Incoming.ApprenticeshipMsgProxy;

const PAGE = 10;
/** Whoever asked before them is forgotten. */
const MOST_ASKING = 10;
/** How often a day somebody may look for pupils, and for a mentor. */
const SEARCHES = 10;
/** Milliseconds until a made-up player answers a notice, says yes, or asks of his own accord. */
const ANSWERS = 25_000;
const SAYS_YES = 12_000;
const ASKS = 40_000;

const WORDS = {
  teaches: [
    'I pour the first cup. You ask the first question.',
    'Patience is my only rule. Boots stay outside.',
    'I have lost every kind of fight once. Learn from that.',
  ],
  learns: [
    'I can carry water, wood and most of the blame.',
    'Looking for somebody who knows the right end of a sword.',
    'Quick to learn, slow to sit still.',
    'My last mentor was a goose. I have learnt a lot.',
    'I bring my own cup.',
  ],
};

/** What somebody is looking for now. Made-up players do so on every other day, unless they teach. */
function noticeOf(player: Player, other: Person): Notice | null {
  const { id, role } = other;
  if (role) return staysAway(role) ? null : mentorship(role).notice;
  const teaches = !mayTeach(other);
  const words = WORDS[teaches ? 'teaches' : 'learns'];
  return teaches || (id + player.day) % 2
    ? { words: inTongueOf(player, words[id % words.length]), teaches, time: 0 }
    : null;
}

function entryOf(
  { id: uid, card, power }: Person,
  kind: WallEntry['kind'],
  { teaches, words }: Pick<WallEntry, 'teaches' | 'words'>,
): WallEntry {
  const { sex, head, hfrm, name, grade, vip } = card;
  return { uid, userInfoMap: { sex, head, hfrm, name, grade, vip, cap: power }, kind, teaches, words };
}

/** Who has asked the player, the own notice, and everybody whose notice he could answer. */
function entriesOf(player: Player): WallEntry[] {
  const { asked, notice } = mentorship(player);
  const teaches = (other: Person) => pairOf(player, other)[0] === other;
  const everybody = [...player.game.players.of(player.realm.id), ...company(player.realm)]
    .filter(({ id }) => id !== player.id && !asked.includes(id))
    .flatMap(({ id }) => personOf(player, id) ?? []);
  const notices = everybody.flatMap((other) => {
    const hung = noticeOf(player, other);
    const fits = hung?.teaches === teaches(other) && !obstacle(player, ...pairOf(player, other));
    return hung && fits ? entryOf(other, 'notice', hung) : [];
  });
  const asking = askingOf(player).map((other) => entryOf(other, 'asks', { teaches: teaches(other) }));
  const own = notice ? [entryOf(self(player), 'notice', notice)] : [];
  return [...asking, ...own, ...notices.sort((a, b) => Number(b.teaches) - Number(a.teaches))];
}

export function tellPage(player: Player, page = 1): void {
  const all = entriesOf(player);
  const body: WallPage = {
    infolist: all.slice((page - 1) * PAGE, page * PAGE),
    page,
    totalpage: Math.ceil(all.length / PAGE),
    sendtime: mentorship(player).notice?.time ?? 0,
  };
  player.send(Tell.sendtime, body);
}

export function find(player: Player, name: string): void {
  // The whole name goes before those that only begin so.
  const [found] = findPeople(player, name).sort((a, b) => a.name.length - b.name.length);
  const other = found && personOf(player, found.id);
  if (!other) player.notice('mentor_nobody');
  else
    player.send(
      Tell.apprenticeShipWall,
      entryOf(other, 'found', { teaches: pairOf(player, other)[0] === other }),
    );
}

/** Hangs a notice in place of the last one; without words there is none. */
export function post(player: Player, teaches: boolean, words: string | null): void {
  const own = mentorship(player);
  const refusal = teaches ? mayTeach(self(player)) : mayLearn(player, self(player));
  if (words === null) own.notice = null;
  else if (refusal) player.notice(...refusal);
  else if (mayLook(player, teaches)) {
    own.notice = { words, teaches, time: player.game.clock.second() };
    player.notice('mentor_hung');
    awaitAnswer(player);
  }
  tellPage(player);
}

/** Counts that the player looks for somebody, as long as he may do so today. */
function mayLook(player: Player, teaches: boolean): boolean {
  const own = mentorship(player);
  const counter = teaches ? 'soughtPupils' : 'soughtMentor';
  if (own[counter] >= SEARCHES) {
    player.notice('mentor_tomorrow');
    return false;
  }
  own[counter]++;
  tellMentorship(player);
  return true;
}

/** Nobody waits for long: a made-up player reads the notice. */
export function awaitAnswer(player: Player): void {
  player.game.clock.after(ANSWERS, () => {
    const { notice } = mentorship(player);
    const pair = notice && strangerFor(player, notice.teaches);
    if (player.session && pair) join(...pair);
  });
}

function strangerFor(player: Player, teaches: boolean): [mentor: Person, pupil: Person] | undefined {
  return company(player.realm)
    .flatMap(({ id }) => personOf(player, id) ?? [])
    .map((other) => pairOf(player, other))
    .find(([mentor, pupil]) => (mentor.id === player.id) === teaches && !obstacle(player, mentor, pupil));
}

/** Learns from somebody, or teaches him. Who has neither a notice nor asked is asked first. */
export function answer(player: Player, uid: number): void {
  const other = personOf(player, uid);
  if (!other || uid === player.id) {
    player.notice('mentor_nobody');
    return;
  }
  const pair = pairOf(player, other);
  const teaches = pair[0] !== other;
  const isDeaf = !!other.role && isBlocked(other.role, player.id);
  const refusal = obstacle(player, ...pair);
  const isWilling = mentorship(player).asked.includes(uid) || noticeOf(player, other)?.teaches === !teaches;
  if (isDeaf) player.notice('friend_deaf', other.name);
  else if (refusal) player.notice(...refusal);
  else if (mayLook(player, teaches)) {
    if (isWilling) join(...pair);
    else ask(player, other);
  }
  tellPage(player);
}

function ask(player: Player, { id, role }: Person): void {
  player.notice('mentor_asked');
  if (role) beAsked(role, player.id);
  else
    player.game.clock.after(SAYS_YES, () => {
      const other = personOf(player, id) as Person;
      if (!obstacle(player, ...pairOf(player, other))) join(...pairOf(player, other));
    });
}

function beAsked(player: Player, uid: number): void {
  const own = mentorship(player);
  if (own.asked.includes(uid)) return;
  own.asked = [...own.asked, uid].slice(-MOST_ASKING);
  tellMentorship(player);
  tellPage(player);
}

export function refuse(player: Player, uid: number): void {
  const own = mentorship(player);
  const asker = own.asked.includes(uid) && player.game.players.get(uid);
  if (asker) leaveWord(asker, 'mentor_refused', player.name);
  own.asked = own.asked.filter((one) => one !== uid);
  tellMentorship(player);
  tellPage(player);
}

/** Once a day somebody asks a player who looks at the wall. */
export function court(player: Player): void {
  const own = mentorship(player);
  if (own.courted === today(player)) return;
  own.courted = today(player);
  player.game.clock.after(ASKS, () => {
    const pair = strangerFor(player, true) ?? strangerFor(player, false);
    const stranger = pair?.find(({ id }) => id !== player.id);
    if (player.session && stranger) beAsked(player, stranger.id);
  });
}
