import { way } from '#core/tasks/sample/ways';
import type { TextKey } from '#core/text/TextTable';

/** What is written on the button of the bars that a task's way goes through, by the way. */
const labels: Partial<Record<number, TextKey>> = {
  [way.bag]: 'bar_bag',
  [way.skills]: 'bar_skills',
  [way.achievements]: 'top_achievement',
  [way.fairyClimb]: 'right_copies',
  [way.immortalSuit]: 'bar_role',
  [way.teamCopy]: 'right_copies',
  [way.bigSkills]: 'bar_role',
  [way.forge]: 'bar_forge',
  [way.gems]: 'bar_forge',
  [way.stars]: 'bar_forge',
  [way.fashion]: 'bar_role',
  [way.mounts]: 'bar_talismans',
  [way.family]: 'bar_connections',
  [way.altar]: 'bar_connections',
  [way.sect]: 'bar_connections',
  [way.provoke]: 'right_arena',
  [way.partners]: 'bar_companions',
  [way.anyBoss]: 'right_bosses',
  [way.pets]: 'bar_companions',
  [way.rebirth]: 'left_turnup',
  [way.collection]: 'bar_role',
  [way.dish]: 'dish_entry',
  [way.demonTower]: 'right_copies',
  [way.stores]: 'right_copies',
  [way.tales]: 'right_bosses',
  [way.realm]: 'left_turnup',
  [way.prestige]: 'left_turnup',
  [way.gear]: 'bar_role',
  [way.godScript]: 'bar_god_script',
};

/** Where a task is done, as the player knows it from the bars. */
export const doorOf = (taskWay: unknown): TextKey | undefined => labels[Number(taskWay)];
