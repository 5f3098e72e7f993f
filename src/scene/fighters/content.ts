/*
 * Fills in tables of StaticData that tell how helpers and changed fighters look when they strike.
 * The numbers over a foe take their rhythm from here too: a hit's pet share looks up
 * PET_SKILL_INFO by the attack's skillPetId, and stage and stageDelay split it. With 601, a share
 * of 30 appears as 15 and 15, 120 ms apart.
 */
import { defineContent } from '#content/define';
import type { SkillInfo } from '#core/tables/StaticData';

/**
 * The default comes before the spread, so an entry that names its own action would keep it.
 */
const pet = (look: SkillInfo): SkillInfo => ({ action: 'attack', ...look });

/** How those strike who help a fighter, and how a fighter strikes in another form. */
export default defineContent({
  constants: {
    StaticData: {
      // Those who surround somebody leave room to see him.
      NPC_ATTACK_DIS: 108,
      PET_SKILL_INFO: {
        0: pet({ bruise: 'hit_blue_1' }),
        601: pet({ attack: 'slash_blue_3', bruise: 'hit_blue_2', stage: 2, stageDelay: 120 }),
        602: pet({ attack: 'slash_green_3', bruise: 'burst_green_1', stage: 2, stageDelay: 120 }),
        603: pet({ attack: 'slash_purple_3', bruise: 'hit_purple_2', stage: 3, stageDelay: 100 }),
        604: pet({ attack: 'slash_gold_3', bruise: 'burst_gold_1', stage: 3, stageDelay: 100 }),
        605: pet({ shoot: 'ball_orange_1', bruise: 'hit_fire_1' }),
        606: pet({ shoot: 'ball_blue_1', bruise: 'hit_ice_1' }),
      },
      FIRE_SKILL_INFO: { action: 'attack', shoot: 'ball_orange_1', bruise: 'hit_fire_1' },
      KNIFE_SKILL_INFO: { shoot: 'shot_red_1' },
      WING_SKILL_INFO: { parabola: 'shot_blue_1' },
      SUIT_SKILL_INFO: { impale: 'rift_gold_1' },
      SKILL_INFO_FLASH: [
        {
          action: 'attack3',
          attack: 'slash_gold_5',
          bruise: 'hit_thunder_1',
          bruiseDelay: 260,
          atkDis: 150,
          atkrange: 200,
          power: 5,
        },
      ],
    },
  },
});
