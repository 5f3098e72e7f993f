/*
 * Runs the mentoring rules on the server. One client request carries an operation number, which
 * picks a handler from a table; the handlers read and change the state that mentorship returns for
 * the player, then tell the client. Login and the new day bring that state up to date before
 * sending it, and claimed tasks add growth to it. The chat hooks find who hears the school channel
 * and let made-up members reply, while the start states fill in a ready school.
 */
import { Channel } from '#core/chat/channels';
import { company, type Person, personOf } from '#core/chat/sample/people';
import { answer as reply } from '#core/chat/sample/talk';
import { Incoming, Outgoing } from '#core/tables/messages';
import { DAY_SECONDS } from '#core/time/dayStart';
import { give } from '#server/core/bag';
import { deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { offerTasks, tellTasks } from '#server/core/taskBook';
import { reachVip } from '#server/core/vip';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { text, whole } from '#server/values';
import { LONGEST_NOTICE, Op } from './protocol.ts';
import { claimGraduation, graduate, letSetOut, ownStages, pupilStages } from './sample/rewards.ts';
import {
  beginLessons,
  bringTea,
  dropPupil,
  endSchool,
  finishLessons,
  GRADUATION,
  mentorOf,
  mentorship,
  PLACES,
  part,
  teaOf,
  tellMentorship,
  tellSchool,
  tellScores,
} from './sample/school.ts';
import { TEA_GOODS } from './sample/templates.ts';
import { answer, awaitAnswer, court, find, post, refuse, tellPage } from './sample/wall.ts';
import { TEA_TASK } from './tea.ts';

const Tell = Incoming.ApprenticeshipMsgProxy;

/**
 * The mentor field holds 0 for nobody, the player's own id for one who teaches, or somebody else's
 * id. Only the last makes a pupil, so testing the field for truth alone would count mentors too.
 */
const isPupil = (player: Player) => ![0, player.id].includes(mentorship(player).mentor);

/** Everybody of the player's school, he among them. */
function schoolOf(player: Player): Person[] {
  const head = mentorOf(player) ?? player;
  const { mentor } = mentorship(player);
  // The set removes doubles, since for a mentor head and player are the same. The bare mentor id
  // is added as well, so that a mentor whom mentorOf does not return is still listed if personOf
  // finds him.
  const ids = new Set([head.id, player.id, mentor, ...mentorship(head).pupils.map(({ uid }) => uid)]);
  return [...ids].flatMap((id) => personOf(player, id) ?? []);
}

/**
 * Made-up members have no role and drop out here, which leaves only real players to hear a
 * message.
 */
const circleOf = (player: Player): Player[] => schoolOf(player).flatMap(({ role }) => role ?? []);

function offerTea(player: Player): void {
  const own = mentorship(player);
  if (!isPupil(player)) return;
  if (own.tea) {
    player.notice('apprentice10');
    return;
  }
  // This flag allows one cup a day; newDay sets it back to 0.
  own.tea = 1;
  player.send(Tell.apprenticeShipOfferTea, own.tea);
  deed(player, TEA_TASK);
  const mentor = mentorOf(player);
  if (mentor) bringTea(mentor, player.id);
}

function collectTea(player: Player): void {
  const own = mentorship(player);
  const { cups } = own;
  if (!cups) {
    player.notice('apprentice11');
    return;
  }
  // The number of cups was copied above, so clearing the field here does not change what is given:
  // 3 cups still pass times 3 to give.
  own.cups = 0;
  player.send(Tell.apprenticeShipTea, own.cups);
  give(player, TEA_GOODS, { times: cups, show: true });
  endSchool(player);
  if (!own.mentor) tellMentorship(player);
}

type Value = unknown;
const id = (value: Value) => whole(Number(value));

/** The answers to all that mentors and pupils ask for. The client names the sender; the connection knows him. */
const answers: Record<number, (player: Player, a: Value, c: Value) => void> = {
  // The page goes out first. The call to court then sets up at most one request a day from a
  // stranger, 40 seconds later.
  [Op.WALL]: (player, page) => {
    tellPage(player, whole(page, 1));
    court(player);
  },
  // Null or absent words reach post as null and take the notice down; anything else is read as
  // text for a new notice.
  [Op.POST]: (player, teaches, words) =>
    post(
      player,
      whole(teaches, 0, 1) === 1,
      words === null || words === undefined ? null : text(words, LONGEST_NOTICE),
    ),
  [Op.ANSWER]: (player, uid) => answer(player, id(uid)),
  [Op.OFFER_TEA]: offerTea,
  [Op.COLLECT_TEA]: collectTea,
  // The client counts stages from 1 and the rewards from 0, so its stage 2 matches one.stage 1.
  [Op.TEACHER_STAGE]: (player, uid, stage) =>
    pupilStages.claim(player, (one) => one.pupil.uid === id(uid) && one.stage === whole(stage, 1) - 1),
  [Op.STUDENT_STAGE]: (player, stage) => ownStages.claim(player, (one) => one === whole(stage, 1) - 1),
  [Op.GRADUATE]: graduate,
  [Op.PART]: (player, uid) => {
    const mentor = isPupil(player) ? mentorOf(player) : player;
    // A pupil can only part on his own behalf, so his own id is used whatever uid he sent; a
    // mentor names the pupil.
    const pupil = isPupil(player) ? player.id : id(uid);
    // The mentor fields are compared next because a mentor carries his own id there: mentor 7
    // naming a pupil of mentor 9 does not finish that pupil's lessons.
    const learner = player.game.players.get(pupil);
    // What he has done counts for both.
    if (learner && isPupil(learner) && mentorship(learner).mentor === mentorship(player).mentor)
      finishLessons(learner);
    // Settled before part is called, while the bond between the two still stands.
    if (mentor) pupilStages.settle(mentor, (one) => one.pupil.uid === pupil);
    part(player, id(uid));
  },
  [Op.REFUSE]: (player, uid) => refuse(player, id(uid)),
  [Op.FIND]: (player, _uid, name) => find(player, text(name, 50)),
  [Op.GRADUATE_REWARD]: (player, uid) => claimGraduation(player, id(uid)),
};

/** Roles that are gone leave no pupil, and no mentor, behind. */
function forgetTheGone(player: Player): void {
  const { mentor, pupils } = mentorship(player);
  for (const { uid } of pupils) if (!personOf(player, uid)) dropPupil(player, uid);
  if (mentor && !personOf(player, mentor)) mentorship(player).mentor = 0;
}

export default defineWorld({
  hearers: { [Channel.APPRENTICE]: circleOf },

  requests: {
    // The operation passes through whole with the first and last operation as limits, so one
    // numbered outside them needs the limits moved as well. Handlers get just the first and third
    // values after the sender.
    [Outgoing.ApprenticeshipMsgProxy.sendTeacherPupil]: (player, op, _sender, a, _b, c) =>
      answers[whole(op, Op.WALL, Op.GRADUATE_REWARD)](player, a, c),
  },

  joins: {
    [Outgoing.ChatMsgProxy.sendChatMsg]: (player, channel, _1, _2, typed) => {
      if (channel !== Channel.APPRENTICE || typeof typed !== 'string') return;
      const folk = schoolOf(player).flatMap(({ madeUp }) => madeUp ?? []);
      // The circle is passed as a function, so the hearers are worked out when it is called rather
      // than now.
      reply(player, Channel.APPRENTICE, typed, folk, () => circleOf(player));
    },
  },

  login: {
    tasks: (player) => {
      // Has to come first: it may set the mentor to 0, and then isPupil is false and no lessons
      // begin.
      forgetTheGone(player);
      if (isPupil(player)) beginLessons(player);
      tellMentorship(player);
      // Whoever left before the answer came hears it now.
      if (mentorship(player).notice) awaitAnswer(player);
    },
  },

  newFace: (player) => tellSchool(mentorOf(player) ?? player),

  lapses: {
    lessons: { name: 'mentor_title', claim: (player) => void (isPupil(player) && finishLessons(player)) },
  },
  newDay: (player, days = 1) => {
    const own = mentorship(player);
    // Frees the daily cup of tea and both search counters that the wall checks.
    Object.assign(own, { tea: 0, soughtPupils: 0, soughtMentor: 0 });
    // Added rather than set, so cups not yet collected carry over to the next day.
    own.cups += teaOf(player, days);
    letSetOut(player);
    if (isPupil(player)) beginLessons(player);
    tellMentorship(player);
  },

  claimed: {
    // A task with p1 15 and repeatMax 2 is offered again after the first claim, as 1 < 2. The
    // second claim only reports it, and growth has risen by 30 in all.
    apprentice: (player, { tid, type, p1, repeatMax = 1 }) => {
      const own = mentorship(player);
      own.done[type] = (own.done[type] ?? 0) + 1;
      own.growth += Number(p1);
      own.score += Number(p1);
      if (own.done[type] < repeatMax) offerTasks(player, 'apprentice', [tid]);
      else tellTasks(player, [tid]);
      tellMentorship(player);
      tellScores(mentorOf(player));
    },
  },

  starts: {
    /** `mentor:3`: with so many pupils, who came on different days, and one who has just graduated. */
    mentor: (player, pupils) => {
      const count = whole(Number(pupils) || 1, 1, PLACES.length);
      const now = player.game.clock.second();
      // Takes one person more than there are pupils: for 3, the last four of the company, the
      // first as graduate. The others started 0, 2 and 4 days ago.
      const [graduated, ...others] = company(player.realm).slice(-count - 1);
      reachVip(player, Math.max(role(player).vipGrade, PLACES[count - 1]));
      Object.assign(mentorship(player), {
        mentor: player.id,
        cups: count,
        pupils: others.map(({ id: uid }, index) => ({ uid, since: now - index * 2 * DAY_SECONDS, taken: 0 })),
        graduates: [{ uid: graduated.id, stages: [] }],
      });
    },
    /** `pupil:4`: for so many days. */
    pupil: (player, days) => {
      const past = whole(Number(days), 0, 1000);
      // The list is copied before sorting, as sort would reorder the original. The highest VIP
      // becomes the mentor.
      const [mentor] = [...company(player.realm)].sort((a, b) => b.vip - a.vip);
      // Four days give 4 * 95 = 380 growth; many days stop at GRADUATION.
      const growth = Math.min(GRADUATION, 95 * past);
      const since = player.game.clock.second() - past * DAY_SECONDS;
      Object.assign(mentorship(player), { mentor: mentor.id, since, growth, score: growth });
      beginLessons(player);
    },
  },
});
