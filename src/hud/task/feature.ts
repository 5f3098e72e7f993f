import { defineFeature } from '#core/contributions';
import { isExorcismDue } from './exorcism.ts';
import { TaskBar } from './TaskBar.ts';
import { TurnUpToolsBar } from './TurnUpToolsBar.ts';
import { toMainBoss } from './toMainBoss.ts';

declare module '#core/App' {
  interface Services {
    taskBar: TaskBar;
    turnUpToolsBar: TurnUpToolsBar;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkTaskExorcismPop(): boolean;
    checkTaskExorcismRedPoint(): boolean;
  }
}

export default defineFeature({
  bars: { TaskBar, TurnUpToolsBar },
  jumps: { 2: toMainBoss },
  rules: { checkTaskExorcismRedPoint: isExorcismDue, checkTaskExorcismPop: isExorcismDue },
  services: { taskBar: () => TaskBar.instance, turnUpToolsBar: () => TurnUpToolsBar.instance },
});
