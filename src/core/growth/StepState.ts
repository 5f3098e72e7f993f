/** How a reward along the way stands: its goal is still ahead, it can be claimed, or it has been. */
export type StepState = 'open' | 'claimable' | 'claimed';
