/*
 * Lists the steps of recharging by number, as many as the config's second entry says.
 */
import { App } from '#core/App';
import { GoBackPage, numbers } from './GoBackPage.ts';

/** What recharging brings besides. */
export class GoBackChargeView extends GoBackPage<number> {
  protected override get items(): number[] {
    return numbers(App.goback.getGoBackConfig[1]);
  }
}
