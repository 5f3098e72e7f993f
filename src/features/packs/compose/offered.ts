import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { StaticData } from '#core/tables/StaticData';
import { runs } from '#hud/side/activities';
import { forge } from './activities.ts';

/** The smithy is there while one can sign in, and has something to do. */
export function isSmithyOffered(): boolean {
  const { composeSignVo, composeDirectBuyVo, composeLuckDrawVo, composeTarget } = App.funny;
  if (standing.chapter() < StaticData.COMPOSE_FUNNY_CH || !composeSignVo?.checkActivity()) return false;
  const records = [composeSignVo, composeDirectBuyVo, composeLuckDrawVo, composeTarget[forge.type]];
  return records.some(runs);
}
