/** So long may the name be that a player gives a companion. */
export const LONGEST_NAME = 12;
