/** What is done in the nursery besides raising. */
export const ChildOp = { BIRTH: 1, FEED: 2, STAND_BY: 3 } as const;
export type ChildOp = (typeof ChildOp)[keyof typeof ChildOp];
