/*
 * Opens the popup for a notice once the player's VIP grade reaches the mentor's condition; a gate
 * that refuses ends the call before it.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { UIConst } from '#core/tables/UIConst';

/** Lets whoever may teach look for pupils. */
export function lookForPupils(): void {
  const { condition } = App.apprentice;
  if (!passes(gate(() => standing.vip() >= condition, 'apprentice27', condition))) return;
  App.ui.popupByName(UIConst.APPRENTICE_SHIP, 'ApprenticesReleaseInfoFrame', true);
}
