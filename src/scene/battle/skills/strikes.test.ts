/*
 * Adds up the damage of 300 seeded blows against a foe of the chapter's strength, first without a
 * skill and then with each skill of the player. A skill whose sum is less than a tenth above the
 * plain one fails the test by its id.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { strengthAt } from '#server/core/foes';
import { attributesOf } from '#server/core/records';
import { startGame } from '#test/startGame';
import { AvatarType } from '../AvatarType.ts';
import { BattleAttr } from '../BattleAttr.ts';
import { DamageVO } from '../DamageVO.ts';
import { damageCreate } from '../damageCreate.ts';
import { rolls } from '../rolls.ts';
import type { SkillAttackVO } from '../SkillAttackVO.ts';
import { PlayerSKillAI } from './PlayerSKillAI.ts';

const BLOWS = 300;
const APART = 100_003;

test.each([50, 110, 250])(
  'in chapter %i each skill does more than the strike it replaces',
  async (chapter) => {
    const game = await startGame({ startAs: { chapter, day: 30, married: Math.round(chapter / 8) } });
    await game.advance(1000);
    const own = new BattleAttr().setAttrTemp(attributesOf(game.player));
    own.id = App.playerVo.uid;
    const foe = new BattleAttr().setAttrTemp(strengthAt(chapter));
    const damage = new DamageVO();
    const blow = (skill: SkillAttackVO | null) => {
      let sum = 0;
      for (let i = 1; i <= BLOWS; i++) {
        // Seeds run 100003, 200006 and so on, afresh in each call, so a skill and the plain strike
        // start every blow from the same seed.
        rolls.seed = APART * i;
        sum += damageCreate(false, damage, own, foe, skill, false, 1, AvatarType.MONSTER).v;
      }
      return sum;
    };
    const common = blow(null);
    const skills = Object.values(PlayerSKillAI.instance.skillDict);
    // With an empty dictionary the next check would pass without testing anything.
    expect(skills.length).toBeGreaterThan(10);
    expect(skills.filter((skill) => blow(skill) < 1.1 * common).map(({ id }) => id)).toEqual([]);
  },
);
