import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { StaticData } from '#core/tables/StaticData';
import { enterMap } from '#scene/enterMap';
import { CAMP_FRAME, CAMP_MAP_ID } from './rules.ts';

/** Leads to a boss of which `send` tells the server, and afterwards back to the same tab. */
export function fight(tab: number, send: () => void): void {
  enterMap(CAMP_MAP_ID, {
    gates: [
      gate(() => !!App.funny.activeBossVo?.isExist, 'public035'),
      gate(() => App.ac.countInfo.atk_count > 0, 'boss4'),
    ],
    back: [CAMP_FRAME, tab],
    cells: StaticData.CHECK_BAG_SIZE,
    before: send,
  });
}
