import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { FLOORS, floorPower, gameBy, gameOf } from './games.ts';

/** How fond the flame of a game is of the player. */
export const feelOf = (subType: number): number => App.imm.fireMoraInfo[`feel_${subType}`] ?? 0;

/** Whether the flames of the player are strong enough for a floor. */
export const isFloorOpen = (floor: number): boolean =>
  (App.imm.getImmInfoByType(MasterType.FIRE)?.cap ?? 0) >= floorPower(floor);

export const fireGameRules: Partial<RedPointRules> = {
  checkMoraRedPoint: (floor) =>
    isFloorOpen(floor) &&
    standing.chapter() >= (StaticData.TOPTOOL_BAR_CONF[TopButtonType.MORA]?.chapter ?? 0) &&
    (App.imm.fireMoraInfo.fireCatch ?? 0) > 0,
  /** A flame has made up its mind, and waits to be taken along. */
  checkMoraRed1PointBySubType(subType) {
    const game = gameBy(subType);
    return !!game && feelOf(subType) >= game.need;
  },
  checkMoraRed1PointByIndex: (floor) =>
    (App.imm.getMoraTempInfoByIndex(floor) ?? []).some((temp) =>
      RedPointUtils.checkMoraRed1PointBySubType(gameOf(temp).subType),
    ),
  checkMoraTopBtn: () =>
    FLOORS.some(
      (floor) => RedPointUtils.checkMoraRedPoint(floor) || RedPointUtils.checkMoraRed1PointByIndex(floor),
    ),
};
