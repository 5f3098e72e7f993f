/** How much of each of its three rewards the couple copy gives after so many levels. */
export const cpOutput1 = (levels: number): number => 20 + 4 * levels;
export const cpOutput2 = (levels: number): number => 5 + levels;
export const cpOutput3 = (levels: number): number => 1 + Math.floor(levels / 5);
