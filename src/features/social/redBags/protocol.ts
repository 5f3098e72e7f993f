import type { ChatVO } from '#core/player/ChatVO';
import type { FlyRedBagInfo } from './flying/FlyRedBagInfo.ts';

/** Characters on a red bag. */
export const LONGEST_WISH = 30;

/** How an attempt to open a bag ends: with a share of some kind, or without. */
export const State = {
  SHARE: 1,
  WHOLE: 2,
  DOUBLE: 3,
  OVER: -1,
  NO_TRIES: -2,
  HAD: -3,
  EMPTY: -4,
  TOO_POOR: -5,
  LOW_LEVEL: -6,
  LOW_VIP: -7,
  TOO_FAST: -8,
} as const;

/** What can be done with a celebrity's flying red bag. */
export const CATCH = 1;

/** The flying red bags on offer, and who has caught what of them. */
export interface FlyingOffer {
  rmd?: readonly FlyingBagFields[];
  not?: readonly Partial<ChatVO>[];
}

/** A bag as the messages have it; what they lack is as in a new `FlyRedBagInfo`. */
export type FlyingBagFields = { uid: string } & Partial<Omit<FlyRedBagInfo, 'uid' | 'redBagId'>>;
