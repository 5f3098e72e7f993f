/*
 * Registers the garden with the client: its proxy, activity, frames, red point rule and top bar
 * button. The frames sit behind dynamic imports and load when they are asked for, whereas parts.ts
 * is imported at once for its side effect, which registers the board view that the skin names.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { secretGarden } from './activities.ts';
import { EliminateMsgProxy } from './EliminateMsgProxy.ts';
import './parts.ts';

/**
 * Serves both as the key in frames and as the name given to openMain; the two have to agree.
 */
const FRAME = 'EliminateFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkEliminateRedPoint(): boolean;
  }
}

export default defineFeature({
  proxies: [EliminateMsgProxy],
  activities: [secretGarden],
  frames: { [FRAME]: () => import('./EliminateFrame.ts') },
  popups: {
    EliminateDropFrame: () => import('./EliminateDropFrame.ts'),
    EliminateRankFrame: () => import('./EliminateRankFrame.ts'),
    EliminateStageFrame: () => import('./EliminateStageFrame.ts'),
  },
  rules: { checkEliminateRedPoint: () => App.funny.isLit(secretGarden) },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.SECRET_AREA,
      place: 300,
      label: 'garden_entry',
      open: () => App.ui.openMain(FRAME),
      activity: secretGarden,
      events: [GEvent.ELIMINATE_INFO],
    },
  ],
});
