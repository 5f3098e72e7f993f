/*
 * Hooks the bridge into the game: its tab in the couple frame, the proxy that hears the partner's
 * call, and the map of the run.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { coupleTabs } from '../hub/coupleTabs.ts';
import { BridgeMsgProxy } from './BridgeMsgProxy.ts';
import { CP_COPY_MAP } from './scene.ts';
import { copyTries } from './tries.ts';

export default defineFeature({
  proxies: [BridgeMsgProxy],
  tabs: {
    [UIConst.CPFRAME]: [
      {
        ...coupleTabs.copy,
        id: 'CpCopyView',
        view: () => import('./CpCopyView.ts'),
        // The server's room refuses an unmarried player with the same 'CP55'.
        gates: () => [gate(() => App.cp.isMarried, 'CP55')],
        dot: { rule: () => copyTries.left() > 0, events: [GEvent.CP_COPY_FREQUENCY, GEvent.CP_CPINFO] },
      },
    ],
  },
  maps: {
    [CP_COPY_MAP]: {
      server: true,
      // Shared with teamcopy, so a change there reaches this map, too.
      observer: () => import('../../campaign/teamcopy/MapTeamCopyObiter.ts'),
      exitText: 'exit_try',
      dungeon: { list: 'team' },
    },
  },
});
