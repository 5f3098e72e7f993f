/** The key of the ranking. */
export const GOD_KING = 'god_king_rank';
