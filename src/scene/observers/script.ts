import type { Direction } from '#widgets/figure/AvatarHelp';
import type { RouteNode } from '../MapData.ts';

/** An effect that the script plays on the map. */
export interface Show {
  show: string;
  x: number;
  y: number;
}

/** A mount comes down in a spiral: frames, where it begins, and where it lands. */
export interface Landing {
  time: number;
  /** Degrees and pixels. */
  beginAngle: number;
  beginRadius: number;
  posX: number;
  posY: number;
}

/**
 * One step of the first run. A node either walks (`paths`) or waits (for the first of the steps that it names), and
 * where there are foes, they are beaten first.
 */
export interface ScriptNode extends RouteNode {
  // All along
  /** Monsters near the player are pushed out of the way. */
  shove?: boolean;
  /** Foes drop goods here. */
  dropItem?: boolean;
  mountAnimation?: Landing;
  /** An effect, when `num` is above 0. */
  scene?: Show & { num: number };
  /** An effect that comes again and again from now on. */
  allScene?: Show;
  /** Nobody fights here. */
  stopAtk?: boolean;
  /** The camera goes with the player again. */
  lock?: boolean;

  // Steps
  /** Milliseconds until the player sits in the saddle. */
  pause?: number;
  /** The camera goes there. */
  movecx?: number;
  movecy?: number;
  story?: string;
  /** A lesson of the tutorial. */
  guide?: number;
  /** The player takes the first skill. */
  dropskillId?: number;
  /** An effect with a quake. */
  eff?: string;
  effdir8?: Direction;
  effx?: number;
  effy?: number;
  /** The bar at the top appears. */
  fristcharge?: boolean;
  /** Somebody of the map strikes with a skill; the script goes on after `delay` milliseconds. */
  atkid?: number | string;
  skillid?: number;
  delay?: number;
}
