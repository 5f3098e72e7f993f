import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { isComplete } from './flameOf.ts';
import { FLOORS, type FlameGame, floorPower, gameBy, gameOf, isLesson } from './games.ts';

/** How fond the flame of a game is of the player. */
export const feelOf = (subType: number): number => App.imm.fireMoraInfo[`feel_${subType}`] ?? 0;

/** Whether the flames of the player are strong enough for a floor. */
export const isFloorOpen = (floor: number): boolean =>
  (App.imm.getImmInfoByType(MasterType.FIRE)?.cap ?? 0) >= floorPower(floor);

/** Whoever has no flame yet is taught the game, and wins the first one by it. */
export const isTaught = (): boolean => !App.imm.getImmInfoByType(MasterType.FIRE)?.use;

/** The flames that a floor shows. */
export const gamesOn = (floor: number): FlameGame[] =>
  (App.imm.getMoraTempInfoByIndex(floor) ?? []).filter((temp) => isLesson(temp) === isTaught()).map(gameOf);

/** The flame of a game has all its stars. */
export const hasAllStars = (game: FlameGame): boolean =>
  isComplete(game, App.imm.getImmInfoByType(MasterType.FIRE)?.sgradeDict[game.skin] ?? 0);

/** A guess is left and can be paid, and the flame can still be won. */
export const canGuess = (game: FlameGame): boolean =>
  (App.imm.fireMoraInfo.fireCatch ?? 0) > 0 &&
  App.playerVo.point >= game.point &&
  feelOf(game.subType) < game.need &&
  !hasAllStars(game);

export const fireGameRules: Partial<RedPointRules> = {
  checkMoraRedPoint: (floor) =>
    isFloorOpen(floor) &&
    standing.chapter() >= (StaticData.TOPTOOL_BAR_CONF[TopButtonType.MORA]?.chapter ?? 0) &&
    gamesOn(floor).some(canGuess),
  /** A flame has made up its mind, and waits to be taken along. */
  checkMoraRed1PointBySubType(subType) {
    const game = gameBy(subType);
    return !!game && feelOf(subType) >= game.need;
  },
  checkMoraRed1PointByIndex: (floor) =>
    gamesOn(floor).some(({ subType }) => RedPointUtils.checkMoraRed1PointBySubType(subType)),
  checkMoraTopBtn: () =>
    FLOORS.some(
      (floor) => RedPointUtils.checkMoraRedPoint(floor) || RedPointUtils.checkMoraRed1PointByIndex(floor),
    ),
};
