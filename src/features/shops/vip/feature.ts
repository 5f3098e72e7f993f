/*
 * Registers these pages with the app: the activity, frames, popups, tabs, rules and the buttons in
 * the top bar. Views are given as import functions, so their code is loaded when it is called for.
 * Tabs and buttons bring their own tests for being shown and for their dots, with events listed
 * beside the dots. Two of these tests are shared: isDayLit lights both the recharge tab and the
 * daily button, and isEarlyGiftWaiting also decides where its button leads.
 */
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { isFrameOpen } from '#core/gates/frameCheck';
import { opener } from '#core/gates/opener';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { hasBit } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { isSold } from '#platform/game/isSold';
import { todayTotal } from './activity.ts';
import { canTakeVipGift, VIP_GIFT_EVENTS, waitingVipGift } from './gifts.ts';
import { RECHARGE_JUMP } from './jumps.ts';
import './parts.ts';

/**
 * Adds the entry to the shared config type; the value given in the definition below has to be this
 * literal.
 */
declare module '#core/data/configShapes' {
  interface ConfigShapes {
    VIP_SHOW: 'rows';
  }
}

/** The reward of a day with a recharge, or a box for several, waits. */
function isDayLit(): boolean {
  const { cd, hr, r } = App.activity.evDayReChgVO;
  const days = parseNotation(TemplateManager.getConfigValue(ConfigConst.FIRST_CHARGE_TIME), 'numbers');
  // A box waits when its day is reached and its bit is not set. With days 3 and 5 and cd at 4, the
  // box for day 3 lights the dot until bit 2 of hr is set, and day 5 is not reached yet.
  return r === 1 || days.some((day) => cd >= day && !hasBit(hr, day - 1));
}

/** Only these grades light the button in the bar. */
const isEarlyGiftWaiting = () =>
  App.vip.vipInfo.vipGrade >= 1 && [1, 3].some((grade) => canTakeVipGift(grade));

/**
 * Makes the rule known to the type through which TodayTotalItem calls it. The bag is declared as a
 * bare object, hence the cast where the rule is given below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkCumulaRedPoint(bag: object): boolean;
  }
}

export default defineFeature({
  activities: [todayTotal],
  frames: {
    [UIConst.VIP]: () => import('./VipFrame.ts'),
    [UIConst.VIP_OPEN]: () => import('./VipOpenFrame.ts'),
    [UIConst.RECHARGE_GUIDE]: () => import('./RechargeGuideFrame.ts'),
  },
  popups: {
    QQIosTipPopUi: () => import('./QQIosTipPopUi.ts'),
    NewComerGetVipPopui: () => import('./NewComerGetVipPopui.ts'),
  },
  tabs: {
    [UIConst.VIP]: [
      {
        id: 'RechargeView',
        label: 'recharge_tab',
        sign: 'gem',
        view: () => import('./RechargeView.ts'),
        // Removes the tab where nothing is sold. The honours tab has no gate of its own here.
        gates: () => [{ test: isSold }],
        dot: { rule: isDayLit, events: [GEvent.ACTIVITY_DAYLY] },
      },
      {
        id: 'VipView',
        label: 'recharge_vip',
        sign: 'crown',
        // The dot compares with undefined because grade 0 has a gift too, which a plain test for
        // truth would miss.
        view: () => import('./VipView.ts'),
        dot: { rule: () => waitingVipGift() !== undefined, events: VIP_GIFT_EVENTS },
      },
      {
        id: 'TodayTotalView',
        label: 'recharge_today',
        sign: 'gift',
        view: () => import('./TodayTotalView.ts'),
        // The record may be missing altogether, which counts as closed, just like one that doesn't
        // exist for the player now.
        gates: () => [{ test: () => isSold() && !!App.funny.todayTotalVo?.isExist }],
        dot: {
          rule: () => !!App.funny.todayTotalVo && App.funny.isRecordLit(App.funny.todayTotalVo),
          events: [GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE],
        },
      },
    ],
    [UIConst.VIP_OPEN]: [
      { id: 'VipOpenView', button: 'vipopenBtn', label: 'vip_early', view: () => import('./VipOpenView.ts') },
    ],
  },
  config: { VIP_SHOW: 'rows' },
  rules: { checkCumulaRedPoint: (bag) => (bag as { status?: number }).status === BagStatus.CLAIMABLE },
  ways: { openRechargeGuide: opener(UIConst.RECHARGE_GUIDE) },
  jumps: { [RECHARGE_JUMP]: () => SwitchHelps.openRecharge() },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.VIP_OPEN,
      place: 1010,
      label: 'vip_early_entry',
      // While the gift of grade 1 or 3 can be taken, the button leads to the VIP view, otherwise
      // to the list of early openings. The dot uses the same test, so a lit button leads towards
      // the gift.
      open: () => (isEarlyGiftWaiting() ? SwitchHelps.openVipView() : App.ui.openMain(UIConst.VIP_OPEN)),
      dot: isEarlyGiftWaiting,
      events: VIP_GIFT_EVENTS,
    },
    {
      bar: 'top',
      type: TopButtonType.EVDAY_TREASURE,
      place: 460,
      label: 'recharge_day_entry',
      open: () => SwitchHelps.openRecharge(),
      // Both have to hold: something is sold, and the VIP frame, which holds the recharge tab, is
      // open to the player.
      show: () => isSold() && isFrameOpen(UIConst.VIP),
      dot: isDayLit,
      events: [GEvent.ACTIVITY_DAYLY, GEvent.HIDE_IN_IOS],
    },
    {
      bar: 'top',
      type: TopButtonType.QQ_MINI_GUIDE,
      place: 550,
      label: 'recharge_guide_entry',
      // The same call as for the daily button, so where it leads is decided in SwitchHelps and not
      // by this entry.
      open: () => SwitchHelps.openRecharge(),
      // Needs both the switch that hides recharging and the SDK's word that this is a QQ game.
      show: () => StaticData.HIDE_RECHARGE && App.tavrelSDK.isQQGame(),
      events: [GEvent.HIDE_IN_IOS, GEvent.SWITCH_CHANGE],
    },
  ],
});
