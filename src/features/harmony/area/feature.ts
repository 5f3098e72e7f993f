import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import './parts.ts';

const SWITCH = 6059;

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
  entries: [
    {
      bar: 'left',
      type: 'harmony',
      place: 70,
      family: 'clan',
      label: 'harmony_entry',
      open: UIConst.DARK_SHADOW,
      show: () => isopen(SWITCH) && App.harmony.checkHarmonyBtn(),
      events: [GEvent.HARMONY_BOSS_UPDATE, GEvent.HARMONY_PANEL_INFO],
      effect: true,
    },
  ],
});
