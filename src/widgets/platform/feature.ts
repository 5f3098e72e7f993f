import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { followPlayTime } from './IndulgeTimeBtn.ts';
import { watchOrientation } from './WxMaskPopUi.ts';

export default defineFeature({
  frames: { [UIConst.INDULGE]: async () => (await import('./IndulgeTipsFrame.ts')).IndulgeTipsFrame },
  popups: {
    IndulgeRegisterView: async () => (await import('./IndulgeRegisterView.ts')).IndulgeRegisterView,
    PosterFrame: async () => (await import('./PosterFrame.ts')).PosterFrame,
    TimeLimitPopui: async () => (await import('./TimeLimitPopui.ts')).TimeLimitPopui,
    WxSharePopUi: async () => (await import('./WxSharePopUi.ts')).WxSharePopUi,
  },
  setup() {
    watchOrientation();
    followPlayTime();
  },
});
