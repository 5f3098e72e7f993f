/*
 * Registers both reward halls: managers, message proxies, frames, tabs, red point rules and top
 * bar buttons. Tabs, rules and entries draw on small closures over App.rewardHall for the full
 * hall or App.rewardHallQev for the reduced one, and the events listed beside them name the
 * moments when the answers can change. isReduced decides which hall has its button, so the two are
 * not offered side by side. The rules registered here by name are the same ones that hasGift and
 * hasReducedGift list as strings.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isReduced } from '#core/gates/isReduced';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { giftDot } from '#widgets/gifts/Gift';
import { giftScreen } from '#widgets/gifts/giftScreens';
import { EVENTS } from './events.ts';
import { type LadderName, PLANS } from './ladders.ts';
import { parcel } from './parcel.ts';
import { RewardHallManager } from './RewardHallManager.ts';
import { RewardHallMsgProxy } from './RewardHallMsgProxy.ts';
import { RewardHallQevManager } from './RewardHallQevManager.ts';
import { RewardHallQevMsgProxy } from './RewardHallQevMsgProxy.ts';
import './parts.ts';

/**
 * Merges the two managers into the type of App. The keys must match those under services below, or
 * App.rewardHall would be typed without being registered.
 */
declare module '#core/App' {
  interface Services {
    rewardHall: RewardHallManager;
    rewardHallQev: RewardHallQevManager;
  }
}

/**
 * With the object given here getTodayState answers false, so this check lights nothing in hasGift.
 */
const sentTreasure = neighbour('sentTreasure', { getTodayState: (): boolean => false });
const welfare = neighbour('fl', { getTodayState: (): boolean => false });

const REDUCED_HALL = 'RewardHallQevFrame';
/**
 * Returns a closure, as lit does, so that App.rewardHallQev is read when a rule runs and not while
 * this module loads, before defineFeature has registered the service.
 */
const reducedLit = (name: LadderName) => () => App.rewardHallQev.isLit(name);
// Pages of both halls stand in one file.
const onlineViews = () => import('./OnlinePacksView.ts');
const signViews = () => import('./RewardHallCheckInView.ts');
/**
 * Both landing tabs use this loader, just as the online and sign tabs share theirs; a change to
 * the page reaches both halls.
 */
const landingViews = () => import('./LandingSevenView.ts');

const lit = (name: LadderName) => () => App.rewardHall.isLit(name);
/**
 * One reached and untaken step in one plan is enough. checkBank comes first, so a bank with
 * nothing left to give stays dark whatever the plans say.
 */
const isBankLit = () => App.rewardHall.checkBank && PLANS.some((name) => App.rewardHall.isLit(name));
/**
 * Lit while the player holds the card and receive is still false; without a card there is nothing
 * to take.
 */
const isCardLit = () => App.rewardHall.isWeeklyCard && !App.rewardHall.receive;

/**
 * The common condition of both halls: switch 24 and the chapter. The top bar entries test it
 * through show, which is why they list GATE_EVENTS.
 */
const isHallOpen = () => isopen(24, false) && App.playerVo.chapter >= StaticData.REWARDHALL_CH;
/**
 * Excludes the reduced hall. The last entry below tests the opposite of isReduced, so of the two
 * REWARD_HALL buttons with place 60 at most one is shown.
 */
const isFullHallOpen = () => isHallOpen() && !isReduced();
/** Some of the first seven days have a reward left. */
const isLandingOn = (hall: Pick<RewardHallManager, 'steps'>) =>
  hall.steps('landing').steps.some(({ state }) => state !== 'claimed');

/**
 * The chapter and the switches are what isHallOpen depends on. An entry without these events would
 * not hear that its button may now appear.
 */
const GATE_EVENTS = [GEvent.CHAPTER_CHANGE, GEvent.SWITCH_CHANGE];
/**
 * The events of bankgold serve all three plans, since they share one array. VIP and points are
 * added because the dot also reads canBuy, and the terms of a plan are a VIP grade and a price in
 * jade.
 */
