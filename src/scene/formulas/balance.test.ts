import { expect, test } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { gearFor } from '#features/character/goods/sample/gear';
import { startGame } from '#test/startGame';
import { AvatarType } from '../battle/AvatarType.ts';
import { BattleAttr } from '../battle/BattleAttr.ts';
import { DamageVO } from '../battle/DamageVO.ts';
import { damageCreate } from '../battle/damageCreate.ts';
import { rolls } from '../battle/rolls.ts';
import { BattleManager } from './BattleManager.ts';

const WORN = ['hp', 'atk', 'atkmax', 'def', 'hit', 'dodge'] as const;
const FIGHTS = 200;

/** A player as the sample world raises them: about two levels in each chapter, and gear of one quality. */
async function playerOf(chapter: number, quality: number): Promise<BattleAttr> {
  const level = 2 * chapter - 1;
  await startGame({ startAs: { level, chapter } });
  const player = new BattleAttr().setAttrTemp(App.player.playerAttrsInfo);
  for (let kind = 2001; quality && kind <= 2010; kind++) {
    const { p1 } = TemplateManager.getGoodsTempsById(gearFor(kind, level, quality))!;
    const piece = TemplateManager.getAttriTempsById(p1!)!;
    for (const name of WORN) player[name] += Number(piece[name] ?? 0);
  }
  return player.fill();
}

/** Common attacks until somebody falls, on average. */
function attacksOn(victim: BattleAttr, attacker: BattleAttr, fights: number): number {
  const damage = new DamageVO();
  let attacks = 0;
  for (let fight = 0; fight < fights; fight++) {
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
    rolls.seed = chapter;
    const attacks = attacksOn(BattleManager.instance.npcAttr, player, FIGHTS);
    expect(attacks).toBeGreaterThanOrEqual(2);
    expect(attacks).toBeLessThanOrEqual(4);

    const boss = BattleManager.instance.bossAttr;
    const time = attacksOn(boss, player, 20) * AvatarConsts.TIME_ATTACK;
    expect(time).toBeGreaterThan(20_000);
    expect(time).toBeLessThan(40_000);
    const needed = attacksOn(player, boss, 20) * AvatarConsts.TIME_ATTACK_NPC;
    expect(needed).toBeGreaterThan(1.2 * time);
  },
);
