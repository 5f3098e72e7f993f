import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { TextKey } from '#core/text/TextTable';
import { WxGameUtil } from '#platform/game/WxGameUtil';

/** The page of the cards that earn more. */
const CARDS = 'SupremesView';

const cardDoor = (label: TextKey, place: number) => ({
  label,
  show: () => App.uiset.getView(CARDS) !== undefined && !WxGameUtil.isHideInIOS(),
  open: () => App.ui.open(CARDS, place),
  events: [GEvent.HIDE_IN_IOS],
});

/** The ways to the cards, by their places on that page. Some devices hide them. */
export const goldCardDoor = cardDoor('offline_gold_card', 1);
export const pointCardDoor = cardDoor('offline_point_card', 2);
