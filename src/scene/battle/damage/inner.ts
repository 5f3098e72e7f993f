import { AvatarType } from '../AvatarType.ts';
import type { BattleAttr } from '../BattleAttr.ts';
import { share } from '../share.ts';

/** The most that defence takes from a hit. */
const MOST_TAKEN = 0.8;

/** 1 and what bonuses in thousandths add to it. */
export function bonus(...rates: number[]): number {
  return 1 + rates.reduce((sum, rate) => sum + rate, 0) / 1000;
}

/** The share of a hit that the defence takes away. A skill may ignore a part of the defence. */
export function hurtNotRate(own: BattleAttr, foe: BattleAttr, skill?: { igdef?: number } | null): number {
  const defence = foe.def * (1 - (skill?.igdef ?? 0) / 1000);
  return MOST_TAKEN * share(Math.max(0, defence - own.redef), 2 * own.atkmax);
}

/** Fury comes over a fighter who has lost half of his life. */
export function isAghrate(own: BattleAttr): boolean {
  return own.lefthp < own.maxhp / 2;
}

/** Who is hit, as far as the boss bonuses ask for it. */
export interface Target {
  /** Its avatar type, where that is known. */
  type?: number;
  isboss: boolean;
}

export function isBossNode({ type, isboss }: Target): boolean {
  return type === AvatarType.BOSS_NODE || !!isboss;
}

/** A cooldown in milliseconds, from the seconds of a template and a reduction in thousandths. */
export function cooldown(seconds: number, reduction = 0): number {
  return Math.max(0, 1000 * seconds * (1 - reduction / 1000));
}

/** Bad input of a formula counts as no damage. */
export function finite(value: number): number {
  return Number.isFinite(value) ? value : 0;
}

/** A companion's hit takes at least one point. */
export function atLeastOne(value: number): number {
  return value >= 1 && Number.isFinite(value) ? Math.trunc(value) : 1;
}
