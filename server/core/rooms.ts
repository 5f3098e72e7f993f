import type { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { MapRoom } from './mapRoom.ts';
import { mapData } from './maps.ts';

/** The rooms of each world: those that can be entered, and where its players are. */
const rooms = new WeakMap<GameServer, { open: Map<string, MapRoom>; of: Map<Player, MapRoom> }>();

function roomsOf(game: GameServer) {
  const known = rooms.get(game) ?? { open: new Map(), of: new Map() };
  rooms.set(game, known);
  return known;
}

/** The room in which the player is. */
export function roomOf(player: Player): MapRoom | undefined {
  return roomsOf(player.game).of.get(player);
}

/** Lets a player into a map that the server runs. Answers nothing where it doesn't. */
export function enterRoom(player: Player, mapId: number, x: number, y: number): MapRoom | undefined {
  const { open, of } = roomsOf(player.game);
  const former = of.get(player);
  if (former && former.map.mapId !== mapId) leaveRoom(player);
  const map = mapData(mapId);
  const row = player.game.contributions('rooms').find((table) => Object.hasOwn(table, map.type))?.[map.type];
  if (!row) return undefined;
  const key = `${mapId}/${row.shared ? `realm ${player.realm.id}` : player.id}`;
  const isBack = former?.map.mapId === mapId && former.awaits(player);
  const room = isBack
    ? former
    : (open.get(key) ?? new MapRoom(player.game, map, row, () => open.delete(key)));
  if (!isBack) open.set(key, room);
  of.set(player, room);
  room.enter(player, x, y);
  return room;
}

export function leaveRoom(player: Player): void {
  const { of } = roomsOf(player.game);
  of.get(player)?.leave(player);
  of.delete(player);
}
