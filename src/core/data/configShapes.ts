import type { Shape } from './notation.ts';

/** What the configuration entries hold that `App.config` reads. */
const shapes = {
  ACHIEVEMENT_CONFIG: 'numbers',
  ACHIEVEMENT_STAGE: 'numbers',
  ASKED_TOTAL_CHAPTER: 'number',
  CHOIC_AWARD_RATE_FLOOR: 'rows',
  COUPLES_SPORT_BUFF: 'rows',
  COUPLES_SPORT_LEVEL: 'numbers',
  COUPLES_SPORT_PARAMS: 'numbers',
  COUPLES_SPORT_POINT_PARAM: 'numbers',
  COUPLES_SPORT_RANK_SHOW: 'numbers',
  COUPLES_SPORT_TIME: 'numbers',
  FAIRYLAND_COMMON_NUM: 'numbers',
  FAIRYLAND_SCORE_AWARD: 'numbers',
  FAIRYLAND_Skill_COMMON: 'numbers',
  FAIRYLAND_Skill_COST: 'rows',
  FAIRYLAND_TIME: 'rows',
  FAIRY_SUIT_CAM_CONFIG: 'numbers',
  FAIRY_SUIT_CAM_SIZE: 'numbers',
  FAMILY_CHANGENAME_TIME: 'numbers',
  GOBACK_CONFIG: 'numbers',
  GOBACK_RECHARGE: 'rows',
  GOBACK_TASK: 'rows',
  GOLD_MOUSE_BUY: 'numbers',
  GOLD_MOUSE_COMMON: 'numbers',
  GOLD_MOUSE_DAMAGE: 'numbers',
  GOLD_MOUSE_START: 'numbers',
  HARMONY_BOSS_CONFIG: 'rows',
  HARMONY_BOSS_TIME: 'numbers',
  ICE_FIRE_SONG_COMMOM: 'numbers',
  ICE_FIRE_SONG_GUESS: 'rows',
  ICE_FIRE_SONG_RED_SORT: 'numbers',
  ICE_FIRE_SONG_TIME: 'numbers',
  MENTOR_LEARNER_GROWING_REWARD: 'rows',
  MENTOR_POSITION: 'numbers',
  MENTOR_TEACHER_GROWING_REWARD: 'rows',
  NEW_CHOIC_AWARD_RATE_FLOOR_COPY: 'rows',
  OLD_PLAYERS_RETURN: 'rows',
  OPEN_HARMONY: 'numbers',
  OVERCOME_DISASTER_OPEN: 'numbers',
  PAYTASK_CON: 'numbers',
  PAYTASK_COUNT: 'numbers',
  PAYTASK_OPEN: 'numbers',
  PAYTASK_PARAM: 'numbers',
  ROSE_CHARM_CONSUME: 'numbers',
  ROSE_CHARM_CONSUME_LOW: 'rows',
  SOUL_BONE_BUILD1: 'json',
  SOUL_BONE_BUILD2: 'json',
  SOUTH_RELIC_AWARD_RANK: 'rows',
  SOUTH_RELIC_COMMON_NUM: 'numbers',
  SUPERVIP_OPEN_CHARGE_DW: 'numbers',
  SUPERVIP_OPEN_CHARGE_FY: 'numbers',
  SUPERVIP_OPEN_CHARGE_JZY: 'numbers',
  TASK_MAP_CONFIG: 'rows',
  TENTACLES_BOSS_LEVEL: 'rows',
  UMBRA_COMMON: 'numbers',
  VENDUE_CONFIG: 'numbers',
  WANXIAN_LOTTERY_SHOW: 'texts',
  WANXIAN_LOTTER_COST: 'texts',
  ZHENYAOTA_MOUNT: 'numbers',
} as const satisfies Record<string, Shape>;

type SharedShapes = typeof shapes;

/**
 * The shapes of entries by name. A feature that reads entries of its own brings them as `config` in its
 * `feature.ts`, and declares them here for typed values:
 *
 *     declare module '#core/data/configShapes' {
 *       interface ConfigShapes { wheel_costs: 'rows' }
 *     }
 */
export interface ConfigShapes extends SharedShapes {
  [name: `FAIRY_SUIT_CAM_POS${number}`]: 'rows';
  [name: `task_map_pos_${number}`]: 'rows';
}

/** Names that end in a number stand here without it. */
export const sharedShapes: Readonly<Record<string, Shape>> = {
  ...shapes,
  FAIRY_SUIT_CAM_POS: 'rows',
  task_map_pos_: 'rows',
};
