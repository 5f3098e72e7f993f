import type { SupremeVO } from './SupremeVO.ts';

/** The cards in their order. Their kinds are the server's numbers. */
export const CARDS = [
  {
    kind: 4,
    name: 'supreme01',
    owned: 'isSilver',
    taken: 'isgetSilver',
    relic: 'moon',
    perks: 'supreme_silver',
  },
  { kind: 2, name: 'supreme02', owned: 'isGold', taken: 'isgetGold', relic: 'crown', perks: 'supreme_gold' },
  { kind: 3, name: 'supreme03', owned: 'isPoint', taken: 'isgetPoint', relic: 'orb', perks: 'supreme_point' },
] as const;

export type SupremeCard = (typeof CARDS)[number];

/** What a card brings on the day it is bought: a preview key. */
export const rewardOf = (card: SupremeCard) => `574_${CARDS.indexOf(card) + 1}`;

export const isRewardWaiting = (state: SupremeVO, { owned, taken }: SupremeCard) =>
  state[owned] && !state[taken];

/** The request that takes a reward. */
export const TAKE_REWARD = 1;
