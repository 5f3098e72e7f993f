/** The money of the seasons, which goes on from one to the next, and what their beasts leave. */
export const COIN = 302_804_601;
export const CLAW = 302_805_601;
