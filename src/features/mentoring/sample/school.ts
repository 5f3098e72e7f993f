import { company, type Person, personOf } from '#core/chat/sample/people';
import { parseNotation } from '#core/data/notation';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { role as recordOf } from '#server/core/records';
import { claimKept, offerTasks } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { staysAway } from '#server/core/visit';
import { leaveWord } from '#server/core/word';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import type { Member } from '../ApprenticeVo.ts';
import { pupilTasks } from './templates.ts';

const Tell = Incoming.ApprenticeshipMsgProxy;

const config = (name: string) => templates.configtemp?.[name]?.value;
/** The VIP grades that open the places of pupils. */
export const PLACES = parseNotation(config(ConfigConst.MENTOR_POSITION), 'numbers');
const CONDITION = Number(config(ConfigConst.MENTOR_CONDITION));
export const GRADUATION = Number(config(ConfigConst.MENTOR_GROWING));

/** What made-up players learn in a day, the slow ones among them, and on arrival. */
const PACE = 90;
const FASTER = 15;
const FIRST_LESSON = 20;
/** Milliseconds until a new pupil brings the first cup. */
const FIRST_CUP = 15_000;

export interface Pupil {
  uid: number;
  /** The second at which he came. */
  since: number;
  /** The mentor's rewards taken for him, by bits. */
  taken: number;
}

/** What somebody is looking for: pupils if he teaches, else a mentor. */
export interface Notice {
  words: string;
  teaches: boolean;
  /** The second at which it was hung. */
  time: number;
}

export const mentorship = slice('mentorship', () => ({
  /** The mentor's id: the player's own for a mentor, 0 for whoever has none. */
  mentor: 0,
  // Of a mentor
  pupils: [] as Pupil[],
  /** Whose reward waits, with the stages that were not claimed before. */
  graduates: [] as { uid: number; stages: number[] }[],
  /** Cups of tea that wait. */
  cups: 0,
  // Of a pupil
  since: 0,
  /** What he has learnt, the own rewards taken for it, and those that mentors have taken. It stays when he leaves. */
  growth: 0,
  taken: 0,
  taught: 0,
  /** Growth of all time. */
  score: 0,
  // Of today
  tea: 0,
  soughtPupils: 0,
  soughtMentor: 0,
  /** Tasks done, by their types, and the day for which there are some. */
  done: {} as Record<number, number>,
  lessonsOf: 0,
  // On the wall
  notice: null as Notice | null,
  /** Who has asked to learn, or to teach. */
  asked: [] as number[],
  /** The day on which somebody last did so of his own accord. */
  courted: 0,
}));

export const today = ({ game }: Player): number => dayStart(game.clock.second());

export const placesOf = (vip: number): number => PLACES.filter((need) => vip >= need).length;

/** The mentor's role, for whoever learns from somebody who is played. */
export function mentorOf(player: Player): Player | undefined {
  const { mentor } = mentorship(player);
  return mentor === player.id ? undefined : player.game.players.get(mentor);
}

/** How far a pupil is. Made-up players learn a little every hour. */
export function growthOf(player: Player, { uid, since }: Pupil): number {
  const role = player.game.players.get(uid);
  if (role) return mentorship(role).growth;
  const days = (player.game.clock.second() - since) / DAY_SECONDS;
  return Math.min(GRADUATION, Math.floor(FIRST_LESSON + days * (PACE + (uid % 5) * FASTER)));
}

/** The cups that made-up players bring on so many mornings, each of them until he sets out. */
export function teaOf(player: Player, mornings: number): number {
  const { clock, players } = player.game;
  const pupils = mentorship(player).pupils.filter(({ uid }) => !players.get(uid));
  const stay = () => pupils.filter((pupil) => growthOf(player, pupil) < GRADUATION).length;
  const today = clock.today();
  let cups = 0;
  for (let ago = 0; ago < mornings; ago++) cups += clock.asOf(today - ago * DAY_SECONDS, stay);
  return cups;
}

// Who may learn from whom

/** Why somebody can't do something: the key of a text, and its values. */
type Refusal = [text: TextKey, ...values: (string | number)[]];

