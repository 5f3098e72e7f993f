/** The number under which activities lead to what can be recharged. */
export const RECHARGE_JUMP = 2402;
