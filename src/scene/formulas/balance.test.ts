/*
 * Pits a player raised to a chapter against that chapter's foes and boss, and the boss against the
 * player, to check how long the loser lasts. `playerOf` starts the world, so it runs before
 * `BattleManager` is asked for its foes. `attacksOn` then counts the blows from `damageCreate`
 * until the victim is down.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { startGame } from '#test/startGame';
import { AvatarType } from '../battle/AvatarType.ts';
import { BattleAttr } from '../battle/BattleAttr.ts';
import { DamageVO } from '../battle/DamageVO.ts';
import { damageCreate } from '../battle/damageCreate.ts';
import { rolls } from '../battle/rolls.ts';
import { BattleManager } from './BattleManager.ts';

const FIGHTS = 200;

/** A player as the sample world raises them, with gear of one quality. */
async function playerOf(chapter: number, gear: number): Promise<BattleAttr> {
  await startGame({ startAs: { chapter, gear } });
  const player = new BattleAttr().setAttrTemp(App.player.playerAttrsInfo);
  // Pets help nobody else.
  player.id = App.playerVo.uid;
  return player.fill();
}

/** Common attacks until somebody falls, on average. */
function attacksOn(victim: BattleAttr, attacker: BattleAttr, fights: number): number {
  const damage = new DamageVO();
  let attacks = 0;
  for (let fight = 0; fight < fights; fight++) {
    // `fill` restores the victim before each fight, while `attacks` runs on through all of them
    // for the mean. A blow counts whatever its `v` is, so one that takes nothing lengthens the
    // fight.
    for (victim.fill(); victim.lefthp > 0; attacks++) {
      victim.lefthp -= damageCreate(false, damage, attacker, victim, null, false, 1, AvatarType.MONSTER).v;
    }
  }
  return attacks / fights;
}

test.each([
  [1, 0],
  [1, 3],
  [4, 2],
  [9, 5],
  [15, 2],
  [30, 3],
  [60, 1],
  [100, 3],
  [250, 5],
  [300, 3],
])(
  'foes of chapter %i last as long as they should, and lose, against gear of quality %i',
  async (chapter, quality) => {
    const player = await playerOf(chapter, quality);
    // Fixes the rolls of the fights below, so a chapter gives the same averages in each run.
    rolls.seed = chapter;
    const attacks = attacksOn(BattleManager.instance.npcAttr, player, FIGHTS);
    expect(attacks).toBeGreaterThanOrEqual(2);
    expect(attacks).toBeLessThanOrEqual(4);

    const boss = BattleManager.instance.bossAttr;
    const time = attacksOn(boss, player, 20) * AvatarConsts.TIME_ATTACK;
    expect(time).toBeGreaterThan(17_000);
    expect(time).toBeLessThan(40_000);
    // Roles are swapped here: a boss that falls after 20,000 must need more than 24,000 to fell
    // the player.
    const needed = attacksOn(player, boss, 20) * AvatarConsts.TIME_ATTACK_NPC;
    expect(needed).toBeGreaterThan(1.2 * time);
  },
);
