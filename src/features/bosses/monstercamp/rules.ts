import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { BossTemp } from '#core/tables/templates';
import type { OpenWindow } from '#core/time/windowState';

/** The kinds of its bosses, and of their maps: all fight together, or for themselves in the near and the far mountains. */
export const Camp = { TOGETHER: 18, NEAR: 19, FAR: 20, DEVIL: 21, SENIOR: 58 } as const;

/** The pages of the camp; the dark world has the one between these. */
export const CampTab = { INNER: 0, OUTER: 1, DEVIL: 2, SENIOR: 4 } as const;

/** Who took each devil last, the strongest first. Each has its devil for a score. */
export const DEVIL_RANK = 'devil_owners';

/** What the previews show: the day's find, the spoils of a lair, and of a devil for all and for its owner. */
export const Preview = { DAY: 85, INNER: 86, OUTER: 87, DEVIL_ALL: 560, DEVIL_OWNER: 561 } as const;

/** Layers that open on this day open to nobody yet. */
export const SHUT = 999;

const numbers = (name: string) => parseNotation(TemplateManager.getConfigValue(name), 'numbers');

/** The power that the layers of the inner or the outer mountains ask for. */
export const powersFor = (isOut: boolean): number[] =>
  numbers(isOut ? ConfigConst.MOUNTAIN_POWER_2 : ConfigConst.MOUNTAIN_POWER_1);

/** The day of the server's life on which the devils come. */
export const devilDay = (): number =>
  Number(TemplateManager.getConfigValue(ConfigConst.YS_MOUNTAIN_RANGE_OPEN_SERVER)) || 0;

/** The hours of the devils, in seconds of the day. */
export const devilWindows = (): OpenWindow[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.YS_MOUNTAIN_RANGE_OPEN_TIME), 'rows').map(
    ([st, ct = 0]) => ({ st, ct }),
  );

/** In jade: a way back for whoever has fallen before a devil. */
export const devilRevival = (): number => numbers(ConfigConst.PLATE_BUY_REVIVE_COST)[1] ?? 0;

/** What the senior bosses ask for, and cost. Prices are in jade. */
export function seniorLimits() {
  const [challenges = 0, purchases = 0, inspiration = 0, inspirations = 0, revival = 0, , rebirth = 0] =
    numbers(ConfigConst.HIGH_VIP_PLATE_COUNT_CONFIG);
  return { challenges, purchases, inspiration, inspirations, revival, rebirth };
}

/** For each senior layer the rebirth that it asks for, and the points that let others pass. */
export const seniorGates = (): (readonly number[])[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.SENIOR_VIP_OPEN), 'rows');

/** The ids of the records with this map: layers have one each. */
export const layerOfMap = (layers: readonly BossTemp[], map: number): BossTemp | undefined =>
  layers.find(({ mapid }) => mapid === map);
