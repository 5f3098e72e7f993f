/*
 * Declares entries of the top bar as data: what a tap opens, when the button shows, what lights
 * its dot and which events concern it. The show conditions come from the offer checks or are put
 * together here from activities, the player's standing and the registered screens. The list passes
 * through inBar, which is given the bar's name.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { anyRed } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { inBar } from '../base/entries.ts';
import { activities, runs } from './activities.ts';
import { holiday } from './holiday.ts';
import * as offers from './offers.ts';
import { TopMiniClientBtn } from './TopMiniClientBtn.ts';

const LUCKY_EGGS = 20_051;
/**
 * Once this reward has been collected, the client's button is no longer offered.
 */
const DOWNLOAD_REWARD = 4;
/**
 * One name serves both for opening the screen and for asking whether it is registered, so the two
 * can't drift apart.
 */
const LUCKY_EGGS_FRAME = 'LuckyEggsFrame';
const GOLD_EGGS_VIEW = 'GoldEggsView';

const has = (screen: string) => App.uiset.isRegistered(screen);
const privileges = neighbour('privilege', { isGetReward2: (_reward: number): boolean => false });

function isGoldEggsOpen(): boolean {
  const { GOLD_EGGS_OPEN_DAY, GOLD_EGGS_CHAPTER } = StaticData;
  // Both limits are inclusive: with day 8 and chapter 20 configured, a player on day 8 in chapter
  // 20 gets through. After that either one of the two egg activities is enough.
  const hasCome = DateUtil.getDayNumber2() >= GOLD_EGGS_OPEN_DAY && standing.chapter() >= GOLD_EGGS_CHAPTER;
  return hasCome && [activities.goldEggsVo, activities.goldEggsTeasuryVo].some(runs);
}

/** What the grid of the top bar offers beside what features bring. Each shows when its screen is there. */
export const topEntries = inBar('top', [
  {
    type: Type.EXCHANGE_SHOP,
    place: 140,
    label: 'top_exchange',
    open: UIConst.EXCHANGESHOP,
    show: offers.checkExchangeShopTop,
    dot: 'exchangeDataRedPoint' as const,
    events: [GEvent.GOODS_UPDATE, GEvent.SHOP_VIP, GEvent.FUNNY_USER_UPDATE],
  },
  {
    type: Type.COMPOSE_FUNNY,
    place: 1130,
    label: 'top_compose',
    open: UIConst.COMPOSE_FUNNY,
    show: offers.checkComposeFunny,
    dot: anyRed(
      'checkComposeFTRedPoint',
      () => !!activities.composeOptional && RedPointUtils.checkOptionalAllVoRed(activities.composeOptional),
      'checkComposeSignedPoint',
      'checkComposeLuckPoint',
    ),
    events: [GEvent.FUNNY_USER_UPDATE],
  },
  {
    type: Type.SUPER_VIP_CH,
    label: 'top_super_vip',
    open: UIConst.SUPER_VIP,
    show: offers.checkSuperVipCh,
  },
  {
    type: Type.GOLD_EGGS,
    place: 1110,
    label: 'top_gold_eggs',
    open: () => App.ui.openMain(GOLD_EGGS_VIEW),
    // The screen is asked for first; while it isn't registered, days and activities are not looked
    // at.
    show: () => has(GOLD_EGGS_VIEW) && isGoldEggsOpen(),
    dot: 'goldEggsRedPoint' as const,
    events: [GEvent.GOLD_EGGS_INFO, GEvent.GOODS_UPDATE],
    effect: true,
  },
  {
    type: Type.LUCKY_EGGS,
    place: 290,
    label: 'top_lucky_eggs',
    open: () => App.ui.openMain(LUCKY_EGGS_FRAME),
    // Here the presence of today's activity decides, without the runs check that the gold eggs
    // need.
    show: () => has(LUCKY_EGGS_FRAME) && !!activities.getToDayFunnyListVo(LUCKY_EGGS),
    dot: 'checkLuckyEggsRedPoint' as const,
    events: [GEvent.LUCKY_EGGS_UPDATE, GEvent.GOODS_UPDATE],
  },
  {
    type: Type.MINI_CLIENT,
    place: 340,
    label: 'top_client',
    open: UIConst.MINI_CLIENT188,
    // Collecting the reward changes this answer, so PRIVILEGE_REWARD_UPDATE has to stay among the
    // events.
    show: () => App.tavrelSDK.is188Wan2() && !privileges.isGetReward2(DOWNLOAD_REWARD),
    dot: 'checkMini188' as const,
    events: [GEvent.APP_188_LOGIN, GEvent.PRIVILEGE_REWARD_UPDATE],
    button: TopMiniClientBtn,
  },
  { ...holiday(5, Type.HOLIDAY5), label: 'top_luck' },
]);
