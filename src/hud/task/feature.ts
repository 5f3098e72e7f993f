/*
 * Registers the two task bars, with their services, a jump and two red-point rules.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { standing } from '#core/gates/standing';
import { UIConst } from '#core/tables/UIConst';
import { isPastRoad } from '#core/tasks/chapterLimit';
import { isExorcismDue } from './exorcism.ts';
import { TaskBar } from './TaskBar.ts';
import { TurnUpToolsBar } from './TurnUpToolsBar.ts';
import { toMainBoss } from './toMainBoss.ts';

/**
 * Types only; the getters that supply these services are in the definition below, under the same
 * names.
 */
declare module '#core/App' {
  interface Services {
    taskBar: TaskBar;
    turnUpToolsBar: TurnUpToolsBar;
  }
}

/**
 * Both rules are answered by `isExorcismDue`, so a change there moves the red point and the
 * reminder together.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkTaskExorcismPop(): boolean;
    checkTaskExorcismRedPoint(): boolean;
  }
}

export default defineFeature({
  bars: { TaskBar, TurnUpToolsBar },
  jumps: {
    // Past the last chapter there are other bosses.
    2: () => void (isPastRoad(standing.chapter()) ? App.ui.open(UIConst.BOSS) : toMainBoss()),
  },
  rules: { checkTaskExorcismRedPoint: isExorcismDue, checkTaskExorcismPop: isExorcismDue },
  services: { taskBar: () => TaskBar.instance, turnUpToolsBar: () => TurnUpToolsBar.instance },
});
