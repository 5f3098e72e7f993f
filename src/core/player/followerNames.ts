/** So long may the name be that a player gives a companion or a child. */
export const LONGEST_NAME = 12;
