/*
 * Ties the contest into the game: its manager as a service, its message proxy, its activity, its
 * frame with a single tab, and a button in the top bar that opens the frame.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { TopButtonType } from '#core/tables/TopButtonType';
import { godkingRank } from './activity.ts';
import { GodKingRankManager } from './GodKingRankManager.ts';
import { GodKingRankMsgProxy } from './GodKingRankMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    godKing: GodKingRankManager;
  }
}

/**
 * One name joins the frame, its tabs and the button; the skin is registered under the same name.
 */
const FRAME = 'GodKingRankFrame';

export default defineFeature({
  services: { godKing: GodKingRankManager },
  proxies: [GodKingRankMsgProxy],
  activities: [godkingRank],
  frames: { [FRAME]: () => import('./GodKingRankFrame.ts') },
  tabs: {
    [FRAME]: [{ id: 'GodKingRankView', label: 'godking_tab', view: () => import('./GodKingRankView.ts') }],
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.GODKINDRANK,
      place: 850,
      label: 'godking_entry',
      open: () => App.ui.openMain(FRAME),
      activity: godkingRank,
    },
  ],
});
