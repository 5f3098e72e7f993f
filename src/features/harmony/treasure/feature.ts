/*
 * Hooks the treasure track into the harmony frame as a tab with a dot, and registers its item
 * parts by importing parts.ts for its side effect.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { checkHmDrawTreasureRp } from './tiers.ts';
import './parts.ts';

export default defineFeature({
  rules: { checkHmDrawTreasureRp },
  frames: { HarmonyTreasureFrame: () => import('./HarmonyTreasureFrame.ts') },
  tabs: {
    HarmonyTreasureFrame: [
      {
        id: 'HmDrawTreasureView',
        index: 1,
        button: 'treasureBtn',
        label: 'harmony_treasure',
        sign: 'open-treasure-chest',
        // Loaded on demand; the dot's rule comes from tiers.ts, so it can be judged without the
        // view.
        view: () => import('./HmDrawTreasureView.ts'),
        dot: { rule: checkHmDrawTreasureRp, events: [GEvent.HARMONY_TREASURE_INFO] },
      },
    ],
  },
});
