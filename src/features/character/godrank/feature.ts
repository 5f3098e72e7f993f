/*
 * Announces the god ranks to the core: service, message proxy, growth ladder, activity and red
 * point rule, with the frame loaded on demand.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { canRaise } from '#core/growth/raiseState';
import { godRankActivity } from './activity.ts';
import { GodRankManager } from './GodRankManager.ts';
import { GodRankMsgProxy } from './GodRankMsgProxy.ts';
import { godRanks } from './ranks.ts';

declare module '#core/App' {
  interface Services {
    godRank: GodRankManager;
  }
}

/**
 * One name for registering and opening, so the two can't differ.
 */
const FRAME = 'GodRankFrame';

export default defineFeature({
  services: { godRank: GodRankManager },
  proxies: [GodRankMsgProxy],
  growth: { godRanks },
  activities: [godRankActivity],
  rules: { checkGodRankRedPoint: () => canRaise(godRanks, 1) },
  frames: { [FRAME]: () => import('./GodRankFrame.ts') },
  ways: { openGodRank: () => void App.ui.openMain(FRAME) },
});
