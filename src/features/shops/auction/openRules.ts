/*
 * Opens the help dialog on the auction's topic, without waiting for it.
 */
import { App } from '#core/App';
import { HelpType } from '#core/tables/HelpType';
import { UIConst } from '#core/tables/UIConst';

export function openRules(): void {
  void App.ui.popupByName(UIConst.AUCTION, 'HelpDescFrame', HelpType.AUCTION_INFO);
}
