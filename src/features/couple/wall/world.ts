import { company } from '#core/chat/sample/people';
import { isBlocked } from '#core/chat/world';
import type { Ranking } from '#core/ranks/world';
import { Incoming, Outgoing } from '#core/tables/messages';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { role } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { staysAway } from '#server/core/visit';
import { leaveWord } from '#server/core/word';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { text, whole } from '#server/values';
import { Post, Proposal, Wall, type WallEntry, type WallPage } from '../core/protocol.ts';
import {
  accept,
  madeUpCouples,
  marriage,
  obstacle,
  partnerOf,
  personOf,
  suitorsOf,
  wed,
} from '../core/sample/couples.ts';
import { COUPLE_RANK, isWallOpen, LONGEST_NOTE, mayLeaveServer, PAGE } from './rules.ts';

const { CpMsgProxy: Ask } = Outgoing;
const { CpMsgProxy: Tell } = Incoming;

/** Milliseconds until a made-up player answers a note, says yes to a proposal, or makes one. */
const ANSWERS = 25_000;
const SAYS_YES = 12_000;
const PROPOSES = 40_000;
/** The suitor who asks by himself, counted from the best match. */
const BOLD = 3;
/** All servers share the wall that is kept with the oldest one. */
const OLDEST = 1;

/** What people write who are played by nobody. */
const NOTES = [
  'Tea in the morning, bosses in the evening. Who joins me?',
  'I have two umbrellas and would rather share one.',
  'Looking for somebody who laughs at my flute, kindly.',
  'My horse is old, my sword is new, my heart is free.',
  'Good at cooking, bad at maps. Let us get lost together.',
  'No hurry. The road is long, and so is my patience.',
  'I collect lanterns. One of them is for you.',
  'Whoever beats my guardian may ask me anything.',
];

const walls = slice('coupleWall', () => ({
  notes: [] as { uid: number; words: string; time: number }[],
  others: [] as { uid: number; words: string; time: number }[],
}));

const asking = slice('couplePropose', () => ({
  /** Who has asked this player, and at which second. */
  asked: [] as { uid: number; time: number }[],
  /** Whom this player has asked, and on which day. */
  sought: 0,
  soughtOn: 0,
  /** The day on which somebody has asked by himself. */
  courted: 0,
  /** The second of the note that a made-up player has answered. */
  answered: 0,
}));

const second = ({ game }: { game: Player['game'] }) => game.clock.second();
const today = (player: Player) => dayStart(second(player));

// Notes

function notesOf({ realm, game }: Player, wall: number) {
  return wall === Wall.ALL ? walls(game.realm(OLDEST) ?? realm).others : walls(realm).notes;
}

function takeDown(player: Player, wall: number): void {
  const notes = notesOf(player, wall);
  const place = notes.findIndex(({ uid }) => uid === player.id);
  if (place >= 0) notes.splice(place, 1);
}

/** Whether somebody doesn't want to hear the player. */
function isDeafTo(player: Player, uid: number): boolean {
  const other = player.game.players.get(uid);
  return !!other && isBlocked(other, player.id);
}

const powerOf = (player: Player, uid: number) => personOf(player, uid)?.power ?? 0;

/** Made-up players hang on one wall or on both. */
const hangs = ({ id }: MadeUpPlayer, wall: number) => wall === Wall.ALL || id % 2 === 0;

/** The player's own note, those of other roles, the newest first, and then the others. */
function entriesOf(player: Player, wall: number): WallEntry[] {
  const isFree = ({ uid }: { uid: number }) => {
    const { role: one } = personOf(player, uid) ?? {};
    return !!one && !marriage(one).partner && !staysAway(one);
  };
  const played = notesOf(player, wall)
    .filter(isFree)
    .sort((a, b) => Number(b.uid === player.id) - Number(a.uid === player.id) || b.time - a.time);
  const suitors = suitorsOf(player).filter((one) => hangs(one, wall));
  const madeUp = suitors.map(({ id: uid }) => ({
    uid,
    words: inTongueOf(player, NOTES[uid % NOTES.length]),
    time: 0,
  }));
  return [...played, ...madeUp].map((note) => ({
    ...personOf(player, note.uid)?.card,
    ...note,
    cap: powerOf(player, note.uid),
  }));
}

const isOpenFor = (player: Player, wall: number) =>
  wall !== Wall.ALL ||
  (isWallOpen(second(player) - today(player)) &&
    mayLeaveServer({ vip: () => role(player).vipGrade, level: () => role(player).grade }));

function tellPage(player: Player, wall: number, page = 1, size = PAGE): void {
  const all = isOpenFor(player, wall) ? entriesOf(player, wall) : [];
  const body: WallPage = {
    data: all.slice((page - 1) * size, page * size),
    pageNum: page,
    pageSize: size,
    totalPage: Math.ceil(all.length / size),
    totalSize: all.length,
    status: wall,
    activity: Number(isWallOpen(second(player) - today(player))),
  };
  player.send(Tell.updataCrossWallInfo, body);
}

