import type { CardWish } from '../../family/state/protocol.ts';

/** The card that a member asks for. */
export const wishOf = ({ item }: Pick<CardWish, 'item'>): number => Number(Object.keys(item)[0]) || 0;
