/*
 * Registers the game hall, the blue diamonds, the Wanba privileges and the follow reward with the
 * game: their frames, popups, tabs, red point rules and top bar buttons. The frames and popups are
 * imported only when their loaders are called, while rules and buttons load with this module,
 * since the bar needs them before a screen opens. The same predicates feed the tab dots and, by
 * way of the named rules, the dots in the bar. The listeners from setup keep the follow time and
 * the Wanba level current.
 */
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { TopButtonType } from '#core/tables/TopButtonType';
import { anyRed } from '#redpoint/anyRed';
import { canTakeGift, giftDot } from '#widgets/gifts/Gift';
import { giftScreen } from '#widgets/gifts/giftScreens';
import { mayFollow, openFollow } from './follow.ts';
import { hallGifts, newDiamond } from './gifts.ts';
import { TopToolsBlueDiamondBtn, TopToolsQQHallBtn } from './HallBtn.ts';
import type { RowGiftKind } from './rowGifts.ts';
import { isAnyWaiting, ROW_EVENTS } from './rules.ts';
import { DiamondTab } from './tabs.ts';
import { wanbaPrivilege } from './wanba.ts';
import './parts.ts';

/**
 * Both names are keys of frames and of tabs as well as arguments of openMain, so they must be the
 * same in all these places.
 */
const [HALL, DIAMOND] = ['QQHallFrame', 'BlueDiamondFrame'];
const HALL_EVENTS = [GEvent.PRIVILEGE_REWARD_UPDATE, ...ROW_EVENTS];

/**
 * One predicate for both the dot and the icon of the diamond entry, so that the two can't
 * disagree.
 */
const isBlueLit = anyRed('checkBlueDay', 'checkBlueNewbie', 'checkBlueGrade');
const isHall = () => App.tavrelSDK.isQQHall();
/**
 * One module holds the three list views. The ids of the tabs that use it are the names of the
 * classes it exports.
 */
const lists = () => import('./giftLists.ts');
const rows = (kind: RowGiftKind) => ({ rule: () => isAnyWaiting(kind), events: ROW_EVENTS });

/** The gift of the player's own level at the platform waits. Only one of all can be taken. */
function wanbaPriRedPoint(): boolean {
  // Without a record the list is empty, so no level fits below and the answer is false.
  const { bagList = [] } = App.funny.getCurrWbPriFunny() ?? {};
  const { vipLevel = 0 } = App.common.wbInfo;
  // With five gifts, level 3 lights the dot as long as none is DONE, while levels 0 and 6 don't.
  // The upper bound also rules out an empty list, for which every() alone would be true.
  return (
    vipLevel > 0 && vipLevel <= bagList.length && bagList.every(({ status }) => status !== BagStatus.DONE)
  );
}

