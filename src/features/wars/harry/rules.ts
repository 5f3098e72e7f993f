import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';

/** Previews: for everybody who fights, for the sect that wins and the others, for a day, and the winner's title. */
export const HARRY_PREVIEW = 42;
export const Preview = { FIGHT: 1, WON: 2, LOST: 3, DAY: 4, TITLE: 101 } as const;
/** The preview of what a place of the ranking brings. From the fourth one on they are alike. */
export const placePreview = (place = 1): number => 10 + Math.min(Math.max(place, 1), 4);

/** The sides of the war: the sect of the winner stands alone against the others. */
export const Side = { ATTACK: 1, DEFEND: 2 } as const;
/** What is fought for, in the order in which it lies between the attackers and the throne. */
export const NodeType = { BANNER: 429, GATE: 430, GUARD: 431 } as const;

/** The day's reward for whoever has taken part. */
export const DayReward = { WAITS: 0, CLAIMED: 1, NONE: 2 } as const;

/** HP and attack of the winner, who is stronger for the first three bows. */
export const honourOf = (bows: number): number => 50 * Math.min(bows, 3);
/** How much more foes teach him by the grade of his prestige, in tenths of a percent. */
export const lessonsOf = (grade: number): number => 20 * grade;

/** The scores that bring a box. */
export const boxScores = (): number[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.HARRY_SEGMENT_BOX), 'numbers').filter(Boolean);

/** The throne is out of reach as long as its gate is held. */
export function isExposed(
  post: { nodeType?: number | string; side?: number },
  all: readonly { nodeType?: number | string; side?: number }[],
): boolean {
  const isGate = ({ nodeType, side }: (typeof all)[number]) =>
    Number(nodeType) === NodeType.GATE && side === Side.DEFEND;
  return Number(post.nodeType) !== NodeType.GUARD || !all.some(isGate);
}

/** The fallen rise in waves. This is the next one after now, for those who count from the last one that was told. */
export function nextWave(last: number, now: number): number {
  const every = StaticData.HARRY_RELIVE_TIME;
  return last > now ? last : last + every * (Math.floor((now - last) / every) + 1);
}

/** Who reigns since the last war, as the server tells of him. */
export interface HarryWinner {
  /** His sect, which defends. */
  fid?: number;
  name?: string;
  /** The models of body and weapon. */
  b: string | number;
  w: string | number;
  blueInfo?: { bluegrade: number; bluetype: number };
}

export interface HarryVO {
  winner: HarryWinner;
  /** The second at which the time to worship ends, and that from which on the map is open. */
  secs?: number;
  nsecs?: number;
  admire_num?: number;
  /** The player may worship. */
  an?: number;
  grade?: number;
  dbval?: number;
}

export interface HarryScore {
  /** The player's own one. */
  tsc?: number;
  /** By sect. */
  sects?: Record<string, number>;
  /** The second at which the war is over. */
  end?: number;
  /** The best fighters. */
  top?: { uid: number; name: string; fid: number; score: number }[];
}

export interface HarryResults {
  /** The sect that has won. */
  fid?: number;
  list?: { fid: number; score: number }[];
  tsc?: number;
  place?: number;
}

/** Something on the map belongs to the other side now. */
export interface PlateNotice {
  /** Who has taken it, of which sect, and its kind. */
  name: string;
  fid: number;
  nodeType: number;
}
