/*
 * Registers the frame and the popups under their names, each behind an import that runs only when
 * it is asked for. The setup starts watching orientation and play time.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { followPlayTime } from './IndulgeTimeBtn.ts';
import { watchOrientation } from './WxMaskPopUi.ts';

export default defineFeature({
  frames: { [UIConst.INDULGE]: () => import('./IndulgeTipsFrame.ts') },
  popups: {
    IndulgeRegisterView: () => import('./IndulgeRegisterView.ts'),
    PosterFrame: () => import('./PosterFrame.ts'),
    TimeLimitPopui: () => import('./TimeLimitPopui.ts'),
    WxSharePopUi: () => import('./WxSharePopUi.ts'),
  },
  setup() {
    watchOrientation();
    followPlayTime();
  },
});
