import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { canRaise } from '#core/growth/raiseState';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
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
        view: () => import('./TurnupFrame.ts'),
      },
    ],
  },
  growth: { realm },
  guides: { ID_TURNUP_TO_50: NoviceTurnUpActivateSkill },
  fulfilments: {
    [Measure.REALM]: {
      screen: UIConst.TURNPALL,
      when: () => RedPointUtils.checkTurnupRedPoint() || RedPointUtils.checkTurnUpTaskAchieveRedPoint(),
    },
  },
  jumps: { [way.realm]: () => App.ui.openMain(UIConst.TURNPALL) },
  rules: {
    checkTurnupRedPoint: () => isOpen() && canRaise(realm, REALM),
    checkTurnUpTaskAchieveRedPoint: () => isOpen() && openTrials().some(({ taskOver }) => taskOver),
  },
});
