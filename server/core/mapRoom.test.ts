import { expect, it } from 'vitest';
import { defineWorld } from '../defineWorld.ts';
import { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import type { RoomRow } from './mapRoom.ts';
import { enterRoom, leaveRoom } from './rooms.ts';

const CHAPTER = 1;
const MAP = 5;
const SWORD = 10_000;

/** Players of one realm before a foe that falls by one blow. */
function meet(row: Partial<RoomRow>, ...names: string[]): { players: Player[]; won: string[] } {
  const won: string[] = [];
  const room: RoomRow = {
    foes: () => [{ name: 'Straw man', model: '70001', attr: { hp: 5, atk: 1e6, atkmax: 1e6 } }],
    reward: () => [],
    won: ({ name }) => won.push(name),
    ...row,
  };
  const world = defineWorld({ rooms: { [CHAPTER]: room }, attributes: () => ({ hp: 100 }) });
  const game = new GameServer({ features: [world] });
  return { players: names.map((name) => game.createRole(130, name)), won };
}

it('keeps a fight that has taken the place of one that is over, when the last of that one leaves', () => {
  const { players } = meet({ shared: true }, 'First', 'Second', 'Third');
  const [first, second, third] = players;
  const over = enterRoom(first, MAP, 1, 1)!;
  over.hit(first, MAP * 10 + 1, SWORD, 5);
  const next = enterRoom(second, MAP, 1, 1);
  expect(next).not.toBe(over);
  leaveRoom(first);
  expect(enterRoom(third, MAP, 1, 1)).toBe(next);
  for (const player of players) leaveRoom(player);
});

it('lets nobody win who has fallen for good', () => {
  const { players, won } = meet({ shared: true }, 'Fallen', 'Standing');
  const [fallen, standing] = players;
  const room = enterRoom(fallen, MAP, 1, 1)!;
  fallen.game.moveBy(3000);
  enterRoom(standing, MAP, 1, 1);
  room.hit(standing, MAP * 10 + 1, SWORD, 5);
  expect(won).toEqual(['Standing']);
});
