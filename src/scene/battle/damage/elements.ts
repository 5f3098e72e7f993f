import type { BattleAttr } from '../BattleAttr.ts';
import { DamageFlag, hasFlag } from '../DamageFlag.ts';
import { bonus, hurtNotRate } from './inner.ts';

interface Element {
  flag: number;
  /** The attribute without which the element does nothing. */
  power: 'poisondam' | 'thunderdam' | 'iceconedam' | 'metedam';
  /** It strikes when a roll from 0 to 100 stays below. `passed` is the share that the defence lets through. */
  below: number;
  damage(own: BattleAttr, foe: BattleAttr, roll: number, passed: number): number;
}

/** The elements of a transformed fighter. Of several, the first one strikes. */
const elements: readonly Element[] = [
  {
    flag: DamageFlag.POISON,
    power: 'poisondam',
    below: 100,
    damage(own, foe, roll, passed) {
      const grudge = own.grudgedam > 0 && roll < 10;
      const rates = bonus(own.poisondamadd, grudge ? own.grudgedam : 0) / bonus(foe.skpoires);
      const curse = grudge && roll <= 3 ? (own.grudgeprodam / 1000) * foe.lefthp : 0;
      return own.poisondam * own.deifigenki * passed * rates + own.grudgedamatt * own.dwcount + curse;
    },
  },
  {
    flag: DamageFlag.THUNDER,
    power: 'thunderdam',
    below: 100,
    damage(own, foe, roll, passed) {
      const bronze = own.brondam > 0 && roll < 10;
      const more = (bronze ? own.brondam : 0) + (bronze && roll <= 3 ? own.broncritdam : 0);
      const rates = bonus(own.thunderdamadd, own.minedamup, more) / bonus(foe.skeleres);
      return own.thunderdam * own.deifigenki * passed * rates + own.brondamatt * own.sscount;
    },
  },
  {
    flag: DamageFlag.ICE,
    power: 'iceconedam',
    below: 50,
    damage(own, foe, roll, passed) {
      const rates = bonus(own.iceconedamadd, own.icedamup) / bonus(foe.skiceres);
      const frost = own.iceconeapp > 0 && roll < 5 ? own.iceconeapp * own.deifikiketsu : 0;
      const companion = (own.iceconedamatt / 1000) * own.feredam;
      return own.iceconedam * own.deifikonhone * passed * rates + companion + frost;
    },
  },
  {
    flag: DamageFlag.METEOR,
    power: 'metedam',
    below: 50,
    damage(own, foe, roll, passed) {
      const crit = own.metecrit > 0 && roll < 5 ? bonus(own.metecrit) : 1;
      const rates = bonus(own.metedamadd, own.skfireres) / bonus(foe.skfireres);
      const pet = (own.metedamatt / 1000) * own.petdam;
      return own.metedam * own.deifikonhone * crit * passed * rates + pet;
    },
  },
];

/** What an elemental form adds to a hit: one element of those in the flags. The roll goes from 0 to 100. */
export function getBshurt(own: BattleAttr, foe: BattleAttr, roll: number, flags: number): number {
  const element = elements.find(({ flag }) => hasFlag(flags, flag));
  if (!element || own[element.power] <= 0 || roll >= element.below) return 0;
  return Math.round(element.damage(own, foe, roll, 1 - hurtNotRate(own, foe)));
}

/** The flag of the element in which a transformed fighter strikes; 0 for none. */
export function elementOf(own: BattleAttr): number {
  if (!own.isbs) return 0;
  return elements.find(({ power }) => own[power] > 0)?.flag ?? 0;
}
