import { game as sample } from '#content/load';
import { seededRandom } from '#core/seededRandom';
import type { Realm } from '../Realm.ts';

/** Somebody played by the server: company for those who play alone. */
export interface MadeUpPlayer {
  id: number;
  name: string;
  /** 1 male, 2 female. */
  sex: number;
  vip: number;
  /** From just above 0, the weakest of them, to 1. */
  strength: number;
}

/** Far from the ids of roles. */
const FIRST_ID = 900_000_001;
const MOST_VIP = 8;

const library = sample.world.json.nick_name_lib_json as Record<'fistName' | 'manName' | 'womenName', string>;

/** Every name there is, with the sex that it tells. */
const NAMES = [library.manName, library.womenName].flatMap((last, index) =>
  library.fistName
    .split(',')
    .flatMap((first) => last.split(',').map((name) => ({ name: first + name, sex: index + 1 }))),
);

const known = new Map<string, readonly MadeUpPlayer[]>();

/** The made-up people of a realm, the strongest first. They are the same ones whenever somebody asks. */
export function madeUpPlayers({ id }: Realm, count: number): readonly MadeUpPlayer[] {
  const key = `${id}/${count}`;
  const people = known.get(key) ?? makeUp(id, count);
  known.set(key, people);
  return people;
}

function makeUp(realm: number, count: number): MadeUpPlayer[] {
  const rolls = seededRandom(realm);
  const free = [...NAMES];
  return Array.from({ length: count }, (_, index) => {
    const [{ name, sex }] = free.splice(rolls.index(free.length), 1);
    const strength = 1 - index / count;
    return { id: FIRST_ID + index, name, sex, vip: rolls.index(strength * MOST_VIP + 1), strength };
  });
}
