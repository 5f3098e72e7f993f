import type { BattleAttr } from '#scene/battle/BattleAttr';
import type { Player } from '../Player.ts';
import type { Realm } from '../Realm.ts';
import type { MadeUpPlayer } from './madeUpPlayers.ts';
import { attributesOf, heads, looks, role } from './records.ts';

declare module '../defineWorld.ts' {
  interface WorldFeature {
    /** What others see of somebody on a map, beside dress and power. Made-up players have the player's realm. */
    seen?: (who: Player | MadeUpPlayer, realm: Realm) => object;
    /** Life that a skill gives back to whoever has struck with it, when he lacks so much. */
    regains?: (player: Player, skill: number, lacks: number) => number;
  }
}

const seenOf = (who: Player | MadeUpPlayer, { game, realm }: Player): object =>
  Object.assign({}, ...game.contributions('seen').map((seen) => seen(who, realm)));

/** What a blow gives back to the player who has dealt it: clients leave it to the server to count life. */
export function regainedBy(player: Player, skill: number, lacks: number): number {
  const given = player.game.contributions('regains').map((regains) => regains(player, skill, lacks));
  return Math.min(lacks, Math.trunc(given.reduce((sum, one) => sum + one, 0)));
}

interface Place {
  x: number;
  y: number;
}

export type Attributes = Partial<BattleAttr> & { hp: number };

/** Somebody who fights on a map of the server: a real player or a made-up one. */
export interface Fighter {
  id: number;
  name: string;
  player?: Player;
  /** The player's connection stands, and the map is open there. */
  present: boolean;
  /** The second at which he lost his connection; 0 while he is there, or is given up. */
  lostAt: number;
  /** What the others see: the fields of a role's record. */
  looks: object;
  /** `player.changes` as they were looked at last. */
  changes?: number;
  attr: Attributes;
  life: number;
  /** Life taken from the foes. */
  damage: number;
  /** The foe at whose side this one stands. */
  beside?: number;
  /** The second at which the fallen come back. */
  backAt: number;
}

/** How many weapons, heads and dresses made-up players choose from. */
const WEAPONS = 8;
const HEADS = 6;
const BODIES = 6;

export function fighterOf(player: Player, { x, y }: Place): Fighter {
  const attributes = attributesOf(player);
  const attr = attributes as unknown as Attributes;
  const { grade: lv, apgrade } = role(player);
  const { currentHead: head } = heads(player);
  const seen = {
    ...looks(player),
    apgrade,
    lv,
    sex: player.sex,
    head,
    cap: attributes.cap,
    x,
    y,
    ...seenOf(player, player),
  };
  return { ...freshFighter(player.id, player.name, attr, seen), player };
}

/** Whether a player has changed his looks since he came, or since this was asked last. */
export function hasNewLooks(fighter: Fighter): boolean {
  const { player, looks: seen, changes } = fighter;
  if (!player || changes === player.changes) return false;
  fighter.changes = player.changes;
  const now = looks.seen(player);
  const isNew = Object.entries(now).some(([part, value]) => Reflect.get(seen, part) !== value);
  if (isNew) Object.assign(seen, now);
  return isNew;
}

/** A made-up player, of a strength that fits the one who is played. */
export function companionOf(one: MadeUpPlayer, to: Player, { x, y }: Place): Fighter {
  const own = attributesOf(to);
  const attr = Object.fromEntries(
    Object.entries(own).map(([name, value]) => [name, Math.ceil(value * (0.5 + one.strength / 2))]),
  ) as unknown as Attributes;
  const looks = {
    x,
    y,
    sex: one.sex,
    head: 1 + (one.id % HEADS),
    lv: role(to).grade,
    b: `2000${1 + (one.id % BODIES)}`,
    w: `1000${1 + (one.id % WEAPONS)}`,
    ...seenOf(one, to),
  };
  return { ...freshFighter(one.id, one.name, attr, looks), present: true };
}

function freshFighter(id: number, name: string, attr: Attributes, looks: object): Fighter {
  return { id, name, looks, attr, life: attr.hp, damage: 0, backAt: 0, present: true, lostAt: 0 };
}