/** Made-up players who are somebody's pupils. */
const takenIn = (realm: Realm): Set<number> =>
  new Set(realm.game.players.of(realm.id).flatMap((one) => mentorship(one).pupils.map(({ uid }) => uid)));

const isYoung = ({ role }: Person) => !!role && recordOf(role).chapter < StaticData.TEACH_CH;

export function mayTeach(mentor: Person): Refusal | undefined {
  const { role, vip } = mentor;
  if (vip < CONDITION) return ['apprentice27', CONDITION];
  if (isYoung(mentor)) return ['mentor_young'];
  if (!role) return undefined;
  const { mentor: other, pupils } = mentorship(role);
  if (other && other !== role.id) return ['mentor_learns'];
  return pupils.length < placesOf(vip) ? undefined : ['mentor_full'];
}

export function mayLearn(player: Player, pupil: Person): Refusal | undefined {
  const { role, id } = pupil;
  const isTaken = role ? mentorship(role).mentor > 0 : takenIn(player.realm).has(id);
  if (isTaken) return ['mentor_taken'];
  return isYoung(pupil) ? ['mentor_young'] : undefined;
}

/** Why two can't be mentor and pupil, in the eyes of a player. */
export function obstacle(player: Player, mentor: Person, pupil: Person): Refusal | undefined {
  const refusal = mayTeach(mentor) ?? mayLearn(player, pupil);
  return refusal ?? (mentor.vip > pupil.vip ? undefined : ['mentor_no_higher']);
}

export const self = (player: Player) => personOf(player, player.id) as Person;

/** Whoever has the higher VIP grade is the mentor. */
export function pairOf(player: Player, other: Person): [mentor: Person, pupil: Person] {
  const own = self(player);
  return other.vip > own.vip ? [other, own] : [own, other];
}

/** Who has asked the player, and could still be told yes. */
export const askingOf = (player: Player): Person[] =>
  mentorship(player)
    .asked.flatMap((uid) => personOf(player, uid) ?? [])
    .filter((other) => !(other.role && staysAway(other.role)) && !obstacle(player, ...pairOf(player, other)));

// Coming and going

export function join(mentor: Person, pupil: Person): void {
  const { game } = (mentor.role ?? pupil.role) as Player;
  const since = game.clock.second();
  if (mentor.role) {
    const own = mentorship(mentor.role);
    const taken = pupil.role ? mentorship(pupil.role).taught : 0;
    own.pupils.push({ uid: pupil.id, since, taken });
    Object.assign(own, {
      mentor: mentor.id,
      notice: null,
      asked: own.asked.filter((uid) => uid !== pupil.id),
    });
    leaveWord(mentor.role, 'mentor_new_pupil', pupil.name);
    if (!pupil.role) game.clock.after(FIRST_CUP, () => bringTea(mentor.role as Player, pupil.id));
  }
  if (pupil.role) {
    Object.assign(mentorship(pupil.role), { mentor: mentor.id, since, notice: null, asked: [] });
    beginLessons(pupil.role);
    leaveWord(pupil.role, 'mentor_new_mentor', mentor.name);
  }
  tellSchool(mentor.role ?? (pupil.role as Player));
}

/** A pupil has put a cup before his mentor, unless he has left meanwhile. */
export function bringTea(mentor: Player, uid: number): void {
  const own = mentorship(mentor);
  if (!own.pupils.some((pupil) => pupil.uid === uid)) return;
  own.cups++;
  mentor.send(Tell.apprenticeShipTea, own.cups);
}

/** The tasks of the day, which whoever changes his mentor goes on with. */
export function beginLessons(pupil: Player): void {
  const own = mentorship(pupil);
  if (own.lessonsOf === today(pupil)) return;
  Object.assign(own, { lessonsOf: today(pupil), done: {} });
  offerTasks(
    pupil,
    'apprentice',
    pupilTasks.map(({ tid }) => Number(tid)),
  );
}

/** Whoever leaves, or goes to sleep, has learnt from all that he has done. */
export const finishLessons = (pupil: Player): void => claimKept(pupil, 'apprentice');

