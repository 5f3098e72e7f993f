/*
 * Joins the offers of this folder to the game: activities, message proxy, frames, popup, red point
 * rules and entries of the top bar. The entries name their rules as strings, and the frames come
 * by dynamic import when they are asked for. The import of parts.ts is there for its side effect:
 * it registers the item classes that the skins name.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { inBar } from '#hud/base/entries';
import { isSold } from '#platform/game/isSold';
import * as rows from './activities.ts';
import { OptionalMsgProxy } from './OptionalMsgProxy.ts';
import { checkOptionalBuy } from './offered.ts';
import { rules } from './rules.ts';
import './parts.ts';

const events = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.GOODS_UPDATE];
/**
 * Returns a function, so that App.ui is read when the entry is opened and not while the module
 * loads.
 */
const open = (frame: string) => () => App.ui.openMain(frame);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkGroupPurchaseRedPoint(): boolean;
    checkOptionalBuyRed(): boolean;
    checkOptionalGemRed(): boolean;
    checkOptionalAllRed(): boolean;
  }
}

export default defineFeature({
  activities: [
    ...[...rows.optionalBuys, ...rows.optionalAlls],
    ...[rows.combine, rows.optionalGem, rows.dayShop, rows.groupPurchase],
  ],
  proxies: [OptionalMsgProxy],
  // optionalBuyInfo starts empty, so a bag without choices reads as undefined until the proxy
  // fills it in.
  funny: () => ({
    optionalBuyInfo: {},
    findDayShopPurchaseFunny: () => App.funny.running(rows.dayShop),
    // Worked out anew at each read, so a copy of it goes stale. A record with p1 12 and a bag 7
    // taken once gives { re: 12, 7: 1 }; with no running record it is { re: 0 }.
    get groupPurchaseInfo() {
      const [record] = App.funny.running(rows.groupPurchase);
      const taken = (record?.bagList ?? []).map(({ id, haveGet }) => [id, haveGet]);
      return { re: Number(record?.actData.p1) || 0, ...Object.fromEntries(taken) };
    },
  }),
  frames: {
    [UIConst.OPTIONAL_ALL]: () => import('./OptionalAllFrame.ts'),
    OptionalBuyFrame: () => import('./OptionalBuyFrame.ts'),
    CombineFrame: () => import('./CombineFrame.ts'),
    OptionalGemFrame: () => import('./OptionalGemFrame.ts'),
    DayShopFrame: () => import('./DayShopFrame.ts'),
    GroupPurchaseFrame: () => import('./GroupPurchaseFrame.ts'),
  },
  popups: { OptionalBuyPopUi: () => import('./OptionalBuyPopUi.ts') },
  rules,
  entries: inBar('top', [
    {
      type: TopButtonType.OPTIONAL_BUY,
      place: 1120,
      label: 'choice_entry',
      open: open('OptionalBuyFrame'),
      show: checkOptionalBuy,
      dot: 'checkOptionalBuyRed' as const,
      events,
    },
    {
      type: 'combine',
      label: 'combine_entry',
      open: open('CombineFrame'),
      activity: rows.combine,
      // The dot rule asks for this chapter too, and for a day besides, so the entry may stand
      // there before its dot can light.
      show: () => standing.chapter() >= StaticData.OPTIONAL_ALL_CH,
      dot: 'checkOptionalAllRed' as const,
      events,
    },
    {
      type: 'optional_gem',
      label: 'gem_entry',
      open: open('OptionalGemFrame'),
      activity: rows.optionalGem,
      dot: 'checkOptionalGemRed' as const,
    },
    {
      type: TopButtonType.DAY_SHOP,
      place: 540,
      label: 'kites_entry',
      open: open('DayShopFrame'),
      activity: rows.dayShop,
      show: isSold,
    },
    {
      type: TopButtonType.GROUP_PURCHASE,
      place: 360,
      label: 'group_entry',
      open: open('GroupPurchaseFrame'),
      activity: rows.groupPurchase,
      dot: 'checkGroupPurchaseRedPoint' as const,
      events: [GEvent.GROUP_PURCHASE_UPDATE],
    },
  ]),
});
