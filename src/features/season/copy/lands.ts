/** Ten stops through the painted land, from below to above. */
export const STOPS: readonly number[] = [
  84, 578, 232, 588, 384, 566, 310, 484, 158, 480, 76, 398, 226, 400, 388, 376, 300, 296, 130, 290,
];