/** Takes somebody out of a mentor's list. Whoever has no pupils left, and no reward or tea waiting, is no mentor any more. */
export function dropPupil(mentor: Player, uid: number): Pupil | undefined {
  const own = mentorship(mentor);
  const pupil = own.pupils.find((one) => one.uid === uid);
  own.pupils = own.pupils.filter((one) => one !== pupil);
  endSchool(mentor);
  return pupil;
}

export function endSchool(mentor: Player): void {
  const own = mentorship(mentor);
  const waits = own.graduates.length > 0 || own.cups > 0;
  if (own.mentor === mentor.id && !own.pupils.length && !waits) own.mentor = 0;
}

/** Ends it between a mentor and his pupil, whoever of the two wants it. */
export function part(player: Player, uid: number): void {
  const isMentor = mentorship(player).mentor === player.id;
  const mentor = isMentor ? player : mentorOf(player);
  const pupil = isMentor ? player.game.players.get(uid) : player;
  const left = mentor && dropPupil(mentor, isMentor ? uid : player.id);
  if (pupil && (left || !isMentor))
    Object.assign(mentorship(pupil), { mentor: 0, taught: left?.taken ?? mentorship(pupil).taught });
  const other = isMentor ? pupil : mentor;
  if (left && other) leaveWord(other, 'mentor_parted', player.name);
  if (mentor) tellSchool(mentor);
  if (pupil) tellMentorship(pupil);
}

// What the client knows

const memberOf = ({ id, card, power }: Person): Member => ({ ...card, userid: id, cap: power });

/** The pupils of a made-up mentor, besides the player. */
function fellowsOf(player: Player, mentor: MadeUpPlayer): Member[] {
  const juniors = company(player.realm).filter(({ vip }) => vip < mentor.vip);
  const first = mentor.id % juniors.length;
  return juniors
    .slice(first, first + placesOf(mentor.vip) - 1)
    .flatMap(({ id }) => personOf(player, id) ?? [])
    .map((one, index) => ({ ...memberOf(one), entrancetime: 1 + index }));
}

function pupilsAround(player: Player): Member[] {
  const { mentor, since, growth } = mentorship(player);
  const { role, madeUp } = personOf(player, mentor) ?? {};
  const own = self(player);
  if (madeUp) return [...fellowsOf(player, madeUp), { ...memberOf(own), entrancetime: since, ds: growth }];
  const pupils = role ? mentorship(role).pupils : [];
  return pupils.flatMap((pupil) => {
    const one = personOf(player, pupil.uid);
    return one ? { ...memberOf(one), entrancetime: pupil.since, ds: growthOf(player, pupil) } : [];
  });
}

/** What only a mentor knows: how far his pupils are, and who has graduated. */
function scoresOf(player: Player): object {
  const { pupils, graduates } = mentorship(player);
  const peopleIn = <One extends { uid: number }>(list: readonly One[], more: (one: One) => object) =>
    list.flatMap((one) => {
      const person = personOf(player, one.uid);
      return person ? { ...memberOf(person), ...more(one) } : [];
    });
  return {
    studscorelist: peopleIn(pupils, (pupil) => ({ ds: growthOf(player, pupil), state: pupil.taken })),
    gradutelist: peopleIn(graduates, () => ({})),
  };
}

export function tellScores(player: Player | undefined): void {
  if (player?.session) player.send(Tell.apprenticeShipScore, scoresOf(player));
}

/** All of it, empty fields too: what is left out would stay at the client. */
export function tellMentorship(player: Player): void {
  if (!player.session) return;
  const own = mentorship(player);
  const mentor = personOf(player, own.mentor);
  player.send(Tell.apprenticeShipInfo, {
    myteacherinfo: mentor ? memberOf(mentor) : null,
    studylist: pupilsAround(player),
    ...scoresOf(player),
    ds: own.growth,
    score: own.score,
    state: own.taken,
    teatimes: own.tea,
    gettea: own.cups,
    findpupiltimes: own.soughtPupils,
    findteachertimes: own.soughtMentor,
    taskfinishmap: own.done,
    asks: askingOf(player).length,
  });
}

/** Tells a mentor and his pupils. */
export function tellSchool(mentor: Player): void {
  tellMentorship(mentor);
  for (const { uid } of mentorship(mentor).pupils) {
    const pupil = mentor.game.players.get(uid);
    if (pupil) tellMentorship(pupil);
  }
}
