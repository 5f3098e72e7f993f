/** What somebody on a battle map is. The server knows of those in `synchronised`, and it alone lowers their life. */
export const AvatarType = {
  ROLE: 1,
  MONSTER: 2,
  BOSS_NODE: 3,
  NPC: 4,
  /** A monster that the damage formulas spare; its drops come from the elite list. */
  ELITE: 5,
  ROBOT: 6,
  /** A follower that stands for a mythical animal. */
  MYTHICAL: 105,
} as const;

const LOCAL: readonly number[] = [AvatarType.MONSTER, AvatarType.ELITE, AvatarType.ROBOT];

export function isSynchronised(type: number): boolean {
  return !LOCAL.includes(type);
}
