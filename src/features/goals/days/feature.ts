/*
 * Hooks the goals into the game: the manager as App.goal, its messages, the tabs on three screens,
 * the rules for red points and two buttons in the bars. Pages and frames are imported only when
 * they are needed. What can be seen hangs on gates that ask for the day, the switch and the
 * chapter each time, so a tab can vanish while the game runs.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isSwitchedOn } from '#core/gates/switches';
import { HELD_EVENTS } from '#core/goods/held';
import { isBargain } from '#core/shop/gates';
import { priceOf, ShopType } from '#core/shop/rules';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { ShopTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { goalBag } from './activity.ts';
import { GoalManager } from './GoalManager.ts';
import { GoalMsgProxy } from './GoalMsgProxy.ts';
import { NoviceGodRank } from './NoviceGodRank.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    goal: GoalManager;
  }
}

declare module '#core/data/configShapes' {
  interface ConfigShapes {
    DAYGOAL_JUEBAN: 'json';
    DAYGOAL_JUEBAN_DESC: 'json';
    DAYGOAL_JUEBAN_TYPE: 'table';
  }
}

const GOALS = 51;

/** From the first goal until a day after the last one. */
function godsTreasuryIsOpen(): boolean {
  // The last day itself still counts as open.
  const isTime = DateUtil.getDayNumber2() <= StaticData.GOAL_SHOP_DAY_NUM;
  return isTime && isSwitchedOn(GOALS) && standing.chapter() >= StaticData.GOAL_TOPBTN_CH;
}

function areGoalsOpen(): boolean {
  // Counts with getDayNumber, where the treasury and the tabs use getDayNumber2.
  const isOver = DateUtil.getDayNumber() > StaticData.GOAL_SHOP_DAY_NUM;
  return isSwitchedOn(GOALS) && standing.chapter() >= StaticData.GOAL_TOPBTN_CH && !isOver;
}

/**
 * Serves two rules: for a single row of the treasury, and through some() for the shop as a whole.
 * Goods with a price in another currency give no dot, however good the bargain.
 */
const isBuyable = (goods: ShopTemp, currency: number) => priceOf(goods).tid === currency && isBargain(goods);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    godsTreasuryIsOpen(): boolean;
    shopDataItemRedPoint(item: ShopTemp, goods: number): boolean;
  }
}

export default defineFeature({
  services: { goal: GoalManager },
  proxies: [GoalMsgProxy],
  config: { DAYGOAL_JUEBAN: 'json', DAYGOAL_JUEBAN_DESC: 'json', DAYGOAL_JUEBAN_TYPE: 'table' },
  activities: [goalBag],
  // The first gift activity that exists wins. None gives null, which the button in the top bar has
  // to handle.
  funny: () => ({ findGoalBagFunny: () => App.funny.goalbaglist.find(({ isExist }) => isExist) ?? null }),
  guides: { ID_GOD_RANK: NoviceGodRank },
  frames: { [UIConst.GOAL]: () => import('./GoalFrame.ts') },
  tabs: {
    [UIConst.GOAL]: [
      {
        id: 'GoalView',
        button: 'daysBtn',
        label: 'goals_days',
        view: () => import('./GoalView.ts'),
        // A function within a function: the day is read whenever the gate is asked, not once when
        // the feature is defined.
        gates: () => [gate(() => DateUtil.getDayNumber2() <= StaticData.GOAL_RANK_DAY_NUM)],
      },
      {
        id: 'GoalTreasury',
        button: 'treasuryBtn',
        label: 'goals_treasury',
        view: () => import('./GoalTreasury.ts'),
        gates: () => [gate(() => RedPointUtils.godsTreasuryIsOpen())],
      },
      {
        id: 'GoalBag',
        button: 'bagBtn',
        label: 'goals_bag',
        view: () => import('#activities/FunnyBagView'),
        // This tab stands at index 2, and stays there while hidden. Whoever reorders the tabs must
        // change the number in openGoal(2) below.
        gates: () => [gate(() => App.goal.checkGoalBagOpenState())],
      },
    ],
    /** Packs are offered beside both of them, too. */
    [UIConst.PACKS]: [
      {
        id: 'PacksGoals',
        index: 2,
        label: 'goals_days',
        // The same view and gate as on the screen of the goals, so a change of the last day has to
        // be made in both places.
        view: () => import('./GoalView.ts'),
        gates: () => [gate(() => DateUtil.getDayNumber2() <= StaticData.GOAL_RANK_DAY_NUM)],
      },
      {
        id: 'PacksTreasury',
        index: 3,
        label: 'goals_treasury',
        view: () => import('./GoalTreasury.ts'),
        gates: () => [gate(() => RedPointUtils.godsTreasuryIsOpen())],
        dot: {
          rule: () => RedPointUtils.godsTreasuryRedPoint(),
          events: [GEvent.GOODS_UPDATE, GEvent.SHOP_VIP],
        },
      },
    ],
    /** The treasury is one of the exchange shops, too. */
    [UIConst.EXCHANGESHOP]: [
      {
        id: 'ExchangeTreasury',
        index: 1,
        button: 'propsBtn4',
        label: 'goals_treasury',
        view: () => import('./GoalTreasury.ts'),
        gates: () => [gate(() => RedPointUtils.godsTreasuryIsOpen())],
        dot: {
          rule: () => RedPointUtils.godsTreasuryRedPoint(),
          events: [GEvent.GOODS_UPDATE, GEvent.SHOP_VIP],
        },
      },
    ],
  },
  rules: {
    godsTreasuryIsOpen,
    // Asks first whether the treasury is open, since its goods stay listed after it has closed and
    // would still give a dot. A shop without a list counts as empty.
    godsTreasuryRedPoint: () =>
      godsTreasuryIsOpen() &&
      (App.shop.getShopGoodsListByShopType(ShopType.GOAL) ?? []).some((goods) =>
        isBuyable(goods, StaticData.TID_GOODS_18),
      ),
    shopDataItemRedPoint: isBuyable,
  },
  entries: [
    {
      bar: 'topRight',
      type: TopButtonType.GOAL,
      place: 10,
      label: 'goals_entry',
      open: () => SwitchHelps.openGoal(),
      show: areGoalsOpen,
      dot: () => App.goal.hasRewards(),
      events: [
        GEvent.GOAL_MAIN_INFO,
        GEvent.TASK_GOAL_UPDATE,
        GEvent.FUNNY_USER_UPDATE,
        GEvent.SHOP_VIP,
        ...HELD_EVENTS,
      ],
    },
    {
      bar: 'top',
      type: TopButtonType.GOAL_BAG,
      place: 630,
      label: 'goals_bag',
      open: () => SwitchHelps.openGoal(2),
      // The button asks for the chapter as well, which the gate of the tab leaves to
      // checkGoalBagOpenState.
      show: () => App.goal.checkGoalBagOpenState() && standing.chapter() >= StaticData.GOAL_TOPBTN_CH,
      // Takes the end from the same activity that the page finds first, or 0 when there is none.
      until: () => App.funny.findGoalBagFunny()?.endTime ?? 0,
      events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.HIDE_IN_IOS],
    },
  ],
});
