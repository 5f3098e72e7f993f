/*
 * Registers the wall's frame with its three tabs and the two popups, each loaded when it is first
 * needed. Gates guard the wall of all servers, and a dot marks the one of this server.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { isWallOpen, mayLeaveServer } from './rules.ts';

/**
 * Once married, open proposals no longer light the dot, which is why CP_CPINFO is among its
 * events.
 */
const isAsked = () => !App.cp.isMarried && App.cp.proposals.length > 0;

export default defineFeature({
  frames: { [UIConst.CP_WALLFRAME]: () => import('./CpWallFrame.ts') },
  tabs: {
    [UIConst.CP_WALLFRAME]: [
      {
        id: 'CrossCpWallView',
        index: 0,
        button: 'crossCpWallBtn',
        label: 'Cp13',
        view: () => import('./CrossCpWallView.ts'),
        // Both must pass: at second 300 of the day the wall is closed for everybody, and later it
        // takes VIP 4 or level 365.
        gates: () => [
          gate(() => isWallOpen(DateUtil.getAmTime()), 'cp112'),
          gate(() => mayLeaveServer(standing), 'Cp105'),
        ],
      },
      {
        id: 'CpWallView',
        index: 1,
        button: 'cpWallBtn',
        label: 'Cp14',
        // The same module as above, since it exports both views.
        view: () => import('./CrossCpWallView.ts'),
        dot: { rule: isAsked, events: [GEvent.CP_WALL_PROPOSEINFO, GEvent.CP_CPINFO] },
      },
      {
        id: 'CpWallRankView',
        index: 2,
        button: 'cpWallRankBtn',
        label: 'Cp67',
        view: () => import('./CpWallRankView.ts'),
      },
    ],
  },
  popups: {
    CpSeekFrame: () => import('./CpSeekFrame.ts'),
    CpDivorceFrame: () => import('./CpDivorceFrame.ts'),
  },
});
