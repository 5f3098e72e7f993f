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

export default defineFeature({
  bars: { TaskBar, TurnUpToolsBar },
  jumps: { 2: toMainBoss },
  services: { taskBar: () => TaskBar.instance, turnUpToolsBar: () => TurnUpToolsBar.instance },
});
