import type { Ease } from '../tween/index.ts';

/**
 * The skeleton file. All times are milliseconds, angles are degrees clockwise, colours 0xRRGGBB, y grows downward.
 *
 * {
 *   "version": 5,
 *   "armatures": {
 *     "avatar": {
 *       "bones": [{ "name": "hip", "y": -60 }, { "name": "arm", "parent": "hip", "x": 12, "y": -30, "rotation": 20 }],
 *       "slots": [{ "name": "arm", "bone": "arm", "pictures": [{ "name": "arm_png", "y": 14 }] }],
 *       "animations": {
 *         "wave": { "duration": 600, "bones": { "arm": { "rotation": [[0, 20, "sineInOut"], [300, 140, "sineInOut"], [600, 20]] } } }
 *       }
 *     }
 *   }
 * }
 */
export interface SkeletonData {
  version: number;
  armatures: Record<string, ArmatureData>;
}

export interface ArmatureData {
  /** A parent stands before its children. */
  bones: BoneData[];
  /** From back to front. */
  slots: SlotData[];
  animations: Record<string, AnimationData>;
}

/** A place relative to the parent. What is left out is 0, or 1 for scales. */
export interface Placement {
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

export interface BoneData extends Placement {
  name: string;
  parent?: string;
}

/** Hangs one of several pictures on a bone. */
export interface SlotData {
  name: string;
  bone: string;
  pictures: PictureData[];
  /** The picture shown at rest: the first unless named, none with null. */
  picture?: string | null;
  alpha?: number;
  /** Multiplied with the picture's colours. */
  tint?: number;
}

/** A frame of the atlas; its middle lies on the given place of the bone. */
export interface PictureData extends Placement {
  name: string;
}

export interface AnimationData {
  duration: number;
  /** Tracks by bone. Their values replace those of the bone at rest. */
  bones?: Record<string, BoneTracks>;
  /** Tracks by slot, in the same way. */
  slots?: Record<string, SlotTracks>;
}

export type BoneTracks = { [K in keyof Placement]?: Key[] };

export interface SlotTracks {
  alpha?: Key[];
  tint?: Key[];
  picture?: Key<string | null>[];
}

/** When, which value, and how it moves on to the next key. 'hold' keeps it until then, as pictures always do. */
export type Key<V = number> = [at: number, value: V, ease?: keyof typeof Ease | 'hold'];

/** The atlas file, of the same form as a sheet of the resource manager. */
export interface AtlasData {
  frames: Record<string, AtlasFrame>;
}

export interface AtlasFrame {
  x: number;
  y: number;
  w: number;
  h: number;
  /** Where the cut-out part lies in the full picture, and that picture's size. */
  offX?: number;
  offY?: number;
  sourceW?: number;
  sourceH?: number;
}
