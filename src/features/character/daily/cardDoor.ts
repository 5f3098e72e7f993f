import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { WxGameUtil } from '#platform/game/WxGameUtil';

/** The page of the cards that earn more. */
const CARDS = 'SupremesView';

/** The way to the cards, which some devices hide. */
export const cardDoor = {
  show: () => App.uiset.getView(CARDS) !== undefined && !WxGameUtil.isHideInIOS(),
  open: () => App.ui.open(CARDS),
  events: [GEvent.HIDE_IN_IOS],
};
