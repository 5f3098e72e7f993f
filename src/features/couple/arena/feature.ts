/*
 * Plugs the couples' arena into the client. The default export hands the manager, the message
 * proxy, the red dot's rule, two tabs and a jump from the calendar to `defineFeature`, while the
 * `parts.ts` import runs only for its registrations.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { calendarWay } from '#core/tasks/calendarWay';
import { gatedWay } from '#core/tasks/TaskHelp';
import { sportsTabs } from '../../wars/hub/sportsTabs.ts';
import { coupleTabs } from '../hub/coupleTabs.ts';
import { CpArenaManager } from './CpArenaManager.ts';
import { CpArenaMsgProxy } from './CpArenaMsgProxy.ts';
import { checkCpArenaRedPoint } from './isDue.ts';
import { arenaGates } from './rules.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    cpArena: CpArenaManager;
  }
}

/**
 * Both frames spread this object last, so its view, gates and dot win over equal keys of the hub
 * entries.
 */
const tab = {
  view: () => import('./CpArenaView.ts'),
  gates: arenaGates,
  // It opens with a full hour.
  dot: {
    rule: checkCpArenaRedPoint,
    events: [GEvent.CP_ARENA_INFO_UPDATE, GEvent.CP_CPINFO, KsEvent.UPDATE_HOUR1],
  },
};

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkCpArenaRedPoint(): boolean;
  }
}

/**
 * The jump asks for a marriage on top of `arenaGates`; the tabs do not.
 */
export default defineFeature({
  jumps: {
    [calendarWay('couples')]: gatedWay(
      () => [...arenaGates(), gate(() => App.cp.isMarried, 'cp_arena_couples')],
      () => void App.ui.openMain(UIConst.CPFRAME, coupleTabs.arena.index),
    ),
  },
  services: { cpArena: CpArenaManager },
  proxies: [CpArenaMsgProxy],
  tabs: {
    [UIConst.CPFRAME]: [{ ...coupleTabs.arena, id: 'CpArenaView', ...tab }],
    [UIConst.SPORTS]: [{ ...sportsTabs.couple, id: 'SportsCpArenaView', ...tab }],
  },
  rules: { checkCpArenaRedPoint },
});
