/*
 * Joins the suits to the game: the record's manager as `App.superSuit`, the proxy for its
 * messages, a frame imported on demand, and a dot that is lit while any of its tabs is red.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { isAnyTabRed } from '#widgets/base/tabs';
import { SuperSuitManager } from './SuperSuitManager.ts';
import { SuperSuitMsgProxy } from './SuperSuitMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    superSuit: SuperSuitManager;
  }
}

export default defineFeature({
  services: { superSuit: SuperSuitManager },
  proxies: [SuperSuitMsgProxy],
  frames: { [UIConst.SUPER_SUIT]: () => import('./SuperSuitFrame.ts') },
  rules: { checkSuperSuitRedpoint: () => isAnyTabRed(UIConst.SUPER_SUIT) },
});
