/*
 * Names the camps' own boss and enemy popups, which inherit everything.
 */
import { BossPopup } from '#scene/dungeon/BossPopup';
import { EnemyPopup } from '#scene/dungeon/EnemyPopup';

export class MonsterCampBossPopui extends BossPopup {}
export class MonsterCampEnemyPopui extends EnemyPopup {}
