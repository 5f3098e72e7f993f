/*
 * Registers everything mentoring adds to the game: its service and proxy, the frame with its tabs,
 * popups, reward boxes and red dot rules. Views and popups are imported by functions and so load
 * when those are called, while the manager and the proxy load with this module. Gates and dots
 * read the same `apprenticeVo`, and the `events` beside a dot name the messages after which its
 * answer may differ.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { DotRule } from '#widgets/base/dots';
import { isAnyTabRed } from '#widgets/base/tabs';
import { ApprenticeshipManager } from './ApprenticeshipManager.ts';
import { ApprenticeshipMsgProxy } from './ApprenticeshipMsgProxy.ts';
import { type Member, Position } from './ApprenticeVo.ts';
import { Box, Op } from './protocol.ts';

declare module '#core/App' {
  interface Services {
    apprentice: ApprenticeshipManager;
  }
}

/**
 * Can be taken off its class because it does not use `this`; if it ever did, the box handlers
 * below would break.
 */
const { sendTeacherPupil } = ApprenticeshipMsgProxy;

type Id = Member['userid'];

/**
 * Looked up on each call, since the service it reads is supplied by the definition below.
 */
const relation = () => App.apprentice.apprenticeVo;
/**
 * Returns a function that builds the list of gates, and the position is read only inside the
 * innermost function. `is(Position.NONE, Position.MENTOR)` therefore judges the present position,
 * and a pupil, with 2, does not pass.
 */
const is =
  (...positions: number[]) =>
  () => [gate(() => positions.includes(relation().position))];

/**
 * A mentor has tea to take when `gettea` is 1 or more, and a pupil has tea to offer while
 * `teatimes` is 0. Without a mentorship the answer is false.
 */
const isTeaDue = (): boolean => {
  const { position, gettea, teatimes } = relation();
  return (position === Position.MENTOR && gettea > 0) || (position === Position.PUPIL && teatimes < 1);
};

const isTaskDone = () => App.task.apprenticeTaskList.some((task) => task.taskOver && !task.isComp);

/**
 * Serves both the pupil's lessons and the mentor's growth tab, as the rule itself branches on the
 * position.
 */
const growth: DotRule = {
  rule: () => RedPointUtils.checkApprenticeTaskPoint(),
  events: [GEvent.APPRENTICE_SHIP_INFO, GEvent.APPRENTICE_SHIP_SCORE, GEvent.APPRENTICE_SHIP_TASK_SCORE],
};

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkApprenticeGradutePoint(): boolean;
    checkApprenticeTaskPoint(): boolean;
    checkTeacherScorePoint(record: object): boolean;
    checkStudentScorePoint(): boolean;
  }
}

export default defineFeature({
  services: { apprentice: ApprenticeshipManager },
  proxies: [ApprenticeshipMsgProxy],
  frames: { [UIConst.APPRENTICE_SHIP]: () => import('./ApprenticeshipFrame.ts') },
  tabs: {
    [UIConst.APPRENTICE_SHIP]: [
      {
        id: 'ApprenticeShipTeacherView',
        label: 'mentor_house',
        view: () => import('./ApprenticeShipTeacherView.ts'),
        dot: {
          rule: isTeaDue,
          events: [GEvent.APPRENTICE_SHIP_INFO, GEvent.APPRENTICE_SHIP_OFFER_TEA, GEvent.APPRENTICE_SHIP_TEA],
        },
      },
      {
        id: 'ApprenticeShipWallView',
        label: 'mentor_wall',
        // Pupils do not pass this tab's gate. Its dot lights for an idle player, or when somebody
        // waits for an answer.
        view: () => import('./ApprenticeShipWallView.ts'),
        gates: is(Position.NONE, Position.MENTOR),
        dot: { rule: () => relation().isIdle || relation().asks > 0, events: [GEvent.APPRENTICE_SHIP_INFO] },
      },
      {
        id: 'ApprenticeShipTaskView',
        label: 'mentor_lessons',
        view: () => import('./ApprenticeShipTaskView.ts'),
        gates: is(Position.PUPIL),
        dot: growth,
      },
      {
        id: 'ApprenticeShipScoreView',
        label: 'mentor_growth',
        view: () => import('./ApprenticeShipScoreView.ts'),
        gates: is(Position.MENTOR),
        dot: growth,
      },
      {
        id: 'ApprenticeShipGraduteView',
        label: 'mentor_graduation',
        view: () => import('./ApprenticeShipGraduteView.ts'),
        gates: is(Position.MENTOR, Position.PUPIL),
        dot: {
          // A pupil may also graduate by reaching the mentor's VIP grade, which is why a VIP
          // update is among the events.
          rule: () => RedPointUtils.checkApprenticeGradutePoint(),
          events: [GEvent.APPRENTICE_SHIP_INFO, GEvent.APPRENTICE_SHIP_SCORE, GEvent.VIP_INFO_UPDATE],
        },
      },
    ],
  },
  popups: {
    ApprenticeShipSeekFrame: () => import('./ApprenticeShipSeekFrame.ts'),
    ApprenticeShipInfoView: () => import('./ApprenticeShipInfoView.ts'),
    ApprenticeShipPlayerInfoView: () => import('./ApprenticeShipPlayerInfoView.ts'),
    ApprenticesReleaseInfoFrame: () => import('./ApprenticesReleaseInfoFrame.ts'),
  },
  boxes: {
    [Box.STUDENT_STAGE]: ({ p1, p2 }) => sendTeacherPupil(Op.STUDENT_STAGE, p1 as number, p2 as number),
    // The slots differ from the student's box above: the pupil's id goes first, the second slot
    // stays null, and `p2` goes third.
    [Box.TEACHER_STAGE]: ({ p1, p2 }) => sendTeacherPupil(Op.TEACHER_STAGE, p1 as Id, null, p2 as number),
    [Box.GRADUATION]: ({ p1 }) => sendTeacherPupil(Op.GRADUATE_REWARD, p1 as Id),
  },
  rules: {
    checkTeacherScorePoint: (pupil: Member) => App.apprentice.stagesFor(pupil).claimable.length > 0,
    checkStudentScorePoint: () => App.apprentice.ownStages.claimable.length > 0 || isTaskDone(),
    checkApprenticeTaskPoint: () => {
      const { position, studscorelist } = relation();
      // One pupil with a claimable step is enough, and an empty list gives false.
      if (position === Position.MENTOR) return studscorelist.some(RedPointUtils.checkTeacherScorePoint);
      return position === Position.NONE || RedPointUtils.checkStudentScorePoint();
    },
    // The list of graduates serves the mentor, while `mayGraduate` can be true only for a pupil.
    checkApprenticeGradutePoint: () => relation().gradutelist.length > 0 || App.apprentice.mayGraduate,
    // The tabs are not examined unless `checkOpenTeacher` passes.
    checkApprenticePoint: () => App.godScript.checkOpenTeacher() && isAnyTabRed(UIConst.APPRENTICE_SHIP),
  },
});
