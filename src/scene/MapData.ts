import type { MapEffect } from './MapEffectAction.ts';

/** A place that somebody walks to. */
export interface PathPoint {
  x: number;
  y: number;
  /** The type of the timed action that carries the walker there, such as 4 for a flash. */
  a?: number;
  /** The way back after a revival begins here. */
  d?: number | boolean;
  /** On the first point of a robot's way: the index of the node that it leads to. */
  n?: number;
}

/** A stretch of the player's road. The script of the first run adds fields of its own. */
export interface RouteNode {
  /** The group that waits at its end. */
  id?: number | string;
  paths?: PathPoint[];
}

/** A foe as the map describes it; all its fields go to the foe's record. */
export interface MonsterEntry {
  id?: number | string;
  model?: string;
  speed?: number;
  /** Attribute template; without one the foe is as strong as those of the chapter. */
  attr?: number;
  /** It stands at the first point. */
  paths?: PathPoint[];
  [field: string]: unknown;
}

export interface NpcEntry {
  id: number | string;
  x: number;
  y: number;
  model: string;
  speed?: number;
  name?: string;
  showName?: boolean;
  paths?: PathPoint[];
}

/** A group of foes and other characters. */
export interface MapNode {
  id: number | string;
  /** Decides when its drops are asked for. 1 when absent. */
  type?: number;
  /** The name over its foes. */
  name?: string;
  npcs?: NpcEntry[];
  monsters?: MonsterEntry[];
  /** Animations that belong to the place. */
  effects?: MapEffect[];
}

/** One picture of the background; the first lies lowest. */
export interface LayerData {
  /** The folder of its tiles; that of the map when absent. */
  resId?: number | string;
  w?: number;
  h?: number;
  /** What is drawn smaller lies further away. */
  scale?: number;
}

export interface Building {
  /** Its picture, such as "pagoda_1.png". */
  key: string;
  /** The middle of its foot. */
  x?: number;
  y?: number;
}

/** All that is known of a map. The scene hands it on unchanged. */
export interface MapData {
  mapId: number;
  /** The folder of the background; the map's id when absent. */
  resId?: number;
  w: number;
  h: number;
  /** Bits of `BgMode`. */
  mode?: number;
  /** The kind of scene. */
  type?: number;
  /** The road begins anew at its end. */
  loop?: boolean;
  /** The map has an exit button; the fields of a record go to the button. */
  exit?: true | Record<string, unknown>;
  /** Moves the camera sideways. */
  cox?: number;
  /** Made-up players who walk the same road. */
  robots?: number;
  /** Where the camera looks at first. */
  cx?: number;
  cy?: number;
  /** What the first run says at its end. */
  end?: string;
  layers?: LayerData[];
  /** They stand beneath everybody who walks there. */
  buildings?: Building[];
  role?: {
    nodes?: RouteNode[];
    /** Where players enter and come back to life. */
    birth?: PathPoint[];
  };
  nodes?: Record<string, MapNode>;
  /** The picture of the map's name. */
  nameicon?: string;
}

export const BgMode = {
  /** The picture repeats on all sides, and the camera goes on over its edge. */
  noborder: 1,
} as const;
