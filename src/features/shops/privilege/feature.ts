import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { canTakeGift } from '#widgets/gifts/Gift';
import { supremeCards } from './activity.ts';
import { CARDS, isRewardWaiting, type SupremeCard } from './cards.ts';
import { secureGift, singleDayGift } from './gifts.ts';
import { NoviceSupremeGet } from './NoviceSupremeGet.ts';
import { PrivilegeManager } from './PrivilegeManager.ts';
import { SupremeManager } from './SupremeManager.ts';
import { SupremeMsgProxy } from './SupremeMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    privilege: PrivilegeManager;
    supreme: SupremeManager;
  }
}

const [silver, gold, point] = CARDS;
const waits = (card: SupremeCard) => () => isRewardWaiting(App.supreme.supremeVO, card);
const isAnyWaiting = () => CARDS.some((card) => isRewardWaiting(App.supreme.supremeVO, card));
const hasCard = () => CARDS.some(({ owned }) => App.supreme.supremeVO[owned]);

export default defineFeature({
  services: { privilege: PrivilegeManager, supreme: SupremeManager },
  proxies: [SupremeMsgProxy],
  activities: [supremeCards],
  guides: { ID_SUPREME_GET: NoviceSupremeGet },
  popups: { PrivilegePopUi: () => import('./offers/PrivilegePopUi.ts') },
  frames: {
    SecureFrame: () => import('./SecureFrame.ts'),
    SingleDayFrame: () => import('./SingleDayFrame.ts'),
  },
  tabs: {
    [UIConst.REWARDHALL]: [
      {
        id: 'SupremesView',
        index: 6,
        label: 'supreme_tab',
        view: () => import('./SupremesView.ts'),
        gates: () => [{ test: () => (!StaticData.HIDE_RECHARGE && !StaticData.BANSHU) || hasCard() }],
        dot: { rule: isAnyWaiting, events: [GEvent.SUPREME_CARD_UPDATE] },
      },
    ],
  },
  rules: {
    checkPurplePrivilegeRedPoint: waits(silver),
    checkGoldPrivilegeRedPoint: waits(gold),
    checkRedPrivilegeRedPoint: waits(point),
    checkSecure: () => canTakeGift(secureGift),
    checkSingleDayRp: () => canTakeGift(singleDayGift),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.SECURE,
      label: 'gift_secure_entry',
      open: () => App.ui.openMain('SecureFrame'),
      show: () => canTakeGift(secureGift),
      dot: 'checkSecure',
      events: secureGift.events,
    },
    {
      bar: 'top',
      type: TopButtonType.SINGLEDAY,
      label: 'gift_single_entry',
      open: () => App.ui.openMain('SingleDayFrame'),
      // Offered where the platform has a page for the day.
      show: () => !!OpenUrlConst.SINGLE_DAY_URL && canTakeGift(singleDayGift),
      dot: 'checkSingleDayRp',
      events: singleDayGift.events,
    },
  ],
});
