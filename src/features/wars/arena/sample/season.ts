import { company, type Person, personOf, townsfolk } from '#core/chat/sample/people';
import { ConfigConst } from '#core/tables/ConfigConst';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { LadderLog } from '../protocol.ts';
import { numberOf } from '../rules.ts';
import type { Phase } from './period.ts';

// What players have done on the ladder in a period, and how all stand.

/** Everybody begins with so much. The strongest made-up player comes to so much more. */
export const START = 800;
const REACH = 1700;

/** What has been paid for a period. */
export const Paid = { NOTHING: 0, STAGE: 1, ALL: 2 } as const;

export const climber = slice('crossArena', () => ({
  period: 0,
  score: START,
  /** Fought in this period. Whoever hasn't has no place. */
  fights: 0,
  paid: 0 as number,
  support: 0,
  /** Of today. */
  victory: 0,
  tries: numberOf(ConfigConst.CROSS_ARENA_MAXCOUNT),
  bought: 0,
  /** With whom he has fought: names change. */
  log: [] as (LadderLog & { u?: number })[],
  likes: [] as number[],
  /** Whom the player has met, in which round of the finals, since when, and whether it has begun. */
  fight: { uid: 0, round: 0, from: 0, begun: false },
  /** Seconds by which a player's weeks are ahead, for trying things out. */
  shift: 0,
}));

export interface Standing {
  person: Person;
  score: number;
}

/** Everybody on the ladder of a period, the first one first. Those of this server are the ones whom one meets there. */
export function standings(
  player: Player,
  { period, share }: Pick<Phase, 'period' | 'share'>,
  ownServer = false,
) {
  const { realm, game } = player;
  const roles = game.players.of(realm.id).flatMap((one) => {
    const { period: last, fights, score } = climber(one);
    return last === period && fights ? { id: one.id, score } : [];
  });
  const folk = (ownServer ? company(realm) : townsfolk(realm)).map(({ id, strength }) => ({
    id,
    score: START + Math.round(REACH * strength ** 1.5 * share),
  }));
  return [...roles, ...folk]
    .sort((one, other) => other.score - one.score)
    .flatMap(({ id, score }): Standing | [] => {
      const person = personOf(player, id);
      return person ? { person, score } : [];
    });
}
