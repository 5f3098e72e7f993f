import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import type { TextKey } from '#core/text/TextTable';
import { isSold } from '#platform/game/isSold';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { exchanges, goals, godGift, grounds, market } from './activities.ts';
import { checkActivityEntryPoint, checkActivityEntryRed } from './dots.ts';
import { holiday } from './holiday.ts';
import { GOD_GIFT_JUMP } from './jumps.ts';

/** The groups that have a button of their own in the grid. Some have a name of their own, too. */
const HOLIDAYS: readonly (readonly [type: string, group: number, label?: TextKey])[] = [
  [Type.HOLIDAY, 1, 'festival_lotus'],
  [Type.HOLIDAY2, 2, 'festival_drums'],
  [Type.HOLIDAY3, 3, 'festival_feast'],
  [Type.HOLIDAY4, 4, 'festival_fans'],
  [Type.HOLIDAY5, 5, 'festival_luck'],
  [Type.HOLIDAY6, 6, 'season_fair'],
  [Type.HOLIDAY7, 7, 'carnival'],
  [Type.HOLIDAY8, 8, 'plenty'],
  [Type.HOLIDAY9, 9, 'pool'],
  [Type.HOLIDAY10, 10, 'mice_entry'],
];

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkActivityEntryPoint(type: number): boolean;
  }
}

export default defineFeature({
  activities: [grounds, goals, exchanges, market, godGift],
  funny: () => ({
    findGodGiftPurchaseFunny: () => App.funny.cardshoplist.find(({ isExist }) => isExist),
  }),
  frames: {
    [UIConst.ACTIVITY_ENTRY]: () => import('./ActivityEntryFrame.ts'),
    [UIConst.ACTIVITY_ENTRY_THEME]: () => import('./ActivityEntryThemeFrame.ts'),
    [UIConst.FUNNY]: () => import('./FunnyFrame.ts'),
    [UIConst.CARD_SHOP]: () => import('./CardShopFrame.ts'),
  },
  popups: { FunnyAlertPopUi: () => import('./FunnyAlertPopUi.ts') },
  tabs: {
    [UIConst.ACTIVITY_ENTRY]: [
      {
        id: 'ActivityEntryView',
        index: 0,
        button: 'allBtn',
        label: 'festival_all',
        view: () => import('./ActivityEntryView.ts'),
        dot: { rule: checkActivityEntryRed, events: [GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE] },
      },
    ],
  },
  icons: { getFunnyIconByTid: (name) => `relic/${name}.png` },
  rules: { checkActivityEntryRed, checkActivityEntryPoint },
  ways: { openAllFunnyFrame: (tab, group) => App.ui.open(UIConst.FUNNY, tab, false, group) },
  jumps: { [GOD_GIFT_JUMP]: () => App.ui.open(UIConst.CARD_SHOP) },
  entries: [
    ...HOLIDAYS.map(([type, group, label]) => {
      const entry = holiday(group, type);
      return { bar: 'top' as const, ...entry, label: label ?? entry.label };
    }),
    {
      bar: 'topRight',
      type: Type.ACTIVITY_ENTRY,
      place: 80,
      label: 'festival_entry',
      open: UIConst.ACTIVITY_ENTRY,
      show: () => !WxGameUtil.isHideInIOS() && !!App.funny.activityEntry?.isExist,
      until: () => App.funny.activityEntry?.endTime ?? 0,
      dot: checkActivityEntryRed,
      events: [GEvent.FUNNY_USER_UPDATE, GEvent.POINT_CHANGE],
    },
    {
      bar: 'top',
      type: Type.CARD_SHOP,
      place: 480,
      label: 'festival_god_gift',
      open: UIConst.CARD_SHOP,
      activity: godGift,
      show: isSold,
      events: [GEvent.HIDE_IN_IOS],
      icon: () => `card_shop_${App.funny.findGodGiftPurchaseFunny()?.p2 ?? 1}`,
    },
  ],
});
