import type { Rolls } from '#core/seededRandom';
import type { Sailor } from '../../state/FamilyWarShipInfo.ts';

/** A ship in a fight. */
export interface Fighter {
  hp: number;
  hd: number;
  attack: number;
  players: Record<string, Sailor>;
}

const SIDES = [1, 2] as const;
const LUCKY = { chance: 15, times: 1.7 } as const;
/** Each hit is so much harder than the last one, so that every fight ends. */
const HARDER = 1.03;

/** Lets two ships exchange hits until one sinks, the attacker first. A step reads "side,damage,dead,dead". */
export function resolve(
  attacker: Fighter,
  defender: Fighter,
  rolls: Rolls,
): { steps: string[]; isWon: boolean } {
  const ships = [attacker, defender].map(({ hp, hd, attack, players }) => {
    const crew = Object.values(players).map(({ uid }) => uid);
    return { hp, hd, attack: Math.max(attack, 1), full: hp, crew, size: crew.length };
  });
  const steps: string[] = [];
  for (let turn = 0; ; turn++) {
    const [own, foe] = [ships[turn % 2], ships[(turn + 1) % 2]];
    const luck = rolls.between(0.85, 1.15) * (rolls.chance(LUCKY.chance) ? LUCKY.times : 1);
    const damage = Math.max(1, Math.round(own.attack * luck * HARDER ** turn));
    const through = Math.max(0, damage - foe.hd);
    foe.hd = Math.max(0, foe.hd - damage);
    foe.hp -= through;
    // The crew goes with the hull.
    const alive = Math.max(0, Math.ceil((foe.size * foe.hp) / Math.max(foe.full, 1)));
    const dead = Array.from({ length: Math.max(0, foe.crew.length - alive) }, () =>
      foe.crew.splice(rolls.index(foe.crew.length), 1),
    );
    steps.push([SIDES[turn % 2], damage, ...(dead.length ? dead : [0])].join());
    if (foe.hp <= 0) return { steps, isWon: turn % 2 === 0 };
  }
}
