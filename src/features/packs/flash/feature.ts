/*
 * Ties the sales and the god pack into the client: activities, state on App.funny, frames, the
 * popup, a tab of the privilege hall, a red dot rule and an entry in the top bar. Views and frames
 * are imported only when asked for, while parts.ts is imported at once for its registration.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { isSold } from '#platform/game/isSold';
import { HallTab, PRIVILEGE_HALL } from '../../shops/privilege/hall/tabs.ts';
import { flashSale, flashSale2, godCard, isBought, isReached, situation } from './activities.ts';
import './parts.ts';

const events = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.HIDE_IN_IOS];
/**
 * The red dot, the visibility of the entry and its end time all rest on this list, so they agree
 * on which sales count.
 */
const onSale = () => App.funny.flashSaleList.filter(({ isExist }) => isExist);

const isGetGodCardBuy = () => App.funny.godCardBuyVo?.bagList.some(isBought) ?? false;

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkFlashSaleRed(): boolean;
  }
}

export default defineFeature({
  activities: [flashSale, flashSale2, godCard],
  funny: () => ({
    flashSaleVo: null,
    isGetGodCardBuy,
    // A bought pack goes before the one that fits the situation. The first pack brings the lasting
    // card, which turns situation() from 1 to 2; without this order the buyer would then be shown
    // the second pack.
    get godCardBuy() {
      const { bagList = [] } = App.funny.godCardBuyVo ?? {};
      const bought = bagList.find(isBought);
      return bought ?? bagList.find(({ conditionList: [need] }) => need?.p3 === situation()) ?? null;
    },
  }),
  frames: {
    FlashSaleFrame: () => import('./FlashSaleFrame.ts'),
    GodCardBuyFrame: () => import('./GodCardBuyFrame.ts'),
  },
  popups: { GodCardBuyPopUi: () => import('./GodCardBuyPopUi.ts') },
  tabs: {
    [PRIVILEGE_HALL]: [
      {
        id: 'GodCardBuyView',
        index: HallTab.PACK,
        button: 'rechargeBtn',
        label: 'god_pack',
        view: () => import('./GodCardBuyView.ts'),
        // The tab goes away as soon as either pack is bought.
        gates: () => [gate(() => isSold() && !!App.funny.godCardBuyVo?.isExist && !isGetGodCardBuy())],
      },
    ],
  },
  rules: {
    checkFlashSaleRed: () => onSale().some((sale) => sale.bagList.some((bag) => isReached(sale, bag))),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.FLASH_SALE,
      place: 1100,
      label: 'flash_entry',
      open: () => App.ui.openMain('FlashSaleFrame'),
      show: () => isSold() && onSale().length > 0,
      // The entry lasts until the later of the sales ends. The leading 0 keeps the result at 0
      // when none is on, where Math.max would otherwise give -Infinity.
      until: () => Math.max(0, ...onSale().map(({ endTime }) => endTime)),
      dot: 'checkFlashSaleRed',
      events,
    },
  ],
});
