import { reserveIds } from '#content/define';
import { Incoming } from '#core/tables/messages';
import type { WarRoom } from '#server/core/warRoom';
import type { Warrior } from '#server/core/warriors';
import { type BarrageRecord, KINDS, LEAST, ROW_OF_VICTORIES } from './protocol.ts';

/** The notice that tells of victories in a row. */
export const IN_A_ROW = reserveIds('noticetemp', 'victories in a row');

/** The notice that tells who of many is ahead. */
export const AHEAD = reserveIds('noticetemp', 'ahead of all');
const LEADER = 1;

/** Where nobody fights another one: all have felled a boss together, and read who does most. */
export function praise(war: WarRoom): void {
  const kind = KINDS[war.map.type];
  const [someone] = war.players;
  const [{ name } = {}] = someone ? war.ranking(someone).list : [];
  if (!kind || !name) return;
  const comment: BarrageRecord = { type: 1000 * kind + LEADER, name, text: String(AHEAD) };
  war.tell(Incoming.BarrageMsgProxy.barrageUpdate, comment);
}

/** Somebody has felled another one: all on the map read how many that makes in a row. */
export function cheer(war: WarRoom, { name, streak: cc }: Warrior): void {
  const kind = KINDS[war.map.type];
  if (!kind || cc < LEAST) return;
  const comment: BarrageRecord = { type: 1000 * kind + ROW_OF_VICTORIES, cc, name, text: String(IN_A_ROW) };
  war.tell(Incoming.BarrageMsgProxy.barrageUpdate, comment);
}
