/*
 * Plugs the exchange shops into the game: an entry on the top bar, their activities, the frame
 * with its tabs, another tab in the packs frame and the rules for the red dots. Control runs from
 * the gates to the tabs and from there to the dots, since the entry is lit when any tab of its
 * frame is. Frame and views sit behind import functions, so their code is fetched only when one of
 * these is called.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { gate } from '#core/gates/passes';
import { HELD_EVENTS } from '#core/goods/held';
import { isBargain } from '#core/shop/gates';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { isAnyTabRed } from '#widgets/base/tabs';
import { dayTreasury, integralShop, supremacyTreasury, treasuries } from './activities.ts';
import { isExchangeOffered } from './offered.ts';
import './parts.ts';

/**
 * Shared by the dots of all the tabs below. The entry on the top bar has a shorter list of its
 * own, so a new event may have to go into both.
 */
const events = [GEvent.SHOP_VIP, GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, ...HELD_EVENTS];

/**
 * Only types are merged here. The functions themselves stand under rules below, and the names must
 * match.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    GodShopRedPoint(): boolean;
    integralShopRedPoint(): boolean;
  }
}

export default defineFeature({
  entries: [
    {
      bar: 'top',
      type: TopButtonType.EXCHANGE_SHOP,
      place: 140,
      label: 'exchange_title',
      open: UIConst.EXCHANGESHOP,
      show: isExchangeOffered,
      dot: 'exchangeDataRedPoint',
      events: [GEvent.GOODS_UPDATE, GEvent.SHOP_VIP, GEvent.FUNNY_USER_UPDATE],
    },
  ],
  activities: [supremacyTreasury, dayTreasury, integralShop],
  funny: () => ({
    get hasIntegralShop() {
      return App.funny.running(integralShop).length > 0;
    },
    get integralNum() {
      // In world.ts the p2 that `own` gives is already the points earned less those spent, so
      // nothing is subtracted here. Without a record or a p2 it is 0.
      return Number(App.funny.getToDayFunnyListVo(integralShop.type)?.p2 ?? 0);
    },
  }),
  frames: { [UIConst.EXCHANGESHOP]: () => import('./ExchangeShopFrame.ts') },
  /** The goals bring the second shop, and the hoard of the dragon the last one. */
  tabs: {
    [UIConst.PACKS]: [
      {
        id: 'PacksHeaven',
        index: 1,
        label: 'exchange_heaven',
        // This tab has no view of its own but leads over to the exchange frame's view.
        opens: () => App.ui.openObiterClose('SoaringPackView', UIConst.PACKS),
        gates: () => [gate(RedPointUtils.extremeDataIsOpen)],
        dot: { rule: () => RedPointUtils.extremeDataRedPoint(), events },
      },
    ],
    [UIConst.EXCHANGESHOP]: [
      {
        id: 'SoaringPackView',
        index: 0,
        button: 'propsBtn2',
        label: 'exchange_heaven',
        view: () => import('./SoaringPackView.ts'),
        gates: () => [gate(RedPointUtils.extremeDataIsOpen)],
        dot: { rule: () => RedPointUtils.extremeDataRedPoint(), events },
      },
      {
        id: 'GodShopView',
        index: 2,
        button: 'propsBtn5',
        label: 'exchange_gods',
        view: () => import('./GodShopView.ts'),
        gates: () => [gate(RedPointUtils.GodShopIsOpen)],
        dot: { rule: () => RedPointUtils.GodShopRedPoint(), events },
      },
      {
        id: 'IntegralShopView',
        index: 3,
        button: 'propsBtn6',
        label: 'exchange_points',
        view: () => import('./IntegralShopView.ts'),
        gates: () => [gate(() => App.funny.hasIntegralShop)],
        dot: { rule: () => RedPointUtils.integralShopRedPoint(), events },
      },
    ],
  },
  ways: { openExchangeShop: (tab) => App.ui.open(UIConst.EXCHANGESHOP, 2, tab) },
  rules: {
    exchangeDataRedPoint: () => isAnyTabRed(UIConst.EXCHANGESHOP),
    extremeDataIsOpen: () => isFrameOpen(UIConst.EXCHANGESHOP) && treasuries().length > 0,
    // A waiting bag lights the dot by itself, while a bargain counts only as long as some treasury
    // is there.
    extremeDataRedPoint: () =>
      treasuries().some((record) => record.hasReceiveBag) ||
      (treasuries().length > 0 && App.shop.getTianZunShopGoods().some(isBargain)),
    /** It comes with the gods themselves. */
    GodShopIsOpen: () => isFrameOpen(UIConst.GOD_WILL),
    // The gate comes first, so a closed shop never shows a dot, whatever bargains it holds.
    GodShopRedPoint: () => RedPointUtils.GodShopIsOpen() && App.shop.getTianShenShopGoods().some(isBargain),
    integralShopRedPoint: () => App.funny.isLit(integralShop),
  },
});
