/*
 * Prints what a family adds to a player's `cap`. For several chapters, days and amounts of stones
 * it starts one game without a family and one with, spends the stones on skills and logs the three
 * values and the gain in percent.
 */
import { it } from 'vitest';
import { App } from '#core/App';
import { startGame } from '#test/startGame';
import { attributesOf } from '#server/core/records';
import { familyOf } from './sample/families.ts';
import { FamilyMsgProxy } from './FamilyMsgProxy.ts';
import { kin } from './sample/families.ts';
import { familySkills } from './growth.ts';
import { StaticData } from '#core/tables/StaticData';
it('measures', async () => {
  for (const [chapter, day, stones] of [[4,1,0],[4,1,60],[4, 1, 150],[15,2,150],[60,10,0],[100,20,0],[300,60,0]]) {
    const game = await startGame({ startAs: { chapter, day, family: 0 } });
    const before = attributesOf(game.player).cap;
    const again = await startGame({ startAs: { chapter, day, family: 1 } });
    const joined = attributesOf(again.player).cap;
    if (stones) await again.hold(StaticData.TID_GOODS_104001601, stones);
    // At most a hundred lessons, and none in the rows without stones.
    for (let n = 0; n < 100 && stones; n++) {
      // Picks the skill with the lowest level, so that the five grow evenly; an unknown level
      // counts as 0.
      const skill = [1,2,3,4,5].sort((a, b) => (App.family.familySkillInfo[a] ?? 0) - (App.family.familySkillInfo[b] ?? 0))[0];
      App.socket.sendArgs(familySkills.send as number, skill);
      await again.advance(30);
    }
    const after = attributesOf(again.player).cap;
    const own = familyOf(again.player)!;
    console.log('ROW', chapter, stones, before, joined, after, `${((after / before - 1) * 100).toFixed(1)}%`, own.name, own.altar, JSON.stringify(kin(again.player).skills));
  }
}, 300000);
