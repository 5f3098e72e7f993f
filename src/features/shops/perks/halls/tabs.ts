/** Of the frame for blue diamonds. Others open it by the three gifts. */
export const DiamondTab = { ALL: 0, NEW: 1, DAY: 2, GRADE: 3 } as const;
