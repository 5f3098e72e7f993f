/*
 * Hooks the area into the client: its screen, its red bag popup, its red dot rule and its button
 * in the left bar. Both views are imported inside functions, so their modules load only when asked
 * for. The plain import of parts.ts is there for its side effect, which registers the item class.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { checkHarmonyOffLineRP, isAreaDue } from './dots.ts';
import './parts.ts';

const SWITCH = 6059;

/**
 * Declares for the compiler the rule that is handed over under `rules` below; both must carry the
 * same name.
 */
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
      // The switch is asked first, so `checkHarmonyBtn` runs only while that is open.
      show: () => isopen(SWITCH) && App.harmony.checkHarmonyBtn(),
      dot: isAreaDue,
      events: [
        ...[GEvent.HARMONY_BOSS_UPDATE, GEvent.HARMONY_BOX_STATE_UPDATE, GEvent.HARMONY_PANEL_INFO],
        ...[GEvent.HARMONY_TREASURE_INFO, GEvent.HARMONY_ARMOR_STEP_INFO, GEvent.HARMONY_ARMOR_GRADE_INFO],
        ...[GEvent.HARMONY_ARMOR_STEP_SUIT_INFO, GEvent.HARMONY_ARMOR_GRADE_SUIT_INFO],
        ...[GEvent.FLASH_UP, GEvent.GOODS_UPDATE, GEvent.TOTAL_FIGHT_CHANGE],
      ],
      effect: true,
    },
  ],
});
