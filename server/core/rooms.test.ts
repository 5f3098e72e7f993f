/*
 * Takes one far advanced player into the maps of the content and out again; a map that refuses him
 * or that no room serves still passes, and only a throw is a fault.
 */
import { expect, it } from 'vitest';
import { game as sample } from '#content/load';
import { World } from '../World.ts';
import { enterRoom, leaveRoom } from './rooms.ts';

it('lets a player into each map, or tells him why not', () => {
  const { game } = new World();
  const player = game.createRole(1, 'Wanderer', 1, { day: 30, chapter: 300, rebirth: 20, family: 1 });
  const faults = Object.keys(sample.world.maps).filter((id) => {
    try {
      enterRoom(player, Number(id), 5, 5);
      leaveRoom(player);
      return false;
    } catch {
      return true;
    }
  });
  expect(faults).toEqual([]);
});
