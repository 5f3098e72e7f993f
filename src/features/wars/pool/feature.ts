import { defineFeature } from '#core/contributions';
import './parts.ts';

export default defineFeature({
  frames: { YaoChiFrame: () => import('./YaoChiFrame.ts') },
  popups: { YaoChiPopFrame: () => import('./YaoChiPopFrame.ts') },
});
