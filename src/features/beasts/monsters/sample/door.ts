/*
 * Runs two paid draws in which monsters come to a player, and at the honey door also bowls. putOut
 * and knock turn a client's request into a number of draws, while doorFor joins a list of guests
 * and a price into one book. After a draw, won puts the monsters that came into the log of the
 * realm and tells the player and others online there.
 */
import type { Amount } from '#core/goods/enough';
import { StaticData } from '#core/tables/StaticData';
import { held } from '#server/core/bag';
import { drawBook } from '#server/core/drawBook';
import { role } from '#server/core/records';
import { slice } from '#server/defineWorld';
import { constant } from '#server/Packer';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { lottery } from '../door.ts';
import type { Summon } from '../MonsterManager.ts';
import { HONEY_CAKE, MASH, MONSTERS_FROM, MOON_CAKE, monsters } from '../sample.ts';
import { COLLECTION } from './collection.ts';

interface Guest {
  goods: Amount;
  weight: number;
  great?: boolean;
}

/** How often monsters of a quality come, compared with each other. */
const WEIGHTS: Readonly<Record<number, number>> = { 3: 34, 4: 36, 5: 20, 6: 8, 7: 2 };
/** The small ones come for honey. Of the great ones everybody hears. */
const [SMALL, GREAT] = [4, 6];

/**
 * The weight counts for each monster by itself. The order of monsters is kept, and smallOnes
 * relies on it to find a guest's quality by index.
 */
const guests = monsters.map(
  ({ goods: tid, qua }): Guest => ({
    goods: { tid, count: 1 },
    weight: WEIGHTS[qua],
    great: qua >= GREAT,
  }),
);
const smallOnes = guests.filter((_, index) => monsters[index].qua <= SMALL);
/** Mostly a bowl is left before the door. */
const bowls = [3, 5, 8].map((count): Guest => ({ goods: { tid: MASH, count }, weight: 160 }));

const log = slice('monsterDoor', () => ({ summons: [] as Summon[] }));
const KEPT = 12;

/** The latest guests of all players. */
export const summonsFor = ({ realm }: Player): Summon[] => [...log(realm).summons];

/** Whoever else stands at a door of this realm sees who has come. */
function tellOthers(player: Player, news: { monsterSummonInfo: readonly Summon[] }): void {
  for (const one of player.game.players.online(player.realm.id))
    if (one !== player && role(one).chapter >= MONSTERS_FROM) one.send(COLLECTION, news);
}

const doorFor = (name: string, come: readonly Guest[], price: (player: Player, count: number) => Amount) =>
  drawBook({
    name,
    price,
    prizes: () => come,
    won(player, places) {
      // Places are indexes into come, the same list that prizes hands out, so its order must not
      // change.
      const won = places.map((place) => come[place].goods);
      const { summons } = log(player.realm);
      const came = won.filter(({ tid }) => tid !== MASH);
      summons.unshift(...came.map(({ tid }) => ({ name: player.name, gid: tid })));
      // The newest stand in front, so this drops the oldest: 12 kept and 3 new make 15, and those
      // from index 12 on go.
      summons.splice(KEPT);
      const monsterSummonInfo = constant(summonsFor(player));
      player.send(COLLECTION, { monsterSummonInfo, won });
      if (came.length) tellOthers(player, { monsterSummonInfo });
    },
  });

const honeyDoor = doorFor('monsterLure', [...smallOnes, ...bowls], (_, count) => ({
  tid: HONEY_CAKE,
  count,
}));

const moonDoor = doorFor('monsterSummon', guests, (player, times) => {
  const { rare = MOON_CAKE, ten = 0, jade = [] } = lottery() ?? {};
  const count = times > 1 ? ten : 1;
  // Whoever holds too few cakes pays the whole price in jade, jade[0] for one draw and jade[1] for
  // ten; the two are not mixed.
  if (held(player, rare) >= count) return { tid: rare, count };
  return { tid: StaticData.TID_JADE_ID, count: jade[times > 1 ? 1 : 0] };
});

export function putOut(player: Player, cakes: unknown): void {
  honeyDoor.draw(player, whole(cakes, 1, 10));
}

export function knock(player: Player, times: unknown): void {
  // Anything above 1 becomes 10, so the price meets no other number than 1 or 10.
  moonDoor.draw(player, whole(times, 1, 10) > 1 ? 10 : 1);
}
