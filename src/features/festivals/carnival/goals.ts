import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

export const FRAME = 'NewRevelryFrame';

/** What a claim names: each tab of the carnival has a kind of goals. */
export const Kind = {
  BOSS: 1,
  EQUIP: 2,
  GOD_SUIT: 3,
  SKIN: 4,
  SECT: 5,
  HARRY: 6,
  KILLS: 7,
  POINTS: 8,
  JADE: 9,
  TREASURE: 10,
} as const;
export type Kind = (typeof Kind)[keyof typeof Kind];

export const State = { OPEN: 0, REACHED: 1, CLAIMED: 2 } as const;

/** The days that its parts last, from the midnight before the server opened. */
export const Days = { CARNIVAL: 8, SECT: 3, HARRY: 4 } as const;

export interface CarnivalGoal {
  /** Goods. */
  ward?: string;
  rewardStr?: string;
  /** How many rewards there are for all players together; 0 for one each. */
  sum?: number;
  /** How much it takes, and of which quality or step. */
  c?: number;
  p?: number;
  target?: number;
}

const CONFIGS = {
  [Kind.BOSS]: ConfigConst.open_carnival_boss,
  [Kind.EQUIP]: ConfigConst.open_carnival_equip,
  [Kind.GOD_SUIT]: ConfigConst.open_carnival_godequip,
  [Kind.SKIN]: ConfigConst.open_carnival_suiquip,
  [Kind.SECT]: ConfigConst.open_carnival_faction,
  [Kind.HARRY]: ConfigConst.open_carnival_sanjie,
  [Kind.KILLS]: ConfigConst.open_carnival_kill,
  [Kind.POINTS]: 'new_server_1',
  [Kind.JADE]: 'new_server_2',
  [Kind.TREASURE]: 'new_server_3',
};

/** By their texts: dots ask again and again. */
const known = new Map<string, Map<number, CarnivalGoal>>();

/** The goals of a kind by their numbers. The first wins are a single one, without a number. */
export function goalsOf(kind: Kind): Map<number, CarnivalGoal> {
  const key = kind + TemplateManager.getConfigValue(CONFIGS[kind]);
  const goals = known.get(key) ?? readGoals(kind);
  known.set(key, goals);
  return goals;
}

function readGoals(kind: Kind): Map<number, CarnivalGoal> {
  const config = TemplateManager.getConfigValue3<Record<string, CarnivalGoal>>(CONFIGS[kind]);
  if (kind === Kind.SECT || kind === Kind.HARRY) return new Map(config ? [[0, config as CarnivalGoal]] : []);
  return new Map(Object.entries(config ?? {}).map(([id, goal]) => [Number(id), goal]));
}

export const goodsOf = ({ ward, rewardStr }: CarnivalGoal): string => ward ?? rewardStr ?? '';
export const needOf = ({ c, target }: CarnivalGoal): number => c ?? target ?? 1;

/** The levels that bring a reward, and its goods: for everybody, and for owners of the gold card. */
export const levels = (): readonly number[] =>
  parseNotation(TemplateManager.getConfigValue('new_server_4'), 'numbers');
export const levelGoods = (place: number, line: number): string =>
  TemplateManager.getPreviewByKey(`156_${place + 1}_${line}`) ?? '';
