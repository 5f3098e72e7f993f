import { defineFeature } from '#core/contributions';
import { TaskBar } from './TaskBar.ts';
import { TurnUpToolsBar } from './TurnUpToolsBar.ts';
import { toMainBoss } from './toMainBoss.ts';

declare module '#core/App' {
  interface Services {
    taskBar: TaskBar;
    turnUpToolsBar: TurnUpToolsBar;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    task_bar_auto: 0;
    task_bar_road: 0;
  }
}

export default defineFeature({
  bars: { TaskBar, TurnUpToolsBar },
  jumps: { 2: toMainBoss },
  services: { taskBar: () => TaskBar.instance, turnUpToolsBar: () => TurnUpToolsBar.instance },
});
