import { StaticData } from '#core/tables/StaticData';
import { BattleAttr } from '#scene/battle/BattleAttr';
import { hurtNotRate } from '#scene/battle/damage/inner';
import type { Player } from '../Player.ts';
import type { MadeUpPlayer } from './madeUpPlayers.ts';
import { type Attributes, companionOf, type Fighter, fighterOf } from './mapFighters.ts';
import { attributesOf } from './records.ts';

export interface Place {
  x: number;
  y: number;
}

/** Somebody who fights in a war. */
export interface Warrior extends Fighter, Place {
  /** From 1 on; 0 where everybody fights for himself and his family. */
  side: number;
  /** His family; nothing for those without one. */
  family: unknown;
  cap: number;
  /** His whole life. */
  most: number;
  kills: number;
  /** How many he has felled since he fell himself. */
  streak: number;
  helps: number;
  falls: number;
  /** What the row of the war counts. */
  score: number;
  /** Who struck him down last. */
  killer: number;
  /** Who has struck him lately: the seconds, by id. */
  strikers: Map<number, number>;
  /** Nobody can strike him before that second. */
  safeUntil: number;
  /** What a skill does to every blow until a second. */
  guard?: { until: number; share: number };
  /** The second until which he can do nothing. */
  heldUntil: number;
  /** The second at which a client has last let him strike. */
  drivenAt: number;
  /** The target that he goes for, when he is made up. */
  target: number;
  /** How strong somebody made up is beside each player whom he meets; 0 for players. */
  share: number;
  /** Where he goes to. */
  goal?: Place;
}

/** People strike as hard as bosses, and would fall before anything is seen of it. */
const LIVES = 5;
/** Beside his weapon everybody has skills and followers. */
const SKILLS = 2.2;
/** Nobody falls by one blow, whatever a client reckons: it takes so much of a life at most. */
const HEAVIEST = 0.3;
/** Pixels that somebody walks in a second. */
export const PACE = StaticData.ROLE_SPEED * 60;
/** Two who strike each other stand so far apart, at most. */
export const REACH = StaticData.ROLE_ATTACK_DIS;

export function warriorOf(player: Player, side: number, place: Place): Warrior {
  return recruit(fighterOf(player, place), side, place, attributesOf(player).cap ?? 0);
}

/** A made-up player, about as strong as a real one. */
export function madeUpWarrior(one: MadeUpPlayer, to: Player, side: number, place: Place): Warrior {
  const share = 0.5 + one.strength / 2;
  const cap = Math.ceil((attributesOf(to).cap ?? 0) * share);
  return { ...recruit(companionOf(one, to, place), side, place, cap), share };
}

function recruit(fighter: Fighter, side: number, { x, y }: Place, cap: number): Warrior {
  const { familyid: family } = fighter.looks as { familyid?: unknown };
  const most = Math.round(fighter.attr.hp * LIVES);
  return {
    ...fighter,
    side,
    x,
    y,
    family,
    cap,
    most,
    life: most,
    kills: 0,
    helps: 0,
    falls: 0,
    streak: 0,
    score: 0,
    killer: 0,
    strikers: new Map(),
    safeUntil: 0,
    lostAt: 0,
    heldUntil: 0,
    drivenAt: 0,
    target: 0,
    share: 0,
  };
}

/** What a blow takes of somebody. */
export function woundOf(warrior: Warrior, damage: number, now: number): number {
  const { guard, most, life } = warrior;
  const share = guard && guard.until > now ? guard.share : 1;
  return Math.min(life, Math.ceil(Math.min(damage, most * HEAVIEST) * share));
}

/** A blow of a made-up player, or of a boss; the roll is from 0 to 1. */
export function blowOf(from: Attributes, to: Attributes, roll: number): number {
  const attacker = new BattleAttr().setAttrTemp(from);
  const strength = attacker.atk + (attacker.atkmax - attacker.atk) * roll;
  return Math.ceil(SKILLS * strength * (1 - hurtNotRate(attacker, new BattleAttr().setAttrTemp(to))));
}

/**
 * How much more or less a blow takes where a player meets somebody made up: those were made for whoever came first, and
 * shall be as hard a foe to all others.
 */
export function fairness(by: Warrior, at: Warrior): number {
  if (by.share && at.player) return (at.most * by.share) / by.most;
  return by.player && at.share ? at.most / (by.most * at.share) : 1;
}

export const far = (from: Place, to: Place): number => Math.hypot(from.x - to.x, from.y - to.y);

/** What the clients hear of somebody who is there. */
export function warriorMessage(warrior: Warrior): object {
  const { id, name, looks, x, y, side, cap, life, most, backAt } = warrior;
  const attr = { hp: most, maxhp: most, lefthp: life };
  return { id, name, ...looks, x, y, camp: side, cap, rtime: backAt, ...shelterOf(warrior), attr };
}

/** Protection is a buff that clients know: nobody can strike him until then. */
const INVULNERABLE = 3;
const shelterOf = ({ safeUntil }: Warrior) => safeUntil && { buffType: INVULNERABLE, buffTime: safeUntil };

export function lifeMessage(warrior: Warrior) {
  const { id, life, backAt } = warrior;
  return { id, h: life, rtime: backAt, ...shelterOf(warrior) };
}
