/*
 * Adds card combining to the game: a service reached as `App.cardCombine`, its message proxy, and
 * a popup whose module is imported on demand.
 */
import { defineFeature } from '#core/contributions';
import { CardCombineManager } from './CardCombineManager.ts';
import { CardCombineMsgProxy } from './CardCombineMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    cardCombine: CardCombineManager;
  }
}

export default defineFeature({
  services: { cardCombine: CardCombineManager },
  proxies: [CardCombineMsgProxy],
  popups: { CardCombineView: () => import('./CardCombineView.ts') },
});
