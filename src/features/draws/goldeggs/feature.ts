/*
 * Registers the egg activity with the program: its button, messages, activities, state, tabs and
 * red dots. The dots are plain functions over App.funny, and the listed events tell when to ask
 * them again. The button's dot joins the rules of all the tabs, so whatever lights a tab also
 * lights the way to it.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { DateUtil } from '#core/text/DateUtil';
import { anyRed } from '#redpoint/anyRed';
import * as eggs from './activities.ts';
import { GoldEggsMsgProxy } from './GoldEggsMsgProxy.ts';
import './parts.ts';

const { shellEggRedPoint, eggShopRedPoint, isAwardWaiting } = eggs;
/**
 * Frame and tabs are registered under this one key, which joins them.
 */
const FRAME = 'GoldEggsFrame';
/**
 * Smashed eggs and shells change with the first, hammers held with the second, claimed rewards
 * with the third.
 */
const events = [GEvent.GOLD_EGGS_INFO, GEvent.GOODS_UPDATE, GEvent.FUNNY_USER_UPDATE];

const isHammerWaiting = () => !!App.funny.goldEggsHammerVo?.hasReceiveBag;
/**
 * A pack is free if its first condition has no value or 0. One that is used up no longer counts.
 */
const isPackFree = () =>
  !!App.funny.goldEggsBagVo?.bagList.some((bag) => !bag.isExhausted && !bag.conditionList[0]?.value);

/**
 * Makes the two names known to the type of the rules, by which they are registered below.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    eggShopRedPoint(): boolean;
    shellEggRedPoint(): boolean;
  }
}

/**
 * Needs the day and the chapter, and besides them running eggs or a running treasury. Packs or
 * hammers alone don't bring the button.
 */
function isNestOpen(): boolean {
  const { GOLD_EGGS_OPEN_DAY, GOLD_EGGS_CHAPTER } = StaticData;
  const hasCome = DateUtil.getDayNumber2() >= GOLD_EGGS_OPEN_DAY && standing.chapter() >= GOLD_EGGS_CHAPTER;
  return hasCome && [eggs.goldEggs, eggs.eggTreasury].some((row) => App.funny.running(row).length > 0);
}

export default defineFeature({
  entries: [
    {
      bar: 'top',
      type: TopButtonType.GOLD_EGGS,
      place: 1110,
      label: 'egg_entry',
      // Names a tab, not the frame, so it must match an id in the tabs below.
      open: () => App.ui.openMain('GoldEggsView'),
      show: isNestOpen,
      dot: 'goldEggsRedPoint',
      events,
      effect: true,
    },
  ],
  proxies: [GoldEggsMsgProxy],
  activities: [eggs.goldEggs, eggs.eggAwards, eggs.eggPacks, eggs.eggTreasury, eggs.eggHammers],
  // A function, so that every call yields new counters instead of a shared object.
  funny: () => ({ goldeggsvo: eggs.freshEggs() }),
  frames: { [FRAME]: () => import('./GoldEggsFrame.ts') },
  rules: {
    shellEggRedPoint,
    eggShopRedPoint,
    goldEggsRedPoint: anyRed(shellEggRedPoint, eggShopRedPoint, isAwardWaiting, isHammerWaiting, isPackFree),
  },
  tabs: {
    [FRAME]: [
      {
        id: 'GoldEggsView',
        label: 'egg_nest',
        // The views are imported only when asked for, which keeps them out of the first load.
        view: () => import('./GoldEggsView.ts'),
        dot: { rule: anyRed(shellEggRedPoint, isAwardWaiting), events },
      },
      {
        id: 'GoldEggsTreasuryView',
        label: 'egg_tower',
        view: () => import('./GoldEggsTreasuryView.ts'),
        dot: { rule: eggShopRedPoint, events },
      },
      {
        id: 'GoldEggsBagView',
        label: 'egg_hammers',
        view: () => import('./GoldEggsBagView.ts'),
        // It ends a day before the eggs.
        gates: () => [gate(() => App.funny.running(eggs.eggHammers).length > 0)],
        dot: { rule: isHammerWaiting, events },
      },
      {
        id: 'GoldEggsBuyView',
        label: 'egg_packs',
        view: () => import('./GoldEggsBuyView.ts'),
        dot: { rule: isPackFree, events },
      },
    ],
  },
});
