/*
 * Ties the bean event into the game: its two activities, the frame with four tabs, the popup, and
 * the button in the top bar. Views are imported only when they are needed, while the rules for
 * gates and dots load at once, since the button needs them before the frame is open.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { beanstalk, FRAME, goldBean, hasTasks, isAnyTaskDone, isStalkLit } from './activities.ts';
import { PACKET_BEANS } from './goods.ts';

/**
 * The same threshold as `mayTrade` in the shop view. Importing it from there would load that view
 * together with this file.
 */
const isTradeWaiting = () => App.funny.goldBeanNum >= PACKET_BEANS;
/**
 * Lights the button if one of the three tabs with a dot is lit; the friends tab has none.
 */
const checkGoldBeanRed = () => isAnyTaskDone() || isStalkLit() || isTradeWaiting();

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkGoldBeanRed(): boolean;
  }
}

export default defineFeature({
  activities: [goldBean, beanstalk],
  frames: { [FRAME]: () => import('./GoldBeanFrame.ts') },
  popups: { GoldBeanRedPopUi: () => import('./GoldBeanRedPopUi.ts') },
  rules: { checkGoldBeanRed },
  tabs: {
    [FRAME]: [
      {
        id: 'GoldBeanLuckyView',
        label: 'bean_stalk',
        view: () => import('./GoldBeanLuckyView.ts'),
        gates: () => [{ test: () => !!App.funny.goldBeanLucky?.isExist }],
        dot: { rule: isStalkLit, events: [GEvent.FUNNY_USER_UPDATE, GEvent.GOODS_UPDATE] },
      },
      {
        id: 'GoldBeanTaskView',
        label: 'share_tasks',
        view: () => import('./GoldBeanTaskView.ts'),
        // Closes together with the stalk, although the activity behind the button lasts longer.
        gates: () => [{ test: hasTasks }],
        dot: { rule: isAnyTaskDone, events: [GEvent.TASK_GOLDBEAN_UPDATE] },
      },
      {
        id: 'GoldBeanShareView',
        label: 'bean_friends',
        view: () => import('./GoldBeanShareView.ts'),
        // Both must hold: the platform can share, and the stalk still grows.
        gates: () => [{ test: () => App.share.canShare && hasTasks() }],
      },
      {
        id: 'GoldBeanShopView',
        label: 'bean_shop',
        // Without gates this tab outlasts the other three, which leaves the stall open on the
        // extra day. It is the fourth, so its index is 3, and the tests rely on that place.
        view: () => import('./GoldBeanShopView.ts'),
        dot: { rule: isTradeWaiting, events: [GEvent.GOLD_BEAN_CODE] },
      },
    ],
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.GOLDBAEN,
      place: 830,
      label: 'bean_entry',
      open: FRAME,
      activity: goldBean,
      show: () => standing.chapter() >= StaticData.GOLDBEAN_OPEN,
      dot: 'checkGoldBeanRed',
      events: [GEvent.TASK_GOLDBEAN_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.GOLD_BEAN_CODE],
    },
  ],
});
