/** Cards for a teahouse that takes them outside of the game. They stand for an account. */
export const TEA_CARD = 806100001;
