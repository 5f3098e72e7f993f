import { App } from '#core/App';
import type { Pack } from './GoBackBuyItem.ts';
import { GoBackPage } from './GoBackPage.ts';

/** Packs that only returning players are offered. */
export class GoBackBuyView extends GoBackPage<Pack> {
  protected override get items(): readonly Pack[] {
    return App.goback.getGoBackBuy;
  }
}
