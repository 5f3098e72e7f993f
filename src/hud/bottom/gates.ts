import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { godRank } from './GodRankBtn.ts';

const NINE = 1059;
const NINE_DAYS = 5;

const events = neighbour('funny' as string, { godRankVo: null as { isProcessing: boolean } | null });

/** The nine immortals come on a day of the server, or to those with a high VIP grade. */
export function isNineOpen(): boolean {
  const openingDay =
    Math.trunc(Number(TemplateManager.getConfigValue(ConfigConst.NINE_OPEN_SERVICE_DAYS))) || NINE_DAYS;
  return isopen(NINE) && (DateUtil.getDayNumber2() >= openingDay || standing.vip() >= StaticData.NINE_VIP);
}

/** What the next rule hangs on besides the player's own way. */
export const GOD_RANK_EVENTS = [GEvent.GOD_RANK_UPDATE, GEvent.FUNNY_TEMP_UPDATE];

/** The god rank runs, and the player may join it or has already. */
export function isGodRankOpen(): boolean {
  const { GOD_RANK_LV, GOD_RANK_OPEN_CHAPTER } = StaticData;
  const mayJoin = standing.vip() >= GOD_RANK_LV && standing.chapter() >= GOD_RANK_OPEN_CHAPTER;
  return !!events.godRankVo?.isProcessing && (mayJoin || godRank.info.currPro > 0);
}

/** The chapter has just been reached with which the god rank opens by itself. */
export function isGodRankDue(): boolean {
  const { GOD_RANK_LV, GOD_RANK_OPEN_CHAPTER } = StaticData;
  return standing.vip() >= GOD_RANK_LV && standing.chapter() === GOD_RANK_OPEN_CHAPTER;
}
