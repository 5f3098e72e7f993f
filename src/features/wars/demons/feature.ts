/*
 * Registers the ark's siege and war with the client: its service, message proxy, frame with two
 * tabs, popups, map, jumps and top bar entry. Nearly all of it hangs on one switch, which `isOpen`
 * asks. The two red point rules combine that switch with the current phase and the player's own
 * state from `App.demonsInvade`, and they serve the tabs and the entry alike. Views and popups are
 * imported on demand, while `parts.ts` is imported at once for its side effect of registering the
 * parts.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { calendarWay } from '#core/tasks/calendarWay';
import { gatedWay } from '#core/tasks/TaskHelp';
import { DemonsInvadeManager } from './DemonsInvadeManager.ts';
import { DemonsInvadeMsgProxy } from './DemonsInvadeMsgProxy.ts';
import { Phase } from './phases.ts';
import { ARK_MAP, familyBonus, inspireBonus } from './rules.ts';
import { mayClaimWave } from './waveSteps.ts';
import './parts.ts';

/**
 * Merges the service into the app's type, so that `App.demonsInvade` is typed. The instance comes
 * from `services` below.
 */
declare module '#core/App' {
  interface Services {
    demonsInvade: DemonsInvadeManager;
  }
}

const isOpen = () => SwitchHelps.openDemonsInvadeFrame.isOpen();

/** The war can be joined, there are news of it, or its hero waits for a worship. */
function checkDemonsInvadePvpRedPoint(): boolean {
  const { demonsInvade: war } = App;
  if (!isOpen()) return false;
  const { wCount, status, order } = war.info;
  // Only an `order` of exactly 0 rules the player out; one that is still undefined lets the point
  // light up.
  const mayFight = !war.status && war.getTypeStatus(Phase.WAR) && order !== 0;
  // Worship needs both values to be nonzero, so the point goes out as soon as either drops to 0.
  const mayWorship = war.getTypeStatus(Phase.WORSHIP) && !!wCount && !!status;
  return mayFight || (!war.status && war.getTypeStatus(Phase.WAR_NEWS)) || mayWorship;
}

/**
 * The point outlasts the siege as long as a reached wave is unclaimed.
 */
const checkSiege = () => isOpen() && (App.demonsInvade.getTypeStatus(Phase.SIEGE) || mayClaimWave());

/** The next hour of the week at which something begins or ends. */
function nextHour(): number {
  // With the siege on Thursday and the war on Friday, each from 20:00 to 21:00, Friday 20:30
  // yields Friday 21:00. Once all four times have passed, the result is 0.
  const now = App.clock.serverSecond;
  const hours = [Phase.SIEGE, Phase.WAR].flatMap((phase) => App.demonsInvade.getTypeTime(phase));
  return hours.find((hour) => hour > now) ?? 0;
}

/**
 * Shared by both tabs and the entry. A rule that comes to depend on other state needs its event
 * here, or its dot goes stale.
 */
const events = [GEvent.DEMONS_INVADE_UPDATE, GEvent.FAMILY_INFO_UPDATE];

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkDemonsInvadePvpRedPoint(): boolean;
  }
}

export default defineFeature({
  jumps: {
    [calendarWay('ark_war')]: gatedWay(
      () => SwitchHelps.openDemonsInvadeFrame.gates(0),
      () => SwitchHelps.openDemonsInvadeFrame(1),
    ),
    [calendarWay('ark_siege')]: gatedWay(
      () => SwitchHelps.openDemonsInvadeFrame.gates(0),
      () => SwitchHelps.openDemonsInvadeFrame(),
    ),
  },
  services: { demonsInvade: DemonsInvadeManager },
  proxies: [DemonsInvadeMsgProxy],
  frames: { [UIConst.DEMONS_INVADE]: () => import('./DemonsInvadeFrame.ts') },
  popups: {
    // The keys are the names under which the popups are registered, so renaming a class alone does
    // not change them.
    DemonsIPvpRankPopUi: () => import('./DemonsIPvpRankPopUi.ts'),
    DemonsInvadeArkRankPopUi: () => import('./DemonsInvadeArkRankPopUi.ts'),
    DemonsInvadeInspirePopUi: () => import('./DemonsInvadeInspirePopUi.ts'),
    DemonsInvadeMapBossTipsPopUi: () => import('./DemonsInvadeMapBossTipsPopUi.ts'),
    DemonsInvadeOverPopUi: () => import('./DemonsInvadeOverPopUi.ts'),
    DemonsInvadePveSocrePopUi: () => import('./DemonsInvadePveSocrePopUi.ts'),
    DemonsInvadeRankPopUi: () => import('./DemonsInvadeRankPopUi.ts'),
    DemonsInvadeWorshipPopUi: () => import('./DemonsInvadeWorshipPopUi.ts'),
  },
  tabs: {
    [UIConst.DEMONS_INVADE]: [
      {
        id: 'DemonsInvadePveView',
        label: 'ark_siege',
        view: () => import('./DemonsInvadePveView.ts'),
        dot: { rule: checkSiege, events },
      },
      {
        id: 'DemonsInvadePvpView',
        label: 'ark_war',
        view: () => import('./DemonsInvadePvpView.ts'),
        dot: { rule: checkDemonsInvadePvpRedPoint, events },
      },
    ],
  },
  entries: [
    {
      bar: 'top',
      type: 'demons_invade',
      label: 'ark_entry',
      show: isOpen,
      open: () => SwitchHelps.openDemonsInvadeFrame(),
      // The entry lights up for either tab, so a dot inside the frame is visible from outside.
      dot: () => checkSiege() || checkDemonsInvadePvpRedPoint(),
      until: nextHour,
      events: [...events, GEvent.SWITCH_CHANGE, GEvent.CHAPTER_CHANGE],
    },
  ],
  maps: {
    [ARK_MAP]: {
      server: true,
      observer: () => import('./MapDemonsInvadeObiter.ts'),
      bars: ['MainToolBar', 'BottomToolsBar'],
      dungeon: {
        // Turns percent into thousandths. With 50 percent from relatives and one inspiration of 50
        // percent, the result is 10 * (50 + 50) = 1000.
        hurtAdd() {
          const { familyNum, addStatus } = App.demonsInvade.pveInfo;
          return 10 * (familyBonus(familyNum) + inspireBonus(addStatus));
        },
        revival: () => ({ waiting: 'pboss27' }),
      },
    },
  },
  rules: { checkDemonsInvadePvpRedPoint },
});
