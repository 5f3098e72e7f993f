/*
 * Registers the pyramid with the game: its message proxy, four activities, the frame, two red
 * point rules and the button in the top bar. Importing parts.ts matters for its effect alone,
 * which is to register the row of the reward list.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { anyRed } from '#redpoint/anyRed';
import { luckPacks, luckRank, luckSteps, pyramid } from './activities.ts';
import { GodLuckMsgProxy } from './GodLuckMsgProxy.ts';
import './parts.ts';

/**
 * Used both to register the frame and to open it, so the two cannot differ.
 */
const FRAME = 'GodLuckFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkGodLuckRedpoint(): boolean;
    checkGodLuckStepRedpoint(): boolean;
  }
}

export default defineFeature({
  proxies: [GodLuckMsgProxy],
  activities: [pyramid, luckSteps, luckRank, luckPacks],
  frames: { [FRAME]: () => import('./GodLuckFrame.ts') },
  rules: {
    // The rewards for luck have a rule of their own below. The entry's dot asks for both.
    checkGodLuckRedpoint: () => App.funny.isLit(pyramid) || App.funny.isLit(luckPacks),
    checkGodLuckStepRedpoint: () => App.funny.isLit(luckSteps),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.GOD_LUCK,
      label: 'godluck_entry',
      open: () => App.ui.openMain(FRAME),
      activity: pyramid,
      dot: anyRed('checkGodLuckStepRedpoint', 'checkGodLuckRedpoint'),
      events: [GEvent.GOODS_UPDATE],
    },
  ],
});
