/** The number in `jumps` of the way to the chat. */
export const CHAT_JUMP = 2403;
