import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { levelIndex } from '#core/gates/hijackingLevel';
import { type Gate, gate } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { enterMap } from '#scene/enterMap';
import { floors, needOf, shadowOf } from './rules.ts';

/** The place of the dark world among the camps. */
export const DARK_TAB = 3;

/** What opens a floor, in the order in which the player reads of it. */
export function floorGates(floor: number): Gate[] {
  const { darkWorldManager: dark, hijacking, clock } = App;
  const need = needOf(floor) ?? Number.POSITIVE_INFINITY;
  const [grade, step] = hijacking.getGradeIndex(need);
  const now = clock.serverSecond;
  const wait = Number(TemplateManager.getConfigValue(ConfigConst.SHADOW_CONSUME)) || 0;
  const fallen = dark.lastDeadTime ? dark.lastDeadTime + wait - now : 0;
  const entered = dark.lastEnterTime ? dark.lastEnterTime + StaticData.DARK_MAP_ENTER_GAP - now : 0;
  return [
    gate(() => levelIndex(standing.hijacking()) >= need, 'dw_7', hijacking.gradeName[grade] ?? '', step),
    gate(() => (dark.getEnterHpData(floor)?.h ?? 0) > 0, '214'),
    gate(() => fallen <= 0, 'hj_37', fallen),
    gate(() => entered <= 0, 'hj_36', entered),
  ];
}

/** What the floor means for the fight there. After a reload the map says where the player is. */
export function markFloor(floor: number): void {
  const curMapId = floors()[floor - 1]?.mapid ?? 0;
  const place = { curSelectedIndex: floor - 1, curMapId, sceneShadowValue: shadowOf(floor) };
  Object.assign(App.darkWorldManager, place);
}

/** Leads the player down to a floor, and back to its page. */
export function enterFloor(floor: number): void {
  const map = floors()[floor - 1]?.mapid;
  if (needOf(floor) === undefined || !map) return;
  const { darkWorldManager: dark, clock } = App;
  enterMap(map, {
    gates: floorGates(floor),
    back: [UIConst.MONSTER_CAMP, DARK_TAB],
    before() {
      dark.clear();
      markFloor(floor);
      dark.lastEnterTime = clock.serverSecond;
    },
  });
}