const BANK_EVENTS = [...EVENTS.bankgold, GEvent.VIP_INFO_UPDATE, GEvent.POINT_CHANGE];
/** Online packs fall due by time alone. */
const ONLINE_EVENTS = [...EVENTS.online, KsEvent.UPDATE_SECOND10];

/** What lies there for the player. */
const hasGift = anyRed(
  'checkSevenLoginRedPoint',
  'checkOnlinePacksRedPoint',
  'checkDaySignRedPoint',
  'checkAwardUpdateHandler',
  () => App.player.turnupInfo.grade >= StaticData.SUPREME_TU && isBankLit(),
  () => App.rewardHall.isShowWs && App.rewardHall.wsisred,
  'checkWealthStoneRedPoint',
  'checkTenPrivilegePoint',
  () => App.rewardHall.isShowPrivilege && RedPointUtils.checkPrivilegeRedPoint(),
  () => App.rewardHall.isShowFairyJade && RedPointUtils.checkFairyJadeRedPoint(),
  () => isopen(4003, false) && sentTreasure.getTodayState(),
  () =>
    isopen(1179, false) && App.playerVo.chapter >= StaticData.FU_LI_GUAN_CHAPETER && welfare.getTodayState(),
  'checkPeakPrivilegeRedPoint',
  'checkNewSecure',
);

/**
 * Covers the five tabs of the reduced hall: four ladders by their rules, and the parcel under
 * switch 6024. The bank, the weekly card and the stones have no tab there and so no part in this
 * dot.
 */
const hasReducedGift = anyRed(
  'checkSevenLoginDwRedPoint',
  'checkOnlineDwRedPoint',
  'checkSevenDayDwHandler',
  'checkDaySignDwRedPoint',
  () => isopen(6024, false) && App.rewardHallQev.getTodayState(),
);

/**
 * Adds these names to the shared rule interface, so that strings such as 'checkDaySignRedPoint'
 * can be checked by type where a dot or anyRed uses them.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkAwardUpdateHandler(): boolean;
    checkContinueLandRedPoint(): boolean;
    checkDaySignDwRedPoint(): boolean;
    checkDaySignRedPoint(): boolean;
    checkOnlineDwRedPoint(): boolean;
    checkOnlinePacksRedPoint(): boolean;
    checkOnlineTimeRedPoint(): boolean;
    checkSevenDayDwHandler(): boolean;
    checkSevenLoginDwRedPoint(): boolean;
    checkSevenLoginRedPoint(): boolean;
    checkWealthStoneRedPoint(): boolean;
  }
}

/**
 * Tabs of the full hall carry a fixed index, which is how entries address them: openRewardHall(4)
 * means the landing tab, 3 the sign tab and 11 the stones. Changing an index here means changing
 * those calls too. The tabs of the reduced hall have no index.
 */
