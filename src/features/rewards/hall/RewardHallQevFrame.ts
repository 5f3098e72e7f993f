import { HallScreen } from './HallScreen.ts';

/** The hall of reduced clients: only what is free. */
export class RewardHallQevFrame extends HallScreen {}
