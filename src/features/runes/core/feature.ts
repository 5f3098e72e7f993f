/*
 * Registers the rune feature: its manager, message proxy, red dot rules, details for goods of kind
 * 7 and icon paths. The bare import of `parts.ts` matters for its side effect, which registers the
 * parts.
 */
import { defineFeature } from '#core/contributions';
import { IconManager } from '#widgets/base/IconManager';
import { goodsOfRunes } from './details.ts';
import { RuneManager } from './RuneManager.ts';
import { RuneMsgProxy } from './RuneMsgProxy.ts';
import { runeRules } from './rules.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    rune: RuneManager;
  }
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    /**
     * `runeRules` is a partial of this interface, so its extra check compiles through this
     * declaration.
     */
    allcheckMoreByGoods(): boolean;
  }
}

export default defineFeature({
  services: { rune: RuneManager },
  proxies: [RuneMsgProxy],
  rules: runeRules,
  goodsKinds: { 7: goodsOfRunes },
  goodsCounted: () => RuneManager.instance.checkChoice(),
  // The slots ask for their pictures in another size, but there is only one.
  icons: { getRuneIcon: (icon) => IconManager.getGoodsIconURL(`rune/${icon}`) },
});
