/*
 * Decides by the type of a counter where its values are written and which event tells of them.
 * `ruleOf` merely looks the rule up, and `take` writes without raising anything, so `event` has to
 * be raised by whoever uses the rule, after `take`, or listeners would read the old values.
 */
import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { ObjectUtil } from '#core/ObjectUtil';
import { GEvent } from '#core/tables/GEvent';

/** One counter of an activity, by its type. */
export interface Counter {
  type: number;
  value?: number;
  withdrawalTimes?: number;
  allmoney?: number;
  max?: number;
  score_?: Record<string, number>;
  use?: Record<string, number>;
}

interface CounterRule {
  take: (counter: Counter) => void;
  event: string;
}

const campaign = neighbour('campaign', { funnyCopyInfo: { funnyCopyCost: 0 } });
const activeCamp = neighbour('ac', { money: undefined as number | undefined });
const draws = neighbour('funny' as string, { paralLellotteryVo: null as { greatAward?: object } | null });

/** Where single counters go, and who hears of them. */
const RULES: Record<number, CounterRule | undefined> = {
  20130: {
    // A field that the counter lacks is written as 0 and doesn't keep its earlier value.
    take: ({ value = 0, withdrawalTimes = 0, allmoney = 0 }) =>
      Object.assign(App.funny, {
        goldBeanNum: value,
        goldBeanCount: withdrawalTimes,
        totalGold: allmoney,
      }),
    event: GEvent.GOLD_BEAN_CODE,
  },
  20137: {
    take: ({ value = 0 }) => {
      campaign.funnyCopyInfo.funnyCopyCost = value;
    },
    event: GEvent.FUNNY_COPY_LUCK_COST,
  },
  20140: {
    take: ({ score_, use }) => {
      ObjectUtil.oto(score_, App.funny.numericalDict);
      ObjectUtil.oto(use, App.funny.numericalDict);
    },
    event: GEvent.ACTIVE_DISCOUNT_UPDATE,
  },
  20141: {
    take: (counter) => {
      const draw = draws.paralLellotteryVo;
      // Fields of the new counter win and those it lacks stay. A missing `greatAward` spreads to
      // nothing, so the first counter needs no special case.
      if (draw) draw.greatAward = { ...draw.greatAward, ...counter };
    },
    event: GEvent.PRACTICE_FAIRY_BIG,
  },
  20144: {
    take: ({ value }) => {
      activeCamp.money = value;
    },
    event: GEvent.ACTIVE_CAMP_MONEY,
  },
  20145: {
    // Writes to the same two fields as type 20130, so the counter taken last is the one that
    // stands there.
    take: ({ value = 0, max = 0 }) => Object.assign(App.funny, { goldBeanNum: value, goldBeanCount: max }),
    event: GEvent.REDENVELOPE_MONEY_UPDATE,
  },
  20214: {
    take: ({ value = 0 }) => {
      App.funny.rozErLuckItemNum = value;
    },
    event: GEvent.GUI_XU_ITEM_UPDATE,
  },
};

/**
 * For types without a rule of their own: the value is kept under the type, so type 5 with value 7
 * puts 7 at key 5.
 */
const OTHERS: CounterRule = {
  take: ({ type, value = 0 }) => {
    App.funny.numericalDict[type] = value;
  },
  event: GEvent.GOLD_BEAN_CODE,
};

export const ruleOf = ({ type }: Counter): CounterRule => RULES[type] ?? OTHERS;
