/*
 * Registers the feature with the game: its service and messages, frame and tab, map, jumps and the
 * entry in the side bar. Heavy views are imported only when asked for. The small functions before
 * the registration decide whether a red dot is lit, by reading App.fairyland, the tasks and the
 * clock, and the same rules serve the tab, the entry and the other code that calls them by name.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { CondHelp } from '#core/gates/CondHelp';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { calendarWay } from '#core/tasks/calendarWay';
import { gatedWay } from '#core/tasks/TaskHelp';
import { SceneType } from '#scene/SceneType';
import { isAnyTabRed } from '#widgets/base/tabs';
import { FairylandManager } from './FairylandManager.ts';
import { FairylandMsgProxy } from './FairylandMsgProxy.ts';
import { hoursAt, isIdle, mayClaim, revivalPrice } from './rules.ts';
import { FAIRYLAND_WAY } from './scene.ts';

/**
 * Gives App.fairyland its type; the object itself comes from the services entry of the
 * registration, so both have to name the same class.
 */
declare module '#core/App' {
  interface Services {
    fairyland: FairylandManager;
  }
}

const SWITCH = 1133;
const DAY_REACHED = 6;

const isOpen = () => {
  const [day = 0] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.OVERCOME_DISASTER_OPEN),
    'numbers',
  );
  // All three must hold: the switch, the check of the manager and the day, which is the first
  // number of the configured value, or 0 if there is none.
  return isopen(SWITCH) && App.fairyland.checkTurnupNum() && CondHelp.isReach(DAY_REACHED, day);
};

function checkFairylandTaskRedPoint(): boolean {
  const { temVo1, temVo2 } = App.fairyland;
  // A task counts when its progress has reached the maximum but it isn't marked isComp yet: with a
  // maximum of 3, progress 3 lights the dot and 2 does not. The test of hasTemplate comes first so
  // that maxValue is never read from a missing template.
  const isDone = Object.values(App.task.fairylandTaskDict).some(
    ({ isComp, pro, taskTemplate, hasTemplate }) => !isComp && hasTemplate && pro >= taskTemplate.maxValue,
  );
  return mayClaim(temVo1) || mayClaim(temVo2) || isDone;
}

const isOnNow = () => {
  // The hours are worked out anew from the server's time on each call, so a dot kept from earlier
  // is only right until the next event of the list below.
  const { start, end } = hoursAt(App.clock.serverSecond);
  return App.clock.hasCome(start) && !App.clock.hasCome(end);
};

/** Whoever waits for his match already has nothing left to do. */
const canSeekMatch = () => isOnNow() && App.fairyland.mayMatch && isIdle(App.fairyland.code);

/**
 * The gate covers both reasons, so even a reward ready to be claimed lights nothing here while the
 * feature is closed. The task rule alone has no such gate.
 */
const checkFairylandRedPoint = () => isOpen() && (checkFairylandTaskRedPoint() || canSeekMatch());

/**
 * The dot is worked out again when one of these arrives. A rule that reads something new needs the
 * matching event here, or the dot stays as it was.
 */
const FAIRYLAND_EVENTS = [
  KsEvent.UPDATE_HOUR1,
  GEvent.FAIRYLAND_INFO_UPDATE,
  GEvent.FAIRYLAND_CODE_UPDATE,
  GEvent.FAIRYLAND_REWARD_INFO,
  GEvent.TASK_FAIRYLAND_UPDATE,
];

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkFairylandRedPoint(): boolean;
    checkFairylandTaskRedPoint(): boolean;
  }
}

export default defineFeature({
  services: { fairyland: FairylandManager },
  proxies: [FairylandMsgProxy],
  frames: { [UIConst.FAIRYLAND]: () => import('./FairylandFrame.ts') },
  tabs: {
    [UIConst.FAIRYLAND]: [
      {
        id: 'FairylandView',
        index: 0,
        label: 'fairyland_matches',
        view: () => import('./FairylandView.ts'),
        dot: { rule: checkFairylandRedPoint, events: FAIRYLAND_EVENTS },
      },
    ],
  },
  maps: {
    [SceneType.FAIRYLAND]: {
      server: true,
      observer: () => import('./MapFairylandObiter.ts'),
      bars: ['MainToolBar', 'BottomToolsBar'],
      // The list of enemies follows them.
      sides: { events: { come: GEvent.MONSTER_CAMP_IN, leave: GEvent.MONSTER_CAMP_LEAVE } },
      dungeon: {
        // A function and not a fixed object, so that the price is asked for each time it is
        // needed.
        revival: () => ({
          waiting: 'pboss27',
          price: revivalPrice(),
          revive: FairylandMsgProxy.sendFairylandResurgence,
        }),
      },
    },
  },
  rules: { checkFairylandRedPoint, checkFairylandTaskRedPoint },
  boxes: { 597: ({ p2 }) => FairylandMsgProxy.sendFairylandMatchingInfo(3, Number(p2)) },
  jumps: {
    // Opens the frame directly, while the way from the calendar below also passes on the gates of
    // the opener.
    [FAIRYLAND_WAY]: () => SwitchHelps.openFairylandFrame(),
    [calendarWay('fairyland')]: gatedWay(
      () => SwitchHelps.openFairylandFrame.gates(0),
      () => SwitchHelps.openFairylandFrame(),
    ),
  },
  entries: [
    {
      bar: 'right',
      type: 'fairyland',
      family: 'battle',
      label: 'fairyland_entry',
      open: () => SwitchHelps.openFairylandFrame(),
      show: () => SwitchHelps.openFairylandFrame.isOpen(),
      // Asks all tabs of the frame, not just the rule above, which is why the entry listens to
      // more events than the tab does.
      dot: () => isAnyTabRed(UIConst.FAIRYLAND),
      events: [...FAIRYLAND_EVENTS, GEvent.GODDESS_WAR_BODY, GEvent.GODDESS_WAR_EQUIP, GEvent.GOODS_UPDATE],
    },
  ],
});
