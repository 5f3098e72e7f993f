/*
 * Registers the activities, the jump to the chat, the frame, the red point rules and the top bar
 * entry in one definition. The import of `parts.ts` is there for its side effects alone. The entry
 * opens the frame through `FRAME`, and both the entry and its red point rule rest on `turnBrand`.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { isAnyClaimable, loginDays, miceExchange, mouseBless, turnBrand } from './activities.ts';
import { CHAT_JUMP } from './jumps.ts';
import './parts.ts';

/**
 * The same name is a key in the skins and in `FRAME_CHAPTER_CHECK`, so a new name has to go there
 * too.
 */
const FRAME = 'TurnBrandFrame';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkTurnBrandRedPoint(): boolean;
    checkLoginDayRedPoint(bags: readonly object[]): boolean;
    checkLoginRedPoint(activity: object): boolean;
  }
}

export default defineFeature({
  activities: [loginDays, miceExchange, mouseBless, turnBrand],
  jumps: { [CHAT_JUMP]: () => App.ui.openMain(UIConst.CHAT) },
  frames: { [FRAME]: () => import('./TurnBrandFrame.ts') },
  rules: {
    checkLoginDayRedPoint: isAnyClaimable,
    // One bag is wrapped in a list to reuse the check for a whole day.
    checkLoginRedPoint: (bag) => isAnyClaimable([bag]),
    checkTurnBrandRedPoint: () => App.funny.isLit(turnBrand),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.TURN_BRAND,
      place: 730,
      label: 'brand_entry',
      activity: turnBrand,
      open: () => App.ui.openMain(FRAME),
      events: [GEvent.TURNBRAND_TASK_UPDATE],
    },
  ],
});
