/*
 * Hooks the board into the client: its service, message proxy, window with two tabs, search popup,
 * red dot and duel map. Views are imported on demand, while the duel's hooks ask App.paytask and
 * the proxy only when they are called.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { checkPayTaskRedPoint } from './isDue.ts';
import { PayTaskManager } from './PayTaskManager.ts';
import { PayTaskMsgProxy } from './PayTaskMsgProxy.ts';
import { BOUNTY_MAP } from './scene.ts';

declare module '#core/App' {
  interface Services {
    paytask: PayTaskManager;
  }
}

/**
 * One loader serves both as frame and as popup.
 */
const board = () => import('./PayTaskFrame.ts');

export default defineFeature({
  services: { paytask: PayTaskManager },
  proxies: [PayTaskMsgProxy],
  frames: { PayTaskFrame: board },
  popups: { PayTaskFrame: board, SetTaskSearchView: () => import('./SetTaskSearchView.ts') },
  tabs: {
    PayTaskFrame: [
      {
        id: 'PayTaskView',
        label: 'paytask03',
        view: () => import('./PayTaskView.ts'),
        dot: { rule: checkPayTaskRedPoint, events: [GEvent.PAYTASK_UPDATE_ITEM] },
      },
      {
        id: 'SetTaskView',
        label: 'paytask04',
        view: () => import('./SetTaskView.ts'),
        // The limit is read when the gates are asked for, not at start-up, and also fills in the
        // refusal text.
        gates: () => {
          const { setvip } = App.paytask.conDict;
          return [gate(() => !(standing.vip() < setvip), 'paytask02', setvip)];
        },
      },
    ],
  },
  rules: { checkPayTaskRedPoint },
  maps: {
    [BOUNTY_MAP]: {
      observer: () => import('#scene/observers/DuelObiter'),
      duel: {
        rivals: () => App.paytask.pvos,
        // The server takes exactly 1 for a victory, so the boolean becomes a number here.
        over: (won) => PayTaskMsgProxy.fightOver(won ? 1 : 0),
        wonText: () => Language.getString('bounty_won'),
      },
    },
  },
});
