import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { canRaise } from '#core/growth/raiseState';
import { UIConst } from '#core/tables/UIConst';
import { REALM, realm } from './realm.ts';
import { openTrials } from './trials.ts';
import { turnupTabs } from './turnupTabs.ts';

/** No dot leads to a screen that is still closed. */
const isOpen = () => isFrameOpen(UIConst.TURNPALL);

export default defineFeature({
  frames: { [UIConst.TURNPALL]: async () => (await import('./TurnpAllFrame.ts')).TurnpAllFrame },
  tabs: {
    [UIConst.TURNPALL]: [
      {
        ...turnupTabs.turnup,
        id: 'TurnupFrame',
        view: async () => (await import('./TurnupFrame.ts')).TurnupFrame,
      },
    ],
  },
  growth: { realm },
  rules: {
    checkTurnupRedPoint: () => isOpen() && canRaise(realm, REALM),
    checkTurnUpTaskAchieveRedPoint: () => isOpen() && openTrials().some(({ taskOver }) => taskOver),
  },
});
