import type { BattleAttr } from './BattleAttr.ts';
import type { DamageField, DamageShares, DamageVO } from './DamageVO.ts';
import type { SkillAttackVO } from './SkillAttackVO.ts';

/** A hit while its damage is worked out. */
export interface Hit {
  attacker: BattleAttr;
  victim: BattleAttr;
  skill: SkillAttackVO | null;
  /** What is known of it so far. */
  damage: DamageVO;
  againstPlayer: boolean;
  nodeType: number | string;
  /** Of the victim. */
  avatarType: number;
}

/** One more source of damage in every hit. */
export interface DamageRow {
  /** The share of the hit that it is. */
  field: keyof DamageShares;
  /** The kind of number that shows it. */
  flag: number;
  /** 0 when this hit has none of it. Rolls come from `rolls.ts`. */
  formula(hit: Hit): number;
}

/**
 * Changes the damage on one kind of map. While the rules run, `v` is the main hit alone; the shares are added
 * afterwards.
 */
export interface DamageRule {
  /** Always, when absent. */
  when?(hit: Hit): boolean;
  /** By part of the damage: a factor, or what the value becomes. */
  change: Partial<Record<DamageField, number | ((value: number, hit: Hit) => number)>>;
  /** `Math.ceil`, `Math.trunc` … */
  round?(value: number): number;
  /** Runs last, when `v` is the whole hit. */
  finished?: boolean;
}

/** A family of skills that a feature gives the player in a fight. */
export interface BattleSkillRow {
  /** What changes the family; where `of` is there, only with one of these as the event's first value. */
  event: string | readonly string[];
  of?: readonly number[];
  /** The skills that the player has now: sub types of upgrade templates. While nothing is known, all stays as it is. */
  skill(): number | readonly number[] | undefined;
  /** The master type of the templates; 3 when absent. */
  master?: number;
  /** Milliseconds; shortened by the player's `cdrate` when absent. */
  cooldown?(skill: SkillAttackVO): number;
  /** The marks of the family: its `specialSkillType` or flag. No other family has them all. */
  flags: Partial<SkillAttackVO>;
  /** Cast as soon as it is ready. */
  atOnce?: boolean;
  /** What the player once had stays, until the skills in the slots change. */
  stays?: boolean;
  /**
   * The player calls it by a button, the first time at once, and its cooldown goes on whatever becomes of the family.
   * Where skills are cast automatically, the fight calls it whenever this allows it.
   */
  called?(): boolean;
  /** What else a skill gets, when it is new and whenever the family changes. */
  prepare?(skill: SkillAttackVO): void;
  /** Attributes of the player that come with the family, where the server hasn't said them. */
  gives?(): Record<string, number | undefined>;
  /** Seconds that what was called stays; the skill bar counts them down. */
  lasts?(skill: SkillAttackVO): number;
}

declare module '#core/contributions' {
  interface Feature {
    damage?: DamageRow[];
    battleSkills?: BattleSkillRow[];
  }
}
