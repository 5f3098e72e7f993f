/*
 * Connects the cash envelopes to the rest of the game: the manager as a service, the proxy for
 * messages, the activity of the packs, and the popups with their tabs, red dots and entries in the
 * top bar. A few small predicates ask the manager what is waiting, and tabs and rules share them,
 * so a dot in the bar agrees with the dot on the tab behind it. The views are imported only when
 * they are asked for.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { isSold } from '#platform/game/isSold';
import { anyRed } from '#redpoint/anyRed';
import { oneYuan } from './activity.ts';
import { QQRedBagMsgProxy } from './QQRedBagMsgProxy.ts';
import { RedEnvelopesManager } from './RedEnvelopesManager.ts';

declare module '#core/App' {
  interface Services {
    /** Envelopes with cash. Those for tasks are `redEnvelop`. */
    redEnvelopes: RedEnvelopesManager;
  }
}

/**
 * Shared by the dots of both tabs and by two of the entries, so that they follow the same changes.
 * What they show depends on the envelopes, the packs and the day.
 */
const events = [
  GEvent.RED_ENVELOPES_UP,
  GEvent.FUNNY_TEMP_UPDATE,
  GEvent.FUNNY_USER_UPDATE,
  KsEvent.UPDATE_HOUR24,
];
/**
 * Wrapped in a function because the service is registered by the definition below:
 * `App.redEnvelopes` may be read only when the rule is asked, not while this module loads.
 */
const isSignInWaiting = () => App.redEnvelopes.isSignInWaiting();
/**
 * Narrower than `isPackWaiting` below, as it leaves the cash out. The entry for the packs uses
 * this one, so an envelope that can be paid out does not light it.
 */
const isPackBought = () => App.redEnvelopes.isPackWaiting();
/** The envelope of the packs, or the pack of today. */
const isPackWaiting = () => App.redEnvelopes.isCashWaiting() || isPackBought();

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkQQRedBag(): boolean;
  }
}

export default defineFeature({
  services: { redEnvelopes: RedEnvelopesManager },
  proxies: [QQRedBagMsgProxy],
  activities: [oneYuan],
  popups: {
    // The key is the name that `popupByName` is called with, and the tabs below are listed under
    // the same one. All three must change together.
    QQRedEnvelopesPopUi: () => import('./QQRedEnvelopesPopUi.ts'),
    QQRedEnvelopesTips: () => import('./QQRedEnvelopesTips.ts'),
    QQOneYuanGiftPackagePopUi: () => import('./QQOneYuanGiftPackagePopUi.ts'),
    RedBagVekPopUi: () => import('./RedBagVekPopUi.ts'),
  },
  tabs: {
    QQRedEnvelopesPopUi: [
      {
        id: 'QQRedEnvelopesSignInView',
        label: 'cash_days',
        view: () => import('./QQRedEnvelopesSignInView.ts'),
        dot: { rule: isSignInWaiting, events },
      },
      {
        id: 'QQRedEnvelopesCashView',
        label: 'cash_pack',
        view: () => import('./QQRedEnvelopesCashView.ts'),
        dot: { rule: isPackWaiting, events },
      },
    ],
  },
  rules: { checkQQRedBag: anyRed(isSignInWaiting, isPackWaiting), checkOneYuanRP: isPackBought },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.QQ_RED_BAG,
      label: 'cash_entry',
      open: () => App.ui.popupByName(null, 'QQRedEnvelopesPopUi'),
      show: () => App.redEnvelopes.isQQRedBagThere(),
      dot: 'checkQQRedBag',
      events: [GEvent.GOODS_UPDATE, GEvent.HIDE_IN_IOS, ...events],
    },
    {
      bar: 'top',
      type: TopButtonType.ONE_YUAN_BUY,
      label: 'cash_pack_entry',
      open: () => App.ui.popupByName(null, 'QQOneYuanGiftPackagePopUi'),
      // On a device where nothing is sold, what was bought elsewhere can be claimed.
      show: () =>
        !!App.funny.oneYuanInfo?.isExist && !!App.redEnvelopes.packOfToday && (isSold() || isPackBought()),
      dot: 'checkOneYuanRP',
      events: [GEvent.HIDE_IN_IOS, ...events],
    },
    {
      bar: 'top',
      type: TopButtonType.RED_BAG_LINK,
      place: 410,
      label: 'cash_code',
      open: () => App.ui.popupByName(null, 'RedBagVekPopUi'),
      // Depends on the platform alone and not on the envelopes, so this entry has neither a dot
      // nor events.
      show: () => App.tavrelSDK.isVek(),
    },
  ],
});
