/*
 * Adds the draw as the first tab of HarmonyTreasureFrame, with a dot while the goods suffice for a
 * single note. Importing parts.ts registers the renderers that the skins name.
 */
import { defineFeature } from '#core/contributions';
import { enough } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { drawCosts } from './rules.ts';
import './parts.ts';

export default defineFeature({
  tabs: {
    HarmonyTreasureFrame: [
      {
        id: 'HarmonyDrawView',
        index: 0,
        button: 'drawBtn',
        label: 'harmony_draw',
        sign: 'harp',
        view: () => import('./HarmonyDrawView.ts'),
        dot: { rule: () => enough(drawCosts()[0]), events: [GEvent.GOODS_UPDATE] },
      },
    ],
  },
});
