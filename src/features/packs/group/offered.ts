import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { standing } from '#core/gates/standing';
import { WxGameUtil } from '#platform/game/WxGameUtil';

/** The choice of packs has needs of its own: a VIP grade, a chapter, and what the player has paid in all. */
export function checkOptionalBuy(): boolean {
  const { combPackVo, optionalBuyList } = App.funny;
  if (WxGameUtil.isHideInIOS() || !combPackVo) return false;
  const needs = parseNotation(combPackVo.p4, 'numbers');
  if (needs.length === 2 && (standing.vip() < needs[0] || standing.chapter() < needs[1])) return false;
  const least = Math.min(...optionalBuyList.map(({ p1 = 0 }) => Number(p1)));
  return !!optionalBuyList[0]?.isExist && App.playerVo.allRmb >= least;
}
