import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GMath } from '#core/text/GMath';

const { B_B, R_B, R_R, R_T, T_T, L_T, L_L, L_B, DIR_NUM } = AvatarConsts;

export type Direction =
  typeof B_B | typeof R_B | typeof R_R | typeof R_T | typeof T_T | typeof L_T | typeof L_L | typeof L_B;

/** Where each direction begins, in degrees; 0 is right and 90 down. They are not equal: most ways lead aslant. */
const SECTORS: readonly (readonly [from: number, direction: Direction])[] = [
  [350, R_R],
  [280, R_T],
  [260, T_T],
  [190, L_T],
  [160, L_L],
  [100, L_B],
  [80, B_B],
  [20, R_B],
  [0, R_R],
];

/** Left directions show the sheet of their right twin, mirrored. */
const TWINS: Partial<Record<Direction, Direction>> = { [L_B]: R_B, [L_L]: R_R, [L_T]: R_T };

/** The eight directions that somebody on a map can face. */
export class AvatarHelp {
  /** The direction from the first point towards the second. */
  static getDirection8(x1: number, y1: number, x2: number, y2: number): Direction {
    return AvatarHelp.angle2direction(GMath.angle(x1, y1, x2, y2));
  }

  static angle2direction(angle: number): Direction {
    return (angle < 360 && SECTORS.find(([from]) => angle >= from)?.[1]) || B_B;
  }

  static reverseDirection8(direction: Direction): Direction {
    const half = DIR_NUM / 2;
    return (direction > half ? direction - half : direction + half) as Direction;
  }

  /** The direction whose pictures are drawn. */
  static direction2res(direction: Direction): Direction {
    return TWINS[direction] ?? direction;
  }

  /** −1 where those pictures are mirrored. */
  static direction2mirror(direction: Direction): 1 | -1 {
    return direction >= L_T ? -1 : 1;
  }
}
