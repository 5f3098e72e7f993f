/*
 * Registers the privilege cards and the platform gifts with the rest of the game. The table of
 * gifts feeds the frames, the entries and the red-dot rules alike, while the conditions of the
 * cards read CARDS. Those conditions are functions, because the state of the cards changes while
 * the game runs; SUPREME_CARD_UPDATE is the event tied to the dot of the tab.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { giftEntries } from '#hud/base/giftEntries';
import { canTakeGift } from '#widgets/gifts/Gift';
import { giftScreens } from '#widgets/gifts/giftScreens';
import { CARDS } from './cards.ts';
import { gifts } from './gifts.ts';
import { NoviceSupremeGet } from './NoviceSupremeGet.ts';
import { PrivilegeManager } from './PrivilegeManager.ts';
import { SupremeManager } from './SupremeManager.ts';
import { SupremeMsgProxy } from './SupremeMsgProxy.ts';

/**
 * The names here have to match the keys under services below, since code elsewhere reads
 * App.privilege and App.supreme through this type.
 */
declare module '#core/App' {
  interface Services {
    privilege: PrivilegeManager;
    supreme: SupremeManager;
  }
}

const isAnyWaiting = () => CARDS.some((card) => card.isWaiting());
const hasCard = () => CARDS.some((card) => card.isHeld());

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSecure(): boolean;
    checkSingleDayRp(): boolean;
  }
}

export default defineFeature({
  services: { privilege: PrivilegeManager, supreme: SupremeManager },
  proxies: [SupremeMsgProxy],
  guides: { ID_SUPREME_GET: NoviceSupremeGet },
  popups: { PrivilegePopUi: () => import('./offers/PrivilegePopUi.ts') },
  frames: { ...giftScreens(gifts), EnterGameGiftFrame: () => import('./EnterGameGiftFrame.ts') },
  tabs: {
    [UIConst.REWARDHALL]: [
      {
        id: 'SupremesView',
        index: 6,
        label: 'supreme_tab',
        // Imported on demand, so the view's module is not loaded through this import until the
        // function is called.
        view: () => import('./SupremesView.ts'),
        // A player who holds a card passes even where recharging is hidden, and so can still reach
        // the reward of that card.
        gates: () => [{ test: () => (!StaticData.HIDE_RECHARGE && !StaticData.BANSHU) || hasCard() }],
        dot: { rule: isAnyWaiting, events: [GEvent.SUPREME_CARD_UPDATE] },
      },
    ],
  },
  useless: { [StaticData.TIPS_GOODS_340201502]: () => CARDS[0].isHeld() },
  rules: {
    // The two rules ask about fixed gifts, so renaming a key in gifts means changing it here as
    // well.
    checkSecure: () => canTakeGift(gifts.SecureFrame),
    checkSingleDayRp: () => canTakeGift(gifts.SingleDayFrame),
  },
  entries: giftEntries(gifts),
});
