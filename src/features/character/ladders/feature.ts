/*
 * Joins the realm to the rest of the client: its screen and page, its growth, a guide, a jump and
 * the button on the left bar. The two rules at the end decide when its red dots light, and the
 * bar's entry and the fulfilment refer to them by name. Both rules ask first whether the screen is
 * open.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { TURNUP } from '#hud/side/LeftToolBar';
import { anyRed } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { NoviceTurnUpActivateSkill } from './NoviceTurnUpActivateSkill.ts';
import { REALM, realm } from './realm.ts';
import { openTrials } from './trials.ts';
import { turnupTabs } from './turnupTabs.ts';

/** No dot leads to a screen that is still closed. */
const isOpen = () => isFrameOpen(UIConst.TURNPALL);

export default defineFeature({
  frames: { [UIConst.TURNPALL]: () => import('./TurnpAllFrame.ts') },
  tabs: {
    [UIConst.TURNPALL]: [
      {
        ...turnupTabs.turnup,
        id: 'TurnupFrame',
        // The import sits inside a function, so the page's module is loaded when the view is asked
        // for and not at start.
        view: () => import('./TurnupFrame.ts'),
      },
    ],
  },
  growth: { realm },
  guides: { ID_TURNUP_TO_50: NoviceTurnUpActivateSkill },
  fulfilments: {
    [Measure.REALM]: {
      screen: UIConst.TURNPALL,
      // Either a grade that can be taken or a finished trial that can be claimed counts, since
      // claiming brings the points for a later grade.
      when: () => RedPointUtils.checkTurnupRedPoint() || RedPointUtils.checkTurnUpTaskAchieveRedPoint(),
    },
  },
  jumps: { [way.realm]: () => App.ui.openMain(UIConst.TURNPALL) },
  entries: [
    {
      bar: 'left',
      type: TURNUP,
      place: 10,
      family: 'realm',
      label: 'left_turnup',
      open: UIConst.TURNPALL,
      dot: anyRed(
        'checkRewardRedPoint',
        'checkTurnupRedPoint',
        'checkTurnUpTaskAchieveRedPoint',
        'checkRevolveLifeRedPoint',
        'checkPrestigeUpRedPoint',
        'checkDayTaskRedPoint',
        'checkAchievementPoint',
        'checkFindBack',
      ),
      events: [
        GEvent.FCUL_CHANGE,
        GEvent.TURNUP_GRADE_UPDATE,
        GEvent.REVOLVELIFE_UPDATE,
        GEvent.REWARD_GET_UPDATE,
        GEvent.FUN_OPEN_GET,
        GEvent.TASK_TURNUP_UPDATE,
        GEvent.TASK_ACHIEVEMENT_UPDATE,
        GEvent.FINDBACK_INFO_UPDATE,
      ],
    },
  ],
  rules: {
    // At grade 0 the next grade needs 50 points, so 30 leave this dot dark and 50 light it.
    checkTurnupRedPoint: () => isOpen() && canRaise(realm, REALM),
    // Only trials that the player can work on count, so a finished one whose grade is not yet
    // reached lights nothing.
    checkTurnUpTaskAchieveRedPoint: () => isOpen() && openTrials().some(({ taskOver }) => taskOver),
  },
});
