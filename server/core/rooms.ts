import type { MapData } from '#content/define';
import { onceFor } from '#core/onceFor';
import { NOT_ADMITTED, WAITING_FIGHT, type WaitingFight } from '#scene/waitingFight';
import type { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { Deed, deed } from './deed.ts';
import { MapRoom, type RoomRow, unfinished } from './mapRoom.ts';
import { mapData } from './maps.ts';
import { WarRoom, type WarRow } from './warRoom.ts';

/** Foes of the server, or players against each other. */
type Room = MapRoom | WarRoom;

/** The rooms of each world: those that can be entered, and where its players are. */
const roomsOf = onceFor((_game: GameServer) => ({
  open: new Map<string, Room>(),
  of: new Map<Player, Room>(),
}));

/** The room in which the player is. */
export function roomOf(player: Player): Room | undefined {
  return roomsOf(player.game).of.get(player);
}

/**
 * Whether a player may win at once what he could fight for. Nobody who fights may: the try that he has used for it would
 * count twice.
 */
export function maySweep(player: Player): boolean {
  const fights = roomOf(player)?.isFighting(player) ?? false;
  if (fights) player.notice('rewardhal58');
  return !fights;
}

/**
 * Whoever comes back, by a new page or a new connection, hears which fight waits for him: it goes on, or has ended
 * meanwhile. One that has forgotten him is over.
 */
export function tellFight(player: Player): void {
  const room = roomOf(player);
  if (!room) return;
  if (room.awaits(player)) {
    const isRoom = room instanceof MapRoom;
    const fight: WaitingFight = {
      map: room.map.mapId,
      onRoad: isRoom && room.isOnRoad,
      isLost: isRoom && room.hasLost(player),
    };
    player.send(WAITING_FIGHT, fight);
  } else {
    leaveRoom(player);
    if (room instanceof MapRoom && room.isPeaceful) return;
    player.notice('fight_over_meanwhile');
    // A page that still stands there would begin a new fight, which may have its price.
    if (room instanceof WarRoom) player.send(NOT_ADMITTED, room.map.mapId);
  }
}

/** The fight that an earlier process has forgotten was for nothing: the player gets back what it has cost him. */
export function endBrokenOff(player: Player): void {
  const { map: mapId, since } = unfinished.seen(player);
  if (!mapId || roomOf(player)) return;
  unfinished(player).map = 0;
  const map = mapData(mapId);
  const row = rowOf(player.game, map);
  const run = { pass: 1, seconds: player.game.clock.second() - since, until: 0 };
  if (row && 'brokenOff' in row) row.brokenOff?.(player, map, run);
}

/** The war in which the player fights. */
export function warOf(player: Player): WarRoom | undefined {
  const room = roomOf(player);
  return room instanceof WarRoom ? room : undefined;
}

/** Lets a player into a map that the server runs. Answers nothing where it doesn't. */
export function enterRoom(player: Player, mapId: number, x: number, y: number): Room | undefined {
  const { open, of } = roomsOf(player.game);
  const former = of.get(player);
  if (former && former.map.mapId !== mapId) leaveRoom(player);
  const map = mapData(mapId);
  const row = rowOf(player.game, map);
  if (!row) return undefined;
  const isBack = former?.map.mapId === mapId && former.awaits(player);
  const refusal = isBack ? undefined : row.refusal?.(player, map);
  if (refusal) {
    of.delete(player);
    player.notice(refusal);
    player.send(NOT_ADMITTED);
    return undefined;
  }
  const key = `${mapId}/${companyOf(player, map, row)}`;
  const room = isBack ? former : (open.get(key) ?? openRoom(player.game, map, row, () => open.delete(key)));
  if (!isBack) open.set(key, room);
  of.set(player, room);
  room.enter(player, x, y);
  return room;
}

function rowOf(game: GameServer, { type }: MapData): RoomRow | WarRow | undefined {
  const tables = [...game.contributions('rooms'), ...game.contributions('wars')];
  return tables.find((table) => Object.hasOwn(table, type))?.[type];
}

function openRoom(game: GameServer, map: MapData, row: RoomRow | WarRow, closed: () => void): Room {
  return 'sides' in row ? new WarRoom(game, map, row, closed) : new MapRoom(game, map, row, closed);
}

/** Those with the same answer meet. */
function companyOf(player: Player, map: MapData, { shared }: RoomRow | WarRow): string {
  if (!shared) return String(player.id);
  const realm = `realm ${player.realm.id}`;
  return shared === true ? realm : `${realm} ${shared(player, map)}`;
}

/** Whoever fights on the same map as somebody, but apart from him, goes over to him. */
export function goBeside(player: Player, other: Player): void {
  const [own, goal] = [roomOf(player), roomOf(other)];
  if (!(own instanceof MapRoom && goal instanceof MapRoom) || own === goal) return;
  if (own.map.mapId !== goal.map.mapId || !own.isFighting(player) || !goal.isFighting(other)) return;
  roomsOf(player.game).of.set(player, goal);
  own.moveTo(goal, player);
}

type Ranking = ReturnType<MapRoom['ranking']>;

/** The ranking of the last fight that a player was in. */
const lastRankings = new WeakMap<Player, Ranking>();

/** The damage ranking of the player's fight, or of the last one. */
export function rankingOf(player: Player): Ranking {
  return roomOf(player)?.ranking(player) ?? lastRankings.get(player) ?? { list: [], place: 0, score: 0 };
}

export function leaveRoom(player: Player): void {
  const { of } = roomsOf(player.game);
  const room = of.get(player);
  if (room) {
    const ranking = room.ranking(player);
    lastRankings.set(player, ranking);
    if (room instanceof MapRoom && ranking.list.length)
      deed(player, Deed.HARM, Math.round(ranking.score / room.might));
  }
  // The ranking is kept above for features that also reward a lost fight.
  of.delete(player);
  room?.leave(player);
}
