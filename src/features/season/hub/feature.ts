import { defineFeature } from '#core/contributions';
import { HUB, pictureOf } from './places.ts';
import './parts.ts';

const frames = () => import('./frames.ts');

export default defineFeature({
  frames: {
    [HUB]: () => import('./SeasonFrame.ts'),
    SeasonLoginFrame: frames,
    SeasonSignFrame: frames,
    SeasonTaskFrame: frames,
    SeasonShopFrame: frames,
    SeasonChargeFrame: frames,
    SeasonRankFrame: frames,
  },
  icons: { getSeasonIconByType: (name) => pictureOf(name ?? '') },
});