function post(player: Player, wall: number, words: string | null): void {
  const answer = (res: number) =>
    player.send(wall === Wall.ALL ? Tell.resultPost2 : Tell.resultPost, { res });
  const [suitor] = suitorsOf(player);
  const obstructs = suitor && obstacle(player, suitor.id);
  if (words === null) takeDown(player, wall);
  else if (marriage(player).partner) answer(Post.MARRIED);
  else if (!isOpenFor(player, wall)) answer(Post.CLOSED);
  else if (obstructs) answer(Post.LATER);
  else {
    takeDown(player, wall);
    notesOf(player, wall).push({ uid: player.id, words, time: second(player) });
    answer(Post.DONE);
    awaitAnswer(player, wall);
  }
  tellPage(player, wall);
}

/** Nobody waits for long: whoever fits best reads the note, and asks. The note stays for friends who come later. */
function awaitAnswer(player: Player, wall: number): void {
  player.game.clock.after(ANSWERS, () => {
    const note = notesOf(player, wall).find(({ uid }) => uid === player.id);
    const own = asking(player);
    if (!note || own.answered === note.time || !player.session) return;
    if (askedBy(player, suitorsOf(player)[0])) own.answered = note.time;
  });
}

/** A made-up player asks for a player's hand, unless something is in the way. */
function askedBy(player: Player, suitor: MadeUpPlayer | undefined): boolean {
  const isThere = asking(player).asked.some(({ uid }) => uid === suitor?.id);
  if (!suitor || isThere || obstacle(player, suitor.id)) return false;
  propose(player, suitor.id);
  return true;
}

/** Both may say yes in the same moment: who comes second is married already, and to nobody else. */
function isWed(player: Player, uid: number): boolean {
  const already = uid > 0 && marriage(player).partner === uid;
  if (already) player.send(Tell.resultPropose, { res: Proposal.MARRIED });
  return already;
}

/** Whoever answers a note is asked, and has said yes. */
function answerNote(player: Player, wall: number, uid: number): void {
  if (isWed(player, uid)) return;
  const hangs = isOpenFor(player, wall) && entriesOf(player, wall).some((entry) => entry.uid === uid);
  const isWelcome = hangs && !isDeafTo(player, uid);
  const res = isWelcome ? (obstacle(player, uid) ?? Proposal.MARRIED) : Proposal.WITHDRAWN;
  player.send(Tell.resultPropose, { res });
  if (res === Proposal.MARRIED) accept(player, uid);
  else tellPage(player, wall);
}

// Proposals

const isFresh = (player: Player, { time }: { time: number }) => time + DAY_SECONDS > second(player);

function tellProposals(player: Player): void {
  const own = asking(player);
  const isWelcome = ({ uid }: { uid: number }) => personOf(player, uid) && !isBlocked(player, uid);
  own.asked = own.asked.filter((one) => isFresh(player, one) && isWelcome(one));
  const data = own.asked.map(
    ({ uid, time }): WallEntry => ({
      ...personOf(player, uid)?.card,
      uid,
      time,
      cap: powerOf(player, uid),
    }),
  );
  player.send(Tell.updataWallInfo, { data });
}

function propose(asked: Player, uid: number): void {
  asking(asked).asked.push({ uid, time: second(asked) });
  tellProposals(asked);
  asked.game.clock.after(DAY_SECONDS * 1000, () => tellProposals(asked));
}

/** Whoever has just married answers nobody else, and asks nobody any more. */
function endProposals(player: Player): void {
  const own = asking(player);
  const { partner } = marriage(player);
  const late = own.asked.filter(({ uid }) => uid !== partner);
  own.asked = [];
  tellProposals(player);
  for (const { uid } of late) {
    const suitor = player.game.players.get(uid);
    if (!suitor) continue;
    // He may ask somebody else today.
    if (asking(suitor).sought === player.id) asking(suitor).soughtOn = 0;
    leaveWord(suitor, 'wall_too_late', player.name);
  }
  const sought = player.game.players.get(own.sought);
  if (!sought || own.sought === partner) return;
  asking(sought).asked = asking(sought).asked.filter(({ uid }) => uid !== player.id);
  tellProposals(sought);
}

function findByName(player: Player, name: string): number {
  const { realm, game } = player;
  const isMeant = (one: { name: string }) => one.name.toLowerCase() === name.toLowerCase();
  return (game.players.of(realm.id).find(isMeant) ?? company(realm).find(isMeant))?.id ?? 0;
}

