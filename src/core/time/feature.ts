/*
 * Offers the three managers as services of the app.
 */
import { defineFeature } from '../contributions.ts';
import { ClockManager } from './ClockManager.ts';
import { EnterFrameManager } from './EnterFrameManager.ts';
import { StageManager } from './StageManager.ts';

/**
 * Adds the names to the type, so that `App.clock` is known; they must match the keys below.
 */
declare module '#core/App' {
  interface Services {
    enterFrame: EnterFrameManager;
    clock: ClockManager;
    stage: StageManager;
  }
}

export default defineFeature({
  services: { enterFrame: EnterFrameManager, clock: ClockManager, stage: StageManager },
});