export default defineFeature({
  services: { rewardHall: RewardHallManager, rewardHallQev: RewardHallQevManager },
  proxies: [RewardHallMsgProxy, RewardHallQevMsgProxy],
  frames: {
    [UIConst.REWARDHALL]: () => import('./RewardHallFrame.ts'),
    [REDUCED_HALL]: () => import('./RewardHallQevFrame.ts'),
    ContinueLandFrame: () => import('./ContinueLandFrame.ts'),
  },
  tabs: {
    [UIConst.REWARDHALL]: [
      {
        id: 'RewardHallLoginView',
        index: 0,
        button: 'rewardBtn1',
        label: 'hall_login',
        view: () => import('./RewardHallLoginView.ts'),
        dot: { rule: lit('login'), events: EVENTS.login },
      },
      {
        id: 'OnlinePacksView',
        index: 1,
        label: 'hall_online',
        view: onlineViews,
        dot: { rule: lit('online'), events: ONLINE_EVENTS },
      },
      {
        id: 'RewardHallBankView',
        index: 2,
        button: 'rewardBtn2',
        label: 'hall_bank',
        view: () => import('./RewardHallBankView.ts'),
        // The tab is offered while checkBank holds, which does not depend on a plan being bought.
        // Its dot adds canBuy, so an affordable plan can light the tab before any step is reached.
        gates: () => [{ test: () => App.rewardHall.checkBank }],
        dot: { rule: () => isBankLit() || App.rewardHall.canBuy, events: BANK_EVENTS },
      },
      {
        id: 'RewardHallCheckInView',
        index: 3,
        label: 'hall_sign',
        view: signViews,
        dot: { rule: lit('sign'), events: EVENTS.sign },
      },
      {
        id: 'LandingSevenView',
        index: 4,
        label: 'hall_landing',
        view: landingViews,
        // The tab goes when all seven steps are claimed. Days that have not come yet also count as
        // unclaimed, so it stays through the first week even when nothing can be taken.
        gates: () => [{ test: () => isLandingOn(App.rewardHall) }],
        dot: { rule: lit('landing'), events: EVENTS.landing },
      },
      {
        id: 'RewardHallWeeklyCardView',
        index: 5,
        label: 'hall_week_card',
        view: () => import('./RewardHallWeeklyCardView.ts'),
        // Where recharge is hidden the card cannot be offered, yet a player who already holds one
        // still needs the page to collect from it.
        gates: () => [{ test: () => !StaticData.HIDE_RECHARGE || App.rewardHall.isWeeklyCard }],
        dot: { rule: isCardLit, events: [GEvent.WEEKLY_CARD_UPDATE] },
      },
      {
        id: 'WealthStoneView',
        index: 11,
        label: 'hall_stone',
        view: () => import('./WealthStoneView.ts'),
        dot: { rule: lit('wealth'), events: EVENTS.wealth },
      },
    ],
    [REDUCED_HALL]: [
      {
        id: 'RewardHallQevLoginView',
        button: 'rewardBtn5',
        label: 'hall_login',
        view: () => import('./RewardHallQevLoginView.ts'),
        dot: { rule: reducedLit('login'), events: EVENTS.login },
      },
      {
        id: 'LandingSevenQevView',
        button: 'rewardBtn4',
        label: 'hall_landing',
        view: landingViews,
        // Asks the manager of the reduced hall, whose steps come from messages of its own; the
        // answer of the full hall could differ.
        gates: () => [{ test: () => isLandingOn(App.rewardHallQev) }],
        dot: { rule: reducedLit('landing'), events: EVENTS.landing },
      },
      {
        id: 'OnlinePacksQevView',
        button: 'rewardBtn6',
        label: 'hall_online',
        view: onlineViews,
        dot: { rule: reducedLit('online'), events: ONLINE_EVENTS },
      },
      {
        id: 'RewardHallCheckInQevView',
        button: 'rewardBtn7',
        label: 'hall_sign',
        view: signViews,
        dot: { rule: reducedLit('sign'), events: EVENTS.sign },
      },
      {
        id: 'SentTreasureQevView',
        button: 'rewardBtn13',
        label: 'hall_parcel',
        view: giftScreen('SentTreasureQevView', parcel),
        dot: giftDot(parcel),
      },
    ],
  },
  rules: {
    checkSevenLoginDwRedPoint: reducedLit('login'),
    checkOnlineDwRedPoint: reducedLit('online'),
    checkSevenDayDwHandler: reducedLit('landing'),
    checkDaySignDwRedPoint: reducedLit('sign'),
    checkSevenLoginRedPoint: lit('login'),
    checkOnlinePacksRedPoint: lit('online'),
    // Looks at the state of the steps instead of isLit, so it is a different question from
    // checkOnlinePacksRedPoint: true while some online step is 'open'.
    checkOnlineTimeRedPoint: () => App.rewardHall.steps('online').steps.some(({ state }) => state === 'open'),
    checkDaySignRedPoint: lit('sign'),
    checkAwardUpdateHandler: lit('landing'),
    // isReduced is asked on each call, so the rule follows the hall that is offered now. An offer
    // to buy a bank plan is not part of hasGift and does not light this rule.
    checkHallGifts: () => (isReduced() ? hasReducedGift() : hasGift()),
    checkWealthStoneRedPoint: lit('wealth'),
    checkContinueLandRedPoint: () => {
      const { cldays, claward } = App.rewardHall;
      // Bit n of claward marks day n + 1 as taken, and a full mask for the days so far is 2 **
      // days - 1. With cldays 5 and claward 18 (days 2 and 5), 18 < 31 lights the dot; at 31 it
      // goes out. The cap of 7 keeps the mask at 127 on later days, and zero days give 0 < 0,
      // which is false. The comparison relies on claward having no bits for days still to come.
      return claward < 2 ** Math.min(cldays, 7) - 1;
    },
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.CONTINUE_LAND,
      place: 570,
      label: 'hall_row',
      open: () => App.ui.openMain('ContinueLandFrame'),
      show: isFullHallOpen,
      dot: 'checkContinueLandRedPoint',
      events: [GEvent.CONTINUE_LAND_UPDATE, ...GATE_EVENTS],
    },
    {
      bar: 'top',
      type: TopButtonType.LANDING_SEVEN,
      place: 1040,
      label: 'hall_landing',
      open: () => SwitchHelps.openRewardHall(4),
      // Besides the hall being open, the button needs an unclaimed day, like the tab it leads to.
      // Otherwise it would remain after the seventh reward and point to a tab that is gone.
      show: () => isFullHallOpen() && isLandingOn(App.rewardHall),
      dot: 'checkAwardUpdateHandler',
      events: [...EVENTS.landing, ...GATE_EVENTS],
    },
    {
      bar: 'top',
      type: TopButtonType.SIGN_IN,
      place: 950,
      label: 'hall_sign_entry',
      open: () => SwitchHelps.openRewardHall(3),
      show: isFullHallOpen,
      dot: 'checkDaySignRedPoint',
      events: [...EVENTS.sign, ...GATE_EVENTS],
    },
    {
      bar: 'top',
      type: TopButtonType.WEALTHSTONE,
      place: 800,
      label: 'hall_stone',
      open: () => SwitchHelps.openRewardHall(11),
      show: isFullHallOpen,
      dot: 'checkWealthStoneRedPoint',
      events: [...EVENTS.wealth, ...GATE_EVENTS],
    },
    {
      bar: 'top',
      type: TopButtonType.REWARD_HALL,
      place: 60,
      label: 'hall_title',
      // No index is passed, unlike the shortcuts above. The dot joins hasGift with the chance to
      // buy a plan, and its long list of events has to cover what each part of hasGift reads.
      open: () => SwitchHelps.openRewardHall(),
      show: isFullHallOpen,
      dot: anyRed(hasGift, () => App.rewardHall.checkBank && App.rewardHall.canBuy),
      events: [
        ...EVENTS.login,
        ...ONLINE_EVENTS,
        ...EVENTS.sign,
        ...EVENTS.landing,
        ...BANK_EVENTS,
        GEvent.SENT_TREASURE,
        GEvent.FU_LI_GUAN,
        GEvent.SECURE_INFO,
        GEvent.WEALTHSTONE_UPDATE,
        GEvent.SUPREME_CARD_UPDATE,
        GEvent.RECHARGE_CARD_UPDATE,
        GEvent.TEN_PRIVILEGE_REWARD_INFO,
        GEvent.TEN_PRIVILEGE_EXPIRE,
        GEvent.PEAK_PRIVILEGE_INFO,
        GEvent.PEAK_PRIVILEGE_EXPIRE,
        ...GATE_EVENTS,
      ],
    },
    {
      bar: 'top',
      type: TopButtonType.REWARD_HALL,
      place: 60,
      label: 'hall_title',
      open: () => App.ui.openMain(REDUCED_HALL),
      // Shares the first half of the condition with isFullHallOpen and reverses the second, so a
      // change of the switches can swap one button for the other.
      show: () => isHallOpen() && isReduced(),
      dot: hasReducedGift,
      events: [
        ...EVENTS.login,
        ...ONLINE_EVENTS,
        ...EVENTS.landing,
        ...EVENTS.sign,
        GEvent.SENT_TREASURE,
        ...GATE_EVENTS,
      ],
    },
  ],
});
