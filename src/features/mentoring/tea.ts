/** The `type` of the task to offer tea. */
export const TEA_TASK = 263;
