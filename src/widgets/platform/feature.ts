import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { watchOrientation } from './WxMaskPopUi.ts';

declare module '#core/text/textKeys' {
  interface TextKeys {
    indulge_register: 0;
    indulge_name: 0;
    indulge_number: 0;
    indulge_no_name: 0;
    indulge_leave: 0;
    poster_title: 0;
    turn_phone: 0;
  }
}

export default defineFeature({
  frames: { [UIConst.INDULGE]: async () => (await import('./IndulgeTipsFrame.ts')).IndulgeTipsFrame },
  popups: {
    IndulgeRegisterView: async () => (await import('./IndulgeRegisterView.ts')).IndulgeRegisterView,
    PosterFrame: async () => (await import('./PosterFrame.ts')).PosterFrame,
    TimeLimitPopui: async () => (await import('./TimeLimitPopui.ts')).TimeLimitPopui,
    WxSharePopUi: async () => (await import('./WxSharePopUi.ts')).WxSharePopUi,
  },
  setup: watchOrientation,
});