/**
 * Adds these names to the shared interface, so that other modules can ask for them with types. The
 * functions themselves stand under rules below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkBlueDay(): boolean;
    checkBlueGrade(): boolean;
    checkBlueNewbie(): boolean;
    checkQQHallDay(): boolean;
    checkQQHallGrade(): boolean;
    checkQQHallNewbie(): boolean;
    wanbaPriRedPoint(): boolean;
  }
}

export default defineFeature({
  activities: [wanbaPrivilege],
  funny: () => ({
    // A record that is there but doesn't count as existing comes out as null too, so callers have
    // one case to test.
    getCurrWbPriFunny: () => (App.funny.wanbaPriVo?.isExist ? App.funny.wanbaPriVo : null),
  }),

  setup() {
    const { addListener } = DispatcherManager;
    // It is news until the player has seen how to.
    addListener(GEvent.SEND_OVER, () => {
      // A time above 0 lights the dot of the follow entry; followSeen sets it back to 0.
      App.privilege.attentionTime = App.clock.serverSecond;
    });
    // Whoever pays may rise among the platform's VIPs.
    for (const event of [GEvent.SEND_OVER, GEvent.PAY_SUCCESS])
      addListener(event, () => {
        if (App.tavrelSDK.isWanba()) App.tavrelSDK.wanbaSDK.sendWanVip();
      });
  },

  frames: {
    [HALL]: () => import('./QQHallFrame.ts'),
    [DIAMOND]: () => import('./QQHallFrame.ts'),
    WanbaPriFrame: () => import('./WanbaPriFrame.ts'),
    AttentionRewardFrame: () => import('./AttentionRewardFrame.ts'),
  },
  popups: {
    AttentionRewardSyPopUi: () => import('./AttentionRewardSyPopUi.ts'),
    AttentionRewardXMPopUi: () => import('./AttentionRewardXMPopUi.ts'),
  },
  tabs: {
    [HALL]: [
      {
        id: 'RegisterGiftView',
        button: 'rigisterGiftBtn',
        label: 'gamehall_new',
        sign: 'gate',
        view: giftScreen('QQHallGiftView', hallGifts.register),
        dot: giftDot(hallGifts.register),
      },
      {
        id: 'GrowGiftView',
        button: 'growGiftBtn',
        label: 'gamehall_grow',
        sign: 'pagoda',
        view: lists,
        dot: rows('grow'),
      },
      {
        id: 'ActiveGiftView',
        button: 'activeGiftBtn',
        label: 'gamehall_today',
        sign: 'calendar',
        view: giftScreen('QQHallGiftView', hallGifts.active),
        dot: giftDot(hallGifts.active),
      },
    ],
    [DIAMOND]: [
      {
        id: 'BlueDiamondView',
        index: DiamondTab.ALL,
        label: 'gamehall_diamond',
        sign: 'cut-diamond',
        // This tab has no dot, as the doors in its view carry their own.
        view: () => import('./BlueDiamondView.ts'),
      },
      {
        id: 'NewPlayerGiftView',
        index: DiamondTab.NEW,
        label: 'gamehall_new',
        sign: 'gift',
        view: () => import('./NewPlayerGiftView.ts'),
        dot: giftDot(newDiamond),
      },
      {
        id: 'DayGiftView',
        index: DiamondTab.DAY,
        label: 'gamehall_today',
        sign: 'calendar',
        view: lists,
        dot: rows('day'),
      },
      {
        id: 'GradeGiftView',
        index: DiamondTab.GRADE,
        label: 'gamehall_grow',
        sign: 'pagoda',
        view: lists,
        dot: rows('grade'),
      },
    ],
  },
  ways: {
    openBlueDiamond: (gift) => {
      // The doors of BlueDiamondView lie inside this frame, so a tap on them finds it open and
      // only passes the new tab on. If it is closed, openMain takes the tab along.
      if (App.ui.hasUI(DIAMOND)) App.ui.getUIById(DIAMOND)?.preData(gift);
      else App.ui.openMain(DIAMOND, gift);
    },
    openBlueDiamondSite: () => App.tavrelSDK.openURL(OpenUrlConst.BLUE_DIAMOND_URL),
  },
  rules: {
    checkQQHallNewbie: () => canTakeGift(hallGifts.register),
    checkQQHallDay: () => canTakeGift(hallGifts.active),
    checkQQHallGrade: () => isAnyWaiting('grow'),
    checkBlueNewbie: () => canTakeGift(newDiamond),
    checkBlueDay: () => isAnyWaiting('day'),
    checkBlueGrade: () => isAnyWaiting('grade'),
    wanbaPriRedPoint,
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.QQHALL,
      place: 440,
      label: 'gamehall_entry',
      open: () => App.ui.openMain(HALL),
      show: isHall,
      dot: anyRed('checkQQHallDay', 'checkQQHallGrade', 'checkQQHallNewbie'),
      events: HALL_EVENTS,
      button: TopToolsQQHallBtn,
    },
    {
      bar: 'top',
      type: TopButtonType.BLUE_DIAMOND,
      place: 450,
      label: 'gamehall_diamond_entry',
      open: () => App.ui.openMain(DIAMOND),
      show: isHall,
      dot: isBlueLit,
      events: ROW_EVENTS,
      icon: () => (isBlueLit() ? 'bluediamond_rcvd' : 'bluediamond'),
      button: TopToolsBlueDiamondBtn,
    },
    {
      bar: 'top',
      type: TopButtonType.WANBA_PRIVILEGE,
      place: 210,
      label: 'gamehall_wanba_entry',
      open: () => App.ui.openMain('WanbaPriFrame'),
      // Being on Wanba is not enough: without a current record of gifts the entry stays away.
      show: () => App.tavrelSDK.isWanba() && !!App.funny.getCurrWbPriFunny(),
      dot: 'wanbaPriRedPoint',
      events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.WANBA_VIP_UPDATE],
    },
    {
      bar: 'top',
      type: TopButtonType.AttentionReward,
      place: 930,
      label: 'gamehall_follow_entry',
      open: openFollow,
      show: mayFollow,
      dot: () => App.privilege.attentionTime > 0,
      events: [GEvent.ATTENTION_REWARD_UPDATE],
    },
  ],
});
