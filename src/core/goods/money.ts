import { StaticData } from '../tables/StaticData.ts';

const money = {
  100101401: 'gold',
  100201601: 'point',
  101201601: 'fjade',
  101301601: 'fcon',
  104001601: 'skill_spirit_stone',
} as const;

export type PurseField = (typeof money)[keyof typeof money] | 'gp' | 'fairyism';

/**
 * The field of the player's record that holds these goods; nothing for goods that lie in a bag. Client and server
 * keep them alike.
 */
export function purseField(tid: number): PurseField | undefined {
  if (tid === StaticData.TID_EXP_ID) return 'gp';
  if (tid === StaticData.TID_FAIRYISM_ID) return 'fairyism';
  return (money as Record<number, PurseField>)[tid];
}
