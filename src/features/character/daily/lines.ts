import type { OfflineRevenueInfo } from '#core/player/OfflineRevenueInfo';

export const STONE = 310_101_401;
export const GOLD_PIG = 500_103_501;

/** What the earnings consist of: the goods whose icon shows, the amount, and its text. */
export const EARNINGS = [
  { tid: 100_101_401, field: 'gold', text: 'offline001' },
  { tid: 100_301_401, field: 'gp', text: 'offline002' },
  { tid: 101_101_401, field: 'fairyism', text: 'offline003' },
  { tid: STONE, field: 'stone', text: 'offline004' },
  { tid: GOLD_PIG, field: 'gwz', text: 'offline005' },
] as const satisfies readonly { tid: number; field: keyof OfflineRevenueInfo; text: string }[];
