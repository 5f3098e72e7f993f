import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import './parts.ts';

/** The area has brought something while the player was away. */
const checkHarmonyOffLineRP = () => App.harmony.dsaInfo.offline === 1;

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkHarmonyOffLineRP(): boolean;
  }
}

export default defineFeature({
  frames: { [UIConst.DARK_SHADOW]: () => import('./DarkShadowAreaView.ts') },
  popups: { HarmonyRedBagPopUi: () => import('./HarmonyRedBagPopUi.ts') },
  rules: { checkHarmonyOffLineRP },
});
