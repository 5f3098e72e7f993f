import type { Amount } from '#core/goods/enough';

/** What can be taken back of something that the player did not do. */
export interface FindBack {
  /** Names what it was, and its picture. */
  type: number;
  reward: Amount[];
  /** How often it could have been done. */
  htc: number;
}

/** Rewards that the player has missed, by what they were for. */
export class FindBackManager {
  findBackData: FindBack[] = [];
}
