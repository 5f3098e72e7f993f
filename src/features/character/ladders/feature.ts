import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { canRaise } from '#core/growth/raiseState';
import { UIConst } from '#core/tables/UIConst';
import { REALM, realm } from './realm.ts';
import { openTrials } from './trials.ts';
import { turnupTabs } from './turnupTabs.ts';

declare module '#core/text/textKeys' {
  interface TextKeys {
    realm_title: 0;
    realm_grades: 0;
    realm_daily: 0;
    realm_missed: 0;
    realm_gifts: 0;
    realm_hijacking: 0;
    realm_points: 1;
  }
}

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
