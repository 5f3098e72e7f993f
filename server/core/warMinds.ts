import type { Rolls } from '#core/seededRandom';
import type { Standing, WarRoom } from './warRoom.ts';
import { far, type Warrior } from './warriors.ts';

/** How far somebody looks for foes, and how long he remembers who has struck him, in seconds. */
const SIGHT = 320;
const ANGER = 6;
/** At most so many made-up players attack the same one at once. */
const GANG = 2;
/** The chance in percent, each second, that somebody attacks the owner of a boss instead of the boss. */
const AMBITION = 4;
/** Up to so many pixels are added to the way to a post, other ones for each made-up player: so they spread. */
const TASTE = 900;

/** The target that a made-up player goes for. */
export function targetOf(war: WarRoom, one: Warrior, rolls: Rolls): Warrior | Standing | undefined {
  const [known, angry] = [war.warriors.get(one.target), strikerOf(war, one)];
  if (angry && rolls.chance(60)) return angry;
  if (known && mayGoFor(war, one, known) && far(one, known) < 2 * SIGHT) return known;
  const near = nearest(one, othersFor(war, one), SIGHT);
  const posts = war.posts.filter((post) => war.mayStrike(one, post));
  const post =
    posts.find(({ id }) => id === one.target) ??
    posts.sort((a, b) => far(one, a) + taste(one, a) - far(one, b) - taste(one, b))[0];
  // A boss is worth more than a quarrel, until somebody wants it for himself.
  if (!post || post.tower) return near ?? post ?? nearest(one, othersFor(war, one));
  const owner = war.warriors.get(post.owner);
  return owner && mayGoFor(war, one, owner) && rolls.chance(AMBITION) ? owner : post;
}

function strikerOf(war: WarRoom, one: Warrior): Warrior | undefined {
  const [id, second = 0] = [...one.strikers].at(-1) ?? [];
  const striker = id && second + ANGER > war.now ? war.warriors.get(id) : undefined;
  return striker && war.mayStrike(one, striker) ? striker : undefined;
}

function othersFor(war: WarRoom, one: Warrior): Warrior[] {
  return [...war.warriors.values()].filter((other) => mayGoFor(war, one, other));
}

function mayGoFor(war: WarRoom, one: Warrior, other: Warrior): boolean {
  if (!war.mayStrike(one, other)) return false;
  const gang = [...war.warriors.values()].filter(({ id, target }) => id !== one.id && target === other.id);
  return gang.length < GANG;
}

function nearest(one: Warrior, others: readonly Warrior[], within = Number.POSITIVE_INFINITY) {
  const near = others.filter((other) => far(one, other) < within);
  return near.sort((a, b) => far(one, a) - far(one, b))[0];
}

const taste = ({ id }: Warrior, post: Standing): number => ((id * 7 + post.id * 13) % 10) * (TASTE / 10);
