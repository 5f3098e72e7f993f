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
  /** What changes the family. */
  event: string | readonly string[];
  /** The skills the player has now: ids of upgrade templates of master type 3. */
  skill(): number | readonly number[] | undefined;
  /** Milliseconds; the template's cooldown as it stands when absent. */
  cooldown?(skill: SkillAttackVO): number;
  /** The marks of the family: its `specialSkillType` or flag. */
  flags: Partial<SkillAttackVO>;
  /** Seconds that what was called stays; the skill bar counts them down. */
  lasts?(skill: SkillAttackVO): number;
  /** The model that the player takes meanwhile. */
  body?(): string;
}

declare module '#core/contributions' {
  interface Feature {
    damage?: DamageRow[];
    battleSkills?: BattleSkillRow[];
  }
}
