/*
 * Builds the three race buttons of the top right bar, each with its leader's name, visibility, end
 * and red dot. The cloud race and the day race open the same frame and exclude each other, while
 * the second race stands on its own conditions. Everything is wrapped in functions that read `App`
 * when called, and the listed events tell when to look again.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { askIfOlder } from '#core/net/askIfOlder';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { dayStart } from '#core/time/dayStart';
import { inBar } from '#hud/base/entries';
import { leads } from '#hud/base/leads';
import { runs } from '#hud/side/activities';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { isAnyTabRed } from '#widgets/base/tabs';
import { cloudRace, dayRace, type Race, secondRace } from './races.ts';

/** The rankings of races close so many seconds before these end. */
const CLOSED = 3600;
/** At eleven in the evening those of each day do. */
const DAY_CLOSES = 23 * 3600;

const soaring = () => App.funny.findCurrSoaringFunny();
/**
 * A missing end counts as 0 and so as past.
 */
const isFuture = (second = 0) => second > App.clock.serverSecond;

/** Who leads a race stands under its button, and is asked for as that comes. */
const led = ({ rank, record, ranked = record }: Race) => {
  // Without a `ranked` of its own a race looks its ranking up by `record`, as `RacePage` does.
  const ranking = () => App.rank.getGeneralRankByType(rank, ranked()?.id);
  return {
    caption: () => leads(ranking()?.rank[0]?.name),
    ask: () => void askIfOlder(ranking()?.rtime, () => RankMsgProxy.sendGeneralRank(rank)),
    events: [GEvent.GENERAL_RANK_UPDATE, GEvent.FUNNY_TEMP_UPDATE],
  };
};

function isSecondOffered(): boolean {
  const { soaringTwoVo, soaringTwoShopVo, soaringTwoBagVo } = App.funny;
  // The player's chapter has to be far enough, and then one running part is sufficient: race, shop
  // or offers.
  const hasCome = standing.chapter() >= StaticData.SOARING_CH;
  return hasCome && [soaringTwoVo, soaringTwoShopVo, soaringTwoBagVo].some(runs);
}

const endOfSecond = (): number => {
  const { soaringTwoVo: race, soaringTwoShopVo: shop } = App.funny;
  // The race's end counts while it lies ahead, then the shop's. At second 2000, with a race that
  // ended at 1000 and a shop open until 5000, this gives 5000.
  return (isFuture(race?.endTime) ? race?.endTime : shop?.endTime) ?? 0;
};

/**
 * `led` is spread first, so the `events` written in an entry replace those it brings. That is why
 * GENERAL_RANK_UPDATE is repeated in each; without it a new leader would not be announced to the
 * button.
 */
export const entries = inBar('topRight', [
  {
    ...led(cloudRace),
    type: Type.GOAL,
    place: 20,
    label: 'soaring_title',
    open: UIConst.SOARING,
    show: () => !!soaring(),
    // `RacePage` subtracts the constant of the same name from `activities.ts`; both have to stay
    // equal, or button and page count to different moments.
    until: () => (soaring()?.endTime ?? 0) - CLOSED,
    dot: () => isAnyTabRed(UIConst.SOARING),
    events: [GEvent.GENERAL_RANK_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE, GEvent.SHOP_VIP],
  },
  {
    ...led(dayRace),
    type: Type.GOAL,
    place: 30,
    label: 'soaring_title',
    open: UIConst.SOARING,
    // Only without a cloud race, so the two buttons never stand side by side.
    show: () => !soaring() && !!App.funny.newFeiSheng?.isExist,
    // Midnight plus 82800 seconds, whatever end the record names.
    until: () => dayStart(App.clock.serverSecond) + DAY_CLOSES,
    dot: () => isAnyTabRed(UIConst.SOARING),
    events: [GEvent.GENERAL_RANK_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE, GEvent.SHOP_VIP],
  },
  {
    ...led(secondRace),
    type: Type.SOARING_TWO,
    place: 40,
    label: 'soaring_second_entry',
    // A missing or zero `p3` picks the icon with suffix 1.
    icon: () => `${Type.SOARING_TWO}${App.funny.soaringTwoVo?.p3 || 1}`,
    open: UIConst.SOARINGTWO,
    show: () => !WxGameUtil.isHideInIOS() && isSecondOffered(),
    until: endOfSecond,
    dot: 'checkSoaringTwoRew',
    events: [GEvent.GENERAL_RANK_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE],
  },
]);