/** Why a player can't ask somebody by name; how it goes on otherwise. */
function seekResult(player: Player, uid: number): Proposal {
  const { sought, soughtOn } = asking(player);
  const other = personOf(player, uid);
  const isToday = soughtOn === today(player);
  const obstructs = obstacle(player, uid);
  if (obstructs) return obstructs;
  if (isDeafTo(player, uid)) return Proposal.IMPOSSIBLE;
  if (isToday) return sought === uid ? Proposal.ASKED : Proposal.TODAY;
  const wouldSayYes = !!other?.role || suitorsOf(player).some(({ id }) => id === uid);
  return wouldSayYes ? Proposal.SENT : Proposal.IMPOSSIBLE;
}

function seek(player: Player, name: string): void {
  const uid = findByName(player, name.trim());
  const res = seekResult(player, uid);
  player.send(Tell.resultPropose, { res });
  if (res !== Proposal.SENT) return;
  Object.assign(asking(player), { sought: uid, soughtOn: today(player) });
  const other = personOf(player, uid);
  if (other?.role) propose(other.role, player.id);
  else
    player.game.clock.after(SAYS_YES, () => {
      if (!obstacle(player, uid)) wed(player, uid);
    });
}

function reply(player: Player, uid: number, saysYes: boolean): void {
  if (saysYes && isWed(player, uid)) return;
  const own = asking(player);
  const proposal = own.asked.find((one) => one.uid === uid);
  own.asked = own.asked.filter((one) => one !== proposal);
  if (saysYes) {
    const res = !proposal
      ? Proposal.WITHDRAWN
      : isFresh(player, proposal)
        ? (obstacle(player, uid) ?? Proposal.MARRIED)
        : Proposal.EXPIRED;
    player.send(Tell.resultPropose, { res });
    if (res === Proposal.MARRIED) accept(player, uid);
  } else if (proposal) {
    const suitor = player.game.players.get(uid);
    if (suitor) leaveWord(suitor, 'wall_said_no', player.name);
  }
  tellProposals(player);
}

/** Once a day somebody asks a player who looks at the wall. */
function court(player: Player): void {
  const own = asking(player);
  if (own.courted === today(player) || marriage(player).partner) return;
  own.courted = today(player);
  player.game.clock.after(PROPOSES, () => {
    if (player.session) askedBy(player, suitorsOf(player)[BOLD]);
  });
}

// The ranking

/** All couples of a realm by the power of both. */
function rankingOf(player: Player): Ranking {
  const { realm } = player;
  const entries = [...rolesInPairs(realm), ...madeUpCouples(realm).map(([one, other]) => [one.id, other.id])]
    .map(([one, other]) => {
      const [first, second] = [personOf(player, one), personOf(player, other)];
      return first && second ? { uid: one, first, second, score: first.power + second.power } : undefined;
    })
    .filter((entry) => entry !== undefined)
    .sort((a, b) => b.score - a.score);
  const list = entries.map(({ uid, first, second, score }, index) => ({
    ...first.card,
    uid,
    sex: first.sex,
    b: first.body,
    rank: index + 1,
    score,
    name: `${first.name} & ${second.name}`,
  }));
  const partner = marriage(player).partner;
  const place = entries.findIndex(({ uid }) => partner > 0 && (uid === player.id || uid === partner)) + 1;
  return { list, place, score: entries[place - 1]?.score ?? 0 };
}

/** Two roles who are married to each other stand there once. */
function rolesInPairs(realm: Realm): number[][] {
  const wed = realm.game.players.of(realm.id).filter((one) => partnerOf(one));
  return wed.flatMap((one) => {
    const { partner } = marriage(one);
    return realm.game.players.get(partner) && partner < one.id ? [] : [[one.id, partner]];
  });
}

export default defineWorld({
  requests: {
    [Ask.sendWallPage]: (player, wall, page, size) => {
      tellPage(player, whole(wall, 0, 1), whole(page, 1), whole(size, 1, 50));
      court(player);
    },
    [Ask.sendWallPost]: (player, wall, words) =>
      post(
        player,
        whole(wall, 0, 1),
        words === null || words === undefined ? null : text(words, LONGEST_NOTE),
      ),
    [Ask.sendWallPropose]: (player, wall, uid) => answerNote(player, whole(wall, 0, 1), whole(Number(uid))),
    [Ask.sendWallReply]: (player, uid, answer) =>
      reply(player, whole(Number(uid)), whole(answer, 0, 1) === 1),
    [Ask.sendSeek]: (player, _1, _2, _3, name) => seek(player, text(name ?? '', 50)),
  },
  rankings: { [COUPLE_RANK]: rankingOf },

  login: {
    counters: (player) => {
      tellProposals(player);
      // Whoever left before the answer came hears it now.
      for (const wall of Object.values(Wall))
        if (notesOf(player, wall).some(({ uid }) => uid === player.id)) awaitAnswer(player, wall);
    },
  },

  coupled: (player) => {
    if (!marriage(player).partner) return;
    for (const wall of Object.values(Wall)) takeDown(player, wall);
    endProposals(player);
  },
});
