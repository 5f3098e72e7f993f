/*
 * Sends four deeds through a `GameServer` and reads the bag after each, to check counting and
 * giving together.
 */
import { expect, it } from 'vitest';
import { defineWorld } from '../defineWorld.ts';
import { GameServer } from '../GameServer.ts';
import { held } from './bag.ts';
import { bossFinds } from './bossFinds.ts';
import { Deed, deed } from './deed.ts';

const FIND = 300100001;

it('has every second boss leave something, those of the chapters among them', () => {
  const deeds = bossFinds({ name: 'finds', every: 2, goods: `${FIND},1`, isOn: () => true });
  const player = new GameServer({ features: [defineWorld({ deeds })] }).createRole(130, 'Finder');
  const found = [Deed.BOSS, Deed.KILL, Deed.CHAPTER_BOSS, Deed.CHAPTER_BOSS].map((kind) => {
    deed(player, kind);
    return held(player, FIND);
  });
  // The kill isn't counted; the first chapter boss makes 2 of 2, the next one starts again at 1.
  expect(found).toEqual([0, 0, 1, 1]);
});
