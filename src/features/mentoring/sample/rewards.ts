/*
 * Pays for a pupil's growth, to himself and to his mentor. Both books find open stages through
 * stagesOf and mark paid ones as bits in a taken mask. When a pupil sets out, what his mentor has
 * not claimed moves into the graduates list, from which claimGraduation pays it with the farewell.
 */
import { personOf } from '#core/chat/sample/people';
import { withBits } from '#core/hasBit';
import { Incoming } from '#core/tables/messages';
import { give } from '#server/core/bag';
import { role } from '#server/core/records';
import { rewardBook } from '#server/core/rewardBook';
import { templates } from '#server/core/templates';
import { leaveWord } from '#server/core/word';
import type { Player } from '#server/Player';
import { Box } from '../protocol.ts';
import { stagesOf } from '../rules.ts';
import {
  dropPupil,
  endSchool,
  finishLessons,
  GRADUATION,
  growthOf,
  mentorOf,
  mentorship,
  type Pupil,
  tellMentorship,
  tellSchool,
  tellScores,
} from './school.ts';
import { GRADUATION_GIFT, stages } from './templates.ts';

const NOTHING = 'apprentice11';

/**
 * Stages count from 0 here and contents from 1, so a mentor's first stage is looked up as 576_1.
 */
const contentOf = (box: number, id: number) => String(templates.previewtemp?.[`${box}_${id}`] ?? '');

/** For a pupil who gets on. */
export const ownStages = rewardBook<number>({
  claimable: (player) => {
    const { growth, taken } = mentorship(player);
    return stagesOf(stages, growth, taken).claimable;
  },
  goods: (_player, stage) => contentOf(Box.STUDENT_STAGE, stage + 1),
  claimed: (player, all) => {
    const own = mentorship(player);
    own.taken = withBits(own.taken, all);
    player.send(Incoming.ApprenticeshipMsgProxy.apprenticeShipTaskScore, own.taken);
  },
  refusal: NOTHING,
});

const waitingFor = (mentor: Player, pupil: Pupil) =>
  stagesOf(stages, growthOf(mentor, pupil), pupil.taken).claimable;

/** For the mentor of a pupil who gets on. */
export const pupilStages = rewardBook<{ pupil: Pupil; stage: number }>({
  claimable: (player) =>
    mentorship(player).pupils.flatMap((pupil) =>
      waitingFor(player, pupil).map((stage) => ({ pupil, stage })),
    ),
  goods: (_player, { stage }) => contentOf(Box.TEACHER_STAGE, stage + 1),
  claimed: (player, all) => {
    for (const { pupil, stage } of all) pupil.taken = withBits(pupil.taken, [stage]);
    tellScores(player);
  },
  refusal: NOTHING,
});

/** A pupil sets out. What his mentor had not claimed yet joins the mentor's reward. */
function setOut(mentor: Player, pupil: Pupil): void {
  // Entered before the pupil is dropped: dropPupil calls endSchool, which would end the mentor's
  // position if neither pupil nor reward were left.
  mentorship(mentor).graduates.push({ uid: pupil.uid, stages: [...waitingFor(mentor, pupil)] });
  dropPupil(mentor, pupil.uid);
}

/** The player has learnt enough, or has caught up with the mentor. */
export function graduate(player: Player): void {
  const own = mentorship(player);
  const mentor = own.mentor === player.id ? undefined : personOf(player, own.mentor);
  if (!mentor) return;
  // Either is enough: the full growth, or a VIP grade no lower than the mentor's.
  if (own.growth < GRADUATION && role(player).vipGrade < mentor.vip) {
    player.notice('mentor_not_yet');
    return;
  }
  // The last lessons must count before the own stages are settled.
  finishLessons(player);
  ownStages.settle(player);
  const head = mentorOf(player);
  const pupil = head && mentorship(head).pupils.find(({ uid }) => uid === player.id);
  if (head && pupil) setOut(head, pupil);
  // Comes after settle and setOut, which both read the growth. At 1000 with two stages paid,
  // setOut notes stages 2 and 3; after the reset it would find none.
  Object.assign(own, { mentor: 0, growth: 0, taken: 0, taught: 0 });
  give(player, templates.previewtemp?.[GRADUATION_GIFT], { show: true });
  if (head) {
    leaveWord(head, 'mentor_graduated', player.name);
    tellSchool(head);
  }
  tellMentorship(player);
}

/** Made-up players leave once they have learnt enough. */
export function letSetOut(mentor: Player): void {
  // Played pupils are left out, as they set out through graduate.
  const done = mentorship(mentor).pupils.filter(
    (pupil) => !mentor.game.players.get(pupil.uid) && growthOf(mentor, pupil) >= GRADUATION,
  );
  for (const pupil of done) setOut(mentor, pupil);
}

export function claimGraduation(mentor: Player, uid: number): void {
  const own = mentorship(mentor);
  const graduate = own.graduates.find((one) => one.uid === uid);
  if (!graduate) {
    mentor.notice(NOTHING);
    return;
  }
  // Removed before endSchool, which keeps the position while a graduate is listed.
  own.graduates = own.graduates.filter((one) => one !== graduate);
  endSchool(mentor);
  const late = graduate.stages.map((stage) => contentOf(Box.TEACHER_STAGE, stage + 1));
  give(mentor, [contentOf(Box.GRADUATION, 0), ...late].join('|'), { show: true });
  tellMentorship(mentor);
}
