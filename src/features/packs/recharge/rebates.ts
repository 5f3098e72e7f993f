import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { hasBit } from '#core/hasBit';
import { InsideChargeType } from '#core/tables/InsideChargeType';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { stateOf, type Tier } from './giftTiers.ts';
import { type RebateEntry, SEASON_DAYS } from './InsideChargeManager.ts';

const { LEI_CHONG_TYPE: TYPE } = InsideChargeType;
const TAKEN = 2;

/** The pages of the rebates, in their order. */
export const rebates = (): RebateEntry[] => [
  ...App.ic.getOldExpFunnyVo(),
  ...App.ic.getNewLeiCFunnyVo(),
  ...App.ic.getNewLianCFunnyVo(),
];

/** The last day of this season. */
export const seasonEnd = (): number => SEASON_DAYS * Math.ceil(DateUtil.getDayNumber2() / SEASON_DAYS);

/** The gifts of this season, as the player stands. */
export function seasonTiers(): Tier[] {
  const { ic } = App;
  const season = ic.getCumulativeSeason(TYPE);
  return ic.getCumulativeInfoByGrade(TYPE, season).map(({ id, p2: value, p3: worth }, index) => ({
    index,
    id,
    value,
    worth,
    preview: `627_${season}_${value}`,
    state: stateOf(value, ic.getNowMoney(TYPE) ?? 0, ic.getBagStatus(TYPE, id) === TAKEN),
  }));
}

/** Whoever has the VIP grade for it recharges day by day, too. */
export const hasDaily = () => standing.vip() >= StaticData.EVDAYRECHARGE_SHOW_LV && !WxGameUtil.isHideInIOS();

/** Days with a recharge after which a box waits. */
export const BOXES = [1, 2, 3, 7];

/** The goods of today wait, or one of the boxes. */
export function isDailyWaiting(): boolean {
  const { cd, hr, r } = App.activity.evDayReChgVO;
  return hasDaily() && (!!r || BOXES.some((days) => cd >= days && !hasBit(hr, days - 1)));
}
