import { role } from '#server/core/records';
import type { Player } from '#server/Player';
import { BadRequest } from '#server/values';
import type { GmScript } from '../ChatManager.ts';

/** What a game master may change of the own role: the same as a start further on. */
const ORDERS: Record<string, string> = {
  chapter: 'Go to a chapter',
  level: 'Rise to a level',
  vip: 'Take a VIP grade',
  goods: 'Get goods',
};

const ORDER = /^(\w+) '([^']*)'$/;

export function isMaster(player: Player): boolean {
  return [1, 2].includes(role(player).urt);
}

export function scriptsFor(player: Player): GmScript[] {
  if (!isMaster(player)) return [];
  return Object.entries(ORDERS).map(([field, name], index) => ({
    id: index + 1,
    name,
    script: `${field} '\${${field}}'`,
  }));
}

/** Runs an order, and answers what the master reads of it. */
export function run(player: Player, order: string): string {
  const [, field = '', value = ''] = ORDER.exec(order) ?? [];
  const start = player.game.contributions('starts').find((starts) => Object.hasOwn(starts, field));
  if (!isMaster(player) || !Object.hasOwn(ORDERS, field) || !start) throw new BadRequest('no such order');
  start[field](player, value);
  return `${ORDERS[field]}: ${value}`;
}
