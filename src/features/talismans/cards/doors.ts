import { App } from '#core/App';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import type { Door } from '#hud/base/doors';
import { openTodaysGoal, paysToday } from '#widgets/goals/paysToday';

// Small buttons that stand beside cards of all kinds.

/** The server's switch of what combines cards. */
const COMBINING = 1152;
const COMBINER = 'CardCombineView';

/** The way from the cards of a frame to where two of them become one. */
export const combineDoor = (frame: string): Door => ({
  label: 'cards_combine',
  art: 'icons/sign/card-exchange.png',
  open: () => void App.ui.popupByName(frame, COMBINER),
  show: () => isopen(COMBINING) && App.ui.hasPopup(COMBINER),
});

/** The way to the goals, on days that reward what is raised with these goods. */
export const goalDoor = (soul: number, isToday = () => false): Door => ({
  label: 'companions_goal',
  art: 'icons/sign/trophy.png',
  open: openTodaysGoal,
  show: () => isToday() || paysToday(soul),
  events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
});
